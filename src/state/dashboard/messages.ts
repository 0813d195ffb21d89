import { defineMessages } from "@/texts/messages";

export const customisationErrors = defineMessages({
  fetchError: {
    id: "dashboard.errors.fetch",
    defaultMessage: "Sorry, we couldn't load your custom dashboard. Please refresh and try again.",
  },
});
