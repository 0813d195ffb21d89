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
import { getAvailableOnPlatform, getDeviceID } from "@/state/install-quenta/selectors";
import { getCurrentNetworkId, getCurrentNetworkIsSecure } from "@/state/network/selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { size } from "@/theme/theme";
import { connectingMessages, wifiConnectIntroMessages as introMessages } from "./messages";
import { pictures } from "./pictures";
import type { StageProps } from "./stage-props";
import { Waiting } from "./waiting";

export const WifiConnectIntro = ({ send }: StageProps) => (
  <StepPage
    picture={pictures.wifiConnectIntro}
    subtitle={introMessages.subtitle}
    title={introMessages.title}
    body={[introMessages.contentOne, introMessages.contentTwo]}
    buttons={[{ text: introMessages.buttonFindWifi, onPress: () => send("NEXT") }]}
    backAction={() => send("BACK")}
    isCancel
  />
);

/** The networks that the hub sees. */
export function WiFiDiscovery({ send }: StageProps) {
  const dispatch = useDispatch();
  return (
    <InstallScreen
      imageSource={pictures.wifiConnectIntro}
      backAction={() => send("BACK")}
      hideSettings
      includedAlerts={[]}
      isShort
    >
      <WifiManager
        deviceId={useSelector(getDeviceID)}
        onNetworkDiscovery={(id) => dispatch(actions.startNetworkDiscovery(id))}
        onShowWifiForm={(choice) => dispatch(actions.showWifiForm(choice))}
      />
    </InstallScreen>
  );
}

export function WiFiConnectionForm({ send }: StageProps) {
  const dispatch = useDispatch();
  return (
    <Screen backAction={() => send("BACK")} hideSettings qaName="screen.install-quenta.wifi-connection-form">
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

export const WifiConnectionFailed = ({ send }: StageProps) => (
  <failures.WifiConnectionFailed
    {...useStored(mapping)}
    backAction={() => send("BACK")}
    onTryAgain={() => send("NEXT")}
  />
);

export const WifiIncorrectPassword = ({ send }: StageProps) => (
  <failures.WifiIncorrectPassword
    {...useStored(mapping)}
    backAction={() => send("BACK")}
    onReenterPassword={() => send("NEXT")}
  />
);

const styles = StyleSheet.create({ form: { padding: size.ss8 } });
