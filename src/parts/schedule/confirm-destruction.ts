/*
 * Turns the texts into a dialog with two buttons and runs the callback only when the dialog
 * resolves with the index of the action button.
 */
import { showDialog } from "@/phone/dialogs";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { commonMessages } from "./messages";

type Content = MessageDescriptor | string;
const toText = (content: Content) => (typeof content === "string" ? content : formatMessage(content));

const DESTROY = 1;

/** Asks before something is lost. A tap beside the dialog is no answer. */
export async function confirmDestruction(
  title: Content,
  message: Content,
  action: MessageDescriptor,
  destroy: () => void,
): Promise<void> {
  // The order counts: cancel sits at index 0 and the action at index 1, the one that DESTROY
  // names. Swapping them would make cancel destroy.
  const buttons = [commonMessages.cancel, action].map(toText);
  const texts = { title: toText(title), message: toText(message), buttons };
  if ((await showDialog({ ...texts, destructive: DESTROY })) === DESTROY) destroy();
}
