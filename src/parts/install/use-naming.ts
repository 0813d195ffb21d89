import { useState } from "react";
import { useIsStillHere } from "@/parts/device-settings/use-removal";
import type { AlertText } from "@/state/alerts/actions";
import { deviceFeedbackMessages } from "@/state/devices/feedback-messages";
import type { ItemResult } from "@/state/nodes/commit";
import { renameNodes } from "@/state/nodes/node-operations";
import { useOperation } from "@/state/nodes/use-commit-updates";
import { defineMessages } from "@/texts/messages";
import type { StepButton } from "./step-buttons";

const messages = defineMessages({
  unsaved: { id: "install.naming.unsaved", defaultMessage: "This name isn't saved yet" },
  goOn: { id: "install.naming.go-on", defaultMessage: "Continue anyway" },
});

interface NewName {
  /** Of the device. */
  id: string;
  wanted: string;
  /** What it is called already, which needn't be saved. */
  present?: string;
  /** What shows under its name. */
  nodeIds: readonly string[];
}

interface Naming {
  goOn: () => void;
  /** What the user is told when the home refuses a name. */
  failure?: AlertText;
}

/** A device that the app doesn't know yet has no nodes, and hasn't got its name. */
const areTaken = (results: readonly ItemResult[]) =>
  results.length > 0 && results.every(({ error }) => !error);

/**
 * For a page of a set-up that asks for names. Each is saved at once, and the set-up goes on when the home has taken them all.
 * Until then the page stays with what was typed. After a failure it offers a way on, as a device may not take its name now.
 */
export function useNaming({ goOn, failure = deviceFeedbackMessages.nameChangeError }: Naming) {
  const { run, isLoading } = useOperation(areTaken);
  const isStillHere = useIsStillHere();
  const [unsaved, setUnsaved] = useState<readonly string[]>([]);

  const save = async (names: readonly NewName[]) => {
    // After a failure, nobody can tell under which name the home has it.
    const changes = names.filter(({ id, present, wanted }) => wanted !== present || unsaved.includes(id));
    const outcomes = changes.map(async ({ id, wanted, nodeIds }) =>
      areTaken(await run(renameNodes(nodeIds, wanted, failure))) ? [] : [id],
    );
    const refused = (await Promise.all(outcomes)).flat();
    setUnsaved(refused);
    if (refused.length === 0 && isStillHere()) goOn();
  };

  const wayOn: StepButton[] =
    unsaved.length > 0 && !isLoading ? [{ text: messages.goOn, onPress: goOn, isSecondary: true }] : [];
  const getError = (id: string) => (unsaved.includes(id) && !isLoading ? messages.unsaved : undefined);
  return { save, isSaving: isLoading, getError, wayOn };
}
