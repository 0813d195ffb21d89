import { StyleSheet, View } from "react-native";
import { TextWithLink } from "@/components/text/formatted-text";
import type { IconType } from "@/icons/glyphs";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import type { PlainScreen } from "@/navigation/screen-props";
import { DurationChoice, highFlow, lowFlow, useDurationSetup } from "@/parts/leak-sensor/notification-setup";
import { Page, useJourney } from "@/parts/leak-sensor/set-up-page";
import { SensorPicture } from "@/parts/leak-sensor/set-up-pictures";
import { notificationSetupMessages } from "@/parts/notification-settings/messages";
import { NotificationSetupType } from "@/parts/notification-settings/notification-setup-type";
import { trackingEvents } from "@/state/install-leak-sensor/analytics";
import type { MessageDescriptor } from "@/texts/messages";
import { size } from "@/theme/theme";
import { alertMessages as messages } from "./messages";

export function LeakNotifications() {
  const send = useJourney();
  return (
    <Page
      picture={<SensorPicture />}
      sign="NOTIFICATIONS"
      title={messages.leakTitle}
      body={[messages.leakBody]}
      buttons={[{ text: messages.setThresholds, onPress: () => send("NEXT") }]}
      hasWayBack
    />
  );
}

interface DeviceProps {
  /** Of the sensor. */
  deviceId: string;
}

interface DurationPageProps extends DeviceProps {
  sign: IconType;
  title: MessageDescriptor;
  text: MessageDescriptor;
  /** Explains more. */
  modal: PlainScreen;
  kind: typeof highFlow;
}

/** Lets the user choose how long a flow may last. Whatever is saved leads on. */
function DurationPage({ deviceId, sign, title, text, modal, kind }: DurationPageProps) {
  const send = useJourney();
  const setup = useDurationSetup(kind, {
    deviceId,
    useDefault: true,
    canSaveOnChange: true,
    onSave: () => send("NEXT"),
  });
  return (
    <Page
      picture={<SensorPicture />}
      sign={sign}
      title={title}
      buttons={[{ text: messages.next, onPress: setup.confirm, isLoading: setup.isSaving }]}
      hasWayBack
    >
      <TextWithLink message={text} onPress={() => void corvelNavigate.showModal(modal)} />
      <View style={styles.rows}>
        <DurationChoice {...setup} />
      </View>
    </Page>
  );
}

export const ConstantFlowNotifications = ({ deviceId }: DeviceProps) => (
  <DurationPage
    deviceId={deviceId}
    sign="DROP_DOUBLE"
    title={messages.highTitle}
    text={messages.highBody}
    modal={screenIds.installLeakSensorNotificationsHighModal}
    kind={highFlow}
  />
);

export const DripNotifications = ({ deviceId }: DeviceProps) => (
  <DurationPage
    deviceId={deviceId}
    sign="DROP_SINGLE"
    title={messages.lowTitle}
    text={messages.lowBody}
    modal={screenIds.installLeakSensorNotificationsLowModal}
    kind={lowFlow}
  />
);

/** How the user hears of a leak. */
export function LeakNotificationsSetup({ deviceId }: DeviceProps) {
  const send = useJourney();
  return (
    <Page
      title={messages.leakNotificationsHow}
      buttons={[{ text: notificationSetupMessages.next, onPress: () => send("NEXT") }]}
      hasWayBack
    >
      <View style={styles.rows}>
        <NotificationSetupType deviceId={deviceId} />
      </View>
    </Page>
  );
}

export function LeakNotificationsDone() {
  const send = useJourney();
  return (
    <Page
      picture={<SensorPicture />}
      sign="NOTIFICATIONS"
      title={messages.leakTitle}
      body={[messages.doneBody]}
      buttons={[{ text: messages.next, onPress: () => send("NEXT") }]}
      hasWayBack
    />
  );
}

export function Complete() {
  const send = useJourney();
  return (
    <Page
      picture={<SensorPicture />}
      status="SUCCESS"
      title={messages.completeTitle}
      body={[messages.completeBody]}
      buttons={[
        {
          text: messages.installAnother,
          onPress: () => send("INSTALL_ANOTHER", { trackingEvent: trackingEvents.SET_UP_ANOTHER }),
          isSecondary: true,
        },
        { text: messages.exit, onPress: () => send("EXIT"), isSecondary: true },
      ]}
    />
  );
}

// The rows bring their own margins.
const styles = StyleSheet.create({ rows: { marginHorizontal: -size.ss8 } });
