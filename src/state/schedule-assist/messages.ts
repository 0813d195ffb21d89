import { defineMessages } from "@/texts/messages";

export const scheduleAssistMessages = defineMessages({
  title: { id: "schedule-assist.title", defaultMessage: "Schedule Assist" },
});

/** What the user is told while a schedule is calculated and put into force. */
export const alertMessages = defineMessages({
  currentlyCalculatingTitle: {
    id: "schedule-assist.error.currently-calculating-title",
    defaultMessage: "Calculation in progress",
  },
  currentlyCalculatingMessage: {
    id: "schedule-assist.error.currently-calculating-body",
    defaultMessage: 'There is a calculation running that is still "in progress". Please try again later.',
  },
  newScheduleCreated: {
    id: "schedule-assist.toast.new-schedule-created",
    defaultMessage: "New schedule created",
  },
});

export const applyingMessages = defineMessages({
  title: { id: "schedule-assist.applying.title", defaultMessage: "Applying new schedule" },
  error: {
    id: "schedule-assist.applying.error",
    defaultMessage: "There was an error applying your schedule. Please try again later.",
  },
  notApplied: {
    id: "schedule-assist.applying.not-applied",
    defaultMessage:
      "{name} doesn't follow the tips that you chose, since the app was closed too early. Please choose them again.",
  },
});
