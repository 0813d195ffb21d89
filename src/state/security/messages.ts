import { defineMessages } from "@/texts/messages";

export const messages = defineMessages({
  modeNotTaken: {
    id: "security.mode-not-taken",
    defaultMessage: "Your alarm hasn't changed its mode as you wanted. Please check it.",
  },
  deviceNotAdded: {
    id: "security.device-not-added",
    defaultMessage: "This device can't be added to your alarm right now. Please try again.",
  },
  respondWithSettingsUpdatedToast: {
    id: "security.respond-with.settings-updated",
    defaultMessage: "Settings updated",
  },
});
