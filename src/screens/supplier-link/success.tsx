/*
 * Confirms the sign-in and offers one button that depends on the journey. For the energy display
 * it sends NEXT to the set-up machine, which then decides where to go; otherwise it opens the gas
 * tariff page directly.
 */
import { useTrackView } from "@/components/analytics/use-track-view";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { StepPage } from "@/parts/install/step-page";
import { installCadMachine } from "@/state/install-cad/journey";
import { useSend } from "@/state/journeys/use-journey";
import { successMessages as messages } from "./messages";
import { SupplierPicture } from "./supplier-logo";
import { getQVScreenIds, type JourneyProps } from "./tracking";

/** Leads on to what the account was linked for. */
export function Success({ isCADJourney }: JourneyProps) {
  useTrackView(getQVScreenIds({ isCADJourney }).qvSuccess);
  // Called in both journeys though only one uses it, because a hook can't depend on a condition.
  const sendToSetUp = useSend(installCadMachine);
  const toSetUp = {
    text: messages.successBtn,
    label: messages.successBtnA11y,
    onPress: () => sendToSetUp("NEXT"),
  };
  const toTariff = {
    text: messages.signedInBtn,
    // Unlike the note on the intro page, this passes backToStart, as the user comes here by way of
    // the login.
    onPress: () => void corvelNavigate.push(screenIds.addGasTariffInfo, { backToStart: true }),
  };
  return (
    <StepPage
      picture={<SupplierPicture />}
      status="SUCCESS"
      title={isCADJourney ? messages.successTitle : messages.signedInTitle}
      body={[isCADJourney ? messages.successDescription : messages.signedInDescription]}
      buttons={[isCADJourney ? toSetUp : toTariff]}
      backAction={() => void corvelNavigate.pop()}
    />
  );
}
