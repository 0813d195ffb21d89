/*
 * Runs the waiting text through fifteen seconds of fake time, once with the default limit and once
 * with the limit turned off.
 */
import { act, render, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { LoadingData } from "./loading-data";

test.each([
  [undefined, "We're still trying to connect with your devicesThis might take a few moments"],
  [0, "Loading your data"],
])("after a long wait with tooLongMs %s it says: %s", (tooLongMs, expected) => {
  vi.useFakeTimers();
  render(<LoadingData tooLongMs={tooLongMs} />);
  const text = () => screen.getByRole("status").textContent;
  expect(text()).toBe("Loading your data.");
  // Two ticks of 1500 ms take one dot to three.
  act(() => vi.advanceTimersByTime(3000));
  expect(text()).toBe("Loading your data...");
  // This makes 15,000 ms in all, the default limit.
  act(() => vi.advanceTimersByTime(12_000));
  expect(text()?.replace(/\.*$/, "")).toBe(expected);
  vi.useRealTimers();
});
