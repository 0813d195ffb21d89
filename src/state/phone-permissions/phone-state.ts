import { call } from "typed-redux-saga";
import { log } from "@/log/log";
import { showDialog } from "@/phone/dialogs";
import { permissionService, permissionStatuses } from "@/phone/permissions";
import { phoneProfile } from "@/phone/profile";
import { formatMessage } from "@/texts/format-message";
import { phoneStateMessages as messages } from "./messages";

/** Since this version an Android phone tells its number only to apps that its user trusts. */
const ANDROID_11 = 30;

export const permissionPrompt = () =>
  showDialog({
    title: formatMessage(messages.title),
    message: formatMessage(messages.body),
    buttons: [formatMessage(messages.grantPermission)],
  });

/** Answers whether the user wants to change it in the phone's settings. */
export async function permissionDeniedPrompt(): Promise<boolean> {
  const pressed = await showDialog({
    title: formatMessage(messages.deniedTitle),
    message: formatMessage(messages.deniedBody),
    buttons: [formatMessage(messages.takeMeToSettings), formatMessage(messages.continue)],
  });
  return pressed === 0;
}

/** Asks for what makes a sign-in on a new Android phone safer. False ends the sign-in: the user is in the settings. */
export function* checkHasRequiredPermission() {
  const { system, version } = phoneProfile.get();
  if (system === "ios" || version < ANDROID_11) return true;
  const service = permissionService();
  if ((yield* call(() => service.check("phoneState"))) === permissionStatuses.GRANTED) return true;
  yield* call(permissionPrompt);
  const status = yield* call(() => service.request("phoneState"));
  log.info(`Android 11+ phone state permission request status: ${version}, ${status}`);
  if (status !== permissionStatuses.DENIED && status !== permissionStatuses.BLOCKED) return true;
  if (!(yield* call(permissionDeniedPrompt))) return true;
  yield* call(service.openSettings);
  return false;
}
