import { useRef, useState } from "react";
import { useIsStillHere } from "@/parts/device-settings/use-removal";
import type { AlertText } from "@/state/alerts/actions";
import { deviceFeedbackMessages } from "@/state/devices/feedback-messages";
import type { ItemResult } from "@/state/nodes/commit";
import { renameNodes } from "@/state/nodes/node-operations";
import { useOperation } from "@/state/nodes/use-commit-updates";
import { generic } from "@/texts/feedback";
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

/** How long a home may take before the user is told, and need wait no longer. */
const PATIENCE_MS = 10_000;

/** A device that the app doesn't know yet has no nodes, and hasn't got its name. */
const areTaken = (results: readonly ItemResult[]) =>
  results.length > 0 && results.every(({ error }) => !error);

/**
 * For a page of a set-up that asks for names. Each is saved at once, and the set-up goes on when the home has taken them all.
 * Until then the page stays with what was typed. After a failure, and while the home is silent, it offers a way on: a device
 * may not take its name now.
 */
export function useNaming({ goOn, failure = deviceFeedbackMessages.nameChangeError }: Naming) {
  const { run, isLoading } = useOperation(areTaken);
  const isStillHere = useIsStillHere();
  const [unsaved, setUnsaved] = useState<readonly string[]>([]);
  /** The first one of those that a silent home hasn't answered. */
  const [late, setLate] = useState<string>();
  /** What the page still waits for. Whoever has gone on by themselves isn't taken on once more. */
  const awaited = useRef<object>(undefined);

  const save = async (names: readonly NewName[]) => {
    // After a failure, nobody can tell under which name the home has it.
    const changes = names.filter(({ id, present, wanted }) => wanted !== present || unsaved.includes(id));
    const own = {};
    awaited.current = own;
    const open = new Set(changes.map(({ id }) => id));
    const timer = setTimeout(() => setLate([...open][0]), PATIENCE_MS);
    const outcomes = changes.map(async ({ id, wanted, nodeIds }) => {
      const results = await run(renameNodes(nodeIds, wanted, failure));
      open.delete(id);
      return areTaken(results) ? [] : [id];
    });
    const refused = (await Promise.all(outcomes)).flat();
    clearTimeout(timer);
    setLate(undefined);
    setUnsaved(refused);
    if (refused.length === 0 && awaited.current === own && isStillHere()) goOn();
  };

  const leave = () => {
    awaited.current = undefined;
    goOn();
  };
  const hasWayOn = isLoading ? late !== undefined : unsaved.length > 0;
  const wayOn: StepButton[] = hasWayOn ? [{ text: messages.goOn, onPress: leave, isSecondary: true }] : [];
  const getError = (id: string) => {
    if (isLoading) return id === late ? generic.NO_ANSWER : undefined;
    return unsaved.includes(id) ? messages.unsaved : undefined;
  };
  return { save, isSaving: isLoading, getError, wayOn };
}
