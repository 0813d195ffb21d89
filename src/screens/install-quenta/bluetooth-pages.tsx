import { useEffect, useEffectEvent } from "react";
import { useDispatch, useSelector } from "react-redux";
import { OrderedList } from "@/components/list/ordered-list";
import { BluetoothSearch, BluetoothUnauthorizedPage } from "@/parts/install/bluetooth-pages";
import { bluetoothErrorPicture, bluetoothPicture } from "@/parts/install/connection-pictures";
import { StepPage } from "@/parts/install/step-page";
import { checkBluetooth, setBluetoothDeviceIdentifiers } from "@/state/install-quenta/actions";
import { getChangingWifiPassword } from "@/state/install-quenta/selectors";
import { installStages as stages } from "@/state/install-quenta/stages";
import * as texts from "./messages";
import { pictures } from "./pictures";
import type { StageProps } from "./stage-props";
import { Waiting } from "./waiting";

const {
  bluetoothConnectIntroMessages: introMessages,
  bluetoothDiscoveryMessages: discoveryMessages,
  bluetoothCantFindDeviceMessages: cantFindMessages,
  bluetoothConnectionFailedMessages: failedMessages,
  bluetoothEnableMessages: enableMessages,
  locationServiceEnableMessages: locationMessages,
} = texts;

/** A change of the Wi-Fi begins here. */
export function BluetoothConnectIntro({ progressInstallStage }: StageProps) {
  const dispatch = useDispatch();
  const isFirst = useSelector(getChangingWifiPassword);
  const back = () => progressInstallStage(isFirst ? stages.CANCEL_INSTALLATION : stages.POSITION_POWER_INTRO);
  return (
    <StepPage
      picture={pictures.bluetoothConnectIntro}
      subtitle={introMessages.subtitle}
      title={introMessages.title}
      body={[introMessages.contentOne, introMessages.contentTwo]}
      buttons={[{ text: introMessages.buttonFindHub, onPress: () => dispatch(checkBluetooth()) }]}
      backAction={back}
    />
  );
}

export function BluetoothDiscovery({ progressInstallStage }: StageProps) {
  const dispatch = useDispatch();
  return (
    <BluetoothSearch
      journey="audioHub"
      picture={pictures.bluetoothConnectIntro}
      subtitle={discoveryMessages.subtitle}
      title={discoveryMessages.title}
      refresh={discoveryMessages.buttonRefresh}
      devicePicture="hub-quenta"
      rowName="install-quenta.device-"
      onSelect={({ id, name = "" }) => dispatch(setBluetoothDeviceIdentifiers({ id, name }))}
      backAction={() => progressInstallStage(stages.BLUETOOTH_CONNECT_INTRO)}
    />
  );
}

export function BluetoothConnectingTo({ connectQuenta, deviceID }: StageProps) {
  const connect = useEffectEvent(() => connectQuenta({ id: deviceID }));
  useEffect(() => {
    connect();
  }, []);
  return (
    <Waiting
      message={texts.connectingMessages.titleBluetoothConnecting}
      qaName="screen.install-quenta.bluetooth-connecting-to"
    />
  );
}

// What can go wrong, and the way on.

export function BluetoothCantFindDevice({ progressInstallStage }: StageProps) {
  const searchAgain = () => progressInstallStage(stages.BLUETOOTH_DISCOVERY);
  return (
    <StepPage
      picture={pictures.bluetoothConnectIntro}
      subtitle={cantFindMessages.subtitle}
      title={cantFindMessages.title}
      body={[cantFindMessages.contentOne]}
      buttons={[{ text: cantFindMessages.buttonRefresh, onPress: searchAgain }]}
      backAction={searchAgain}
    />
  );
}

const lights = [
  { title: failedMessages.titleSpinningBlueLight, subtitle: failedMessages.descriptionSpinningBlueLight },
  { title: failedMessages.titleSolidBlueLight, subtitle: failedMessages.descriptionSolidBlueLight },
];

export const BluetoothConnectionFailed = ({ progressInstallStage, cancelInstallation }: StageProps) => (
  <StepPage
    picture={bluetoothErrorPicture}
    subtitle={failedMessages.subtitle}
    title={failedMessages.title}
    buttons={[
      {
        text: failedMessages.buttonTryAgain,
        onPress: () => progressInstallStage(stages.BLUETOOTH_DISCOVERY),
      },
    ]}
    backAction={cancelInstallation}
    isCancel
  >
    <OrderedList items={lights} qaName="install-quenta.bluetooth-connection-failed" />
  </StepPage>
);

export const BluetoothUnauthorized = ({ progressInstallStage }: StageProps) => (
  <BluetoothUnauthorizedPage
    backAction={() => progressInstallStage(stages.BLUETOOTH_CONNECT_INTRO)}
    tryAgain={() => progressInstallStage(stages.BLUETOOTH_DISCOVERY)}
  />
);

export const BluetoothEnable = ({ progressInstallStage }: StageProps) => (
  <StepPage
    picture={bluetoothPicture}
    title={enableMessages.title}
    body={[enableMessages.contentOne, enableMessages.contentTwo, enableMessages.contentThree]}
    backAction={() => progressInstallStage(stages.BLUETOOTH_CONNECT_INTRO)}
    isCancel
  />
);

export function LocationServiceEnable({ progressInstallStage }: StageProps) {
  const searchAgain = () => progressInstallStage(stages.BLUETOOTH_DISCOVERY);
  return (
    <StepPage
      picture={bluetoothErrorPicture}
      title={locationMessages.title}
      body={[locationMessages.contentOne]}
      buttons={[{ text: locationMessages.buttonTryAgain, onPress: searchAgain }]}
      backAction={searchAgain}
      isCancel
    />
  );
}
