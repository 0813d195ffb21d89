import { PeriodHeader, type PeriodHeaderProps } from "@/parts/history/period-header";
import { formatDayTitle, formatWeekTitle, formatYearTitle } from "@/parts/history/period-titles";

export const DayPeriodHeader = (props: PeriodHeaderProps) => (
  <PeriodHeader {...props} format={formatDayTitle} />
);
export const WeekPeriodHeader = (props: PeriodHeaderProps) => (
  <PeriodHeader {...props} format={formatWeekTitle} />
);
export const MonthPeriodHeader = (props: PeriodHeaderProps) => (
  <PeriodHeader {...props} format={formatYearTitle} />
);
