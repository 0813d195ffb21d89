/*
 * Turns schedule events that are simply on or off into rows of `CellBubble`. `isEventOn` reduces
 * the differently shaped event values to one boolean, from which `GenericOnOffBubble` takes its
 * text and its default border, while `CameraBubble` reads the camera's mode itself. The time span
 * arrives as finished text, and `spokenTimes` takes it apart again for the screen reader.
 */
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { dayNames } from "@/state/schedules/events";
import { normaliseTimeString } from "@/state/schedules/times";
import {
  actionModes,
  cameraModes,
  cameraNotification,
  type Day,
  type EditedEvent,
} from "@/state/schedules/variations";
import { formatMessage } from "@/texts/format-message";
import { theme } from "@/theme/theme";
import { CellBubble } from "./cell-bubble";
import { commonMessages, messages } from "./messages";

interface EventBubbleProps {
  event: EditedEvent;
  /** The span of the event. */
  times: string;
  activeDay: Day;
  onPress: () => void;
  qaName: string;
}

/** What a screen reader says of an event's time. */
export function spokenTimes(activeDay: Day, times: string) {
  const [startTime, endTime] = normaliseTimeString(times);
  return { ...a11yMessages.a11yTimespan, values: { day: dayNames[activeDay], startTime, endTime } };
}

export function isEventOn({ value }: EditedEvent): boolean {
  // A non-empty `status` decides alone, whatever the `state`. Without one, `state` has to be the
  // arm or the enable value, and an event with neither field counts as off.
  if ("status" in value && value.status) return value.status === "ON";
  // The element type is `unknown` so that `includes` accepts a `state` of any type.
  const isActive: readonly unknown[] = [actionModes.ARM, cameraNotification.ENABLE];
  return "state" in value && isActive.includes(value.state);
}

interface GenericOnOffBubbleProps extends EventBubbleProps {
  bubbleBorderColor?: string;
  textWhenOn?: string;
}

export function GenericOnOffBubble(props: GenericOnOffBubbleProps) {
  const { event, times, activeDay, textWhenOn, onPress, qaName } = props;
  const isOn = isEventOn(event);
  // Read apart from the other props because the default needs `isOn`. It also applies when a
  // caller passes `undefined` outright, which `Event` does for an event that is off.
  const { bubbleBorderColor = isOn ? theme.colors.orange : theme.colors.stone } = props;
  const bubbleText = isOn
    ? (textWhenOn ?? formatMessage(commonMessages.on))
    : formatMessage(commonMessages.off);
  return (
    <CellBubble
      text={times}
      bubbleText={bubbleText}
      bubbleBorderColor={bubbleBorderColor}
      onPress={onPress}
      hasKeyline
      a11yMessage={[bubbleText, spokenTimes(activeDay, times)]}
      a11yHint={a11yMessages.a11yDoubleTapEditSchedule}
      qaName={qaName}
    />
  );
}

export function CameraBubble({ event, times, onPress, qaName }: Omit<EventBubbleProps, "activeDay">) {
  // A value without a `mode` counts as not armed.
  const isArmed = "mode" in event.value && event.value.mode === cameraModes.ARMED;
  return (
    <CellBubble
      text={times}
      subtext={isArmed ? messages.monitoringOn : messages.monitoringOff}
      bubbleText={formatMessage(isArmed ? commonMessages.on : commonMessages.off)}
      bubbleBorderColor={isArmed ? theme.colors.lime : theme.colors.stone}
      onPress={onPress}
      hasKeyline
      qaName={qaName}
    />
  );
}
