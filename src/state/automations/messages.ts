import { defineMessages } from "@/texts/messages";

/** The texts of automations. */
export const messages = defineMessages({
  darkAttribute: { id: "actions.dark-attribute", defaultMessage: "When it's dark" },
  lightDarkAttribute: {
    id: "actions.light-dark-attribute",
    defaultMessage: "Only while it's light or dark outside",
  },
});
