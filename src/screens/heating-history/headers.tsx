import upperFirst from "lodash/upperFirst";
import { DateTime } from "luxon";
import { View } from "react-native";
import { useSelector } from "react-redux";
import { PeriodControls } from "@/components/charts/period-controls";
import { getHomeZone, getStartOfTodayMoment } from "@/state/hub/selectors";
import { useStored } from "@/state/use-stored";
import { dayMessages } from "@/texts/days";
import { formatMessage } from "@/texts/format-message";
import { getDeviceLocale } from "@/texts/locale";

type Titled = (period: DateTime, today: DateTime) => string;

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
