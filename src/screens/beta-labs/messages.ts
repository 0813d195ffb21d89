/*
 * Declares the English default texts of the beta labs screen as message descriptors. Each id is
 * also a key of the Italian table in it-it.ts, so it has to stay the same when the English wording
 * changes.
 */
import { defineMessages } from "@/texts/messages";

export const messages = defineMessages({
  headerBody: {
    id: "beta-labs.header.body",
    defaultMessage:
      "This is the Corvel Beta Lab, where you get early access to our app features & trials. Be the first to know about new experimental features, and help create a better experience for all users.",
  },
  headerNote: {
    id: "beta-labs.header.note",
    defaultMessage:
      "Please note: These features are all in beta phase, so they may not work perfectly yet! You can turn them off at any time and we’d love it if you could give us as much feedback as possible.",
  },
  listTitle: { id: "beta-labs.header.list-title", defaultMessage: "Latest beta features" },
});

/**
 * The title and description of one beta feature, as a pair apart from the texts of the page
 * itself.
 */
export const dashboardMessages = defineMessages({
  title: { id: "beta-labs.dashboard.title", defaultMessage: "New dashboard" },
  description: {
    id: "beta-labs.dashboard.description",
    defaultMessage:
      "We’ve been hard at work building a new dashboard experience to show your devices and insights in a new refreshed, intuitive way!",
  },
});
