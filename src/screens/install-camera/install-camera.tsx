/*
 * Shows one page of a camera set-up at a time, picked by the install stage in the store, either
 * for a new camera or for giving an existing one another Wi-Fi. Both uses hand a first stage, a
 * page table and exit texts to one shared host, which starts the journey. A page answers by
 * sending to that journey or by writing the stage itself, and the changed stage then selects the
 * next page. Unmounting the host resets Bluetooth and the stage, so a reached step doesn't carry
 * over into the next set-up.
 */
import { type ComponentType, useContext, useLayoutEffect, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector, useStore } from "react-redux";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import { usePhoneDialog } from "@/components/modal/use-phone-dialog";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { ScreenContext } from "@/navigation/screen-context";
import { screenIds } from "@/navigation/screen-ids";
import { outdoorCameraModel } from "@/nodes/vocabulary";
import { cameraWifiMessages } from "@/parts/device-settings/change-wifi-messages";
import { useNewPage } from "@/parts/install/use-new-page";
import { getConfigText } from "@/state/config/selectors";
import * as actions from "@/state/install-camera/actions";
import { installCameraJourney } from "@/state/install-camera/journey";
import { getHardwareId, getInstallStage, getIsOutdoor } from "@/state/install-camera/selectors";
import { type CameraInstallStage, cameraInstallStages as stages } from "@/state/install-camera/stages";
import { useStagedJourney } from "@/state/journeys/use-journey";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { FinishCameraWifiChange } from "./finish-wifi-change";
import { stagePages } from "./pages";
import type { StageProps } from "./stage-props";
import { exitMessages } from "./start-messages";

interface ExitTexts {
  title: MessageDescriptor;
  /**
   * May be left out, as the Wi-Fi change does; the dialog then gets no message below its title.
   */
  description?: MessageDescriptor;
  buttonDontQuit: MessageDescriptor;
  buttonQuit: MessageDescriptor;
}

/**
 * Position of the quit button in the array given to the dialog: 0 stays, 1 leaves. Reordering
 * those buttons means changing this number too.
 */
const QUIT = 1;

/** Leaves the set-up once, however often it is asked to. Closing it ends it. */
function useExit(texts: ExitTexts) {
  const ask = usePhoneDialog();
  // A ref and not state, because it changes at once: a second tap that comes before the next
  // render already finds it set.
  const isLeaving = useRef(false);
  const exitInstallNavigator = async (isToDashboard: boolean) => {
    if (isLeaving.current) return;
    isLeaving.current = true;
    // The list that has led here is a modal, too.
    await (isToDashboard
      ? corvelNavigate.pushOrPopToRoute(screenIds.postAuth)
      : corvelNavigate.dismissModal());
    // Released once the navigation has settled, so a screen that is still there can be left by a
    // later request.
    isLeaving.current = false;
  };
  // Called without arguments it closes the modal and asks nothing. The question comes before the
  // guard is taken, so declining leaves nothing locked.
  return async function exitInstall(isToConfirm = false, isToDashboard = false) {
    const answer = isToConfirm
      ? await ask({
          title: formatMessage(texts.title),
          message: texts.description && formatMessage(texts.description),
          buttons: [formatMessage(texts.buttonDontQuit), formatMessage(texts.buttonQuit)],
        })
      : QUIT;
    // Any answer other than 1 keeps the set-up open.
    if (answer === QUIT) await exitInstallNavigator(isToDashboard);
  };
}

interface HostProps {
  hardwareIdentifier?: string;
  /** Where the set-up begins. */
  initial: CameraInstallStage;
  /**
   * Goes to the journey's context as it was given, possibly undefined, whereas initial is always
   * filled in. The two differ when a new camera is set up without a starting stage.
   */
  startingInstallStage?: CameraInstallStage;
  changesWifi?: boolean;
  /** Makes ready what the first page shows. */
  begin?: () => void;
  exitTexts: ExitTexts;
  pages: Readonly<Record<CameraInstallStage, ComponentType<StageProps>>>;
}

