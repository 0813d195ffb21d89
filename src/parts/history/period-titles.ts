import type { DateTime } from "luxon";
import { formatDate, formatMonths } from "@/texts/dates";

/** Names the period that ends with a day or month. */
export type Titled = (period: DateTime, today: DateTime) => string;

/** As "5-11 Mar", or "28 Feb-6 Mar". */
export const formatWeekTitle: Titled = (last) => {
  const first = last.minus({ days: 6 });
  return `${first.hasSame(last, "month") ? first.day : formatDate(first)}-${formatDate(last)}`;
};

/** As "Apr 23 - Mar 24". */
export const formatYearTitle: Titled = (last) =>
  formatMonths(last.minus({ years: 1 }).plus({ months: 1 }), last);
