import { memo, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import { nameDay } from "@/parts/event-log/logs-header";
import { logMessages } from "@/parts/event-log/messages";
import { dayKeyOf, dayOfKey } from "@/state/event-logs/days";
import { DEFAULT_TIMEZONE, getCurrentTimeWithTimezone } from "@/state/hub/selectors";
import { useStored } from "@/state/use-stored";
import { formatLongDate, formatShortDay } from "@/texts/dates";
import { TextMedium3, TextRegular2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { SECTION_HEADER_HEIGHT } from "./layout";

interface SectionHeaderProps {
  /** The key of the day. */
  formattedDate: string;
  /** Nothing as long as nobody knows. */
  eventsCount?: number;
  timezone?: string;
  qaName?: string;
  children?: ReactNode;
}

const SPACE = 4;
const separator = "•";

/** Heads a day of a camera's log. It stays in view as long as something of the day does. */
export const SectionHeader = memo(function SectionHeader(props: SectionHeaderProps) {
  const { formattedDate, eventsCount, timezone = DEFAULT_TIMEZONE, qaName, children } = props;
  const day = dayOfKey(formattedDate, timezone);
  const today = dayOfKey(
    useStored((state) => dayKeyOf(getCurrentTimeWithTimezone(state).setZone(timezone))),
    timezone,
  );
  const daysAgo = Math.round(today.diff(day, "days").days);
  const name = daysAgo > 1 ? formatShortDay(day, "d MMM yyyy") : nameDay(day, today);
  const date = formatLongDate(day);
  const isCounted = eventsCount !== undefined;
  return (
    <View
      {...getA11yQAProps(
        {
          label: isCounted ? { ...logMessages.a11yEventsCount, values: { eventsCount, date } } : date,
          role: "header",
          forceUpdate: false,
        },
        ...(qaName ? [qaName] : []),
      )}
      style={styles.header}
    >
      <TextMedium3 numberOfLines={1} style={styles.name}>
        {name}
      </TextMedium3>
      {isCounted && (
        <>
          <TextRegular2 {...getA11yQAProps("date-separator")} aria-hidden style={styles.pale}>
            {separator}
          </TextRegular2>
          <TextRegular2 {...getA11yQAProps("text", "event-count")} numberOfLines={1} style={styles.pale}>
            {{ ...logMessages.eventsCount, values: { eventsCount } }}
          </TextRegular2>
        </>
      )}
      {children}
    </View>
  );
});

const styles = StyleSheet.create({
  header: {
    height: SECTION_HEADER_HEIGHT - SPACE,
    flexDirection: "row",
    alignItems: "center",
    gap: size.ss4,
    paddingHorizontal: size.ss8,
    backgroundColor: theme.colors.chalk,
  },
  name: { flexShrink: 1 },
  pale: { flexShrink: 0, color: theme.colors.evening },
});
