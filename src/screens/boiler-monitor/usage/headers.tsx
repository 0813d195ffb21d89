import upperFirst from "lodash/upperFirst";
import { DateTime } from "luxon";
import { StyleSheet, View } from "react-native";
import { PeriodControls } from "@/components/charts/period-controls";
import { IndeterminateCircularIndicator } from "@/components/progress/indeterminate-circular-indicator";
import { now } from "@/phone/clock";
import { dayMessages } from "@/texts/days";
import { formatMessage } from "@/texts/format-message";
import { getDeviceLocale } from "@/texts/locale";
import { theme } from "@/theme/theme";
import type { TimeScale } from "./vocabulary";

export const LoadingIndicator = () => (
  <View style={styles.centred}>
    <IndeterminateCircularIndicator color={theme.colors.sapphire} />
  </View>
);

const localDay = (timestamp: number) => DateTime.fromMillis(timestamp).setLocale(getDeviceLocale());
const isEnglish = () => getDeviceLocale().startsWith("en");

export function formatDayTitle(timestamp: number): string {
  const day = localDay(timestamp);
  const today = DateTime.fromMillis(now());
  if (day.hasSame(today, "day")) return formatMessage(dayMessages.today);
  if (day.hasSame(today.minus({ days: 1 }), "day")) return formatMessage(dayMessages.yesterday);
  if (day >= today.minus({ days: 7 }) && day <= today.minus({ days: 1 }))
    return upperFirst(day.toFormat("EEEE"));
  if (day < today.startOf("year")) return day.toLocaleString(DateTime.DATE_FULL);
  return day.toLocaleString({ month: "short", day: "numeric" });
}

/** As "Feb 28 - Mar 5". Other languages leave the day where it belongs. */
export function formatWeekTitle(timestamp: number): string {
  const last = localDay(timestamp);
  return [last.minus({ days: 6 }), last]
    .map((day) => day.toLocaleString({ month: "short", day: "numeric" }))
    .map((text) => (isEnglish() ? text.split(" ").toReversed().join(" ") : text))
    .join(" - ");
}

/** As "Feb '23 - Jan '24". */
export function formatYearTitle(timestamp: number): string {
  const last = localDay(timestamp).startOf("month");
  return [last.minus({ years: 1 }).plus({ months: 1 }), last]
    .map((month) => `${month.toFormat("MMM")} '${month.toFormat("yy")}`)
    .join(" - ");
}

const titles: Record<TimeScale, (timestamp: number) => string> = {
  DAYS: formatDayTitle,
  WEEKS: formatWeekTitle,
  YEARS: formatYearTitle,
};

interface HeaderProps {
  timeScale: TimeScale;
  /** Lies in the last day or month of the period on view. */
  timestamp: number;
  /** A way that is missing leads nowhere. */
  handlePressArrowLeft?: () => void;
  handlePressArrowRight?: () => void;
  isLoading: boolean;
}

/** The period on view, and the ways to others. While one loads, who presses keys can go on at once. */
export const Header = ({ timeScale, timestamp, isLoading, ...ways }: HeaderProps) => (
  <View aria-busy={isLoading}>
    <PeriodControls title={titles[timeScale](timestamp)} {...ways} />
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
