/*
 * Checks with fake timers that a key restarts the tracker's count, that time in the background is
 * left out, that silence is told once, and that nothing is told without a threshold.
 */
import { act, fireEvent, render, screen } from "@testing-library/react";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { appState } from "@/phone/app-state";
import { InactivityTracker } from "./inactivity-tracker";

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());
const pass = (seconds: number) => act(() => vi.advanceTimersByTime(seconds * 1000));

it("tells of a minute without a touch or a key, and not of time away", () => {
  const tell = vi.fn();
  const tracker = (threshold?: number) => (
    <InactivityTracker inactivityThresholdMs={threshold} onInactivityThresholdReached={tell}>
      <input type="checkbox" />
    </InactivityTracker>
  );
  const { rerender } = render(tracker(60_000));
  pass(55);
  // Without this restart the count from the first render would pass 60 seconds during the next
  // step.
  fireEvent.keyDown(screen.getByRole("checkbox"), { key: "Tab" });
  pass(60);
  expect(tell).not.toHaveBeenCalled();
  appState.set("background");
  pass(600);
  appState.set("active");
  pass(60);
  expect(tell).not.toHaveBeenCalled();
  // At 60 seconds the threshold is reached but not exceeded, so the look at 70 is the first to
  // tell.
  pass(10);
  expect(tell).toHaveBeenCalledOnce();
  pass(600);
  expect(tell).toHaveBeenCalledOnce();
  rerender(tracker());
  pass(600);
  expect(tell).toHaveBeenCalledOnce();
});
