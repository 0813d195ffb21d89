import { defineMessages } from "@/texts/messages";

const HUB_OFFLINE =
  "Sorry, your hub is not talking to us, it's appearing offline - check its connection. <a>Need help?</a>";

/** What the user is told of devices as a whole: how a change of one has ended, and what keeps it from working. */
export const deviceFeedbackMessages = defineMessages({
  error: { id: "devices.error", defaultMessage: "There was an error retrieving your devices." },
  nameChanged: { id: "device.name-changed", defaultMessage: "Device name changed successfully" },
  nameChangeError: {
    id: "device.name-change-error",
    defaultMessage: "Sorry, but your device name could not be changed.",
  },
  deviceRemoved: { id: "device.removed", defaultMessage: "Device successfully removed" },
  deviceRemoveError: {
    id: "device.remove-error",
    defaultMessage: "Device could not be removed. Please try again.",
  },
  hubOfflineError: {
    id: "devices.hub-offline-error",
    defaultMessage: HUB_OFFLINE,
    href: "https://www.corvel.example/help/hub-offline",
    target: "_blank",
  },
  /** For users in North America. */
  hubOfflineErrorNA: {
    id: "devices.hub-offline-error-na",
    defaultMessage: HUB_OFFLINE,
    href: "https://www.corvel.example/us/help/hub-offline",
    target: "_blank",
  },
  needHelp: { id: "devices.needHelp", defaultMessage: "Need help?" },
  zoneRenameError: {
    id: "devices.zone-rename-error",
    defaultMessage: "Sorry your device isn't talking to us - check its connection",
  },
});

export const hubMessages = defineMessages({
  rebooting: {
    id: "device.hub-rebooting",
    defaultMessage: "Your hub is rebooting. It'll be back in a few minutes.",
  },
});
