/*
 * Shows how the attempt to connect the bridge ended. The failures that the user can mend send an
 * event to the journey, which decides the next page, while a completed set-up leaves the journey
 * by going back to the root. The pages that offer help keep the dialog's visibility themselves and
 * render HelpModal as a child of Page.
 */
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import type { MessageDescriptor } from "@/texts/messages";
import { errorMessages as errors, outcomeMessages as messages } from "./messages";
import { HelpModal } from "./modals";
import { Page, useJourney } from "./page";
import { FailurePicture, HomeWifiPicture } from "./pictures";

interface FailureProps {
  title: MessageDescriptor;
  body: MessageDescriptor;
  /** Leads back to the password. */
  retry: MessageDescriptor;
}

/**
 * Both connection failures go through here and differ only in their texts. The button for another
 * network sends the plain NEXT, so the journey has to take NEXT from a failure as a return to the
 * choice of network. These pages also keep a way back, which Page turns into BACK.
 */
function Failure({ title, body, retry }: FailureProps) {
  const send = useJourney();
  return (
    <Page
      picture={<FailurePicture />}
      status="ERROR"
      title={title}
      body={[body]}
      buttons={[
        { text: retry, onPress: () => send("RETRY_PASSWORD") },
        { text: errors.changeNetwork, onPress: () => send("NEXT"), isSecondary: true },
      ]}
      hasWayBack
    />
  );
}

export const IncorrectPassword = () => (
  <Failure title={errors.incorrectPassword} body={errors.incorrectPasswordBody} retry={errors.reEnter} />
);
export const UnexpectedError = () => (
  <Failure title={errors.somethingWentWrong} body={errors.tryAgainBody} retry={errors.tryAgain} />
);

export const ConnectComplete = () => (
  <Page
    picture={<HomeWifiPicture />}
    status="SUCCESS"
    title={messages.completeTitle}
    body={[messages.completeBody]}
    buttons={[{ text: messages.exit, onPress: () => void corvelNavigate.popToRoot(), isSecondary: true }]}
  />
);

/**
 * Trying again sends RESTART and not RETRY_PASSWORD, and there is no way back from here.
 */
export function SyncUnsuccessful() {
  const send = useJourney();
  const help = useModalVisible(false);
  return (
    <Page
      picture={<FailurePicture />}
      status="ERROR"
      title={messages.syncTitle}
      body={[messages.syncBody]}
      buttons={[
        { text: messages.tryAgain, onPress: () => send("RESTART") },
        { text: messages.syncHelp, onPress: help.open, isSecondary: true },
      ]}
    >
      <HelpModal isVisible={help.isVisible} onClose={help.close} />
    </Page>
  );
}

/** Only the support can take a bridge from somebody else. */
export function AlreadyRegistered() {
  const help = useModalVisible(false);
  return (
    <Page
      picture={<FailurePicture />}
      status="ERROR"
      title={messages.takenTitle}
      body={[messages.takenBody]}
      buttons={[{ text: messages.takenHelp, onPress: help.open, isSecondary: true }]}
    >
      <HelpModal isVisible={help.isVisible} onClose={help.close} />
    </Page>
  );
}
