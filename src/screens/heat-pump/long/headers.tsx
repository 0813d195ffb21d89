import { HistoryHeader, type HistoryHeaderProps } from "@/parts/history/history-header";
import type { Titled } from "@/parts/history/period-titles";

/** As "Tue 2 Jan - Mon 8 Jan". */
export const formatWeek: Titled = (last) =>
  [last.minus({ days: 6 }), last].map((day) => day.toFormat("EEE d MMM")).join(" - ");

/** As "Feb '23 - Jan '24". */
export const formatYear: Titled = (last) =>
  [last.minus({ months: 11 }), last]
    .map((month) => `${month.toFormat("MMM")} '${month.toFormat("yy")}`)
    .join(" - ");

export const WeekHeader = (props: HistoryHeaderProps) => <HistoryHeader {...props} format={formatWeek} />;
export const YearHeader = (props: HistoryHeaderProps) => <HistoryHeader {...props} format={formatYear} />;
