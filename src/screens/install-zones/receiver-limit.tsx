import { Button } from "@/components/button/button";
import { TextContent } from "@/components/hero/text-content";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { ContentScrollView } from "@/components/text/content-styles";
import { typeNames } from "@/nodes/profile";
import { InstallScreen } from "@/parts/install/install-screen";
import { Actions } from "@/parts/install/page-styles";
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
    <InstallScreen
      backAction={() => send("BACK")}
      isCancel
      hideSettings
      a11yBackMessage={messages.cancelA11yMessage}
      a11yBackHintMessage={messages.cancelA11yHint}
    >
      <ContentScrollView>
        <TextContent
          title={messages.receiverLimitTitle}
          body={[messages.receiverLimitText1, messages.receiverLimitText2]}
          a11yFocusOnTitle
        />
      </ContentScrollView>
      <Actions>
        <Button
          message={messages.learnMore}
          a11yHint={messages.buttonA11yHint}
          onPress={() => void openLink(help)}
          hasNoMargin
        />
        <Button.Secondary
          message={messages.contact}
          a11yHint={messages.buttonA11yHint}
          onPress={open}
          hasNoMargin
        />
      </Actions>
      <ContactActionSheet
        isOpen={isVisible}
        type={typeNames.BOILER_MODULE}
        contactOptions={[contactOptions.LIVE_CHAT]}
        pointOfUserJourney={pointOfUserJourneys.DURING_APPOINTMENT_INSTALL}
        onCancel={close}
      />
    </InstallScreen>
  );
}
