import { Button } from "@/components/button/button";
import { valves } from "@/state/install-trv/journey";
import { useSend } from "@/state/journeys/use-journey";
import { SetUpDrawing } from "./drawings";
import { Page } from "./page";
import { enterMountingModeMessages, fittingMessages } from "./pairing-messages";
import { useOpenPage } from "./use-open-page";

/** Asks the user to put the valve on its radiator. */
export function Fitting() {
  const send = useSend(valves);
  const openGuide = useOpenPage("help:trvInstallationGuideLink");
  return (
    <Page
      name="fitting"
      back={() => send("BACK")}
      picture={<SetUpDrawing name="fitting" />}
      title={fittingMessages.title}
      body={[fittingMessages.description]}
      buttons={
        <>
          <Button message={fittingMessages.next} icon="GUIDE" onPress={openGuide} hasNoMargin />
          <Button.Secondary
            message={fittingMessages.secondaryButton}
            onPress={() => send("NEXT")}
            hasNoMargin
          />
        </>
      }
    />
  );
}

/** A valve joins a hub only while it is in the mode of which this page tells. */
export function EnterMountingMode() {
  const send = useSend(valves);
  return (
    <Page
      name="enter-mounting-mode"
      back={() => send("BACK")}
      picture={<SetUpDrawing name="display" />}
      title={enterMountingModeMessages.title}
      body={[enterMountingModeMessages.description, enterMountingModeMessages.description2]}
      buttons={
        <>
          <Button message={enterMountingModeMessages.next} onPress={() => send("NEXT")} hasNoMargin />
          <Button.Secondary
            message={enterMountingModeMessages.secondaryButton}
            icon="HELP"
            onPress={() => send("HELP")}
            hasNoMargin
          />
        </>
      }
    />
  );
}
