/*
 * Puts the reset steps between an introduction and a closing line, with live chat as the one
 * button. The chat hook is given the type name of the TRV and returns talk, which the button
 * calls. The only event this page sends to the valves journey is BACK, so after a reset the user
 * goes on by going back.
 */
import { StyleSheet } from "react-native";
import { LargeBodyText } from "@/components/text/content-styles";
import { typeNames } from "@/nodes/profile";
import { StepPage } from "@/parts/install/step-page";
import { useInstallLiveChat } from "@/parts/support/use-install-live-chat";
import { valves } from "@/state/install-trv/journey";
import { useSend } from "@/state/journeys/use-journey";
import { TextRegular3Center } from "@/theme/text";
import { size } from "@/theme/theme";
import { resetHelpMessages as messages } from "./pairing-messages";
import { ResetSteps } from "./reset-steps";

/** Helps with a valve that has to be reset. */
export function ResetRadiatorValveHelp() {
  const send = useSend(valves);
  const { talk } = useInstallLiveChat(typeNames.TRV);
  return (
    <StepPage
      headerTitle={messages.title}
      buttons={[{ text: messages.liveChat, icon: "TEXT", onPress: talk, isSecondary: true }]}
      backAction={() => send("BACK")}
      qaName="screen.install-trv.reset-radiator-valve-help"
    >
      <LargeBodyText>{messages.description}</LargeBodyText>
      <ResetSteps />
      <TextRegular3Center style={styles.help}>{messages.help}</TextRegular3Center>
    </StepPage>
  );
}

/**
 * Can stand below the component, because it is read only on rendering, when the module has long
 * been loaded.
 */
const styles = StyleSheet.create({ help: { marginTop: size.ss8 } });
