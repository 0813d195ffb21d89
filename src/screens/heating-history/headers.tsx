import { HistoryHeader, type HistoryHeaderProps } from "@/parts/history/history-header";
import { formatDayTitle, formatWeekTitle, formatYearTitle } from "@/parts/history/period-titles";

export const DayPeriodHeader = (props: HistoryHeaderProps) => (
  <HistoryHeader {...props} format={formatDayTitle} />
);
export const WeekPeriodHeader = (props: HistoryHeaderProps) => (
  <HistoryHeader {...props} format={formatWeekTitle} />
);
export const MonthPeriodHeader = (props: HistoryHeaderProps) => (
  <HistoryHeader {...props} format={formatYearTitle} />
);
