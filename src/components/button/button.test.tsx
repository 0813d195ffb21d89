/*
 * Renders the button into a DOM and checks which states let a press through, which show a spinner,
 * and when the end of loading is told.
 */
import { fireEvent, render, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { Button } from "./button";

const onPress = vi.fn();
const spinners = () => document.querySelectorAll('[style*="border-top-color"]').length;

test.each([
  ["enabled", {}, 1, 0],
  ["loading", { isLoading: true }, 0, 1],
  ["disabled", { isDisabled: true }, 0, 0],
  ["disabled while loading", { isDisabled: true, isLoading: true }, 0, 0],
])("a button that is %s", (_, state, presses, shownSpinners) => {
  // All rows share one mock, so presses of an earlier row would count here.
  onPress.mockClear();
  render(<Button message="Save" onPress={onPress} {...state} />);
  fireEvent.click(screen.getByRole("button", { name: "Save" }));
  expect(onPress).toHaveBeenCalledTimes(presses);
  expect(spinners()).toBe(shownSpinners);
  expect(screen.getByText("Save")).toBeTruthy();
});

test("tells each end of loading once, when it stands without its spinner", () => {
  const spinnersAtEnd: number[] = [];
  const draw = (isLoading: boolean) => (
    <Button message="Save" isLoading={isLoading} onLoadingFinished={() => spinnersAtEnd.push(spinners())} />
  );
  const { rerender } = render(draw(false));
  // After the first false come true, true, false, false, true, false. That is two changes from
  // true to false, so two calls are expected.
  for (const isLoading of [true, true, false, false, true, false]) rerender(draw(isLoading));
  expect(spinnersAtEnd).toEqual([0, 0]);
});
