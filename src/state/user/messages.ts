import { defineMessages } from "@/texts/messages";

export const generalErrorMessages = defineMessages({
  tryAgain: {
    id: "general.try-again",
    defaultMessage: "Sorry, something's not right. Please refresh and try again.",
  },
});

/** Why a new address or number wasn't taken. */
export const contactErrors = defineMessages({
  invalidEntry: {
    id: "manage-details.invalid-entry",
    defaultMessage: "The entry is invalid or exists already.",
  },
  verifyError: { id: "manage-details.verify.error", defaultMessage: "Something went wrong" },
});

/** What is wrong with a form's field. */
export const VALIDATION_MESSAGE = {
  Required: "Oops! This field is required.",
  AlphaOnly: "Oops! Use only letters when entering a contact name...",
  InvalidMobileNumber: "Please enter a valid (UK) 11 digit mobile number.",
  NotUnique: "Mobile number already used.",
};
