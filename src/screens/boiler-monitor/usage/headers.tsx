import { DateTime } from "luxon";
import { StyleSheet, View } from "react-native";
import { PeriodControls } from "@/components/charts/period-controls";
import { IndeterminateCircularIndicator } from "@/components/progress/indeterminate-circular-indicator";
import { now } from "@/phone/clock";
import { formatDays, formatMonths, formatPastDay } from "@/texts/dates";
import { theme } from "@/theme/theme";
import type { TimeScale } from "./vocabulary";

export const LoadingIndicator = () => (
  <View style={styles.centred}>
    <IndeterminateCircularIndicator color={theme.colors.sapphire} />
  </View>
);

export const formatDayTitle = (day: DateTime) =>
  formatPastDay(day, DateTime.fromMillis(now(), { zone: day.zone }));

/** As "Feb 28 - Mar 5". */
export const formatWeekTitle = (last: DateTime) => formatDays(last.minus({ days: 6 }), last, "MMM d");

/** As "Feb '23 - Jan '24". */
export function formatYearTitle(day: DateTime): string {
  const last = day.startOf("month");
  return formatMonths(last.minus({ months: 11 }), last, "MMM ''yy");
}

const titles: Record<TimeScale, (last: DateTime) => string> = {
  DAYS: formatDayTitle,
  WEEKS: formatWeekTitle,
  YEARS: formatYearTitle,
};

interface HeaderProps {
  timeScale: TimeScale;
  /** Lies in the last day or month of the period on view. */
  until: DateTime;
  /** A way that is missing leads nowhere. */
  handlePressArrowLeft?: () => void;
  handlePressArrowRight?: () => void;
  isLoading: boolean;
}

/** The period on view, and the ways to others. While one loads, who presses keys can go on at once. */
export const Header = ({ timeScale, until, isLoading, ...ways }: HeaderProps) => (
  <View aria-busy={isLoading}>
    <PeriodControls title={titles[timeScale](until)} {...ways} />
    {isLoading && (
      <View style={styles.cover}>
        <LoadingIndicator />
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  centred: { alignItems: "center", justifyContent: "center" },
  cover: {
    position: "absolute",
    inset: 0,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: theme.colors.white,
  },
});
