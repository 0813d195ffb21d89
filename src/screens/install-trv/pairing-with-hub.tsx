import { useModalVisible } from "@/components/modal/use-modal-visible";
import type { StepButton } from "@/parts/install/step-buttons";
import { StepPage } from "@/parts/install/step-page";
import { valves } from "@/state/install-trv/journey";
import { useSend } from "@/state/journeys/use-journey";
import { SetUpDrawing } from "./drawings";
import { ExitQuestion } from "./exit-question";
import { pairingMessages as messages } from "./pairing-messages";
import { usePairingWithHub } from "./use-pairing-with-hub";

/** Waits until a valve has joined the home. */
export function PairingWithHub() {
  const send = useSend(valves);
  const { status, setLoading } = usePairingWithHub();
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
        body={status === "SUCCESS" ? [] : [messages[`${status}_Description`]]}
        buttons={buttons[status]}
      />
      <ExitQuestion question={question} texts={messages} onExit={() => send("BACK")} />
    </>
  );
}
