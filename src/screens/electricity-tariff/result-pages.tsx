/*
 * Shows how saving a tariff goes: a spinner while it runs, then a success or an error page.
 * Loading sends nothing itself, so the journey has to move on from it. The other two pages report
 * the user's choice as journey events, and the error page can also open a sheet for contacting
 * support without leaving the journey.
 */
import { TARIFFS } from "@/api/energy-tariffs";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { useBackControl } from "@/components/screen/back-handler";
import { Screen } from "@/components/screen/screen";
import { LoadingSpinner } from "@/components/status/loading-spinner";
import { typeNames } from "@/nodes/profile";
import { StepPage } from "@/parts/install/step-page";
import { ContactActionSheet } from "@/parts/support/contact-action-sheet";
import { type TariffContext, tariffEntry } from "@/state/electricity-tariff/journey";
import { useSend } from "@/state/journeys/use-journey";
import { messages as shared } from "@/texts/general";
import picture from "./img-tariff-prices.svg";
import { messages as general, endMessages as messages } from "./messages";

/** The tariff is being saved. */
export function Loading() {
  // An empty handler: going back sends the journey no event while the tariff is being saved.
  useBackControl(() => undefined);
  return (
    <Screen hideBackButton hideSettings isCentered>
      <LoadingSpinner />
    </Screen>
  );
}

/**
 * Holds just the titles that differ. A tariff type without an entry, or a missing one, gets the
 * single-rate title in Complete, so a new type needs a line here to be named properly.
 */
const titles: Record<string, typeof messages.singleRateComplete> = {
  [TARIFFS.MULTI]: messages.multiRateComplete,
  [TARIFFS.AGILE]: messages.agileRateComplete,
};

export function Complete({ context }: { context: TariffContext }) {
  const send = useSend(tariffEntry);
  const { tariffType = "", supplier = "" } = context;
  return (
    <StepPage
      picture={picture}
      status="SUCCESS"
      title={{ ...(titles[tariffType] ?? messages.singleRateComplete), values: { supplier } }}
      body={tariffType === TARIFFS.MULTI ? [messages.completeTip] : []}
      buttons={[{ text: shared.done, onPress: () => send("NEXT") }]}
      qaName="tariff-complete"
    />
  );
}

const JOURNEY_POINT = "After entering ev tariff";

export function ErrorPage() {
  const send = useSend(tariffEntry);
  const contact = useModalVisible(false);
  // Going back sends NEXT and not BACK: it leaves the failed save behind, whereas RETRY asks for
  // another attempt.
  return (
    <StepPage
      picture={picture}
      status="ERROR"
      title={messages.putTariffError}
      body={[messages.putTariffErrorDetail]}
      buttons={[
        { text: messages.tryAgain, onPress: () => send("RETRY") },
        { text: general.callUs, onPress: contact.open, isSecondary: true },
      ]}
      backAction={() => send("NEXT")}
      isCancel
      qaName="screen.ev-tarif.error"
    >
      <ContactActionSheet
        isOpen={contact.isVisible}
        onCancel={contact.close}
        contactOptions={Object.values(ContactActionSheet.options)}
        type={typeNames.EV_CHARGER}
        pointOfUserJourney={JOURNEY_POINT}
      />
    </StepPage>
  );
}
