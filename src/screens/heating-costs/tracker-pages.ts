import type { MonthOfCosts } from "@/state/heating-costs/month-costs";
import { buildMonths, getStartOfMonth } from "@/state/heating-costs/months";

/** The months that have a page: from the first to the last one with a record, this month included. */
export function listPages(months: readonly MonthOfCosts[], timezone: string): number[] {
  const known = months.filter(({ value }) => value).map(({ timestamp }) => timestamp);
  const thisMonth = getStartOfMonth(timezone);
  return buildMonths(Math.min(thisMonth, ...known), Math.max(thisMonth, ...known), timezone);
}
