import { defineMessages } from "@/texts/messages";

export const messages = defineMessages({
  notCreated: {
    id: "actions.not-created",
    defaultMessage:
      "Your home {home} doesn't have the action “{name}”, since the app was closed too early. Please make it again.",
  },
  actions: { id: "actions.open", defaultMessage: "Actions" },
});
