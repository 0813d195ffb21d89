import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { Touchable } from "@/components/accessibility/touchable";
import { IndeterminateLinearIndicator } from "@/components/progress/indeterminate-linear-indicator";
import { DevicePicture } from "@/parts/device-settings/device-picture";
import type { Peripheral } from "@/phone/bluetooth";
import { permissionService } from "@/phone/permissions";
import { isIos } from "@/phone/profile";
import {
  type SearchingJourney,
  startPeripheralDiscovery,
  stopPeripheralDiscovery,
} from "@/state/bluetooth/actions";
import { devicesOfJourney, getIsDiscovering } from "@/state/bluetooth/selectors";
import { defineMessages, type MessageDescriptor } from "@/texts/messages";
import { TextMedium3 } from "@/theme/text";
import { size } from "@/theme/theme";
import { phonePicture } from "./connection-pictures";
import { foundDevice } from "./found-device";
import type { SetUpPicture } from "./picture";
import { PlaceholderList } from "./placeholder-list";
import { StepPage } from "./step-page";

// What the set-ups over Bluetooth have in common.

export const tryAgainMessages = defineMessages({
  buttonTryAgain: { id: "install-camera.button-try-again", defaultMessage: "Try Again" },
});

const unauthorizedMessages = defineMessages({
  title: { id: "install-camera.bluetooth-unauthorized.title", defaultMessage: "Bluetooth access required" },
  contentIos: {
    id: "install-camera.bluetooth-unauthorized.contentIos",
    defaultMessage:
      "Corvel needs bluetooth access in order to continue. Please open the settings screen for Corvel to enable bluetooth access.",
  },
  contentAndroid: {
    id: "install-camera.bluetooth-unauthorized.contentAndroid",
    defaultMessage:
      "Corvel needs the Nearby devices permission to be allowed in order to continue. Please open the settings screen for Corvel to allow this permission.",
  },
  openSettings: {
    id: "install-camera.bluetooth-unauthorized.open-settings",
    defaultMessage: "Open settings",
  },
});

interface UnauthorizedPageProps {
  backAction: () => void;
  tryAgain: () => void;
}

/** The user doesn't let the app use Bluetooth. */
export const BluetoothUnauthorizedPage = ({ backAction, tryAgain }: UnauthorizedPageProps) => (
  <StepPage
    picture={phonePicture}
    status="ERROR"
    hasBackground={false}
    title={unauthorizedMessages.title}
    body={[isIos() ? unauthorizedMessages.contentIos : unauthorizedMessages.contentAndroid]}
    buttons={[
      { text: unauthorizedMessages.openSettings, onPress: () => void permissionService().openSettings() },
      { text: tryAgainMessages.buttonTryAgain, onPress: tryAgain, isSecondary: true },
    ]}
    backAction={backAction}
    isCancel
    isReadOut
  />
);

interface BluetoothSearchProps {
  journey: SearchingJourney;
  picture: SetUpPicture;
  subtitle: MessageDescriptor;
  title: MessageDescriptor;
  refresh: MessageDescriptor;
  /** The name of the picture that stands in each row. */
  devicePicture: string;
  /** Begins the test id of a row. */
  rowName: string;
  onSelect: (device: Peripheral) => void;
  backAction: () => void;
}

/** Looks for the devices of a set-up as long as it is shown, and lets the user pick one. */
export function BluetoothSearch(props: BluetoothSearchProps) {
  const { journey, picture, subtitle, title, refresh, devicePicture, rowName, onSelect, backAction } = props;
  const dispatch = useDispatch();
  const devices = useSelector(devicesOfJourney[journey]);
  const isSearching = useSelector(getIsDiscovering);
  const search = () => void dispatch(startPeripheralDiscovery(journey));
  useEffect(() => {
    dispatch(startPeripheralDiscovery(journey));
    return () => void dispatch(stopPeripheralDiscovery(journey));
  }, [dispatch, journey]);
  return (
    <StepPage
      picture={picture}
      sign="BLUETOOTH"
      subtitle={subtitle}
      title={title}
      buttons={[{ text: refresh, onPress: search, isSecondary: true }]}
      backAction={backAction}
    >
      <View style={styles.indicator}>{isSearching && <IndeterminateLinearIndicator />}</View>
      <View aria-live="polite">
        {devices.map((device) => (
          <Touchable
            key={device.id}
            a11y={{ label: device.name, role: "button" }}
            qa={[rowName + device.id]}
            onPress={() => onSelect(device)}
            style={foundDevice.row}
          >
            <DevicePicture name={devicePicture} size={PICTURE} />
            <TextMedium3 style={foundDevice.name}>{device.name}</TextMedium3>
          </Touchable>
        ))}
      </View>
      {devices.length === 0 && <PlaceholderList noHorizontalPadding />}
    </StepPage>
  );
}

const PICTURE = 48;

const styles = StyleSheet.create({
  indicator: { height: size.ss6, justifyContent: "center" },
});
