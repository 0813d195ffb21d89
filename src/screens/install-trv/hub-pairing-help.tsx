import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { Alert } from "@/components/alert/alert";
import { Button } from "@/components/button/button";
import { ButtonGradientOverlay } from "@/components/controls/button-gradient-overlay";
import { TextContent } from "@/components/hero/text-content";
import { OrderedList, type Step } from "@/components/list/ordered-list";
import { useBackControl } from "@/components/screen/back-handler";
import { Screen } from "@/components/screen/screen";
import { WidthContainer } from "@/components/screen/width-container";
import { ContentScrollView } from "@/components/text/content-styles";
import { getConfig } from "@/state/config/selectors";
import { valves } from "@/state/install-trv/journey";
import { useSend } from "@/state/journeys/use-journey";
import type { RootState } from "@/state/root-reducer";
import { size } from "@/theme/theme";
import { hubPairingHelpMessages as messages } from "./messages";
import { useInstallLiveChat } from "./use-install-live-chat";

const ResetButton = () => {
  const send = useSend(valves);
  return (
    <View style={styles.button}>
      <Button.Secondary
        message={messages.screenButton}
        onPress={() => send("HELP")}
        isXtraSmall
        hasNoMargin
      />
    </View>
  );
};

const getSignalGuide = (state: RootState) => getConfig(state, "help:radiatorValveCheckSignalGuide");

const SignalButton = () => {
  const send = useSend(valves);
  const url = useSelector(getSignalGuide);
  return (
    <View style={styles.button}>
      <Button.Secondary
        message={messages.signalButton}
        onPress={() => send("OPEN_URL", { url })}
        isXtraSmall
        hasNoMargin
      />
    </View>
  );
};

const steps: readonly Step[] = [
  { title: messages.batteriesTitle, subtitle: messages.batteriesText },
  { title: messages.screenTitle, subtitle: messages.screenText, CustomContent: ResetButton },
  { title: messages.signalTitle, subtitle: messages.signalText, CustomContent: SignalButton },
  { title: messages.hubTitle, subtitle: messages.hubText },
];

/** What the user can try while the hub doesn't find a valve. */
export function HubPairingHelp() {
  const send = useSend(valves);
  const talk = useInstallLiveChat();
  const back = () => send("BACK");
  useBackControl(back);
  return (
    <Screen
      backAction={back}
      backIcon="CLOSE"
      hideSettings
      contentAlignment="stretch"
      qaName="screen.install-trv.hub-pairing-help"
    >
      <Alert />
      <ContentScrollView contentContainerStyle={styles.page}>
        <WidthContainer style={styles.text}>
          <TextContent title={messages.title} body={[messages.description]} a11yFocusOnTitle />
          <OrderedList items={steps} isLight />
        </WidthContainer>
      </ContentScrollView>
      <ButtonGradientOverlay>
        <WidthContainer style={styles.actions}>
          <Button.Secondary message={messages.liveChat} icon="TEXT" onPress={talk} hasNoMargin />
        </WidthContainer>
      </ButtonGradientOverlay>
    </Screen>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: "flex-start", paddingTop: size.ss5 },
  // What lies behind the button can be scrolled out.
  page: { paddingBottom: 140 },
  text: { paddingTop: size.ss5, paddingHorizontal: size.ss8 },
  actions: { padding: size.ss8, paddingTop: size.ss0 },
});
