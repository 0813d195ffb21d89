import { Button } from "@/components/button/button";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { valves } from "@/state/install-trv/journey";
import { useSend } from "@/state/journeys/use-journey";
import { SetUpDrawing } from "./drawings";
import { ExitQuestion } from "./exit-question";
import { Page } from "./page";
import { pairingMessages as messages } from "./pairing-messages";
import { usePairingWithHub } from "./use-pairing-with-hub";

/** Waits until a valve has joined the home. */
export function PairingWithHub() {
  const send = useSend(valves);
  const { status, setLoading } = usePairingWithHub();
  const question = useModalVisible(false);
  return (
    <>
      <Page
        name="pairing-with-hub"
        back={question.open}
        picture={<SetUpDrawing name={status} />}
        status={status}
        title={messages[`${status}_Title`]}
        body={status === "SUCCESS" ? [] : [messages[`${status}_Description`]]}
        buttons={
          <>
            {status === "SUCCESS" && (
              <Button message={messages.next} onPress={() => send("NEXT")} hasNoMargin />
            )}
            {status === "ERROR" && <Button message={messages.tryAgain} onPress={setLoading} hasNoMargin />}
            {status !== "SUCCESS" && (
              <Button.Secondary
                message={messages.secondaryButton}
                icon="HELP"
                onPress={() => send("HELP")}
                hasNoMargin
              />
            )}
          </>
        }
      />
      <ExitQuestion question={question} texts={messages} onExit={() => send("BACK")} />
    </>
  );
}
