import { DateTime } from "luxon";
import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Cell } from "@/components/cell/cell";
import { ThumbnailIcon } from "@/components/thumbnail/thumbnail";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import { SECURITY_MODES } from "@/nodes/alarm/security-state";
import { SECURITY_EVENT_TYPE, type TimelineEvent } from "@/nodes/alarm/timeline";
import { getHomeZone } from "@/state/hub/selectors";
import { formatTime } from "@/texts/dates";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { TextRegular2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { findModeObject } from "../modes";
import { getAlexaEventIcon, getAlexaEventMessage } from "./alexa-event";
import { timelineMessages as messages } from "./messages";

const MINUTE = 60_000;

interface Entry {
  icon: IconType;
  /** Marks what was an emergency. */
  isAlarm?: boolean;
  title: MessageDescriptor | string;
  subtitle?: MessageDescriptor | string;
}

type LogOf<Type extends TimelineEvent["type"]> = Extract<TimelineEvent, { type: Type }>;

function describeReport({ mode, timestamp, end }: LogOf<"report">): Entry {
  const isSOS = mode === SECURITY_MODES.sos;
  const minutes = end === undefined ? 0 : Math.round((end - timestamp) / MINUTE);
  return {
    icon: isSOS ? "ALARM" : "EXCLAMATION",
    isAlarm: true,
    title: isSOS ? messages.sosAlarm : messages.alarm,
    subtitle: end === undefined ? messages.ongoing : formatMessage(messages.lasted, { minutes }),
  };
}

function describeModeChange({ mode, name }: LogOf<"modeChange">): Entry {
  const { icon, message } = findModeObject(mode);
  return {
    icon,
    title: formatMessage(messages.modeChange, { mode: formatMessage(message) }),
    subtitle: name && formatMessage(messages.modeChangeBy, { name }),
  };
}

function describe(log: TimelineEvent): Entry {
  switch (log.type) {
    case SECURITY_EVENT_TYPE.report:
      return describeReport(log);
    case SECURITY_EVENT_TYPE.modeChange:
      return describeModeChange(log);
    default:
      return {
        icon: getAlexaEventIcon(log.type),
        isAlarm: true,
        title: getAlexaEventMessage(log.type),
        subtitle: messages.alexaGuard,
      };
  }
}

interface SecurityTimelineCellProps {
  log: TimelineEvent;
  /** Opens the report of an alarm. */
  onPress?: () => void;
}

/** What happened, and when in the home's time. */
export function SecurityTimelineCell({ log, onPress }: SecurityTimelineCellProps) {
  const zone = useSelector(getHomeZone);
  const { icon, isAlarm = false, title, subtitle } = describe(log);
  const time = formatTime(DateTime.fromMillis(log.timestamp, { zone }));
  return (
    <Cell
      height={80}
      onPress={onPress}
      accessible={onPress !== undefined}
      a11yMessage={[title, subtitle, time]}
      a11yHint={onPress && a11yMessages.a11yDoubleTapOpen}
      qaName={`security-timeline.${log.type}`}
    >
      <View style={styles.icon}>
        <ThumbnailIcon>
          <Icon type={icon} colour={isAlarm ? theme.colors.cranberry : undefined} />
        </ThumbnailIcon>
      </View>
      <Cell.Text
        text={title}
        subtext={subtitle}
        textLinesNumber={2}
        isSmallText={!subtitle}
        isMediumText
        withIcon
      />
      <TextRegular2 style={styles.time}>{time}</TextRegular2>
      {onPress && <Cell.Icon type="FORWARD" paddingLeft isSmallPadding />}
    </Cell>
  );
}

const styles = StyleSheet.create({
  icon: { marginRight: size.ss6 },
  time: { flexShrink: 0, color: theme.colors.evening },
});
