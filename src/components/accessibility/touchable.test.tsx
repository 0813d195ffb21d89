/*
 * Rerenders one `Touchable` with new labels during and after a press, and compares the elements.
 */
import { fireEvent, render, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { Touchable } from "./touchable";

test("what is said anew replaces the element, but not under a finger, whose press would be lost", () => {
  const draw = (label: string) => <Touchable a11y={{ label, role: "button" }} />;
  const { rerender } = render(draw("Lamp. Off"));
  const lamp = screen.getByRole("button");
  fireEvent.pointerDown(lamp);
  rerender(draw("Lamp. On"));
  expect(screen.getByRole("button", { name: "Lamp. On" })).toBe(lamp);
  // The click ends the hold, so the next label may change the key, which makes a new element.
  fireEvent.click(lamp);
  rerender(draw("Lamp. Dimmed"));
  expect(screen.getByRole("button", { name: "Lamp. Dimmed" })).not.toBe(lamp);
});
