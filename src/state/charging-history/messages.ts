import { defineMessages } from "@/texts/messages";

export const messages = defineMessages({
  unknown: { id: "ev-charger.history.unknown", defaultMessage: "Unknown" },
  errorUpdateTransaction: {
    id: "ev-charger.history.error-update-transaction",
    defaultMessage: "We couldn't change the car of this charge. Please try again.",
  },
});
