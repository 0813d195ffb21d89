import { DateTime } from "luxon";
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { ThumbnailIcon } from "@/components/thumbnail/thumbnail";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import { isCameraEvent, type ReportAlarmEvent, SECURITY_REPORT_EVENT_TYPE } from "@/nodes/alarm/report";
import { alexaGuardEvents } from "@/nodes/alarm/security-state";
import { itemHeight } from "@/parts/camera-events/layout";
import { customDuration } from "@/parts/event-log/intervals";
import { IconSubtitle, Options, Time } from "@/parts/event-log/row-parts";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium3, TextRegular2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { getAlexaEventIcon, getAlexaEventMessage } from "../timeline/alexa-event";
import { timelineMessages } from "../timeline/messages";
import { eventMessages as messages } from "./messages";

interface Description {
  icon: IconType;
  title: MessageDescriptor | string;
  subtitle?: MessageDescriptor;
  /** It goes on at this moment. */
  isNow?: boolean;
}

const { contactOpen, contactClosed, motionStarted, motionEnded, motionDetected } = SECURITY_REPORT_EVENT_TYPE;

function describe(event: ReportAlarmEvent, isAlarmOngoing: boolean): Description {
  const { name, timestamp, end } = event;
  const values = { name, duration: end === undefined ? "" : customDuration(timestamp, end) };
  const isNow = end === undefined && isAlarmOngoing;
  const door = { icon: "DOOR_SENSOR", title: name } as const;
  const motion = { icon: isCameraEvent(event) ? "CAMERA" : "SECURITY_MOTION_SENSOR", title: name } as const;
  switch (event.eventType) {
    case contactOpen:
      if (end !== undefined) return { ...door, subtitle: { ...messages.openFor, values } };
      return {
        ...{ ...door, title: { ...messages.contactSensorOpen, values }, isNow },
        subtitle: isNow ? messages.stillOpen : undefined,
      };
    case contactClosed:
      return { ...door, subtitle: messages.closed };
    case motionStarted:
      if (end !== undefined) return { ...motion, subtitle: { ...messages.motionFor, values } };
      return { ...motion, isNow, subtitle: isNow ? messages.motionNow : messages.motion };
    case motionDetected:
      return { ...motion, subtitle: messages.motion };
    case motionEnded:
      return { ...motion, subtitle: messages.motionEnded };
    case alexaGuardEvents.GLASS_BREAK:
    case alexaGuardEvents.SMOKE_CO_ALARM:
      return {
        icon: getAlexaEventIcon(event.eventType),
        title: getAlexaEventMessage(event.eventType),
        subtitle: timelineMessages.alexaGuard,
      };
    default:
      return { icon: "EXCLAMATION", title: name };
  }
}

const noOptions = () => {};

interface SecurityReportEventProps {
  event: ReportAlarmEvent;
  timezone: string;
  isAlarmOngoing: boolean;
}

/** What a device has noticed during an alarm. It stands in line with what cameras have recorded. */
export const SecurityReportEvent = memo(function SecurityReportEvent(props: SecurityReportEventProps) {
  const { event, timezone, isAlarmOngoing } = props;
  const { icon, title, subtitle, isNow } = describe(event, isAlarmOngoing);
  return (
    <View style={styles.row}>
      <View style={styles.event}>
        <ThumbnailIcon>
          <Icon type={icon} />
        </ThumbnailIcon>
        <View style={styles.texts}>
          <TextMedium3>{title}</TextMedium3>
          {subtitle && isNow && <IconSubtitle text={subtitle} color={theme.colors.cranberry} />}
          {subtitle && !isNow && <TextRegular2 style={styles.pale}>{subtitle}</TextRegular2>}
        </View>
        <Time date={DateTime.fromMillis(event.timestamp)} timezone={timezone} />
      </View>
      <Options isEnabled={false} onPress={noOptions} />
    </View>
  );
});

const styles = StyleSheet.create({
  row: {
    minHeight: itemHeight(),
    flexDirection: "row",
    alignItems: "center",
    paddingRight: size.ss2,
  },
  event: {
    flex: 1,
    minWidth: 0,
    flexDirection: "row",
    alignItems: "center",
    gap: size.ss5,
    paddingLeft: size.ss8,
  },
  texts: { flex: 1, minWidth: 0 },
  pale: { color: theme.colors.evening },
});
