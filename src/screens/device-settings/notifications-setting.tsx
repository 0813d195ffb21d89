import { ScrollView, StyleSheet, View } from "react-native";
import { Alert } from "@/components/alert/alert";
import { ResponsiveContainer } from "@/components/responsive/responsive-container";
import { WidthContainer } from "@/components/screen/width-container";
import { UnderlinedTextRegular2 } from "@/components/text/content-styles";
import { TextWithLink } from "@/components/text/formatted-text";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { typeNames } from "@/nodes/profile";
import { getType } from "@/parts/device-settings/selectors";
import { EVChargerNotificationsSettings } from "@/parts/ev-charger/notifications-settings";
import { notificationSetupMessages } from "@/parts/notification-settings/messages";
import { NotificationSetupType } from "@/parts/notification-settings/notification-setup-type";
import { Notifications } from "@/parts/notification-settings/notifications";
import { SavedNotifications } from "@/parts/notification-settings/saved-notifications";
import { heatSageStatusMessages as messages } from "@/state/boiler-monitor/messages";
import { getDeviceCapabilities, getDeviceModel } from "@/state/devices/field-selectors";
import { getLinkedDeviceId } from "@/state/devices/linked-device";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { TextRegular2 } from "@/theme/text";
import { size } from "@/theme/theme";
import { QuentaNotificationsSettings } from "./audio-hub-notifications";
import { CameraNotificationSettings } from "./camera-notifications";

const openDetails = () => void corvelNavigate.push(screenIds.accountDetails);

/** How the user hears of the boiler from the smaller editions of its monitor. */
const HSGLiteNotificationsSettings = ({ id }: { id: string }) => (
  <>
    <View style={styles.text}>
      <TextRegular2>{messages.notificationSettings}</TextRegular2>
    </View>
    <SavedNotifications
      deviceId={id}
      deviceType={typeNames.HEAT_SAGE}
      notificationMessage={notificationSetupMessages.notificationChannelsAlertHeatSage}
    />
    <View style={styles.text}>
      <TextWithLink
        message={messages.notificationSettingsInfo}
        onPress={openDetails}
        baseText={TextRegular2}
        activeText={UnderlinedTextRegular2}
      />
    </View>
  </>
);

const readDevice = (state: RootState, productId: string) => {
  const id = getLinkedDeviceId(state, { id: productId });
  const capabilities = getDeviceCapabilities(state, { id });
  return {
    id,
    type: getType(state, { id }),
    isAudioHub: getDeviceModel(state, { id }) === "QUENTA",
    isFullMonitor: capabilities.includes("HEAT_SAGE_FULL"),
    isLiteMonitor: capabilities.includes("HEAT_SAGE_LITE") || capabilities.includes("HEAT_SAGE_WIFI"),
  };
};

/** How a device raises alerts. */
export function NotificationsSetting({ id: productId }: { id: string }) {
  const { id, type, isAudioHub, isFullMonitor, isLiteMonitor } = useStored(readDevice, productId);
  if (type === typeNames.CORVEL_CAMERA) return <CameraNotificationSettings id={id} />;
  if (type === typeNames.EV_CHARGER) return <EVChargerNotificationsSettings />;
  if (isAudioHub) return <QuentaNotificationsSettings id={id} type={type} />;
  if (isFullMonitor) return <Notifications id={id} isSetting />;
  return (
    <ResponsiveContainer before={<Alert />}>
      <ScrollView>
        <WidthContainer>
          {isLiteMonitor ? <HSGLiteNotificationsSettings id={id} /> : <NotificationSetupType deviceId={id} />}
        </WidthContainer>
      </ScrollView>
    </ResponsiveContainer>
  );
}

const styles = StyleSheet.create({ text: { margin: size.ss7 } });
