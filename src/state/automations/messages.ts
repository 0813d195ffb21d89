import { defineMessages } from "@/texts/messages";

export const messages = defineMessages({
  notCreated: {
    id: "actions.not-created",
    defaultMessage:
      "Your home {home} doesn't have the action “{name}”, though you have made it. If you still want it, please make it again.",
  },
  actions: { id: "actions.open", defaultMessage: "Actions" },
});
