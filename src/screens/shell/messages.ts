import { defineMessages } from "@/texts/messages";

export const shellMessages = defineMessages({
  crashTitle: { id: "application.app-crash-title", defaultMessage: "Something went wrong" },
  crashed: {
    id: "application.app-crash-error",
    defaultMessage: "We're sorry, something unexpected has happened.",
  },
  fatal: {
    id: "application.fatal-error",
    defaultMessage: "Someone from our team will investigate. Please force quit and reopen the app.",
  },
  goBack: { id: "application.app-crash-error-go-back", defaultMessage: "Go back" },
});
