import { showDialog } from "@/phone/dialogs";
import { openLink } from "@/phone/open-link";
import { permissionService } from "@/phone/permissions";
import { formatMessage } from "@/texts/format-message";
import { messages } from "./messages";

type Text = keyof typeof messages;
interface Button {
  text: Text;
  onPress?: () => unknown;
}

const ok: Button = { text: "ok" };

/** Answers the message id of the pressed button; nothing if the phone has closed the prompt. */
async function prompt(
  title: Text,
  body: Text,
  buttons: readonly Button[] = [ok],
): Promise<string | undefined> {
  const place = await showDialog({
    title: formatMessage(messages[title]),
    message: formatMessage(messages[body]),
    buttons: buttons.map(({ text }) => formatMessage(messages[text])),
  });
  const pressed = buttons[place];
  void pressed?.onPress?.();
  return pressed && messages[pressed.text].id;
}

export const permissionPrompt = () =>
  prompt("permissionPromptTitle", "permissionPromptBody", [
    { text: "openSettings", onPress: () => permissionService().openSettings() },
    { text: "cancel" },
  ]);
export const osPrompt = () => prompt("osPromptTitle", "osPromptBody");
export const iCloudPrompt = () => prompt("icloudPromptTitle", "icloudPromptBody");
export const wifiPrompt = () => prompt("noWifiPromptTitle", "noWifiPromptBody");
export const wifiVpnPrompt = (url: string) =>
  prompt("noWifiPromptTitle", "noWifiVpnPromptBody", [
    { text: "moreInfo", onPress: () => openLink(url) },
    ok,
  ]);
export const timeoutPrompt = () => prompt("timeoutPromptTitle", "timeoutPromptBody");
