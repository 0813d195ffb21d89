import type { ComponentProps } from "react";
import { StyleSheet } from "react-native";
import { useSelector } from "react-redux";
import { KeyboardAwareScreen } from "@/components/pages/keyboard-aware-screen";
import { WidthContainer } from "@/components/screen/width-container";
import { InstallScreen } from "@/parts/install/install-screen";
import type { SetUpPicture } from "@/parts/install/picture";
import { getCurrentNetworkId, getCurrentNetworkIsSecure } from "@/state/network/selectors";
import { WifiForm } from "./wifi-form";
import { WifiManager } from "./wifi-manager";

interface WifiListPageProps extends ComponentProps<typeof WifiManager> {
  picture: SetUpPicture;
  backAction: () => void;
}

/** The networks that a new device sees. */
export const WifiListPage = ({ picture, backAction, ...choice }: WifiListPageProps) => (
  <InstallScreen imageSource={picture} backAction={backAction} hideSettings includedAlerts={[]} isShort>
    <WifiManager {...choice} />
  </InstallScreen>
);

interface WifiFormPageProps extends Omit<ComponentProps<typeof WifiForm>, "networkId" | "isSecure"> {
  /** Not while the device tries the network: its answer leads on from this page alone. */
  backAction: () => void;
  qaName?: string;
}

/** Asks for what the device needs to join the chosen network. */
export function WifiFormPage({ backAction, qaName, ...form }: WifiFormPageProps) {
  const chosen = useSelector(getCurrentNetworkId);
  return (
    <InstallScreen
      backAction={backAction}
      hideBackButton={form.isLoading}
      hideSettings
      includedAlerts={[]}
      isFullWidth
      collapse
      qaName={qaName}
    >
      <KeyboardAwareScreen>
        <WidthContainer style={styles.page}>
          <WifiForm
            {...form}
            networkId={chosen.trim() && chosen}
            isSecure={useSelector(getCurrentNetworkIsSecure)}
          />
        </WidthContainer>
      </KeyboardAwareScreen>
    </InstallScreen>
  );
}

const styles = StyleSheet.create({ page: { flexGrow: 1 } });
