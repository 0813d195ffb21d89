import { DateTime } from "luxon";
import { Periods, type PeriodType } from "@/state/energy-display/constants";
import { formatDays, formatMonths, formatPastDay } from "@/texts/dates";
import { formatMessage } from "@/texts/format-message";
import { pageMessages as messages } from "./messages";

// Periods are those of the calendar. Weeks begin on Monday.

const units = { DAY: "day", WEEK: "week", MONTH: "month", YEAR: "year" } as const;

export interface Shown {
  period: PeriodType;
  /** The first and the last moment, in milliseconds. */
  from: number;
  to: number;
  isPresent: boolean;
}

/** The period in which a moment lies; without one the present period. */
export function findPeriod(period: PeriodType, now: DateTime, moment?: number): Shown {
  const unit = units[period];
  const start = (
    moment === undefined ? now : DateTime.fromMillis(Math.min(moment, now.toMillis()), { zone: now.zone })
  ).startOf(unit);
  return {
    period,
    from: start.toMillis(),
    to: start.endOf(unit).toMillis(),
    isPresent: start.hasSame(now, unit),
  };
}

/** A moment in the period before or after; nothing where there is none, as before the month in which the meter came. */
export function findNeighbour(shown: Shown, step: -1 | 1, now: DateTime, added = 0): number | undefined {
  const unit = units[shown.period];
  const start = DateTime.fromMillis(shown.from, { zone: now.zone }).plus({ [unit]: step });
  const first = DateTime.fromMillis(added, { zone: now.zone }).startOf("month");
  return start > now || start.endOf(unit) < first ? undefined : start.toMillis();
}

/** The title of a period, in the time zone of the moments. */
export function formatPeriod(period: PeriodType, start: DateTime, end: DateTime, now: DateTime): string {
  if (period === Periods.WEEK) {
    return start.hasSame(now, "week") ? formatMessage(messages.thisWeek) : formatDays(start, end);
  }
  if (period === Periods.MONTH) {
    if (start.hasSame(now, "month")) return formatMessage(messages.thisMonth);
    return formatDays(start, end, start.hasSame(now, "year") ? undefined : "d MMM yyyy");
  }
  if (period === Periods.YEAR) {
    return start.hasSame(now, "year") ? formatMessage(messages.thisYear) : formatMonths(start, end);
  }
  return formatPastDay(start, now, "d MMM yyyy");
}
