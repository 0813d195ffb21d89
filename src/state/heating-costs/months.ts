import { DateTime } from "luxon";
import { now } from "@/phone/clock";
import { formatMonthName } from "@/texts/dates";

// Months by the home's time. A time stands for the month in which it lies.

const at = (timestamp: number, timezone: string) => DateTime.fromMillis(timestamp, { zone: timezone });
const today = (timezone: string) => at(now(), timezone).startOf("day");

export const getToday = (timezone: string) => today(timezone).toMillis();
/** Of the present month, unless a time is given. */
export const getStartOfMonth = (timezone: string, timestamp = now()) =>
  at(timestamp, timezone).startOf("month").toMillis();

/** As "2024-11". */
export const toMonthKey = (timestamp: number, timezone: string) =>
  at(timestamp, timezone).toFormat("yyyy-MM");
/** The first moment of a month such as "2024-11". */
export const fromMonthKey = (month: string, timezone: string) =>
  DateTime.fromFormat(month, "yyyy-MM", { zone: timezone }).toMillis();

/** How many months lie between a time and the present; 0 for this month, -1 for the last one. */
const monthsFromNow = (timestamp: number, timezone: string) => {
  const [month, present] = [at(timestamp, timezone), today(timezone)];
  return (month.year - present.year) * 12 + month.month - present.month;
};

export const getIsCurrentMonth = (timestamp: number, timezone: string) =>
  monthsFromNow(timestamp, timezone) === 0;
export const getIsCurrentOrPastMonth = (timestamp: number, timezone: string) =>
  monthsFromNow(timestamp, timezone) <= 0;
/** Any month before this one. */
export const getIsPreviousMonth = (timestamp: number, timezone: string) =>
  monthsFromNow(timestamp, timezone) < 0;
export const getIsPastMonth = getIsPreviousMonth;
/** Only the month just before this one. */
export const getIsLastMonth = (timestamp: number, timezone: string) =>
  monthsFromNow(timestamp, timezone) === -1;
export const getIsFutureMonth = (timestamp: number, timezone: string) =>
  monthsFromNow(timestamp, timezone) > 0;

export const getIsFirstMonthOfYear = (timezone: string) => today(timezone).month === 1;
/** The full name of a month, in the user's language. */
export const getMonthTitle = (month: DateTime) => formatMonthName(month);
/** The same of the last month. */
export const getPreviousMonth = (timezone: string) => getMonthTitle(today(timezone).minus({ months: 1 }));
/** How many months of this year are over. */
export const getCompletedMonths = (timezone: string) => today(timezone).month - 1;

export const getYear = (timezone: string) => today(timezone).year;
export const getYearFromTimestamp = (timestamp: number, timezone: string) => at(timestamp, timezone).year;
export const getIsCurrentYear = (year: number, timezone: string) => year === getYear(timezone);
export const getIsFutureYear = (year: number, timezone: string) => year > getYear(timezone);

/** The first moments of all months from one time to another, with the months of both. */
export function buildMonths(fromMs: number, toMs: number, timezone: string): number[] {
  const months: number[] = [];
  for (let month = at(fromMs, timezone).startOf("month"); month.toMillis() <= toMs; ) {
    months.push(month.toMillis());
    month = month.plus({ months: 1 });
  }
  return months;
}
