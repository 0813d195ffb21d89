/*
 * Shows the replacement of an older hub, from the offer to a good or a bad end. The user moves
 * through it by events given to `send`, except while the transfer runs: that page sends nothing,
 * so something other than a press has to end it. The warning to keep both hubs on stands on the
 * pages up to the end of the transfer and is gone once it has succeeded.
 */
import { WarningBox } from "@/components/warning-box/warning-box";
import { tryAgainMessages } from "@/parts/install/bluetooth-pages";
import { StepPage } from "@/parts/install/step-page";
import { SupportPage } from "./end-pages";
import { pictures } from "./pictures";
import type { StageProps } from "./stage-props";
import { messages } from "./upgrade-messages";

export const GetStarted = ({ send }: StageProps) => (
  <StepPage
    picture={pictures.generic1}
    title={messages.hubReplacement}
    body={[messages.upgradingTo]}
    buttons={[{ text: messages.buttonStart, onPress: () => send("NEXT") }]}
    backAction={() => send("BACK")}
  >
    <WarningBox text={messages.warningText} />
  </StepPage>
);

/** An alert says what is in the way. */
export const TransferNotStarted = ({ send }: StageProps) => (
  <StepPage
    picture={pictures.transferring}
    title={messages.hubReplacement}
    body={[messages.notStarted]}
    buttons={[{ text: tryAgainMessages.buttonTryAgain, onPress: () => send("NEXT") }]}
    backAction={() => send("BACK")}
    isCancel
  >
    <WarningBox text={messages.warningText} />
  </StepPage>
);

/**
 * Takes no props and passes neither buttons nor a back action, so no event can come from here to
 * interrupt a running transfer.
 */
export const TransferringHub = () => (
  <StepPage
    picture={pictures.transferring}
    title={messages.hubReplacement}
    body={[messages.contentTransferringOne, messages.contentTransferringTwo]}
  >
    <WarningBox text={messages.warningTransferringText} />
  </StepPage>
);

/**
 * Passes no back action: FINISH is the one event this page sends, as there is no transfer left to
 * return to.
 */
export const TransferringHubComplete = ({ send }: StageProps) => (
  <StepPage
    picture={pictures.generic1}
    status="SUCCESS"
    title={messages.hubReplacementComplete}
    body={[messages.contentTransferCompleteOne, messages.contentTransferCompleteTwo]}
    buttons={[{ text: messages.buttonFinish, onPress: () => send("FINISH") }]}
  />
);

/**
 * The content has a `{supportHours}` slot. Spreading the props hands that value on together with
 * `send`, so both must stay in what this page receives.
 */
export const TransferringHubFailed = (props: StageProps) => (
  <SupportPage
    {...props}
    title={messages.titleTransferringFailed}
    content={messages.contentTransferringFailedOne}
    buttonContactUs={messages.buttonContactUs}
  />
);
