import { defineMessages } from "@/texts/messages";

/** What the chat of a journey says by itself. */
export const troubleshootingMessages = defineMessages({
  hoA11yRedoLabel: { id: "troubleshooting.a11y.redo-label", defaultMessage: "Change your answer" },
  hoA11yRedoHint: {
    id: "troubleshooting.a11y.redo-hint",
    defaultMessage: "Double tap to answer this question again",
  },
  hoA11ySelectOptionHint: {
    id: "troubleshooting.a11y.select-option-hint",
    defaultMessage: "Double tap to give this answer",
  },
  troubleshootingProgressBarLabel: {
    id: "troubleshooting.progress-bar-label",
    defaultMessage: "Please wait a moment",
  },
  hoInactivityThreshold: {
    id: "troubleshooting.inactivity-threshold",
    defaultMessage:
      "We haven't heard from you for a while, and end this after {minutes} minutes without an answer. Do you want to go on?",
  },
  hoYes: { id: "troubleshooting.yes", defaultMessage: "Yes" },
  hoNo: { id: "troubleshooting.no", defaultMessage: "No" },
});
