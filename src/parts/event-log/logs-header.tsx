import { DateTime } from "luxon";
import type { Ref } from "react";
import { StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import { Touchable } from "@/components/accessibility/touchable";
import { Icon } from "@/icons/icon";
import { now as getNow } from "@/phone/clock";
import { formatShortDay } from "@/texts/dates";
import { dayMessages } from "@/texts/days";
import { formatMessage } from "@/texts/format-message";
import { messages as general } from "@/texts/general";
import { TextMedium4, TextRegular2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { logMessages as messages } from "./messages";

/** A day as people call it: "Today", "Yesterday", or its date. */
export function nameDay(day: DateTime, now: DateTime): string {
  const daysAgo = Math.floor(now.diff(day.startOf("day"), "days").days);
  if (daysAgo > 1) return formatShortDay(day, "dd MMM yyyy");
  return formatMessage(daysAgo === 1 ? dayMessages.yesterday : dayMessages.today);
}

interface LogsHeaderProps {
  /** The day in view. */
  currentDay: DateTime;
  /** Of that day. Anything but a number means that they are still being counted. */
  eventsCount?: number;
  /** They could not be read. */
  hasFailed?: boolean;
  /** The calendar is open. */
  isActive?: boolean;
  /** Opens or closes the calendar. */
  onCalendarExpand?: () => void;
  timezone: string;
  now?: DateTime;
  /** To what opens the calendar. */
  ref?: Ref<View>;
}

/** Tells which day a log shows, and how much has happened on it. */
export function LogsHeader(props: LogsHeaderProps) {
  const { currentDay, eventsCount, hasFailed = false, isActive = false, onCalendarExpand } = props;
  const { now = DateTime.fromMillis(getNow(), { zone: props.timezone }) } = props;
  const title = nameDay(currentDay, now);
  const isCounted = Number.isFinite(eventsCount);
  const count = isCounted ? { ...messages.eventsCount, values: { eventsCount } } : general.loading;
  const spokenCount = isCounted
    ? { ...messages.voiceoverHeaderDay, values: { events: eventsCount } }
    : general.loading;
  const texts = (
    <View style={styles.texts}>
      <TextMedium4 {...getA11yQAProps("text", "current-day")}>{title}</TextMedium4>
      {(isCounted || !hasFailed) && (
        <TextRegular2 {...getA11yQAProps("text", "event-count")} style={styles.pale}>
          {count}
        </TextRegular2>
      )}
    </View>
  );
  if (!onCalendarExpand) return <View style={styles.row}>{texts}</View>;
  return (
    <Touchable
      a11y={{
        label: [title, (isCounted || !hasFailed) && spokenCount, !isActive && messages.voiceoverCollapsed],
        hint: isActive ? undefined : a11yMessages.a11yDoubleTapSelectDifferentDate,
        role: "button",
        accessibilityState: { expanded: isActive },
      }}
      ref={props.ref}
      qa={["button", "toggle-calendar"]}
      onPress={onCalendarExpand}
      style={styles.row}
    >
      {texts}
      <Icon type={isActive ? "ARROW_UP" : "ARROW_DOWN"} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 60,
    flexDirection: "row",
    alignItems: "center",
    paddingVertical: size.ss3,
    paddingHorizontal: size.ss8,
  },
  texts: { flex: 1, minWidth: 0 },
  pale: { color: theme.colors.evening },
});
