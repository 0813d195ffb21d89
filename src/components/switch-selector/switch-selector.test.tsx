import { fireEvent, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { SwitchSelector } from "./switch-selector";

const modeData = ["Manual", "Off"].map((text) => ({ name: { id: text, defaultMessage: text } }));

test("a segment acts once, for a finger, a key and a screen reader alike", async () => {
  const onPress = vi.fn();
  render(<SwitchSelector modeData={modeData} activeIndex={0} onPress={onPress} />);
  expect(screen.getByRole("button", { name: "Manual. 1 of 2. selected" })).toBeTruthy();

  const off = screen.getByRole("button", { name: "Off. 2 of 2" });
  await userEvent.click(off);
  expect(onPress.mock.calls).toEqual([[1]]);
  await userEvent.keyboard("{Enter}");
  expect(onPress).toHaveBeenCalledTimes(2);
  fireEvent.click(off);
  expect(onPress).toHaveBeenCalledTimes(3);
});
