/*
 * Ties the install journey to the screen. The journey keeps its stage in the store, InstallQuenta
 * reads it and draws the page that belongs to it, and the page answers through `send`, which may
 * bring the next stage. At the start the kind of journey is written to the store before the
 * journey is created, because later steps read it from there. The journey also receives the
 * question to ask before quitting. Unmounting dispatches `cancelInstallation`, so a set-up does
 * not outlive its screen, however it was closed.
 */
import { type ComponentType, useLayoutEffect } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector, useStore } from "react-redux";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import { usePhoneDialog } from "@/components/modal/use-phone-dialog";
import { cameraWifiMessages } from "@/parts/device-settings/change-wifi-messages";
import { useNewPage } from "@/parts/install/use-new-page";
import { getConfigText } from "@/state/config/selectors";
import { getIsHubQuenta } from "@/state/devices/selectors";
import { resumeMigration } from "@/state/hub-migration/quenta-actions";
import { getShowTavik1UpgradeOrbit } from "@/state/install/selectors";
import * as actions from "@/state/install-quenta/actions";
import { installQuentaJourney } from "@/state/install-quenta/journey";
import * as selectors from "@/state/install-quenta/selectors";
import { type QuentaInstallStage, installStages as stages } from "@/state/install-quenta/stages";
import { useStagedJourney } from "@/state/journeys/use-journey";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import * as bluetooth from "./bluetooth-pages";
import * as end from "./end-pages";
import { exitMessages } from "./messages";
import type { StageProps } from "./stage-props";
import * as start from "./start-pages";
import * as upgrade from "./upgrade-pages";
import * as wifi from "./wifi-pages";

/**
 * The Record type requires an entry for each stage, so a new stage does not compile until it is
 * given a page or an explicit `undefined`. The two CANCEL_ stages have nothing to draw.
 * START_HUB_REPLACEMENT shares PrivacyPolicy with the ordinary set-up.
 */
const pages: Readonly<Record<QuentaInstallStage, ComponentType<StageProps> | undefined>> = {
  [stages.GET_STARTED]: start.GetStarted,
  [stages.PRIVACY_POLICY]: start.PrivacyPolicy,
  [stages.ONBOARDING_STEPS_LIST]: start.OnboardingStepsList,
  [stages.POSITION_POWER_INTRO]: start.PositionPowerIntro,

  [stages.BLUETOOTH_CONNECT_INTRO]: bluetooth.BluetoothConnectIntro,
  [stages.BLUETOOTH_DISCOVERY]: bluetooth.BluetoothDiscovery,
  [stages.BLUETOOTH_ENABLE]: bluetooth.BluetoothEnable,
  [stages.BLUETOOTH_UNAUTHORIZED]: bluetooth.BluetoothUnauthorized,
  [stages.LOCATION_SERVICE_ENABLE]: bluetooth.LocationServiceEnable,
  [stages.BLUETOOTH_CANT_FIND_DEVICE]: bluetooth.BluetoothCantFindDevice,
  [stages.BLUETOOTH_CONNECTING_TO]: bluetooth.BluetoothConnectingTo,
  [stages.BLUETOOTH_CONNECTION_FAILED]: bluetooth.BluetoothConnectionFailed,
  [stages.OTHER_HUB]: bluetooth.OtherHub,

  [stages.WIFI_CONNECT_INTRO]: wifi.WifiConnectIntro,
  [stages.WIFI_DISCOVERY]: wifi.WiFiDiscovery,
  [stages.WIFI_CONNECTION_FORM]: wifi.WiFiConnectionForm,
  [stages.WIFI_CONNECTION_FAILED]: wifi.WifiConnectionFailed,
  [stages.WIFI_INCORRECT_PASSWORD]: wifi.WifiIncorrectPassword,
  [stages.WIFI_CHANGE_PASSWORD_COMPLETE]: end.WifiChangePasswordComplete,

  [stages.CONNECTING_TO]: wifi.ConnectingTo,
  [stages.ONBOARDING_COMPLETE]: end.OnboardingComplete,
  [stages.ONBOARDING_FAILED]: end.OnboardingFailed,

  [stages.START_HUB_REPLACEMENT]: start.PrivacyPolicy,
  [stages.TRANSFER_NOT_STARTED]: upgrade.TransferNotStarted,
  [stages.TRANSFERRING_HUB]: upgrade.TransferringHub,
  [stages.TRANSFERRING_HUB_COMPLETE]: upgrade.TransferringHubComplete,
  [stages.TRANSFERRING_HUB_FAILED]: upgrade.TransferringHubFailed,

  [stages.CANCEL_INSTALLATION]: undefined,
  [stages.CANCEL_HUB_REPLACEMENT]: undefined,
};

/**
 * What findPage needs besides the stage, since the same stage can look different from home to
 * home.
 */
interface PageProps {
  hasAudioHub: boolean;
  isUpgradingHub: boolean;
  isClassicJourney: boolean;
}

/**
 * Handles the exceptions first and then falls back on the table. The order matters at GET_STARTED:
 * a home that has an audio hub gets HubOfHome even while `isUpgradingHub` is set. At
 * PRIVACY_POLICY, for example, none of the conditions holds and the table decides.
 */
function findPage(stage: QuentaInstallStage, props: PageProps) {
  const { hasAudioHub, isUpgradingHub, isClassicJourney } = props;
  if (stage === stages.GET_STARTED && hasAudioHub) return start.HubOfHome;
  if (stage === stages.GET_STARTED && isUpgradingHub) return upgrade.GetStarted;
  if (stage === stages.ONBOARDING_COMPLETE && isClassicJourney) return end.OnboardingCompleteClassic;
  return pages[stage];
}

