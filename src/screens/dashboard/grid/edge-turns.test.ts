/*
 * Drives the page turns with fake timers, so that the dwell at an edge can be measured to the
 * millisecond.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { createEdgeTurns } from "./edge-turns";

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/** Two pages of 300, and a drag that begins on one of them. */
function drag(groupPosition: number) {
  const turn = vi.fn();
  const turns = createEdgeTurns(turn);
  // The first page spans 0 to 300 and the second 320 to 620. With zones of 30, 290 lies in the
  // first page's right zone (beyond 270) and 330 in the second page's left one (before 350).
  const pages = { groupPosition, groupsLength: 2, pageWidth: 300, pageLeftMargin: 20 };
  const hold = (x: number, duration: number) => {
    turns.follow(x, pages);
    vi.advanceTimersByTime(duration);
  };
  return { turn, turns, hold };
}

test("a page turns after half a second at its edge, and again only from the next page's edge", () => {
  const { turn, turns, hold } = drag(0);
  hold(290, 499);
  expect(turn).not.toHaveBeenCalled();
  hold(291, 1);
  expect(turn).toHaveBeenCalledWith(1, true);
  turns.finish(1);
  hold(500, 1000);
  expect(turn).toHaveBeenCalledTimes(1);
  hold(330, 500);
  expect(turn).toHaveBeenLastCalledWith(0, false);
});

test("leaving the edge in time or dropping the cell turns nothing", () => {
  const { turn, turns, hold } = drag(0);
  hold(290, 400);
  hold(150, 600);
  hold(290, 400);
  turns.reset();
  vi.advanceTimersByTime(600);
  expect(turn).not.toHaveBeenCalled();
});

test("there is nothing before the first page, and the other edge still works", () => {
  const { turn, hold } = drag(0);
  hold(10, 1000);
  // Passing through the middle releases the trigger that the left edge has set, though no turn
  // came of it.
  hold(150, 0);
  hold(290, 500);
  expect(turn.mock.calls).toEqual([[1, true]]);
});
