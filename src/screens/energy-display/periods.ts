import { DateTime } from "luxon";
import { Periods, type PeriodType } from "@/state/energy-display/constants";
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

const join = (start: DateTime, end: DateTime, format: string) =>
  `${start.toFormat(format)} - ${end.toFormat(format)}`;

function formatDay(start: DateTime, now: DateTime): string {
  if (start.hasSame(now, "day")) return formatMessage(messages.today);
  if (start.hasSame(now.minus({ days: 1 }), "day")) return formatMessage(messages.yesterday);
  if (start >= now.minus({ days: 7 }) && start <= now.minus({ days: 1 })) return start.toFormat("EEEE");
  return start.toFormat(start < now.startOf("year") ? "d MMM yyyy" : "d MMM");
}

/** The title of a period, in the language and the time zone of the moments. */
export function formatPeriod(period: PeriodType, start: DateTime, end: DateTime, now: DateTime): string {
  if (period === Periods.WEEK) {
    return start.hasSame(now, "week") ? formatMessage(messages.thisWeek) : join(start, end, "ccc d MMM");
  }
  if (period === Periods.MONTH) {
    if (start.hasSame(now, "month")) return formatMessage(messages.thisMonth);
    return join(start, end, start.hasSame(now, "year") ? "ccc d MMM" : "d MMM yyyy");
  }
  if (period === Periods.YEAR) {
    return start.hasSame(now, "year") ? formatMessage(messages.thisYear) : join(start, end, "MMM yy");
  }
  return formatDay(start, now);
}
