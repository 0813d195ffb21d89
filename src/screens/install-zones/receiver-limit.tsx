import { useModalVisible } from "@/components/modal/use-modal-visible";
import { typeNames } from "@/nodes/profile";
import { StepPage } from "@/parts/install/step-page";
import { contactOptions } from "@/parts/support/contact";
import { ContactActionSheet } from "@/parts/support/contact-action-sheet";
import { openLink } from "@/phone/open-link";
import { getConfig } from "@/state/config/selectors";
import { zones } from "@/state/install-zones/journey";
import { useSend } from "@/state/journeys/use-journey";
import { pointOfUserJourneys } from "@/state/support/desk-words";
import { useStored } from "@/state/use-stored";
import { messages } from "./messages";

export function ReceiverLimit() {
  const send = useSend(zones);
  const { isVisible, open, close } = useModalVisible(false);
  const help = String(useStored(getConfig, "help:multizoneHeatingHelp"));
  return (
    <StepPage
      title={messages.receiverLimitTitle}
      body={[messages.receiverLimitText1, messages.receiverLimitText2]}
      buttons={[
        { text: messages.learnMore, hint: messages.buttonA11yHint, onPress: () => void openLink(help) },
        { text: messages.contact, hint: messages.buttonA11yHint, onPress: open, isSecondary: true },
      ]}
      backAction={() => send("BACK")}
      isCancel
      backLabel={messages.cancelA11yMessage}
      backHint={messages.cancelA11yHint}
    >
      <ContactActionSheet
        isOpen={isVisible}
        type={typeNames.BOILER_MODULE}
        contactOptions={[contactOptions.LIVE_CHAT]}
        pointOfUserJourney={pointOfUserJourneys.DURING_APPOINTMENT_INSTALL}
        onCancel={close}
      />
    </StepPage>
  );
}
