import { defineMessages } from "@/texts/messages";

export const setScheduleMessages = defineMessages({
  title: { id: "heating-history.set-schedule-tips.title", defaultMessage: "Set up a schedule" },
  bodyText: {
    id: "heating-history.set-schedule-tips.body-text",
    defaultMessage:
      "We’ve noticed you don’t tend to set a schedule for your heating. Getting set up is simple and ensures you only heat your home when you need it the most.\n\nWith a schedule in place, you could reduce your heating hours which can help you save on your heating spend. Tap below to get started.",
  },
  noButton: { id: "heating-history.set-schedule-tips.no-button", defaultMessage: "No button" },
  setSchedule: { id: "heating-history.set-schedule-tips.set-schedule", defaultMessage: "Set up schedule" },
});

export const reduceTemperatureMessages = defineMessages({
  title: {
    id: "heating-history.reduce-temp-tips.title",
    defaultMessage: "Reduce your target temperature",
  },
  bodyText: {
    id: "heating-history.reduce-temp-tips.body-text",
    defaultMessage:
      "We've noticed you regularly set your temperature above 22 degrees, which is having a significant impact on your heating spend.\n\nWhy don't you try turning it down by one degree and seeing if you're still comfortable? It could help you save around £60 a year, according to the **Energy Savings Trust**.",
  },
  noButton: { id: "heating-history.reduce-temp-tips.no-button", defaultMessage: "No button" },
  adjustSchedule: {
    id: "heating-history.reduce-temp-tips.adjust-schedule",
    defaultMessage: "Adjust schedule",
  },
});
