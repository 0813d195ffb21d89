/*
 * Checks the switch as its owner and user meet it: it is rendered with a fake clock, tabs are
 * clicked by text, and time is moved on by hand. What is read back is the radio marked as checked,
 * which changes when a slide ends and not when the tab is pressed.
 */
import { act, fireEvent, render, screen } from "@testing-library/react";
import { useState } from "react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { Switch } from "./switch";

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/**
 * The default is exactly one slide, `SLIDE_MS`. `act` also runs the effects that follow it, so a
 * slide started by such an effect needs another call.
 */
const slide = (ms = 100) => act(() => vi.advanceTimersByTime(ms));
const press = (name: string) => fireEvent.click(screen.getByText(name));
const selected = () => screen.getByRole("radio", { checked: true }).textContent;
const tabs = ["Day", "Week", "Month"];

/** Takes each choice over. */
function Owner({ onTabChange }: { onTabChange: (index: number) => void }) {
  const [index, setIndex] = useState(0);
  const change = (next: number) => {
    onTabChange(next);
    setIndex(next);
  };
  return <Switch tabs={tabs} selectedIndex={index} onTabChange={change} />;
}

test("a choice is told once the highlight has arrived; one that was cut off is not", () => {
  const onTabChange = vi.fn();
  render(<Owner onTabChange={onTabChange} />);
  press("Week");
  slide(50);
  press("Month");
  // Month was pressed at 50 ms, so its own slide ends at 150 ms. This stops at 149.
  slide(99);
  expect(onTabChange).not.toHaveBeenCalled();
  slide();
  expect(onTabChange.mock.calls).toEqual([[2]]);
  expect(selected()).toBe("Month");
});

test("an owner can refuse a choice, and can choose without being told", () => {
  const onTabChange = vi.fn((_: number, revert: () => void) => revert());
  const { rerender } = render(<Switch tabs={tabs} selectedIndex={0} onTabChange={onTabChange} />);
  press("Week");
  slide();
  // The first slide reached Week and made the owner call `revert`, and this one brings the
  // highlight back.
  slide();
  expect(selected()).toBe("Day");
  rerender(<Switch tabs={tabs} selectedIndex={2} onTabChange={onTabChange} />);
  slide();
  expect(selected()).toBe("Month");
  // Neither the way back nor the owner's move to Month is told, since both end on `selectedIndex`.
  expect(onTabChange).toHaveBeenCalledTimes(1);
});

test("a disabled switch only follows its owner", () => {
  const { rerender } = render(<Switch tabs={tabs} selectedIndex={0} isDisabled />);
  press("Week");
  slide();
  expect(selected()).toBe("Day");
  rerender(<Switch tabs={tabs} selectedIndex={1} isDisabled />);
  slide();
  expect(selected()).toBe("Week");
});
