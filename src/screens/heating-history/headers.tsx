import { DateTime } from "luxon";
import { View } from "react-native";
import { useSelector } from "react-redux";
import { PeriodControls } from "@/components/charts/period-controls";
import { formatDayTitle, formatWeekTitle, formatYearTitle, type Titled } from "@/parts/history/period-titles";
import { getHomeZone, getStartOfTodayMoment } from "@/state/hub/selectors";
import { useStored } from "@/state/use-stored";
import { getDeviceLocale } from "@/texts/locale";

export interface PeriodHeaderProps {
  /** The last day or month of the page. */
  timestamp: number;
  /** A way that is missing leads nowhere. */
  handlePressArrowLeft?: () => void;
  handlePressArrowRight?: () => void;
}

/** The period on view, and the ways to others. A screen reader hears where they have led. */
function PeriodHeader({ timestamp, format, ...ways }: PeriodHeaderProps & { format: Titled }) {
  const zone = useSelector(getHomeZone);
  const today = useStored((state) => getStartOfTodayMoment(state).toMillis());
  const [language = ""] = getDeviceLocale().split("-");
  const at = (time: number) => DateTime.fromMillis(time, { zone }).setLocale(language);
  return (
    <View aria-live="polite">
      <PeriodControls title={format(at(timestamp), at(today))} {...ways} />
    </View>
  );
}
export const DayPeriodHeader = (props: PeriodHeaderProps) => (
  <PeriodHeader {...props} format={formatDayTitle} />
);
export const WeekPeriodHeader = (props: PeriodHeaderProps) => (
  <PeriodHeader {...props} format={formatWeekTitle} />
);
export const MonthPeriodHeader = (props: PeriodHeaderProps) => (
  <PeriodHeader {...props} format={formatYearTitle} />
);
