/*
 * Checks the layout helpers against sizes worked out by hand. The window and the phone's profile
 * are shared stores, so tests set them before they draw or measure. Only the profile is put back
 * between tests; the window keeps its last size.
 */
import { render, renderHook } from "@testing-library/react";
import { beforeEach, expect, test } from "vitest";
import { phoneProfile } from "@/phone/profile";
import { windowSize } from "@/phone/window";
import { useDeviceSize } from "./device-size";
import { getContentWidth, layoutRelativeSize } from "./measures";
import { CorvelSafeView } from "./safe-view";

const profile = phoneProfile.get();
beforeEach(() => phoneProfile.set(profile));

// For 1000, eight columns with nine gutters of 24 are 98 wide each; six of them and five gutters
// make 708.
test.each([
  [767, 767],
  [1000, 708],
  [1024, 643],
  [1280, 604],
])("in a window %i wide, content is %i wide", (width, expected) => {
  expect(Math.round(getContentWidth({ width }))).toBe(expected);
});

// Halfway, at 550, half of the 50 between the sizes is added to 10.
test.each([
  [299, 10],
  [550, 35],
  [801, 60],
])("in a window %i wide, a size between 10 and 60 is %i", (width, expected) => {
  windowSize.set({ width, height: 800 });
  expect(layoutRelativeSize(60, 10)).toBe(expected);
});

// The order within a row matters: 700 by 359 fits no class, so it keeps PHONE after an upright
// window but gives undefined when it comes first.
test.each([
  [
    false,
    [
      [359, 700, "PHONE"],
      [700, 359, "PHONE"],
    ],
  ],
  [false, [[700, 359, undefined]]],
  [
    true,
    [
      [768, 1000, "TABLET_SMALL"],
      [1000, 768, "TABLET_SMALL"],
      [769, 1000, "TABLET_MEDIUM"],
    ],
  ],
  [
    true,
    [
      [1025, 1400, "TABLET_LARGE"],
      [1400, 1025, "TABLET_LARGE_LANDSCAPE"],
    ],
  ],
] as const)("the class of a device, tablet: %s, follows its window: %j", (isTablet, windows) => {
  phoneProfile.set({ ...profile, isTablet });
  const [[width, height]] = windows;
  windowSize.set({ width, height });
  const { result, rerender } = renderHook(useDeviceSize);
  for (const [nextWidth, nextHeight, expected] of windows) {
    windowSize.set({ width: nextWidth, height: nextHeight });
    rerender();
    expect(result.current.deviceSize).toBe(expected);
  }
});

// In the last row, the top is 2 + 47 and the bottom 4 + 34: a single side beats the vertical
// value, and a missing list means all edges.
test.each([
  [{ edges: ["top"] as const, style: { padding: 10 } }, "57px 10px 10px 10px"],
  [{ edges: [], style: { padding: 10 } }, "10px 10px 10px 10px"],
  [{ style: { paddingVertical: 4, paddingTop: 2 } }, "49px 0px 38px 0px"],
])("a safe view with %j", (props, expected) => {
  phoneProfile.set({ ...profile, insets: { top: 47, right: 0, bottom: 34, left: 0 } });
  const { container } = render(<CorvelSafeView {...props} />);
  const { paddingTop, paddingRight, paddingBottom, paddingLeft } = getComputedStyle(
    container.firstElementChild as Element,
  );
  expect([paddingTop, paddingRight, paddingBottom, paddingLeft].join(" ")).toBe(expected);
});
