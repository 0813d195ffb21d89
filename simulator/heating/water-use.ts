import { chanceOf } from "../weather/climate";

const HOUR = 3600;

/** Showers in the morning, and the kitchen in the evening. */
const MINUTES: Record<number, number> = { 6: 4, 7: 12, 8: 6, 12: 2, 18: 5, 19: 8, 21: 4 };

/** For how many seconds a boiler heats water in an hour of the day. The time, in seconds, tells that hour from others. */
export const waterSeconds = (hour: number, time: number) =>
  (MINUTES[hour] ?? 0) * 60 * (0.7 + 0.6 * chanceOf(Math.floor(time / HOUR)));