/** Shows the page that a set-up has reached. Whatever closes it ends the set-up. */
function CameraSetUp(props: HostProps) {
  const { initial, startingInstallStage, changesWifi = false, exitTexts, pages } = props;
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const { id: componentId } = useContext(ScreenContext);
  const asked = useSelector(getInstallStage);
  // The stage comes from the store at run time, so it is looked up in the table despite its type.
  // An unknown one gets the error page, where Page would otherwise be undefined and rendering
  // would throw.
  const stage = asked in pages ? asked : stages.UNKNOWN_ERROR;
  const isOutdoor = useSelector(getIsOutdoor);
  const supportHours = useStored(getConfigText, "help:officeHours:message");
  // An id that the set-up has put in the store goes before the one the screen was opened with.
  const hardwareIdentifier = useSelector(getHardwareId) ?? props.hardwareIdentifier;
  const cancelInstallation = useExit(exitTexts);

  const send = useStagedJourney(installCameraJourney, stage, () => {
    // Has to run before the journey is created, so that the journey starts from a store without
    // the remains of an earlier one.
    props.begin?.();
    const context = { dispatch, getState, startingInstallStage, changesWifi, cancelInstallation };
    return installCameraJourney.create(context, initial);
  });
  // Does nothing on mounting; the function it returns is the clean-up. Its only dependency is the
  // store's dispatch, which stays the same, so it runs on unmounting and not between stages.
  useLayoutEffect(
    () =>
      function quitInstallation() {
        dispatch(actions.resetBluetooth({ shouldResetInstallationAfter: true }));
        dispatch(actions.progressInstallStage(stages.SELECT_CAMERA_TYPE));
      },
    [dispatch],
  );

  const frame = useNewPage(stage);
  // React wants a key passed by itself and not within spread props, so it is taken out of the
  // object here.
  const { key, ...spoken } = getA11yQAProps({ accessible: false }, "install-camera", stage);
  const Page = pages[stage];
  // The key on Page makes each stage mount anew. Two stages may share a component, as
  // FIND_A_GOOD_SPOT and NAME_YOUR_CAMERA do in a Wi-Fi change, and would otherwise keep its local
  // state.
  return (
    <View key={key} {...spoken} ref={frame} style={styles.page}>
      <Page
        key={stage}
        send={send}
        updateStage={(next) => dispatch(actions.progressInstallStage(next))}
        setIsOutdoor={(next) => dispatch(actions.setIsOutdoor(next))}
        {...{ hardwareIdentifier, isOutdoor, supportHours, componentId }}
      />
    </View>
  );
}

interface InstallCameraProps {
  hardwareIdentifier?: string;
  startingInstallStage?: CameraInstallStage;
  /**
   * Decides between indoor and outdoor: KTX001 gives outdoor, KTR001 indoor. Without it the choice
   * already in the store stands.
   */
  deviceModel?: string;
}

/** Sets up a new camera. */
export function InstallCameraComponent(props: InstallCameraProps) {
  const { deviceModel, startingInstallStage } = props;
  const dispatch = useDispatch();
  const begin = () => {
    // An id left by a Wi-Fi change would otherwise still be in the store while a new camera is set
    // up.
    dispatch(actions.setWifiChangeHardwareId(undefined));
    if (deviceModel) dispatch(actions.setIsOutdoor(deviceModel === outdoorCameraModel));
  };
  return (
    <CameraSetUp
      {...props}
      initial={startingInstallStage ?? stages.SELECT_CAMERA_TYPE}
      begin={begin}
      exitTexts={exitMessages}
      pages={stagePages}
    />
  );
}

/**
 * The entries after the spread replace those of the full set-up, so they must stay below it. Both
 * stages that would follow a working connection lead to the closing page, which ends the change
 * there. Being built once, outside any component, the table keeps the identity of its empty page
 * between renders.
 */
const wifiChangePages = {
  ...stagePages,
  // Nothing is shown any more while the screen closes.
  [stages.SELECT_CAMERA_TYPE]: () => null,
  [stages.FIND_A_GOOD_SPOT]: FinishCameraWifiChange,
  [stages.NAME_YOUR_CAMERA]: FinishCameraWifiChange,
};
const wifiExitTexts = {
  title: cameraWifiMessages.cancelInstallationTitle,
  buttonDontQuit: cameraWifiMessages.cancelInstallationButtonDontQuit,
  buttonQuit: cameraWifiMessages.cancelInstallationButtonQuit,
};

/** Gives a camera of the home another Wi-Fi network. */
export const ChangeCameraWifi = ({ hardwareIdentifier }: { hardwareIdentifier: string }) => (
  <CameraSetUp
    hardwareIdentifier={hardwareIdentifier}
    initial={stages.BLUETOOTH_CONNECT_TO_CORVEL_VISTEL}
    changesWifi
    exitTexts={wifiExitTexts}
    pages={wifiChangePages}
  />
);

/**
 * minHeight 0 lets the page shrink below the height of its content, so that a long page doesn't
 * push past the screen.
 */
const styles = StyleSheet.create({ page: { flex: 1, alignSelf: "stretch", minHeight: 0 } });
