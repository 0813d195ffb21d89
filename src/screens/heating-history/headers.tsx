import { HistoryHeader, type HistoryHeaderProps } from "@/parts/history/history-header";
import { formatWeekTitle, formatYearTitle } from "@/parts/history/period-titles";
import { formatPastDay } from "@/texts/dates";

export const DayPeriodHeader = (props: HistoryHeaderProps) => (
  <HistoryHeader {...props} format={formatPastDay} />
);
export const WeekPeriodHeader = (props: HistoryHeaderProps) => (
  <HistoryHeader {...props} format={formatWeekTitle} />
);
export const MonthPeriodHeader = (props: HistoryHeaderProps) => (
  <HistoryHeader {...props} format={formatYearTitle} />
);
