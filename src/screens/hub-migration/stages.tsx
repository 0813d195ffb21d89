/*
 * Draws the pages of the hub replacement, one component for each stage that has something to show.
 * Most go through StagePage, which turns a group of messages and one button into a StepPage; the
 * running transfer uses UpdatingComponent instead. The pages report presses through send and leave
 * it to the journey what follows. The hub ID comes from ReplaceHub and goes back to it, so these
 * components can be unmounted between stages without losing it.
 */
import type { ReactNode } from "react";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { WarningBox } from "@/components/warning-box/warning-box";
import { typeNames } from "@/nodes/profile";
import { DevicePicture } from "@/parts/device-settings/device-picture";
import { HubIDEntry } from "@/parts/install/hub-id-entry";
import { StepPage } from "@/parts/install/step-page";
import { UpdatingComponent } from "@/parts/install/updating-component";
import { contactOptions } from "@/parts/support/contact";
import { ContactActionSheet } from "@/parts/support/contact-action-sheet";
import { getConfig } from "@/state/config/selectors";
import { formatInstallCode, MAX_HUB_CODE_LENGTH } from "@/state/install-hub/hub-code";
import type { Send } from "@/state/journeys/chart";
import { pointOfUserJourneys } from "@/state/support/desk-words";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import {
  completeMessages,
  enterHubIdMessages,
  failedMessages,
  getStartedMessages,
  powerMessages,
  transferringMessages,
} from "./messages";

export interface StageProps {
  /** Tells the journey what the user wants. It knows which page follows. */
  send: Send;
  /** What was typed in. It stays when the move can't begin, to be corrected or tried again. */
  hubID: string;
  /**
   * Gets the code as typed, without the hyphen that is added on sending.
   */
  setHubID: (code: string) => void;
}

interface StagePageProps {
  /** The name of the drawing. */
  picture: string;
  /** How the move has ended. */
  status?: "SUCCESS" | "ERROR";
  /**
   * A group from messages.ts fits as it is if it has title, contentOne and button. Further
   * entries, such as the warning of the first page, are accepted but not shown by StagePage.
   */
  texts: Record<"title" | "contentOne" | "button", MessageDescriptor> &
    Partial<Record<"subtitle" | "contentTwo", MessageDescriptor>>;
  onPress: () => void;
  isDisabled?: boolean;
  isSecondary?: boolean;
  /**
   * Left out where there is no way back, as on the page for a completed move.
   */
  backAction?: () => void;
  isCancel?: boolean;
  children?: ReactNode;
}

/** A step with what to do, and one button. */
function StagePage(props: StagePageProps) {
  const { picture, status, texts, onPress, isDisabled, isSecondary, backAction, isCancel, children } = props;
  // contentTwo may be undefined, as on the entry page, and the body then carries a gap in second
  // place.
  return (
    <StepPage
      picture={<DevicePicture name={picture} />}
      status={status}
      subtitle={texts.subtitle}
      title={texts.title}
      body={[texts.contentOne, texts.contentTwo]}
      buttons={[{ text: texts.button, onPress, isDisabled, isSecondary }]}
      backAction={backAction}
      isCancel={isCancel}
    >
      {children}
    </StepPage>
  );
}

/**
 * This is the first stage, so BACK leaves the replacement and closes the modal, where on later
 * pages it leads to the page before.
 */
export const GetStarted = ({ send }: StageProps) => (
  <StagePage
    picture="hub"
    texts={getStartedMessages}
    onPress={() => send("NEXT")}
    backAction={() => send("BACK")}
  >
    <WarningBox text={getStartedMessages.warning} />
  </StagePage>
);

export const Power = ({ send }: StageProps) => (
  <StagePage
    picture="hub-connected"
    texts={powerMessages}
    onPress={() => send("NEXT")}
    backAction={() => send("BACK")}
  />
);

/**
 * The button waits for the full length, so five characters keep it disabled and six enable it.
 * Only the length is checked here; a refusal of the code itself comes later and brings the user
 * back to this page with the text still filled in. The code is formatted at the moment of sending,
 * from “HUB123” to “HUB-123”.
 */
export const EnterHubID = ({ send, hubID, setHubID }: StageProps) => (
  <StagePage
    picture="hub-id"
    texts={enterHubIdMessages}
    onPress={() => send("NEXT", { code: formatInstallCode(hubID) })}
    isDisabled={hubID.length !== MAX_HUB_CODE_LENGTH}
    backAction={() => send("BACK")}
  >
    <HubIDEntry value={hubID} onValueChange={setHubID} />
  </StagePage>
);

/**
 * Takes no props, since there is nothing to send: the user can only wait until the stage changes.
 * UpdatingComponent gets finished strings, unlike StagePage, which takes message descriptors.
 */
export const TransferringHub = () => (
  <UpdatingComponent
    title={formatMessage(transferringMessages.title)}
    content={formatMessage(transferringMessages.contentOne)}
    warning={formatMessage(transferringMessages.warning)}
    imageSource={<DevicePicture name="hub" />}
  />
);

/**
 * FINISH is the only event this page sends, and it passes no backAction, because a completed move
 * can't be stepped back into.
 */
export const TransferringHubComplete = ({ send }: StageProps) => (
  <StagePage picture="hub" status="SUCCESS" texts={completeMessages} onPress={() => send("FINISH")} />
);

/**
 * The main button only opens the contact sheet and tells the journey nothing, so the stage stays
 * as it is while the user looks for help. BACK is the one event sent from here. The sheet lies
 * beside the page rather than inside it and has its own open state.
 */
export function TransferringHubFailed({ send }: StageProps) {
  const sheet = useModalVisible(false);
  // The hours come from the configuration and may be missing, in which case the page does without
  // the sentence about them.
  const supportHours = useStored((state) => getConfig(state, "help:officeHours:message"));
  // contentTwo is taken out so that it returns only together with its value. Otherwise users could
  // see the bare {supportHours}.
  const { contentTwo, ...texts } = failedMessages;
  return (
    <>
      <StagePage
        picture="hub"
        status="ERROR"
        texts={supportHours ? { ...texts, contentTwo: { ...contentTwo, values: { supportHours } } } : texts}
        onPress={sheet.open}
        isSecondary
        backAction={() => send("BACK")}
        isCancel
      />
      <ContactActionSheet
        isOpen={sheet.isVisible}
        type={typeNames.HUB}
        contactOptions={[contactOptions.LIVE_CHAT, contactOptions.PHONE, contactOptions.EMAIL]}
        pointOfUserJourney={pointOfUserJourneys.DURING_APPOINTMENT_INSTALL}
        onCancel={sheet.close}
      />
    </>
  );
}
