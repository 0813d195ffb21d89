/*
 * Draws two pages of the valve set-up: one for putting the valve on its radiator, one for entering
 * mounting mode. Neither keeps state of its own. Each takes its texts from the pairing messages,
 * hands picture, texts and buttons to StepPage, and reports presses to the valves journey as BACK,
 * NEXT or HELP. Which page follows is not decided here.
 */
import { StepPage } from "@/parts/install/step-page";
import { valves } from "@/state/install-trv/journey";
import { useSend } from "@/state/journeys/use-journey";
import { SetUpDrawing } from "./drawings";
import { enterMountingModeMessages, fittingMessages } from "./pairing-messages";
import { useOpenPage } from "./use-open-page";

/** Asks the user to put the valve on its radiator. */
export function Fitting() {
  const send = useSend(valves);
  // The guide is the first button, but it isn't the one that sends NEXT; the user moves on with
  // the secondary one.
  const openGuide = useOpenPage("help:trvInstallationGuideLink");
  return (
    <StepPage
      qaName="screen.install-trv.fitting"
      backAction={() => send("BACK")}
      picture={<SetUpDrawing name="fitting" />}
      title={fittingMessages.title}
      body={[fittingMessages.description]}
      buttons={[
        { text: fittingMessages.next, icon: "GUIDE", onPress: openGuide },
        { text: fittingMessages.secondaryButton, onPress: () => send("NEXT"), isSecondary: true },
      ]}
    />
  );
}

/** A valve joins a hub only while it is in the mode of which this page tells. */
export function EnterMountingMode() {
  const send = useSend(valves);
  return (
    <StepPage
      qaName="screen.install-trv.enter-mounting-mode"
      backAction={() => send("BACK")}
      picture={<SetUpDrawing name="display" />}
      title={enterMountingModeMessages.title}
      body={[enterMountingModeMessages.description, enterMountingModeMessages.description2]}
      buttons={[
        { text: enterMountingModeMessages.next, onPress: () => send("NEXT") },
        {
          text: enterMountingModeMessages.secondaryButton,
          icon: "HELP",
          onPress: () => send("HELP"),
          isSecondary: true,
        },
      ]}
    />
  );
}
