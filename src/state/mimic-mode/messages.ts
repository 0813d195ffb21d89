import { defineMessages } from "@/texts/messages";

export const messages = defineMessages({
  stopFailed: {
    id: "mimic-mode.stop-failed",
    defaultMessage: "Mimic mode could not be stopped. Please try again.",
  },
});
