import { lazy, Suspense, useState } from "react";
import { useDispatch } from "react-redux";
import { Alert } from "@/components/alert/alert";
import { AwaitedCode } from "@/components/progress/awaited-code";
import { BodyText } from "@/components/text/content-styles";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { screens } from "@/navigation/screen-table";
import { typeNames } from "@/nodes/profile";
import { outdoorCameraModel } from "@/nodes/vocabulary";
import {
  audioHubWifiMessages,
  cameraWifiMessages as messages,
} from "@/parts/device-settings/change-wifi-messages";
import { DevicePicture } from "@/parts/device-settings/device-picture";
import { DefaultScreen } from "@/parts/install/default-screen";
import { showDialog } from "@/phone/dialogs";
import { loadCode } from "@/phone/installed-app";
import { getDeviceModel, getDeviceSerialNumber, getDeviceType } from "@/state/devices/field-selectors";
import { getLinkedDeviceId } from "@/state/devices/linked-device";
import { setIsOutdoor, setWifiChangeHardwareId } from "@/state/install-camera/actions";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";

interface StartProps {
  buttonStart: MessageDescriptor;
  contentOne: MessageDescriptor;
  contentTwo: MessageDescriptor;
  /** The name of the device's picture. */
  mainImage: string;
  startWifiChange: () => void;
}

/** Says how to make a device ready for another network. */
export const Start = ({ buttonStart, contentOne, contentTwo, mainImage, startWifiChange }: StartProps) => (
  <>
    <Alert />
    <DefaultScreen
      image={<DevicePicture name={mainImage} />}
      buttons={[{ text: buttonStart, onPress: startWifiChange }]}
    >
      <BodyText>{contentOne}</BodyText>
      <BodyText>{contentTwo}</BodyText>
    </DefaultScreen>
  </>
);

const QuentaChangeWifi = ({ deviceId }: { deviceId: string }) => (
  <Start
    {...audioHubWifiMessages}
    mainImage="hub-quenta"
    startWifiChange={() =>
      void corvelNavigate.showModal(screenIds.wifiUpdateQuenta, { deviceId, isWifiUpdate: true })
    }
  />
);

const OK = 1;

function CameraChangeWifi({ model, hardwareIdentifier }: { model: string; hardwareIdentifier: string }) {
  const dispatch = useDispatch();
  const isOutdoor = model === outdoorCameraModel;
  const start = async () => {
    const answer = await showDialog({
      title: formatMessage(messages.startConfirmationTitle),
      message: formatMessage(messages.startConfirmationBody),
      buttons: [formatMessage(messages.startConfirmationCancel), formatMessage(messages.startConfirmationOk)],
    });
    if (answer !== OK) return;
    dispatch(setIsOutdoor(isOutdoor));
    dispatch(setWifiChangeHardwareId(hardwareIdentifier));
    void corvelNavigate.showModal(screenIds.changeCameraWifi, { hardwareIdentifier });
  };
  return (
    <Start
      buttonStart={messages.buttonStart}
      contentOne={messages.startContentOne}
      contentTwo={isOutdoor ? messages.startOutdoorContentTwo : messages.startContentTwo}
      mainImage={isOutdoor ? "camera-ktx001" : "camera"}
      startWifiChange={() => void start()}
    />
  );
}

/** The whole journey comes with this page: in the network of a sensor, no more code can be had. */
async function loadLeakSensorPage() {
  const [{ LeakSensorChangeWifiSetting }] = await Promise.all([
    import("@/parts/leak-sensor/change-wifi"),
    screens.get(screenIds.installLeakSensor)?.(),
  ]);
  return { default: LeakSensorChangeWifiSetting };
}

function LeakSensorChangeWifi() {
  // Each showing asks anew, so that a page which couldn't be loaded comes with the next try.
  const [Page] = useState(() => lazy(() => loadCode(loadLeakSensorPage)));
  return (
    <Suspense fallback={<AwaitedCode />}>
      <Page />
    </Suspense>
  );
}

const readDevice = (state: RootState, productId: string) => {
  const id = getLinkedDeviceId(state, { id: productId });
  return {
    hardwareIdentifier: getDeviceSerialNumber(state, { id }),
    type: getDeviceType(state, { id }),
    model: getDeviceModel(state, { id }),
  };
};

/** Gives a device another Wi-Fi network. */
export function ChangeWifiSetting({ id }: { id: string }) {
  const device = useStored(readDevice, id);
  if (device.type === typeNames.LEAK_SENSOR) return <LeakSensorChangeWifi />;
  if (device.type === typeNames.CORVEL_CAMERA) return <CameraChangeWifi {...device} />;
  return device.model === "QUENTA" && <QuentaChangeWifi deviceId={id} />;
}
