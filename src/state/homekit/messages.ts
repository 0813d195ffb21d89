import { defineMessages } from "@/texts/messages";

/** Why the hub can't join the phone's Home app. */
export const messages = defineMessages({
  permissionPromptTitle: {
    id: "homeKit.permission-prompt-title",
    defaultMessage: "Corvel needs access to your home data",
  },
  permissionPromptBody: {
    id: "homeKit.permission-prompt-body",
    defaultMessage: "To add your hub to the Home app, allow Corvel to use HomeKit in your phone's settings.",
  },
  osPromptTitle: { id: "homeKit.os-prompt-title", defaultMessage: "Update your iPhone" },
  osPromptBody: {
    id: "homeKit.os-prompt-body",
    defaultMessage: "To add your hub to the Home app, you need an iPhone with iOS 12 or later.",
  },
  icloudPromptTitle: { id: "homeKit.icloud-prompt-title", defaultMessage: "Sign in to iCloud" },
  icloudPromptBody: {
    id: "homeKit.icloud-prompt-body",
    defaultMessage:
      "The Home app keeps your home in iCloud. Sign in to iCloud in your phone's settings, and turn on iCloud Keychain and Home there.",
  },
  noWifiPromptTitle: { id: "homeKit.no-wifi-prompt-title", defaultMessage: "Connect to your Wi-Fi" },
  noWifiPromptBody: {
    id: "homeKit.no-wifi-prompt-body",
    defaultMessage:
      "Your phone has to be on the same network as your hub. Connect it to your Wi-Fi and try again.",
  },
  noWifiVpnPromptBody: {
    id: "homeKit.no-wifi-vpn-prompt-body",
    defaultMessage:
      "Your phone has to be on the same network as your hub. If it uses a VPN, turn that off and try again.",
  },
  timeoutPromptTitle: { id: "homeKit.timeout-prompt-title", defaultMessage: "Your hub wasn't added" },
  timeoutPromptBody: {
    id: "homeKit.timeout-prompt-body",
    defaultMessage:
      "Check that your hub is online and that your phone is on the same network, and try again.",
  },
  openSettings: { id: "homeKit.open-settings", defaultMessage: "Open settings" },
  moreInfo: { id: "homeKit.more-info", defaultMessage: "More information" },
  cancel: { id: "homeKit.cancel", defaultMessage: "Cancel" },
  ok: { id: "homeKit.ok", defaultMessage: "OK" },
});
