/*
 * Greets the user by name, says what the sensor noticed and when, and lets them start
 * troubleshooting, ignore the leak or close the page. It keeps no state of its own: the presses go
 * to callbacks, and the caller says when ignoring is under way.
 */
import { DateTime } from "luxon";
import { DevicePicture } from "@/parts/device-settings/device-picture";
import { StepPage } from "@/parts/install/step-page";
import { LEAK_DETECTED } from "@/state/event-logs/event-types";
import { useStored } from "@/state/use-stored";
import { getUserFirstName } from "@/state/user/selectors";
import { formatLongDate, formatTime } from "@/texts/dates";
import { formatMessage } from "@/texts/format-message";
import { introMessages as messages } from "./messages";

interface IntroProps {
  eventType: string;
  /** In milliseconds. */
  eventTime: number;
  /** The home's time zone. */
  tz: string;
  launchTroubleshooting: () => void;
  ignore: () => void;
  /** The sensor is being told that the leak is ignored. */
  isIgnoring: boolean;
  /**
   * Stays usable as the back action even while the leak is being ignored.
   */
  close: () => void;
}

/** Says what the sensor has noticed, and offers to find out about it. */
export function Intro(props: IntroProps) {
  const { eventType, eventTime, tz, launchTroubleshooting, ignore, isIgnoring, close } = props;
  const name = useStored(getUserFirstName);
  // Only LEAK_DETECTED reads as a drip; any other event type is called a constant flow.
  const type = formatMessage(eventType === LEAK_DETECTED ? messages.drip : messages.constantFlow);
  // The zone is the home's, not the phone's, so a user abroad reads the time at which it happened
  // at home.
  const moment = DateTime.fromMillis(eventTime, { zone: tz });
  const date = `${formatTime(moment)}, ${formatLongDate(moment)}`;
  return (
    <StepPage
      picture={<DevicePicture name="leak-sensor" />}
      title={{ ...messages.hello, values: { name } }}
      body={[{ ...messages.event, values: { type, date } }]}
      buttons={[
        { text: messages.troubleshoot, onPress: launchTroubleshooting, isDisabled: isIgnoring },
        { text: messages.ignore, onPress: ignore, isLoading: isIgnoring, isSecondary: true },
      ]}
      backAction={close}
    />
  );
}
