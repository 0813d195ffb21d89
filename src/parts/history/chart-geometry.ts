import { size } from "@/theme/theme";

// Of the charts, in units of the layout.

/** The spacing steps of the theme at each side of a chart. */
export const PORTRAIT_HORIZONTAL_MARGIN = "ss8";
export const LANDSCAPE_HORIZONTAL_MARGIN = "ss6";
export const portraitHorizontalMargin = size[PORTRAIT_HORIZONTAL_MARGIN];
export const landscapeHorizontalMargin = size[LANDSCAPE_HORIZONTAL_MARGIN];
export const chartHorizontalPadding = 10;
export const chartFontSize = size.fs2;
export const chartAxisPadding = 25;
export const chartTopAxisHeight = 34;
export const chartStartX = 65;
export const chartBottomScreenPadding = 10;
export const landscapePadding = 20;
/** The hours of a day that have a mark. */
export const HOURS_SHORT: readonly number[] = [0, 6, 12, 18, 24];
export const HOURS_LONG: readonly number[] = [0, 2, 4, 6, 8, 10, 12, 14, 16, 18, 20, 22, 24];
