/*
 * Sorts the window into five size classes by width, and looks at the height just for widths from
 * 375 up to 599.
 */
import { getDimensions } from "@/components/layout/measures";

export const BREAKPOINT_EXTRA_SMALL = "extra-small";
export const BREAKPOINT_SMALL = "small";
export const BREAKPOINT_IPHONE_X = "iphone-x";
export const BREAKPOINT_MEDIUM = "medium";
export const BREAKPOINT_LARGE = "large";

export type Breakpoint =
  | typeof BREAKPOINT_EXTRA_SMALL
  | typeof BREAKPOINT_SMALL
  | typeof BREAKPOINT_IPHONE_X
  | typeof BREAKPOINT_MEDIUM
  | typeof BREAKPOINT_LARGE;

const HIGH_PHONE = 800;

/** The window's size class, by which screens choose artwork and lengths. */
export function currentBreakpoint(): Breakpoint {
  const { width, height } = getDimensions("window");
  if (width < 360) return BREAKPOINT_EXTRA_SMALL;
  if (width < 375) return BREAKPOINT_SMALL;
  // The narrower widths have returned by now, so 374 by 900 is small whatever its height, while
  // 375 by 800 is iphone-x.
  if (width < 600) return height < HIGH_PHONE ? BREAKPOINT_SMALL : BREAKPOINT_IPHONE_X;
  return width < 1024 ? BREAKPOINT_MEDIUM : BREAKPOINT_LARGE;
}
