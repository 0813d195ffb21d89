/*
 * Lets the user put the new valve into an existing TRV group or go on without one. The choice
 * stays in local state until a button is pressed; goOn then writes it to the context of the
 * journey and sends the event that leads on. Going back sends BACK alone, so a choice made here is
 * not passed on.
 */
import { useState } from "react";
import { useSelector } from "react-redux";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { StepPage } from "@/parts/install/step-page";
import { getTRVGroupItems } from "@/state/groups/selectors";
import { valves } from "@/state/install-trv/journey";
import { getFirstInstalledTRVName } from "@/state/install-trv/selectors";
import { useSend } from "@/state/journeys/use-journey";
import { setGroupMessages as messages } from "./choice-messages";
import { RadioChoice } from "./radio-choice";

/** Asks whether a new valve is to be controlled together with others. */
export function SetGroup() {
  const send = useSend(valves);
  const name = useSelector(getFirstInstalledTRVName);
  const groups = useSelector(getTRVGroupItems).map(({ id, state }) => ({ id, name: state.name ?? "" }));
  const [chosenId, setChosenId] = useState<string>();
  // The context comes first, so that the id is already there when the event moves the journey.
  // CONTINUE is called without an id, and selectedGroupId is then sent as undefined, even if a row
  // was chosen before.
  const goOn = (event: string, selectedGroupId?: string) => {
    send("UPDATE_CONTEXT", { payload: { selectedGroupId } });
    send(event);
  };
  return (
    <StepPage
      qaName="screen.install-trv.set-group"
      backAction={() => send("BACK")}
      title={{ ...messages.title, values: { name } }}
      buttons={[
        {
          text: messages.next,
          hint: a11yMessages.a11yContinue,
          isDisabled: !chosenId,
          onPress: () => goOn("NEXT", chosenId),
        },
        { text: messages.secondaryButton, onPress: () => goOn("CONTINUE"), isSecondary: true },
      ]}
    >
      <RadioChoice icon="TRV_GROUP" items={groups} chosenId={chosenId} onChoose={setChosenId} />
    </StepPage>
  );
}
