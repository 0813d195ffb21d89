import { StyleSheet } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { KeyboardAwareScreen } from "@/components/pages/keyboard-aware-screen";
import { Screen } from "@/components/screen/screen";
import { WidthContainer } from "@/components/screen/width-container";
import { InstallScreen } from "@/parts/install/install-screen";
import { StepPage } from "@/parts/install/step-page";
import * as failures from "@/parts/install/wifi-failures";
import { WifiForm } from "@/parts/wifi-manager/wifi-form";
import { WifiManager } from "@/parts/wifi-manager/wifi-manager";
import * as actions from "@/state/install-quenta/actions";
import { getAvailableOnPlatform } from "@/state/install-quenta/selectors";
import { installStages as stages } from "@/state/install-quenta/stages";
import { getCurrentNetworkId, getCurrentNetworkIsSecure } from "@/state/network/selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { size } from "@/theme/theme";
import { connectingMessages, wifiConnectIntroMessages as introMessages } from "./messages";
import { pictures } from "./pictures";
import type { StageProps } from "./stage-props";
import { Waiting } from "./waiting";

export const WifiConnectIntro = ({ progressInstallStage, cancelInstallation }: StageProps) => (
  <StepPage
    picture={pictures.wifiConnectIntro}
    subtitle={introMessages.subtitle}
    title={introMessages.title}
    body={[introMessages.contentOne, introMessages.contentTwo]}
    buttons={[
      { text: introMessages.buttonFindWifi, onPress: () => progressInstallStage(stages.WIFI_DISCOVERY) },
    ]}
    backAction={cancelInstallation}
    isCancel
  />
);

/** The networks that the hub sees. */
export function WiFiDiscovery({ deviceID, progressInstallStage }: StageProps) {
  const dispatch = useDispatch();
  return (
    <InstallScreen
      imageSource={pictures.wifiConnectIntro}
      backAction={() => progressInstallStage(stages.WIFI_CONNECT_INTRO)}
      hideSettings
      includedAlerts={[]}
      isShort
    >
      <WifiManager
        deviceId={deviceID}
        onNetworkDiscovery={(id) => dispatch(actions.startNetworkDiscovery(id))}
        onShowWifiForm={(choice) => dispatch(actions.showWifiForm(choice))}
      />
    </InstallScreen>
  );
}

export function WiFiConnectionForm({ progressInstallStage }: StageProps) {
  const dispatch = useDispatch();
  return (
    <Screen
      backAction={() => progressInstallStage(stages.WIFI_DISCOVERY)}
      hideSettings
      qaName="screen.install-quenta.wifi-connection-form"
    >
      <KeyboardAwareScreen>
        <WidthContainer style={styles.form}>
          <WifiForm
            networkId={useSelector(getCurrentNetworkId)}
            isSecure={useSelector(getCurrentNetworkIsSecure)}
            onSubmitForm={(credentials) => dispatch(actions.sendWiFiCredentials(credentials))}
          />
        </WidthContainer>
      </KeyboardAwareScreen>
    </Screen>
  );
}

export function ConnectingTo() {
  const { titleCorvelConnected, titleCorvelConnecting } = connectingMessages;
  return (
    <Waiting
      message={useSelector(getAvailableOnPlatform) ? titleCorvelConnected : titleCorvelConnecting}
      qaName="screen.install-quenta.connecting-to.platform"
    />
  );
}

// The hub couldn't join the network.

const mapping = (state: RootState) => ({ networkID: getCurrentNetworkId(state) });

export const WifiConnectionFailed = ({ progressInstallStage, cancelInstallation }: StageProps) => (
  <failures.WifiConnectionFailed
    {...useStored(mapping)}
    backAction={cancelInstallation}
    onTryAgain={() => progressInstallStage(stages.WIFI_DISCOVERY)}
  />
);

export const WifiIncorrectPassword = ({ progressInstallStage }: StageProps) => (
  <failures.WifiIncorrectPassword
    {...useStored(mapping)}
    backAction={() => progressInstallStage(stages.WIFI_DISCOVERY)}
    onReenterPassword={() => progressInstallStage(stages.WIFI_CONNECTION_FORM)}
  />
);

const styles = StyleSheet.create({ form: { padding: size.ss8 } });
