import { type ComponentType, useEffect, useEffectEvent, useLayoutEffect, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector, useStore } from "react-redux";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import { usePhoneDialog } from "@/components/modal/use-phone-dialog";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { cameraWifiMessages } from "@/parts/device-settings/change-wifi-messages";
import { useNewPage } from "@/parts/install/use-new-page";
import { getConfigText } from "@/state/config/selectors";
import { injectAsyncSagas } from "@/state/feature-workflows";
import { resumeMigration } from "@/state/hub-migration/quenta-actions";
import { registerInstallSagas } from "@/state/install/register-install-sagas";
import { getShowTavik1UpgradeOrbit } from "@/state/install/selectors";
import * as actions from "@/state/install-quenta/actions";
import * as selectors from "@/state/install-quenta/selectors";
import { type QuentaInstallStage, installStages as stages } from "@/state/install-quenta/stages";
import { installQuentaSagas } from "@/state/install-quenta/workflows";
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
  [stages.TRANSFERRING_HUB]: upgrade.TransferringHub,
  [stages.TRANSFERRING_HUB_COMPLETE]: upgrade.TransferringHubComplete,
  [stages.TRANSFERRING_HUB_FAILED]: upgrade.TransferringHubFailed,

  [stages.CANCEL_INSTALLATION]: undefined,
  [stages.CANCEL_HUB_REPLACEMENT]: undefined,
};

const isCancelled = (stage: QuentaInstallStage) =>
  stage === stages.CANCEL_INSTALLATION || stage === stages.CANCEL_HUB_REPLACEMENT;

interface RouterProps extends Pick<StageProps, "isUpgradingHub"> {
  isClassicJourney: boolean;
  isWifiUpdate: boolean;
}

function findPage(stage: QuentaInstallStage, { isUpgradingHub, isClassicJourney }: RouterProps) {
  if (stage === stages.GET_STARTED && isUpgradingHub) return upgrade.GetStarted;
  if (stage === stages.ONBOARDING_COMPLETE && isClassicJourney) return end.OnboardingCompleteClassic;
  return pages[stage];
}

/** Leaves once, however often it is asked to. Another modal may lie below. */
function useLeaving() {
  const isLeaving = useRef(false);
  return (leave: () => Promise<void>) => {
    if (isLeaving.current) return;
    isLeaving.current = true;
    void leave().finally(() => {
      isLeaving.current = false;
    });
  };
}

const QUIT = 1;

/** Asks before the user gives up what has been done so far. */
function useExitQuestion(isWifiUpdate: boolean, quit: () => void) {
  const ask = usePhoneDialog();
  const texts = isWifiUpdate ? cameraWifiMessages : exitMessages;
  return async () => {
    const answer = await ask({
      title: formatMessage(texts.cancelInstallationTitle),
      message: isWifiUpdate ? undefined : formatMessage(exitMessages.cancelInstallationDescription),
      buttons: [
        formatMessage(texts.cancelInstallationButtonDontQuit),
        formatMessage(texts.cancelInstallationButtonQuit),
      ],
    });
    if (answer === QUIT) quit();
  };
}

/** Shows the page of the step that the set-up has reached. */
function StageRouter(props: RouterProps) {
  const dispatch = useDispatch();
  const stage = useSelector(selectors.getInstallStage);
  const deviceID = useSelector(selectors.getDeviceID);
  const migrationInProgress = useSelector(selectors.getMigrationInProgress);
  const supportHours = useStored(getConfigText, "help:officeHours:message");

  const leave = useLeaving();
  const close = () => leave(() => corvelNavigate.dismissModal());
  const askToQuit = useExitQuestion(props.isWifiUpdate, close);
  const closeCancelled = useEffectEvent(close);
  useEffect(() => {
    if (isCancelled(stage)) closeCancelled();
  }, [stage]);

  const frame = useNewPage(stage);
  const { key, ...spoken } = getA11yQAProps({ accessible: false }, "install-quenta", stage);
  const Page = findPage(stage, props);
  return (
    <View key={key} {...spoken} ref={frame} style={styles.page}>
      {Page && (
        <Page
          key={stage}
          {...{ deviceID, migrationInProgress, supportHours }}
          isUpgradingHub={props.isUpgradingHub}
          progressInstallStage={(next) =>
            isCancelled(next) ? close() : dispatch(actions.progressInstallStage(next))
          }
          cancelInstallation={() => void askToQuit()}
          connectQuenta={(hub) => dispatch(actions.connectQuenta(hub))}
          navigateToInstallDevices={close}
          // The list that has led here is a modal, too.
          navigateToDashboard={() => leave(() => corvelNavigate.pushOrPopToRoute(screenIds.postAuth))}
        />
      )}
    </View>
  );
}

interface InstallQuentaProps {
  isUpgradingHub?: boolean;
  /** A hub of the home gets another Wi-Fi network. */
  isWifiUpdate?: boolean;
  /** The home is moving to its audio hub already. */
  isMigrating?: boolean;
  /** The set-up doesn't belong to that of a home alarm. */
  isClassicJourney?: boolean;
  /** A notification opens it at the end of a move. */
  startingInstallStage?: QuentaInstallStage;
}

/** Sets up an audio hub, or gives it another Wi-Fi network. Whatever closes it ends the set-up. */
export function InstallQuenta(props: InstallQuentaProps) {
  const { isWifiUpdate = false, isMigrating = false, isClassicJourney = false, startingInstallStage } = props;
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const isUpgradingHub = useSelector(selectors.getUpgradingHub);

  const begin = useEffectEvent(() => {
    registerInstallSagas();
    injectAsyncSagas({ installQuentaSagas });
    if (isWifiUpdate) {
      dispatch(actions.updateChangingWiFiPassword(true));
      dispatch(actions.progressInstallStage(stages.BLUETOOTH_CONNECT_INTRO));
      return;
    }
    // A home has one hub.
    if (props.isUpgradingHub || getShowTavik1UpgradeOrbit(getState())) dispatch(actions.updateUpgradingHub());
    if (isMigrating) dispatch(actions.updateMigrationInProgress());
    const stage = isMigrating ? stages.TRANSFERRING_HUB : startingInstallStage;
    if (stage) dispatch(actions.progressInstallStage(stage));
    else if (selectors.getUpgradingHub(getState())) dispatch(resumeMigration());
  });
  // Before the user sees the first page.
  useLayoutEffect(() => {
    begin();
    return () => void dispatch(actions.cancelInstallation());
  }, [dispatch]);

  return (
    <StageRouter
      {...{ isClassicJourney, isWifiUpdate }}
      isUpgradingHub={props.isUpgradingHub || isUpgradingHub}
    />
  );
}

const styles = StyleSheet.create({ page: { flex: 1, alignSelf: "stretch", minHeight: 0 } });
