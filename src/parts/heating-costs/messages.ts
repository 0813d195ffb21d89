import { defineMessages } from "@/texts/messages";

export const feedbackMessages = defineMessages({
  titlePlural: { id: "tip.feedback.title.plural", defaultMessage: "Were these tips helpful?" },
  titleSingular: { id: "tip.feedback.title.singular", defaultMessage: "Was this tip helpful?" },
  feedbackToast: { id: "tip.feedback.toast", defaultMessage: "Thank you for your feedback" },
  yesButton: { id: "tip.feedback.yes-button", defaultMessage: "Yes button" },
  noButton: { id: "tip.feedback.no-button", defaultMessage: "No button" },
});

/** The card that leads to the saving tips, and the tips. The words between two "**" are links. */
export const savingTipsMessages = defineMessages({
  howToSave: { id: "saving-tips.how-to-save", defaultMessage: "How to save on your heating" },
  howToSaveBody: {
    id: "saving-tips.how-to-save-body",
    defaultMessage:
      "Small changes to the way you heat your home can make a big difference to what you spend.",
  },
  title: { id: "saving-tips.title", defaultMessage: "My saving tips" },
  scheduleTitle: { id: "saving-tips.schedule.title", defaultMessage: "Heat by a schedule" },
  scheduleBody: {
    id: "saving-tips.schedule.body",
    defaultMessage:
      "Have your home warm only when somebody is there to enjoy it. **Go to your schedule** and take out the hours that you don’t need.",
  },
  comfortTitle: { id: "saving-tips.comfort.title", defaultMessage: "Find your comfort" },
  comfortBody: {
    id: "saving-tips.comfort.body",
    defaultMessage:
      "Most people feel comfortable between 18 and 21 degrees. Turn your heating down by one degree for a week and see whether you notice.",
  },
  sleepTitle: { id: "saving-tips.sleep.title", defaultMessage: "Sleep cooler" },
  sleepBody: {
    id: "saving-tips.sleep.body",
    defaultMessage:
      "Under a warm duvet you hardly need any heating. Let it go down half an hour before you go to bed.",
  },
  emptyTitle: { id: "saving-tips.empty.title", defaultMessage: "Don’t heat an empty home" },
  emptyBody: {
    id: "saving-tips.empty.body",
    defaultMessage:
      "**Turn on location** and we’ll remind you when you’ve left the heating on, so that you can turn it down on the way.",
  },
  valveTitle: { id: "saving-tips.valve.title", defaultMessage: "Heat room by room" },
  valveBody: {
    id: "saving-tips.valve.body",
    defaultMessage:
      "With radiator valves each room gets its own schedule, and none is heated for nothing. **See radiator valves**",
  },
});
