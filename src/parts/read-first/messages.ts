import { defineMessages } from "@/texts/messages";

export const messages = defineMessages({
  notRead: { id: "read-first.not-read", defaultMessage: "We couldn't find out what you have chosen." },
  figuresNotRead: { id: "read-first.figures-not-read", defaultMessage: "These figures couldn't be read." },
  offline: { id: "read-first.offline", defaultMessage: "Your phone has no internet connection." },
  later: { id: "read-first.later", defaultMessage: "Please try again in a few minutes." },
  tryAgain: { id: "read-first.try-again", defaultMessage: "Try again" },
});
