import type { IconType } from "./glyphs";

/** By the steps of a battery's level, from empty to full. */
export const batteryMap: readonly IconType[] = [
  "BATTERY_EMPTY",
  "BATTERY_LOW",
  "BATTERY_NORMAL",
  "BATTERY_NORMAL",
  "BATTERY_THREE_QUARTERS",
  "BATTERY_FULL",
];

/** By the number of bars. Without any there is no signal. */
export const signalMap: readonly (IconType | undefined)[] = [
  undefined,
  "SIGNAL_1_BARS",
  "SIGNAL_2_BARS",
  "SIGNAL_3_BARS",
  "SIGNAL_4_BARS",
];
