import { DateTime } from "luxon";

/** The periods by which figures are listed. */
export const timePeriods = { MONTH: "month", WEEK: "week", DAY: "day" } as const;

/** In milliseconds, from the first moment to the last one. */
export interface Period {
  from: number;
  to: number;
}

interface Limits {
  /** Lies in the last day or month of the period. Without it that is the present one. */
  until?: number;
  now: number;
  timezone: string;
}

/** So many whole days or months. Nothing while the last of them is still to come. */
function periodOf(
  unit: "day" | "month",
  count: number,
  { until, now, timezone }: Limits,
): Period | undefined {
  const last = DateTime.fromMillis(until ?? now, { zone: timezone }).startOf(unit);
  if (!(count > 0) || !(last.toMillis() <= now)) return undefined;
  return {
    from: last.minus({ [unit]: count - 1 }).toMillis(),
    to: last.endOf(unit).toMillis(),
  };
}

// What a chart asks a service for.

export const getDaysToRequest = ({ days, ...limits }: Limits & { days: number }) =>
  periodOf("day", days, limits);

/** Weeks end with the day of `until`, whichever that is. */
export const getWeeksToRequest = ({ weeks, ...limits }: Limits & { weeks: number }) =>
  periodOf("day", 7 * weeks, limits);

/** Years end with the month of `until`. */
export const getYearsToRequest = ({ years, ...limits }: Limits & { years: number }) =>
  periodOf("month", 12 * years, limits);
