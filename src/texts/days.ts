import { defineMessages } from "./messages";

/** The days that have names of their own. */
export const dayMessages = defineMessages({
  today: { id: "days.today", defaultMessage: "Today" },
  yesterday: { id: "days.yesterday", defaultMessage: "Yesterday" },
});
