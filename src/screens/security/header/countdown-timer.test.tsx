import { act, render, screen } from "@testing-library/react";
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from "vitest";
import { moveClock, resetClock } from "@/phone/clock";
import { CountDownTimer } from "./countdown-timer";
import { formatDuration } from "./format-duration";

beforeEach(() => void vi.useFakeTimers({ now: 1_000_000 }));
afterEach(() => void vi.useRealTimers());

test.each([
  [999, "0"],
  [9_000, "9"],
  [60_000, "60"],
  [61_000, "1:01"],
  [125_000, "2:05"],
])("%i ms are shown as %s", (milliseconds, label) => {
  expect(formatDuration(milliseconds)).toBe(label);
});

const pass = (ms: number) => act(() => void vi.advanceTimersByTime(ms));
const timer = (left: number, onFinish?: () => void) => (
  <CountDownTimer running to={Date.now() + left} duration={30_000} diameter={100} onFinish={onFinish} />
);

test("counts down by the clock, shows no more than its length, and ends once", () => {
  const onFinish = vi.fn();
  const { rerender } = render(timer(45_000, onFinish));
  expect(screen.getByRole("timer").textContent).toBe("30");
  pass(25_500);
  expect(screen.getByRole("timer").textContent).toBe("19");
  // The home grants less time than it did at first.
  rerender(timer(5_000, onFinish));
  pass(1_200);
  expect(screen.getByRole("timer").textContent).toBe("3");
  pass(10_000);
  expect(onFinish).toHaveBeenCalledTimes(1);
});

test("goes on when the time is right again, and follows one that goes back", () => {
  onTestFinished(resetClock);
  const start = Date.now();
  const onFinish = vi.fn();
  render(timer(20_000, onFinish));
  for (const [time, left] of [
    [start + 3_600_000, "0"],
    [start + 2_000, "17"],
    [start - 5_000, "24"],
    [start + 10_000, "9"],
  ] as const) {
    moveClock(time);
    pass(200);
    expect(screen.getByRole("timer").textContent).toBe(left);
  }
  pass(20_000);
  expect(onFinish).toHaveBeenCalledTimes(2);
});

test("ends at once when its end has passed, and not at all once it is gone", () => {
  const onFinish = vi.fn();
  const { unmount } = render(timer(-1, onFinish));
  pass(150);
  expect(onFinish).toHaveBeenCalledTimes(1);
  unmount();
  const onOther = vi.fn();
  const other = render(timer(2_000, onOther));
  other.unmount();
  pass(5_000);
  expect(onOther).not.toHaveBeenCalled();
});
