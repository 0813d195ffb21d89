import type { DateTime } from "luxon";
import { formatDay, formatMonth, formatTime } from "@/texts/dates";
import type { UsageItem } from "./figures";
import type { TimeScale } from "./vocabulary";

export const PERIOD = { WEEK: "WEEK", YEAR: "YEAR" } as const;

/** How English writes a day or month beside its bar. */
export function getLabelFormat(period: string): string {
  if (period === PERIOD.WEEK) return "EEE dd";
  return period === PERIOD.YEAR ? "MMM" : "D";
}

export const mapDataToTimestampValue = (
  items: readonly UsageItem[],
  key: Exclude<keyof UsageItem, "timestamp">,
) => items.map(({ timestamp, [key]: value }) => ({ timestamp, value }));

/** How the hour, day or month of a bar is called where there is room for it. */
const nameForms = { DAYS: formatTime, WEEKS: formatDay, YEARS: formatMonth };
export const nameOf = (scale: TimeScale, start: DateTime) => nameForms[scale](start);

interface CurrentWeather {
  temperature?: { value?: number };
}
interface WeatherHistory {
  from?: number;
  to?: number;
}

// Whether weather that was read again is still the same.
export const currentWeatherCheck = (a?: CurrentWeather, b?: CurrentWeather) =>
  a?.temperature?.value === b?.temperature?.value;
export const historicalWeatherCheck = (a?: WeatherHistory, b?: WeatherHistory) =>
  a?.from === b?.from && a?.to === b?.to;
