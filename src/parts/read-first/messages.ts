import { defineMessages } from "@/texts/messages";

export const messages = defineMessages({
  notRead: { id: "read-first.not-read", defaultMessage: "We couldn't find out what you have chosen." },
  tryAgain: { id: "read-first.try-again", defaultMessage: "Try again" },
});
