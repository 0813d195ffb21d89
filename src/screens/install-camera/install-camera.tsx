import { type ComponentType, useContext, useEffectEvent, useLayoutEffect, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import { usePhoneDialog } from "@/components/modal/use-phone-dialog";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { ScreenContext } from "@/navigation/screen-context";
import { screenIds } from "@/navigation/screen-ids";
import { outdoorCameraModel } from "@/nodes/vocabulary";
import { cameraWifiMessages } from "@/parts/device-settings/change-wifi-messages";
import { useNewPage } from "@/parts/install/use-new-page";
import { bluetoothSagas } from "@/state/bluetooth/workflows";
import { getConfigText } from "@/state/config/selectors";
import { injectAsyncSagas } from "@/state/feature-workflows";
import * as actions from "@/state/install-camera/actions";
import { getHardwareId, getInstallStage, getIsOutdoor } from "@/state/install-camera/selectors";
import { type CameraInstallStage, cameraInstallStages as stages } from "@/state/install-camera/stages";
import { cameraOnboardingSagas } from "@/state/install-camera/workflows";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { FinishCameraWifiChange } from "./finish-wifi-change";
import { stagePages } from "./pages";
import type { StageProps } from "./stage-props";
import { exitMessages } from "./start-messages";

interface ExitTexts {
  title: MessageDescriptor;
  description?: MessageDescriptor;
  buttonDontQuit: MessageDescriptor;
  buttonQuit: MessageDescriptor;
}

const QUIT = 1;

/** Leaves the set-up once, however often it is asked to. Closing it ends it. */
function useExit(texts: ExitTexts): StageProps["cancelInstallation"] {
  const ask = usePhoneDialog();
  const isLeaving = useRef(false);
  const exitInstallNavigator = async (isToDashboard: boolean) => {
    if (isLeaving.current) return;
    isLeaving.current = true;
    // The list that has led here is a modal, too.
    await (isToDashboard
      ? corvelNavigate.pushOrPopToRoute(screenIds.postAuth)
      : corvelNavigate.dismissModal());
    isLeaving.current = false;
  };
  return async function exitInstall(isToConfirm = false, isToDashboard = false) {
    const answer = isToConfirm
      ? await ask({
          title: formatMessage(texts.title),
          message: texts.description && formatMessage(texts.description),
          buttons: [formatMessage(texts.buttonDontQuit), formatMessage(texts.buttonQuit)],
        })
      : QUIT;
    if (answer === QUIT) await exitInstallNavigator(isToDashboard);
  };
}

interface HostProps {
  hardwareIdentifier?: string;
  startingInstallStage?: CameraInstallStage;
  /** Makes ready what the first page shows. */
  begin: () => void;
  exitTexts: ExitTexts;
  pages: Readonly<Partial<Record<CameraInstallStage, ComponentType<StageProps>>>>;
  /** Steps that lead out of here. */
  exits?: readonly CameraInstallStage[];
}

/** Shows the page of the step that a set-up has reached. Whatever closes it ends the set-up. */
function CameraSetUp(props: HostProps) {
  const { startingInstallStage, exitTexts, pages, exits = [] } = props;
  const dispatch = useDispatch();
  const { id: componentId } = useContext(ScreenContext);
  const stage = useSelector(getInstallStage);
  const isOutdoor = useSelector(getIsOutdoor);
  const supportHours = useStored(getConfigText, "help:officeHours:message");
  const hardwareIdentifier = useSelector(getHardwareId) ?? props.hardwareIdentifier;
  const cancelInstallation = useExit(exitTexts);

  const begin = useEffectEvent(props.begin);
  // Before the user sees the last step of an earlier set-up.
  useLayoutEffect(() => {
    injectAsyncSagas({ bluetoothSagas, cameraOnboardingSagas });
    begin();
    return function quitInstallation() {
      dispatch(actions.resetBluetooth({ shouldResetInstallationAfter: true }));
      dispatch(actions.progressInstallStage(stages.SELECT_CAMERA_TYPE));
    };
  }, [dispatch]);

  const frame = useNewPage(stage);
  const { key, ...spoken } = getA11yQAProps({ accessible: false }, "install-camera", stage);
  const Page = pages[stage in pages ? stage : stages.UNKNOWN_ERROR];
  return (
    <View key={key} {...spoken} ref={frame} style={styles.page}>
      {Page && (
        <Page
          key={stage}
          updateStage={(next) =>
            exits.includes(next) ? cancelInstallation() : dispatch(actions.progressInstallStage(next))
          }
          setIsOutdoor={(next) => dispatch(actions.setIsOutdoor(next))}
          {...{ hardwareIdentifier, isOutdoor, supportHours, cancelInstallation }}
          {...{ startingInstallStage, componentId }}
        />
      )}
    </View>
  );
}

interface InstallCameraProps {
  hardwareIdentifier?: string;
  startingInstallStage?: CameraInstallStage;
  deviceModel?: string;
}

/** Sets up a new camera. */
export function InstallCameraComponent(props: InstallCameraProps) {
  const { deviceModel, startingInstallStage } = props;
  const dispatch = useDispatch();
  const begin = () => {
    dispatch(actions.setWifiChangeHardwareId(undefined));
    if (deviceModel) dispatch(actions.setIsOutdoor(deviceModel === outdoorCameraModel));
    dispatch(actions.progressInstallStage(startingInstallStage ?? stages.SELECT_CAMERA_TYPE));
  };
  return <CameraSetUp {...props} begin={begin} exitTexts={exitMessages} pages={stagePages} />;
}

/** The opener has told which camera it is. Both the preparations and the end of a set-up are left out. */
const wifiChangePages = {
  ...stagePages,
  [stages.SELECT_CAMERA_TYPE]: undefined,
  [stages.FIND_A_GOOD_SPOT]: FinishCameraWifiChange,
  [stages.NAME_YOUR_CAMERA]: FinishCameraWifiChange,
};
const wifiChangeExits = [stages.INSTALL_PROCESS_OVERVIEW, stages.OUTDOOR_SECURITY_SCREW];
const wifiExitTexts = {
  title: cameraWifiMessages.cancelInstallationTitle,
  buttonDontQuit: cameraWifiMessages.cancelInstallationButtonDontQuit,
  buttonQuit: cameraWifiMessages.cancelInstallationButtonQuit,
};

/** Gives a camera of the home another Wi-Fi network. */
export function ChangeCameraWifi({ hardwareIdentifier }: { hardwareIdentifier: string }) {
  const dispatch = useDispatch();
  return (
    <CameraSetUp
      hardwareIdentifier={hardwareIdentifier}
      begin={() => dispatch(actions.progressInstallStage(stages.BLUETOOTH_CONNECT_TO_CORVEL_VISTEL))}
      exitTexts={wifiExitTexts}
      pages={wifiChangePages}
      exits={wifiChangeExits}
    />
  );
}

const styles = StyleSheet.create({ page: { flex: 1, alignSelf: "stretch", minHeight: 0 } });
