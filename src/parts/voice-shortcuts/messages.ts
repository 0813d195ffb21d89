import { defineMessages } from "@/texts/messages";

/** What the phone's own button says. */
export const buttonMessages = defineMessages({
  add: { id: "siri.add-button.add", defaultMessage: "Add to Siri" },
  added: { id: "siri.add-button.added", defaultMessage: "Added to Siri" },
});
