import { defineMessages } from "./messages";

/** What the user is told when something went wrong or well, shared by all features. */
export const generic = defineMessages({
  UNEXPECTED_ERROR: {
    id: "feedback.generic.try-again",
    defaultMessage: "Sorry, something is not right. Please refresh and try again.",
  },
  FAILED_TO_PROCESS_ERROR: {
    id: "feedback.generic.failed-to-process-error",
    defaultMessage: "Sorry, we failed to process your last request. Please try again later.",
  },
  NO_ANSWER: {
    id: "feedback.generic.no-answer",
    defaultMessage: "Your home hasn't answered yet. It may still make this change.",
  },
  NO_ANSWER_FROM_SERVICE: {
    id: "feedback.generic.no-answer-from-service",
    defaultMessage: "The service hasn't answered yet. It may still make this change.",
  },
  NOT_ALLOWED: {
    id: "feedback.generic.not-allowed",
    defaultMessage: "Your account isn't allowed to do this.",
  },
  NETWORK_ERROR: { id: "feedback.generic.network-error", defaultMessage: "You have no internet connection" },
  SAVE_FAILED: {
    id: "feedback.generic.save-failed",
    defaultMessage: "Sorry, your changes were not saved. Please try again.",
  },
  NOTHING_TO_SAVE: { id: "feedback.generic.nothing-to-save", defaultMessage: "Nothing to save!" },
  UPDATE_SUCCESSFUL: {
    id: "feedback.generic.update-successful",
    defaultMessage: "Changes successfully updated.",
  },
  COULD_NOT_UPDATE: {
    id: "feedback.generic.could-not-update",
    defaultMessage: "Could not update, please try again",
  },
});
