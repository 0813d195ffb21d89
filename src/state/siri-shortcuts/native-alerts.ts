import { showDialog } from "@/phone/dialogs";
import { permissionService } from "@/phone/permissions";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { messages } from "./messages";

const GO_TO_SETTINGS = 0;

/** Tells that the app isn't allowed to use the phone's voice assistant, and where that can be changed. */
export async function showSiriPermissionsRequiredAlert(): Promise<void> {
  const answer = await showDialog({
    title: formatMessage(messages.siriPermissionAlertTitle),
    message: formatMessage(messages.siriPermissionAlertBody),
    buttons: [formatMessage(messages.goToCorvelAppSettings), formatMessage(messages.notNow)],
    isCancellable: true,
  });
  if (answer === GO_TO_SETTINGS) await permissionService().openSettings();
}

/** The phone's own alert, with one text as its title and its message. */
export function showShortcutAlert(message: MessageDescriptor): void {
  const text = formatMessage(message);
  void showDialog({ title: text, message: text, isCancellable: true });
}
