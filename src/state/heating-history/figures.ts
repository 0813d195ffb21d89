import { DateTime } from "luxon";

const MINUTE = 60_000;

/** Rounded to whole minutes first, so that no hour has 60 of them. */
export function formatTotal(duration: number): { hrs: number; mins: number } {
  const minutes = Math.round(duration / MINUTE);
  return { hrs: Math.floor(minutes / 60), mins: minutes % 60 };
}

/** As "2h 5m", or "45m". */
export function formatDuration(duration: number): string {
  const { hrs, mins } = formatTotal(duration);
  return hrs > 0 ? `${hrs}h ${mins}m` : `${mins}m`;
}

/** Nothing for a time that nobody knows. */
export function getHoursAndMinutesFromDuration(
  duration?: number,
): { hours: number; minutes: number } | undefined {
  if (duration === undefined || !Number.isFinite(duration)) return undefined;
  const { hrs: hours, mins: minutes } = formatTotal(duration);
  return { hours, minutes };
}

// The history's pages go back from the present day, week and year. These find the page for a month, given by a time.

/** A year ends with the month that names it. */
export function findPeriodForYear(month: number, now: DateTime, timezone: string): number {
  const last = now.setZone(timezone).startOf("month");
  const { months } = last.diff(DateTime.fromMillis(month, { zone: timezone }).startOf("month"), "months");
  return last.minus({ years: Math.max(0, Math.floor(Math.round(months) / 12)) }).toMillis();
}

/** The last week that ends in the month. */
export function findPeriodForWeek(month: number, now: DateTime, timezone: string): number {
  const today = now.setZone(timezone).startOf("day");
  const end = DateTime.fromMillis(month, { zone: timezone }).endOf("month").startOf("day");
  const days = Math.round(today.diff(end, "days").days);
  return today.minus({ weeks: Math.max(0, Math.ceil(days / 7)) }).toMillis();
}
