import { isIos, phoneProfile } from "@/phone/profile";

interface Heights {
  default: number;
  small: number;
  medium: number;
  large: number;
  /** The widest windows for the first two of these. */
  lowerBreakpoint: number;
  upperBreakpoint: number;
}

const android: Heights = {
  default: 680,
  small: 680,
  medium: 720,
  large: 880,
  lowerBreakpoint: 768,
  upperBreakpoint: 1024,
};
const apple: Heights = { ...android, medium: 760, large: 920, upperBreakpoint: 834 };

const heights = isIos() ? apple : android;
const { isTablet } = phoneProfile.get();

/** How high the content of a camera's page is on a tablet. */
export function getTabHeight({ width, isFullScreen }: { width: number; isFullScreen: boolean }): number {
  if (!isTablet || isFullScreen || width === 0) return heights.default;
  if (width <= heights.lowerBreakpoint) return heights.small;
  return width <= heights.upperBreakpoint ? heights.medium : heights.large;
}
