import { defineMessages } from "@/texts/messages";

export const messages = defineMessages({
  errorUpdateTransaction: {
    id: "ev-charger.history.error-update-transaction",
    defaultMessage: "We couldn't change the car of this charge. Please try again.",
  },
});
