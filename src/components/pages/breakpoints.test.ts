/*
 * Tries both sides of the width limits and of the height limit of 800, which parts 375 by 799 from
 * 375 by 800.
 */
import { expect, test } from "vitest";
import { windowSize } from "@/phone/window";
import { currentBreakpoint } from "./breakpoints";

test.each([
  [359, 700, "extra-small"],
  [360, 640, "small"],
  [374, 900, "small"],
  [375, 799, "small"],
  [375, 800, "iphone-x"],
  [599, 1000, "iphone-x"],
  [600, 900, "medium"],
  [1023, 768, "medium"],
  [1024, 768, "large"],
])("a window of %i by %i is %s", (width, height, expected) => {
  windowSize.set({ width, height });
  expect(currentBreakpoint()).toBe(expected);
});
