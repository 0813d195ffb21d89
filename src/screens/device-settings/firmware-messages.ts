import { defineMessages } from "@/texts/messages";

export const messages = defineMessages({
  upgrade: { id: "active-plugs.upgrade-firmware", defaultMessage: "Upgrade firmware" },
  upgradeFailed: {
    id: "active-plugs.upgrade-failed",
    defaultMessage: "The last upgrade didn't work. Your plug goes on with the firmware that it had.",
  },
  upgradeTitle: {
    id: "active-plugs.upgrade-firmware-title",
    defaultMessage: "Upgrade will restart this plug",
  },
  upgradeBody: {
    id: "active-plugs.upgrade-firmware-body",
    defaultMessage:
      "This firmware upgrade will turn this plug off briefly, so any attached devices will temporarily lose power. The upgrade may take up to 20 minutes to finish.",
  },
  update: { id: "active-plugs.update", defaultMessage: "Update" },
  anotherDeviceTitle: {
    id: "active-plugs.another-device-title",
    defaultMessage: "Another device is upgrading",
  },
  anotherDeviceBody: {
    id: "active-plugs.another-device-body",
    defaultMessage:
      "Another Corvel device is already upgrading firmware right now. This device cannot upgrade until that is finished. Please check back later and try again.",
  },
});
