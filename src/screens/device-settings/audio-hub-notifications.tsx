/*
 * Shows the notification settings of an audio hub in two independent sections. The event section
 * takes its sensors from the store and changes them through thunks, for all at once or for one.
 * The offline section reads and changes a single held value through the API and keeps the last
 * answer in local state. Both pass the user's taps through forCustomers, and the sections can act
 * on different ids, because the listening part and the hub may be separate products.
 */
import type { ThunkDispatch, UnknownAction } from "@reduxjs/toolkit";
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { changeHeld, readHeld } from "@/api/held";
import { isTold } from "@/api/request";
import { readPagesAgain } from "@/api/until-known";
import { Alert } from "@/components/alert/alert";
import { SingleLineCheck, SingleLineToggle } from "@/components/cell/choice-rows";
import { ResponsiveContainer } from "@/components/responsive/responsive-container";
import { WidthContainer } from "@/components/screen/width-container";
import type { IconType } from "@/icons/glyphs";
import { PushNotice } from "@/parts/notification-settings/push-obstacle";
import { ReadFirst } from "@/parts/read-first/read-first";
import { requestErrorAlert } from "@/state/alerts/actions";
import { failureText } from "@/state/alerts/tell-failure";
import {
  anySensorCurrentlyMonitoring,
  getSortedSensors,
  type Sensor,
  toggleMonitoringSensor,
  toggleMonitoringSensorAll,
} from "@/state/audio-hub/monitoring";
import { offlineAlertsOf } from "@/state/audio-hub/offline-alerts";
import { useForCustomers } from "@/state/audio-hub/use-for-customers";
import { getQuentaHubAudioSettingsDisabled } from "@/state/feature-flags/selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { useWanted } from "@/state/use-wanted";
import { generic } from "@/texts/feedback";
import type { MessageDescriptor } from "@/texts/messages";
import { TextRegular2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { findListener } from "./audio-hub-monitoring";
import { audioHubAlertMessages as messages, sensorMessages } from "./notification-messages";

/**
 * The plain Dispatch type of Redux doesn't accept thunks, which the sensor toggles dispatch.
 */
type Dispatch = ThunkDispatch<RootState, unknown, UnknownAction>;

const Explanation = ({ children }: { children: MessageDescriptor }) => (
  <TextRegular2 style={styles.explanation}>{children}</TextRegular2>
);

/**
 * The label does three jobs: it finds the text, names the icon and tells the thunk which sensor is
 * meant. A label without a text gets the default one, but the cast means that the icon isn't
 * checked.
 */
export function SensorItem({ productId, label, isMonitoring }: Sensor & { productId: string }) {
  const dispatch = useDispatch<Dispatch>();
  const forCustomers = useForCustomers();
  // The thunk gets the state as it is now, before the change, and not the wanted one.
  const toggle = () => void dispatch(toggleMonitoringSensor({ productId, label, isMonitoring }));
  return (
    <SingleLineCheck
      text={sensorMessages[label] ?? messages.defaultLabel}
      icon={label as IconType}
      hasKeyline={false}
      isCheckBoxActive={isMonitoring}
      onValueChange={() => forCustomers(toggle)}
    />
  );
}

function EventAlerts({ productId }: { productId: string }) {
  const dispatch = useDispatch<Dispatch>();
  const forCustomers = useForCustomers();
  const sensors = useStored(getSortedSensors, { id: productId });
  // This one value sets the upper toggle and decides whether the rows exist. Once it is false the
  // single sensors disappear, and the upper toggle is the way to bring them back.
  const isAnyOn = anySensorCurrentlyMonitoring(sensors);
  return (
    <>
      <SingleLineToggle
        text={messages.toggleAllSensorMutingLabel}
        isToggleActive={isAnyOn}
        onPress={() => forCustomers(() => void dispatch(toggleMonitoringSensorAll({ productId, sensors })))}
        hasKeyline={false}
        qaName="toggle-all-sensor-muting"
      />
      <Explanation>{messages.toggleAllSensorMutingDescription}</Explanation>
      {isAnyOn &&
        sensors.map((sensor) => <SensorItem key={sensor.label} {...sensor} productId={productId} />)}
    </>
  );
}

/**
 * The id must be that of the hub, not of its listening part.
 */
function OfflineAlerts({ hubId }: { hubId: string }) {
  const dispatch = useDispatch();
  const forCustomers = useForCustomers();
  // The last answer from the API. Its initial false is just a placeholder until the first read.
  const [held, setHeld] = useState(false);
  // Rebuilt on each render, so that a read or change works with the latest held value.
  const place = offlineAlertsOf(hubId, held);
  // The toggle shows this value rather than held itself, and a tap asks for its opposite.
  const isOn = useWanted(place.name, held);
  // Tells ReadFirst by true or false whether the reading worked; on an error the held value stays
  // untouched.
  const read = async () => {
    const [answer, error] = await readHeld(place);
    if (!error) setHeld(answer);
    return !error;
  };
  const toggle = async () => {
    // The wanted value is the opposite of what the toggle showed in the render that the tap came
    // from.
    const [answer, error] = await changeHeld(place, () => !isOn);
    // Compared with null because false is a proper answer. This comes before the error check, so
    // an answer that arrives together with an error is kept as well.
    if (answer !== null) setHeld(answer);
    if (!error) return;
    // The user may have left the page and come back to it.
    readPagesAgain();
    // An error that counts as told already gets no second alert here.
    if (!isTold(error)) dispatch(requestErrorAlert(failureText(error, generic.UNEXPECTED_ERROR)));
  };
  return (
    <ReadFirst read={read}>
      <SingleLineToggle
        text={messages.deviceOffline}
        isToggleActive={isOn}
        onPress={() => forCustomers(() => void toggle())}
        hasKeyline={false}
        qaName="toggle-sending-hub-offline-notifications"
      />
      <Explanation>{messages.deviceOfflineDescription}</Explanation>
    </ReadFirst>
  );
}

/** Of which sounds an audio hub tells the user, and whether it tells of its own absence. */
export function QuentaNotificationsSettings({ id, type }: { id: string; type: string }) {
  // For a hub "h1" with a listening part "q1", events go to "q1" and offline alerts to "h1". A hub
  // without such a part uses "h1" for both unless it has a parent.
  const { productId, hubId } = useStored(findListener, { id, type });
  // This flag removes the event section alone; the offline alerts stay.
  const hideEventNotifications = useStored(getQuentaHubAudioSettingsDisabled);
  return (
    <ResponsiveContainer before={<Alert />}>
      <ScrollView>
        <WidthContainer>
          <PushNotice />
          {!hideEventNotifications && <EventAlerts productId={productId} />}
          <View style={styles.separator} />
          <OfflineAlerts hubId={hubId} />
        </WidthContainer>
      </ScrollView>
    </ResponsiveContainer>
  );
}

const styles = StyleSheet.create({
  explanation: { paddingHorizontal: size.ss8, paddingBottom: size.ss6 },
  separator: { height: size.ss1, marginLeft: size.ss8, backgroundColor: theme.colors.stone },
});
