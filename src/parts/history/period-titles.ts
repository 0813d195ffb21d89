import upperFirst from "lodash/upperFirst";
import type { DateTime } from "luxon";
import { dayMessages } from "@/texts/days";
import { formatMessage } from "@/texts/format-message";

/** Names the period that ends with a day or month. */
export type Titled = (period: DateTime, today: DateTime) => string;

export const formatDayTitle: Titled = (day, today) => {
  const daysAgo = Math.round(today.diff(day.startOf("day"), "days").days);
  if (daysAgo === 0) return formatMessage(dayMessages.today);
  if (daysAgo === 1) return formatMessage(dayMessages.yesterday);
  if (daysAgo > 1 && daysAgo < 7) return upperFirst(day.toFormat("cccc"));
  return day.toLocaleString(
    day < today.startOf("year")
      ? { month: "long", day: "numeric", year: "numeric" }
      : { month: "short", day: "numeric" },
  );
};

/** As "5-11 Mar", or "28 Feb-6 Mar". */
export const formatWeekTitle: Titled = (last) => {
  const first = last.minus({ days: 6 });
  return `${first.toFormat(first.hasSame(last, "month") ? "d" : "d MMM")}-${last.toFormat("d MMM")}`;
};

/** As "Apr 23 - Mar 24". */
export const formatYearTitle: Titled = (last) =>
  [last.minus({ years: 1 }).plus({ months: 1 }), last].map((month) => month.toFormat("MMM yy")).join(" - ");
