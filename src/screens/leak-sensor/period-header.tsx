import { DateTime } from "luxon";
import { PeriodNavigator } from "@/parts/history/period-navigator";
import { formatWeekTitle, formatYearTitle, type Titled } from "@/parts/history/period-titles";
import { formatPastDay } from "@/texts/dates";

export const headerTypes = { days: "days", weeks: "weeks", monthsYear: "monthsYear" } as const;
type HeaderType = keyof typeof headerTypes;

const titles: Record<HeaderType, Titled> = {
  days: formatPastDay,
  weeks: formatWeekTitle,
  monthsYear: formatYearTitle,
};

interface PeriodHeaderProps {
  /** Newest first. Each is a time in the last day or month of the period. */
  periods: readonly number[];
  currentPeriod: number;
  timezone: string;
  type: HeaderType;
  onChangePeriod: (period: number) => void;
}

/** The period on view, and the ways to others. */
export function PeriodHeader({ periods, currentPeriod, timezone, type, onChangePeriod }: PeriodHeaderProps) {
  const at = (time: number) => DateTime.fromMillis(time, { zone: timezone });
  const [today = currentPeriod] = periods;
  const place = periods.indexOf(currentPeriod);
  const [newer, older] = [periods[place - 1], periods[place + 1]];
  return (
    <PeriodNavigator
      label={titles[type](at(currentPeriod), at(today).startOf("day"))}
      hideLeftControl={older === undefined}
      onPageLeft={() => older !== undefined && onChangePeriod(older)}
      hideRightControl={newer === undefined}
      onPageRight={() => newer !== undefined && onChangePeriod(newer)}
    />
  );
}
