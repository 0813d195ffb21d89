/*
 * Shows how the pairing stands and offers what fits. The status from usePairingWithHub picks the
 * drawing, title, body and buttons by the keys LOADING, ERROR and SUCCESS, and setLoading starts
 * another try. Going back doesn't leave at once: it opens a question, and only leaving from there
 * sends BACK to the journey.
 */
import { useSelector } from "react-redux";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { searchFailures } from "@/parts/install/search-failures";
import type { StepButton } from "@/parts/install/step-buttons";
import { StepPage } from "@/parts/install/step-page";
import { valves } from "@/state/install-trv/journey";
import { getSearchFailure } from "@/state/install-trv/selectors";
import { useSend } from "@/state/journeys/use-journey";
import { SetUpDrawing } from "./drawings";
import { ExitQuestion } from "./exit-question";
import { pairingMessages as messages } from "./pairing-messages";
import { usePairingWithHub } from "./use-pairing-with-hub";

/**
 * SUCCESS has no text but keeps its key, so that a lookup by status is complete.
 */
const descriptions = {
  LOADING: messages.LOADING_Description,
  ERROR: messages.ERROR_Description,
  SUCCESS: undefined,
};

/** Waits until a valve has joined the home. */
export function PairingWithHub() {
  const send = useSend(valves);
  const { status, setLoading } = usePairingWithHub();
  const failure = useSelector(getSearchFailure);
  // Without a failure this is falsy and ERROR_Description is used. Title and text of a known cause
  // replace it only while the status is ERROR, so a failure still in the store doesn't show during
  // LOADING.
  const cause = failure && searchFailures[failure];
  // Then the screen of the valve tells nothing.
  const description = status === "ERROR" && cause ? [cause.title, cause.text] : [descriptions[status]];
  const question = useModalVisible(false);
  const help: StepButton = {
    text: messages.secondaryButton,
    icon: "HELP",
    onPress: () => send("HELP"),
    isSecondary: true,
  };
  const buttons = {
    LOADING: [help],
    ERROR: [{ text: messages.tryAgain, onPress: setLoading }, help],
    SUCCESS: [{ text: messages.next, onPress: () => send("NEXT") }],
  };
  return (
    <>
      <StepPage
        qaName="screen.install-trv.pairing-with-hub"
        backAction={question.open}
        picture={<SetUpDrawing name={status} />}
        status={status}
        title={messages[`${status}_Title`]}
        body={description}
        buttons={buttons[status]}
      />
      <ExitQuestion question={question} texts={messages} onExit={() => send("BACK")} />
    </>
  );
}
