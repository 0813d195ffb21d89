/*
 * Shows the Wi-Fi form as a screen of its own, apart from the pages that the set-up's journey
 * leads through. WifiFormScreen connects it to the store, and WifiFormComponent draws from props
 * alone. Submitted credentials go out as an action, and nothing here navigates afterwards.
 */
import { StyleSheet } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { KeyboardAwareScreen } from "@/components/pages/keyboard-aware-screen";
import { Screen } from "@/components/screen/screen";
import { WidthContainer } from "@/components/screen/width-container";
import { messages } from "@/parts/wifi-manager/messages";
import { WifiForm } from "@/parts/wifi-manager/wifi-form";
import { sendWifiCredentials } from "@/state/install-camera/actions";
import { getCurrentNetworkIsSecure } from "@/state/network/selectors";

interface WifiFormComponentProps {
  location?: { state?: { networkId?: string } };
  isSecure: boolean;
  sendWifiCredentials: (credentials: { name: string; password: string }) => void;
}

export function WifiFormComponent({ location, isSecure, ...actions }: WifiFormComponentProps) {
  // Each level may be absent, and the result is then undefined. That is a valid case: the form
  // opens for another network, with the title to match, instead of for the current one.
  const networkId = location?.state?.networkId;
  return (
    <Screen
      title={networkId ? messages.titleCurrentNetwork : messages.titleAnotherNetwork}
      hideSettings
      contentAlignment="stretch"
      qaName="screen.wifi-form"
    >
      <KeyboardAwareScreen>
        <WidthContainer style={styles.page}>
          <WifiForm networkId={networkId} isSecure={isSecure} onSubmitForm={actions.sendWifiCredentials} />
        </WidthContainer>
      </KeyboardAwareScreen>
    </Screen>
  );
}

/** Hands a network to a connected camera from outside the set-up's steps. */
export function WifiFormScreen({ location }: Pick<WifiFormComponentProps, "location">) {
  const dispatch = useDispatch();
  return (
    <WifiFormComponent
      location={location}
      isSecure={useSelector(getCurrentNetworkIsSecure)}
      sendWifiCredentials={(credentials) => dispatch(sendWifiCredentials(credentials))}
    />
  );
}

/**
 * Lets the form's container grow to fill the height that is left.
 */
const styles = StyleSheet.create({ page: { flexGrow: 1 } });
