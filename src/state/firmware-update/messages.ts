import { defineMessages } from "@/texts/messages";

export const firmwareUpdateMessages = defineMessages({
  success: {
    id: "camera.settings.firmware.update.success-message",
    defaultMessage: "Corvel Optic firmware updated",
  },
  failureTitle: {
    id: "camera.settings.firmware.update.generic-error-title",
    defaultMessage: "Update unsuccessful",
  },
  failure: {
    id: "camera.settings.firmware.update.generic-error-message",
    defaultMessage: "We couldn't complete the firmware update. Please try again.",
  },
  updateNow: { id: "camera.settings.firmware.update.generic-cta", defaultMessage: "Update now" },
});
