/*
 * Fills the shared HelpPage with four steps for a valve that won't pair. The second and third
 * steps carry a button of their own below the text. The first of these sends HELP to the valves
 * journey, while the other opens a help page directly. Back and the chat button come from
 * HelpPage.
 */
import { StyleSheet, View } from "react-native";
import { Button } from "@/components/button/button";
import type { Step } from "@/components/list/ordered-list";
import { valves } from "@/state/install-trv/journey";
import { useSend } from "@/state/journeys/use-journey";
import { size } from "@/theme/theme";
import { HelpPage } from "./help-page";
import { hubPairingHelpMessages as messages } from "./messages";
import { useOpenPage } from "./use-open-page";

/**
 * A component and not a ready element, because useSend is a hook and has to run during a render.
 */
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

/**
 * The hook is called inside the JSX, which works because it runs on every render; putting it
 * behind a condition would break React's hook order.
 */
const SignalButton = () => (
  <View style={styles.button}>
    <Button.Secondary
      message={messages.signalButton}
      onPress={useOpenPage("help:radiatorValveCheckSignalGuide")}
      isXtraSmall
      hasNoMargin
    />
  </View>
);

/**
 * The page's description asks the user to follow the steps in order, so the order of this array
 * matters. CustomContent takes the component itself, not an element.
 */
const steps: readonly Step[] = [
  { title: messages.batteriesTitle, subtitle: messages.batteriesText },
  { title: messages.screenTitle, subtitle: messages.screenText, CustomContent: ResetButton },
  { title: messages.signalTitle, subtitle: messages.signalText, CustomContent: SignalButton },
  { title: messages.hubTitle, subtitle: messages.hubText },
];

/** What the user can try while the hub doesn't find a valve. */
export const HubPairingHelp = () => (
  <HelpPage
    name="hub-pairing-help"
    title={messages.title}
    description={messages.description}
    steps={steps}
    liveChat={messages.liveChat}
  />
);

/**
 * Declared after the buttons that use it, which is fine since they read it only when they render.
 * With flex-start a button keeps its own width and doesn't stretch across the step.
 */
const styles = StyleSheet.create({ button: { alignItems: "flex-start", paddingTop: size.ss5 } });
