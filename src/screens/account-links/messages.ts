/*
 * Defines the few texts that don't depend on the maker, for the trouble a sign-in can meet and for
 * a phone call.
 */
import { defineMessages } from "@/texts/messages";

/** What both links say alike. */
export const messages = defineMessages({
  addressFailed: {
    id: "account-links.address-failed",
    defaultMessage: "We can’t open the sign-in page right now. Please try again.",
  },
  askAgain: { id: "account-links.ask-again", defaultMessage: "Try again" },
  refused: {
    id: "account-links.refused",
    defaultMessage: "The sign-in wasn’t completed, so your accounts aren’t linked. You can log in again.",
  },
});

/**
 * The {number} is filled in when the text is formatted, so translations have to keep it.
 */
export const callMessages = defineMessages({
  call: { id: "account-links.call", defaultMessage: "Call {number}" },
  cancel: { id: "account-links.cancel-call", defaultMessage: "Cancel" },
});
