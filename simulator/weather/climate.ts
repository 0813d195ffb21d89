import type { DateTime } from "luxon";

/** No two days are quite alike, but each is always the same. From 0 to 1. */
export const chanceOf = (seed: number) => Math.abs(Math.sin(seed) * 10_000) % 1;

const DAY = 86_400;
/** How far a day can be from what is usual at that time of the year, in °C. */
const LARGEST_DEVIATION = 3;

/** The mean temperature of a day outside: coldest in the middle of January, and the colder the further north. */
export function meanOutside(latitude: number, day: DateTime, isUsual = false): number {
  const season = Math.cos((2 * Math.PI * (day.ordinal - 15)) / 365);
  const usual = 11 + (51.5 - latitude) * 0.7 - 7 * season;
  const seed = Math.floor((day.toSeconds() + day.offset * 60) / DAY) + latitude;
  return isUsual ? usual : usual + (2 * chanceOf(seed) - 1) * LARGEST_DEVIATION;
}

/** The temperature in an hour of such a day. The night is coldest before sunrise. */
export const outsideAt = (mean: number, hour: number) => mean - 3 * Math.cos((2 * Math.PI * (hour - 5)) / 24);
