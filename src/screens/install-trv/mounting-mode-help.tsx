/*
 * Shows two fixed steps, batteries first and then the screen, on the shared help page, with live
 * chat and one secondary button. That button only sends NEXT to the valves journey, so where it
 * leads is settled there and not here.
 */
import { valves } from "@/state/install-trv/journey";
import { useSend } from "@/state/journeys/use-journey";
import { HelpPage } from "./help-page";
import { mountingModeHelpMessages as messages } from "./pairing-messages";

const steps = [
  { title: messages.batteriesTitle, subtitle: messages.batteriesText },
  { title: messages.screenTitle, subtitle: messages.screenText },
];

/** What the user can try while a valve can't be paired yet. */
export function MountingModeHelp() {
  const send = useSend(valves);
  return (
    <HelpPage
      name="mounting-mode-help"
      title={messages.title}
      description={messages.description}
      steps={steps}
      liveChat={messages.liveChat}
      buttons={[{ text: messages.next, onPress: () => send("NEXT"), isSecondary: true }]}
    />
  );
}
