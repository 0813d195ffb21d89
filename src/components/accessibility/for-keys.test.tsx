/*
 * Focuses a button inside `ForKeys` after a touch and after a Tab key, and reads the opacity of
 * the box around it.
 */
import { act, fireEvent, render, screen } from "@testing-library/react";
import { expect, it } from "vitest";
import { ForKeys } from "./for-keys";

it("shows what is for keys while it has the focus, and never to a finger", () => {
  render(
    <ForKeys testID="box">
      <button type="button" />
    </ForKeys>,
  );
  const close = screen.getByRole("button");
  const isSeen = () => {
    // A button that already has the focus would fire no new focus event.
    act(() => close.blur());
    act(() => close.focus());
    return getComputedStyle(screen.getByTestId("box")).opacity !== "0";
  };
  fireEvent.pointerDown(document.body);
  expect(isSeen()).toBe(false);
  fireEvent.keyDown(document.body, { key: "Tab" });
  expect(isSeen()).toBe(true);
});
