import { showDialog } from "@/phone/dialogs";
import { formatMessage } from "@/texts/format-message";
import { needHelpMessages as messages } from "./need-help-messages";

/** Asks somebody who has failed several times whether they want help. */
export async function offerHelp(): Promise<boolean> {
  const pressed = await showDialog({
    title: formatMessage(messages.title),
    message: formatMessage(messages.helper),
    buttons: [formatMessage(messages.cancel), formatMessage(messages.continue)],
  });
  return pressed === 1;
}
