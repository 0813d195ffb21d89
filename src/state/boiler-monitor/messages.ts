import { defineMessages } from "@/texts/messages";

/** What a boiler monitor tells of the boiler, wherever it does. */
export const heatSageStatusMessages = defineMessages({
  title: { id: "heat-sage.status.title", defaultMessage: "Boiler status" },
  statusOkTitle: { id: "heat-sage.status.ok.title", defaultMessage: "All okay" },
  statusOkText: { id: "heat-sage.status.ok", defaultMessage: "Your boiler is working as it should" },
  statusOkDescription: {
    id: "heat-sage.status.ok.description",
    defaultMessage: "We keep an eye on your boiler day and night. If it stops working, we'll tell you here.",
  },
  statusFailureTitle: { id: "heat-sage.status.failure.title", defaultMessage: "Needs attention" },
  statusFailureText: {
    id: "heat-sage.status.failure",
    defaultMessage: "Your boiler may have stopped working",
  },
  statusFailureDescription1: {
    id: "heat-sage.status.failure.description",
    defaultMessage: "We found a problem with your boiler on {date} at {time}.",
  },
  statusFailureDescription2: {
    id: "heat-sage.status.failure.advice",
    defaultMessage:
      "Look for a fault code on its display, and follow the steps in its manual. If that doesn't help, call a heating engineer.",
  },
  insightsTabFailure: {
    id: "heat-sage.insights.failure",
    defaultMessage: "We couldn't load how long your boiler has been on.",
  },
  insightsTabFailureCta: { id: "heat-sage.insights.failure.retry", defaultMessage: "Try again" },
  notificationSettings: {
    id: "heat-sage.status.notification-settings",
    defaultMessage: "We'll tell you when your boiler needs attention. Choose how you'd like to hear from us.",
  },
  notificationSettingsInfo: {
    id: "heat-sage.status.notification-settings-info",
    defaultMessage: "You can change your email address and phone number in your **account details**.",
  },
});

export const { checkRefused } = defineMessages({
  checkRefused: {
    id: "heat-sage-full.system-check.refused",
    defaultMessage: "Sorry, we couldn't start to check your boiler. Please try again.",
  },
});
