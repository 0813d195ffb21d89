import { useSelector } from "react-redux";
import type { PageText } from "@/parts/install/page-text";
import type { StepButton } from "@/parts/install/step-buttons";
import type { UnsavedChoice } from "@/state/install-trv/actions";
import { getHasUnmountingFailed, getIsUnmounting } from "@/state/install-trv/selectors";
import { unfinishedMessages as messages } from "./choice-messages";

interface LastStep {
  title: PageText;
  body: readonly PageText[];
  buttons: readonly StepButton[];
}

interface Unfinished {
  name: string;
  /** Of the valves that were set up together. */
  count?: number;
  isSaving?: boolean;
  /** What the home has refused beside the end of the install mode. */
  unsaved?: readonly UnsavedChoice[];
  /** Tells the valve again that it is on its radiator. */
  endMounting: () => void;
  save?: () => unknown;
}

/** The last page of a set-up as it is to be, as long as the valve is on its way there or hasn't got there. */
export function useUnfinished({ name, count = 1, isSaving, unsaved = [], endMounting, save }: Unfinished) {
  const isUnmounting = useSelector(getIsUnmounting);
  const isInInstallMode = useSelector(getHasUnmountingFailed);
  const ofValves = { values: { name, count } };
  return ({ title, body, buttons }: LastStep) => {
    if (isUnmounting || isSaving) {
      const waiting = buttons.map((button) => ({ ...button, isDisabled: true }));
      return { status: "LOADING", title: { ...messages.saving, ...ofValves }, buttons: waiting } as const;
    }
    if (!isInInstallMode && unsaved.length === 0) return { status: "SUCCESS", title, body, buttons } as const;
    const tryAgain = () => {
      if (isInInstallMode) endMounting();
      if (unsaved.length > 0) save?.();
    };
    const missing = unsaved.map((choice) => messages[choice]);
    return {
      status: "ERROR",
      title: { ...messages.title, ...ofValves },
      body: isInInstallMode ? [{ ...messages.installMode, ...ofValves }, ...missing] : missing,
      buttons: [
        { text: messages.tryAgain, onPress: tryAgain },
        ...buttons.map((button) => ({ ...button, isSecondary: true })),
      ],
    } as const;
  };
}
