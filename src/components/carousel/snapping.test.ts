/*
 * Drives the snapping logic without a list. Scrolling to a target only records it, so a test must
 * report positions through onScroll itself, as a real list would.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { createSnapping, type Snapping } from "./snapping";

const report = vi.fn();
const setLocked = vi.fn();
let offset = 0;
let snapping: Snapping;

beforeEach(() => {
  offset = 0;
  report.mockClear();
  setLocked.mockClear();
  snapping = createSnapping({
    // Items 200 wide rest at the offsets 0, 200, 400, 600 and 800.
    measures: () => ({ count: 5, width: 300, itemWidth: 200 }),
    scrollTo: (target) => {
      offset = target;
    },
    setLocked,
    report,
  });
  snapping.standOn(0);
});

test.each([
  ["before the first item", -3, 0],
  ["beyond the last item", 9, 800],
  ["an item between", 2, 400],
])("a snap to %s", (_, index, target) => {
  snapping.snapToItem(index);
  expect(offset).toBe(target);
});

// Drags beyond 20 change the item. Even 60 from item 2 leaves that item current, at offset 460, so
// the drag moves on by one, to 3.
test.each([
  ["springs back", 0, 15, 0],
  ["moves on", 0, 25, 1],
  ["has nothing before the first item", 0, -25, 0],
  ["moves back", 2, -25, 1],
  ["moves on by one only", 2, 60, 3],
  ["has nothing after the last item", 4, 25, 4],
])("a drag %s", (_, from, delta, to) => {
  snapping.standOn(from);
  snapping.onScroll(from * 200);
  snapping.startDrag();
  snapping.onScroll(from * 200 + delta);
  snapping.snapScroll(delta);
  expect(offset).toBe(to * 200);
});

test("an item is reported once it has been reached, and not for a repeated or silent snap", () => {
  snapping.snapToItem(1);
  // 194 is 6 short of the target 200, and an arrival allows 5. So 195 counts.
  snapping.onScroll(194);
  expect(report).not.toHaveBeenCalled();
  snapping.onScroll(195);
  snapping.onScroll(200);
  snapping.snapToItem(1);
  snapping.onScroll(200);
  snapping.standOn(3);
  snapping.onScroll(600);
  expect(report.mock.calls).toEqual([[1]]);
});

test("the user can scroll again even when a snap never arrives", () => {
  vi.useFakeTimers();
  snapping.snapToItem(1);
  expect(setLocked).toHaveBeenLastCalledWith(true);
  // The lock lifts by itself after 1000 ms.
  vi.advanceTimersByTime(2000);
  expect(setLocked).toHaveBeenLastCalledWith(false);
  vi.useRealTimers();
});
