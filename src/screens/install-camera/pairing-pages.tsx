import { useDispatch, useSelector } from "react-redux";
import { TextWithLink } from "@/components/text/formatted-text";
import { BluetoothSearch } from "@/parts/install/bluetooth-pages";
import { stepMessages } from "@/parts/install/step-messages";
import { StepPage } from "@/parts/install/step-page";
import * as actions from "@/state/install-camera/actions";
import { getWifiChangeHardwareId } from "@/state/install-camera/selectors";
import { cameraInstallStages as stages } from "@/state/install-camera/stages";
import { connectMessages, pluginMessages, selectMessages } from "./pairing-messages";
import { picturesOf } from "./pictures";
import type { StageProps } from "./stage-props";

// The way from a camera that has power to a connection with it.

export function BluetoothPluginYourCorvelVistel({ updateStage, isOutdoor }: StageProps) {
  const dispatch = useDispatch();
  const { indoor, outdoor } = pluginMessages;
  const texts = isOutdoor ? outdoor : indoor;
  const next = isOutdoor
    ? { text: outdoor.buttonFindCamera, onPress: () => dispatch(actions.checkBluetoothEnabled()) }
    : {
        text: stepMessages.buttonNext,
        onPress: () => updateStage(stages.BLUETOOTH_CONNECT_TO_CORVEL_VISTEL),
      };
  const before = isOutdoor ? stages.OUTDOOR_SECURITY_SCREW : stages.INSTALL_PROCESS_OVERVIEW;
  return (
    <StepPage
      picture={picturesOf(isOutdoor).pairing}
      subtitle={texts.subtitle}
      title={texts.title}
      body={[texts.content1]}
      buttons={[{ ...next, qaName: "install-camera.bt-plugin-vistel.button.start" }]}
      backAction={() => updateStage(before)}
    >
      <TextWithLink message={texts.content2} onPress={() => updateStage(stages.RESTART_PAIRING_MODE_HELP)} />
    </StepPage>
  );
}

export function BluetoothConnectToCorvelVistel({ updateStage }: StageProps) {
  const dispatch = useDispatch();
  return (
    <StepPage
      picture={picturesOf(false).pairing}
      subtitle={connectMessages.subtitle}
      title={connectMessages.title}
      body={[connectMessages.content1, connectMessages.content2]}
      buttons={[
        {
          text: connectMessages.buttonFindCamera,
          onPress: () => dispatch(actions.checkBluetoothEnabled()),
          qaName: "install-camera.connect-to-corvel-vistel.find-camera.button",
        },
      ]}
      backAction={() => updateStage(stages.BLUETOOTH_PLUGIN_YOUR_CORVEL_VISTEL)}
    />
  );
}

/** The cameras nearby. One that gets another Wi-Fi belongs to the home already. */
export function BluetoothSelectDevice({ updateStage, isOutdoor }: StageProps) {
  const dispatch = useDispatch();
  const isWifiChange = Boolean(useSelector(getWifiChangeHardwareId));
  const connect = isWifiChange ? actions.connectToCameraToChangeWifi : actions.connectToCamera;
  const texts = selectMessages[isOutdoor ? "outdoor" : "indoor"];
  const before =
    isOutdoor && !isWifiChange
      ? stages.BLUETOOTH_PLUGIN_YOUR_CORVEL_VISTEL
      : stages.BLUETOOTH_CONNECT_TO_CORVEL_VISTEL;
  return (
    <BluetoothSearch
      journey="camera"
      picture={picturesOf(isOutdoor).pairing}
      subtitle={texts.subtitle}
      title={texts.title}
      refresh={texts.buttonRefresh}
      devicePicture={isOutdoor ? "camera-ktx001" : "camera"}
      rowName="install-camera.select-camera-"
      onSelect={({ id }) => dispatch(connect(id))}
      backAction={() => updateStage(before)}
    />
  );
}