/**
 * Index of the quit button in the list passed to `ask`: 0 stays, 1 quits. Reordering the buttons
 * means changing this number.
 */
const QUIT = 1;

/** Asks before the user gives up what has been done so far. */
function useExitQuestion(isWifiUpdate: boolean) {
  const ask = usePhoneDialog();
  // Both groups must offer the same keys for the title and the two buttons. The description is
  // read from `exitMessages` alone, as a change of Wi-Fi asks without one.
  const texts = isWifiUpdate ? cameraWifiMessages : exitMessages;
  // Handed to the journey, which calls it when the user wants to leave. It resolves once the
  // question is answered, and any answer but QUIT leaves the stage as it was.
  return async function cancelInstallation() {
    // `isCancellable` is left out on purpose of the test, which expects it to be falsy.
    const answer = await ask({
      title: formatMessage(texts.cancelInstallationTitle),
      message: isWifiUpdate ? undefined : formatMessage(exitMessages.cancelInstallationDescription),
      buttons: [
        formatMessage(texts.cancelInstallationButtonDontQuit),
        formatMessage(texts.cancelInstallationButtonQuit),
      ],
    });
    // Goes to the journey directly, because this hook runs before `useStagedJourney` has returned
    // `send`.
    if (answer === QUIT) installQuentaJourney.send(stages.CANCEL_INSTALLATION);
  };
}

interface InstallQuentaProps {
  isUpgradingHub?: boolean;
  /** A hub of the home gets another Wi-Fi network. */
  isWifiUpdate?: boolean;
  /** Of that hub. */
  deviceId?: string;
  /** The home is moving to its audio hub already. */
  isMigrating?: boolean;
  /** The set-up doesn't belong to that of a home alarm. */
  isClassicJourney?: boolean;
  /** A notification opens it at the end of a move. */
  startingInstallStage?: QuentaInstallStage;
}

/** Sets up an audio hub, or gives it another Wi-Fi network. Whatever closes it ends the set-up. */
export function InstallQuenta(props: InstallQuentaProps) {
  const { isWifiUpdate = false, isMigrating = false, isClassicJourney = false } = props;
  const dispatch = useDispatch();
  // The start callback reads through `getState`, as values selected during this render don't yet
  // reflect what the callback has just dispatched.
  const { getState } = useStore<RootState>();
  const stage = useSelector(selectors.getInstallStage);
  const isUpgradingHub = useSelector(selectors.getUpgradingHub);
  const hasAudioHub = useSelector(getIsHubQuenta);
  const supportHours = useStored(getConfigText, "help:officeHours:message");
  const cancelInstallation = useExitQuestion(isWifiUpdate);

  // A change of Wi-Fi comes before a move, and a move before the stage from the props. With none
  // of them the result is undefined, and the journey is created without a chosen stage.
  const findFirstStage = () => {
    if (isWifiUpdate) return stages.BLUETOOTH_CONNECT_INTRO;
    return isMigrating ? stages.TRANSFERRING_HUB : props.startingInstallStage;
  };
  // The flags are dispatched first and the journey is created after them, so it starts with the
  // store already describing what kind of set-up this is.
  const send = useStagedJourney(installQuentaJourney, stage, () => {
    // A change of Wi-Fi is never marked as an upgrade here, even if the home could have one.
    // Otherwise an upgrade follows from the prop or from the state of the home.
    if (isWifiUpdate) dispatch(actions.updateChangingWiFiPassword(true));
    // A home has one hub.
    else if (props.isUpgradingHub || getShowTavik1UpgradeOrbit(getState()))
      dispatch(actions.updateUpgradingHub());
    // Independent of the branch above: a move may or may not be marked as an upgrade as well.
    if (isMigrating) dispatch(actions.updateMigrationInProgress());
    const first = findFirstStage();
    const run = installQuentaJourney.create({ dispatch, getState, cancelInstallation }, first);
    // Resumes a move only where no stage was asked for. A notification that opens the screen at a
    // given stage, or `isMigrating` with TRANSFERRING_HUB, keeps that stage. The flag is read
    // afresh because `updateUpgradingHub` may have been dispatched a few lines above.
    if (!first && selectors.getUpgradingHub(getState())) dispatch(resumeMigration());
    return run;
  });
  // The outer function does nothing at mount and returns the clean-up, which runs at unmount. As a
  // layout effect it runs synchronously with the removal, so the store is reset by the time the
  // next screen looks at it. `void` drops the result of `dispatch`, since a clean-up returns
  // nothing.
  useLayoutEffect(() => () => void dispatch(actions.cancelInstallation()), [dispatch]);

  const frame = useNewPage(stage);
  // React wants `key` written out rather than spread in with other props, so it is taken apart
  // from the rest.
  const { key, ...spoken } = getA11yQAProps({ accessible: false }, "install-quenta", stage);
  const Page = findPage(stage, { hasAudioHub, isUpgradingHub, isClassicJourney });
  // `key={stage}` mounts a new page at each change of stage, even between stages that share a
  // component, such as PRIVACY_POLICY and START_HUB_REPLACEMENT. Local state of a page is
  // therefore not carried over. At a CANCEL_ stage the frame stays and is empty.
  return (
    <View key={key} {...spoken} ref={frame} style={styles.page}>
      {Page && <Page key={stage} send={send} supportHours={supportHours} />}
    </View>
  );
}

/**
 * In CSS a flex item does not shrink below its content by default; `minHeight: 0` lets the page
 * stay within its container, so that long content can scroll inside it.
 */
const styles = StyleSheet.create({ page: { flex: 1, alignSelf: "stretch", minHeight: 0 } });
