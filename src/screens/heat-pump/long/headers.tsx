import { HistoryHeader, type HistoryHeaderProps } from "@/parts/history/history-header";
import type { Titled } from "@/parts/history/period-titles";
import { formatDays, formatMonths } from "@/texts/dates";

export const formatWeek: Titled = (last) => formatDays(last.minus({ days: 6 }), last);
/** As "Feb '23 - Jan '24". */
export const formatYear: Titled = (last) => formatMonths(last.minus({ months: 11 }), last, "MMM ''yy");

export const WeekHeader = (props: HistoryHeaderProps) => <HistoryHeader {...props} format={formatWeek} />;
export const YearHeader = (props: HistoryHeaderProps) => <HistoryHeader {...props} format={formatYear} />;
