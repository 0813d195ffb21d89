import { ScrollView, StyleSheet } from "react-native";
import { WidthContainer } from "@/components/screen/width-container";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { InstallItems } from "@/parts/install/install-items";
import { InstallScreenWrapper } from "@/parts/install/install-screen-wrapper";
import { Title } from "@/parts/install/page-styles";
import { deviceOptions } from "@/parts/install/security-options";
import { size, theme } from "@/theme/theme";
import { messages } from "./keepward/messages";

export const KeepwardDeviceList = () => <InstallItems options={deviceOptions} />;

/** Leads to hubs, cameras and other devices. */
export const InstallSecurity = () => (
  <InstallScreenWrapper back={() => void corvelNavigate.dismissModal()}>
    <ScrollView style={styles.page} contentContainerStyle={styles.centred}>
      <WidthContainer style={styles.content}>
        <Title role="heading">{messages.instructionShort}</Title>
        <KeepwardDeviceList />
      </WidthContainer>
    </ScrollView>
  </InstallScreenWrapper>
);

const styles = StyleSheet.create({
  page: { backgroundColor: theme.colors.white },
  centred: { flexGrow: 1, justifyContent: "center" },
  content: { padding: size.ss8 },
});
