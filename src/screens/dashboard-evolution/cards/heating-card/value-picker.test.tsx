import { fireEvent, render, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { messages } from "./messages";
import { ValuePicker } from "./value-picker";

test("steps through its values and stops at both ends", () => {
  const choose = vi.fn();
  const picker = (data: number[]) => (
    <ValuePicker data={data} onValueChangedCallback={choose} pickerLabel={messages.target} />
  );
  const { rerender } = render(picker([5, 5.5, 6]));
  const press = (name: RegExp) => fireEvent.click(screen.getByRole("button", { name }));
  press(/Less/);
  press(/More/);
  press(/More/);
  press(/More/);
  rerender(picker([30, 31, 32]));
  press(/Less/);
  expect(choose.mock.calls.flat()).toEqual(["5.5", "6", "5.5"]);
  expect(screen.getByText("5.5")).toBeTruthy();
});
