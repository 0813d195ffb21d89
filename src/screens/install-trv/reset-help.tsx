import { StyleSheet, View } from "react-native";
import { Alert } from "@/components/alert/alert";
import { Button } from "@/components/button/button";
import { useBackControl } from "@/components/screen/back-handler";
import { Screen } from "@/components/screen/screen";
import { WidthContainer } from "@/components/screen/width-container";
import { ContentScrollView, LargeBodyText } from "@/components/text/content-styles";
import { typeNames } from "@/nodes/profile";
import { useInstallLiveChat } from "@/parts/support/use-install-live-chat";
import { valves } from "@/state/install-trv/journey";
import { useSend } from "@/state/journeys/use-journey";
import { TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";
import { resetHelpMessages as messages } from "./pairing-messages";
import { ResetSteps } from "./reset-steps";

/** Helps with a valve that has to be reset. */
export function ResetRadiatorValveHelp() {
  const send = useSend(valves);
  const { talk } = useInstallLiveChat(typeNames.TRV);
  const back = () => send("BACK");
  useBackControl(back);
  return (
    <Screen
      title={messages.title}
      backAction={back}
      hideSettings
      a11yFocusOnTitle
      contentAlignment="stretch"
      qaName="screen.install-trv.reset-radiator-valve-help"
    >
      <Alert />
      <ContentScrollView>
        <WidthContainer style={styles.page}>
          <LargeBodyText>{messages.description}</LargeBodyText>
          <ResetSteps />
          <View style={styles.chat}>
            <TextRegular3>{messages.help}</TextRegular3>
            <Button.Secondary message={messages.liveChat} icon="TEXT" onPress={talk} hasNoMargin />
          </View>
        </WidthContainer>
      </ContentScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: "center", paddingTop: size.ss5, paddingHorizontal: size.ss8 },
  chat: { alignItems: "center", gap: size.ss4, paddingTop: size.ss9 },
});
