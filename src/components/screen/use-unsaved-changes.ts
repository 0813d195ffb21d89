/*
 * Guards the way out of a screen with unsaved settings. The header's button and the phone's back
 * control share one `goBack`, so both ask the same question and can't open two dialogs at once.
 */
import { useRef } from "react";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { showDialog } from "@/phone/dialogs";
import { formatMessage } from "@/texts/format-message";
import { messages as general } from "@/texts/general";
import { defineMessages } from "@/texts/messages";
import { useBackControl } from "./back-handler";

const messages = defineMessages({
  title: { id: "unsaved-changes.title", defaultMessage: "Confirm" },
  body: {
    id: "unsaved-changes.body",
    defaultMessage: "Your setting updates have not been saved. If you continue they will be ignored",
  },
  leave: { id: "unsaved-changes.continue", defaultMessage: "Continue" },
});

const leaveScreen = () => void corvelNavigate.pop();

/** Gives what the header's back button does: while something isn't saved, it asks first, as the phone's does. */
export function useUnsavedChanges(hasChanges: boolean, leave = leaveScreen): () => void {
  // A ref and not state: a second press must see it at once, before any new draw.
  const isAsking = useRef(false);
  const goBack = async () => {
    if (isAsking.current) return;
    isAsking.current = true;
    // The order matters: the dialog answers with a button's index, and 0 has to mean leaving.
    const buttons = [formatMessage(messages.leave), formatMessage(general.cancel)];
    const [title, message] = [formatMessage(messages.title), formatMessage(messages.body)];
    // Without changes the answer is 0 straight away, so the screen is left with no dialog.
    const answer = hasChanges ? await showDialog({ title, message, buttons, isCancellable: true }) : 0;
    isAsking.current = false;
    if (answer === 0) leave();
  };
  useBackControl(() => void goBack(), hasChanges);
  return () => void goBack();
}
