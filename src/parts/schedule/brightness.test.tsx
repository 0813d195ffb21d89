import { fireEvent, screen } from "@testing-library/react";
import { expect, it, vi } from "vitest";
import { renderInHome } from "@/components/test-home";
import { Brightness } from "./brightness";

it.each([
  ["counts once the thumb is released", fireEvent.pointerUp, "30%", [[30]]],
  ["stays as it was when the finger goes on to scroll the page", fireEvent.pointerCancel, "80%", []],
])("%s", (_, end, shown, reported) => {
  const onChange = vi.fn();
  renderInHome(<Brightness title="Brightness" brightness={80} onChangeBrightness={onChange} />);
  const slider = screen.getByRole("slider", { name: "Brightness" });
  fireEvent.pointerDown(slider);
  fireEvent.change(slider, { target: { value: 30 } });
  expect(screen.getByText("30%")).toBeTruthy();
  expect(onChange).not.toHaveBeenCalled();
  end(slider);
  expect(screen.getByText(shown)).toBeTruthy();
  expect(onChange.mock.calls).toEqual(reported);
});
