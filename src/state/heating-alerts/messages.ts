import { defineMessages } from "@/texts/messages";

export const heatingAlertsMessages = defineMessages({
  heatingAlerts: { id: "heating-alerts.title", defaultMessage: "Heating Alerts" },
  learnMore: { id: "heating-alerts.learn-more", defaultMessage: "Learn more" },
  infoTitle: { id: "heating-alerts.info.title", defaultMessage: "What's a Heating Alert?" },
  infoDescription1: {
    id: "heating-alerts.info.description-1",
    defaultMessage: "Heating Alerts tell you if your home isn’t heating up as quickly as normal.",
  },
  infoDescription2: {
    id: "heating-alerts.info.description-2",
    defaultMessage:
      "If you have Heat Sage, it will continue to alert you if there’s an issue with your boiler.",
  },
  infoDescription3: {
    id: "heating-alerts.info.description-3",
    defaultMessage: "It could be there’s a problem with your boiler, or just a window has been left open.",
  },
  infoDescription4: {
    id: "heating-alerts.info.description-4",
    defaultMessage: "Once you receive a Heating Alert you can go to your Corvel app to diagnose the problem.",
  },
  infoNoteLabel: { id: "heating-alerts.info.note-label", defaultMessage: "Note" },
  buttonDone: { id: "heating-alerts.button-done", defaultMessage: "Done" },
  alertText: {
    id: "heating-alerts.alert-text",
    defaultMessage: "We noticed there is an issue with one of your devices.",
  },

  bannerTitle: { id: "heating-alerts-banner.title", defaultMessage: "Heating Alert" },
  remindMeLater: { id: "heating-alerts-banner.remindMeLater", defaultMessage: "Remind me later" },
  startTroubleshooting: { id: "heating-alerts-banner.startTroubleshooting", defaultMessage: "Yes" },
  dismissReminder: { id: "heating-alerts-banner.dismissReminder", defaultMessage: "Dismiss" },
  dismissOk: { id: "heating-alerts-banner.dismissOk", defaultMessage: "Ok" },
  alertTextReminder: {
    id: "heating-alerts-banner.reminder",
    defaultMessage:
      "We noticed your home wasn't heating up as it should. Do you want to start troubleshooting?",
  },
  alertTextCurrentIssue: {
    id: "heating-alerts-banner.currentIssue",
    defaultMessage:
      "We noticed your home wasn't heating up as it should at {time}. Do you want to start troubleshooting?",
  },
  alertTextRecentIssue: {
    id: "heating-alerts-banner.recentIssue",
    defaultMessage:
      "We noticed an issue with your heating at {time}. We'll let you know when it happens again when your heating's on next.",
  },
  alertTextToday: {
    id: "heating-alerts-banner.today",
    defaultMessage:
      "We noticed an issue with your heating today at {time}. We’ll let you know if it happens again.",
  },
  alertTextYesterday: {
    id: "heating-alerts-banner.yesterday",
    defaultMessage:
      "We noticed an issue with your heating at {time} yesterday. We’ll let you know if it happens again.",
  },
  alertTextWeekday: {
    id: "heating-alerts-banner.weekday",
    defaultMessage:
      "We noticed an issue with your heating at {time} on {weekday}. We’ll let you know if it happens again.",
  },

  tcDescription: {
    id: "heating-alerts-tc.description",
    defaultMessage: "By turning on Heating Alerts you are agreeing to our Terms & Conditions.",
  },
  tcOpen: { id: "heating-alerts-tc.open", defaultMessage: "Read T&C's" },
  tcDismiss: { id: "heating-alerts-tc.dismiss", defaultMessage: "No, thanks" },
  tcAgree: { id: "heating-alerts-tc.agree", defaultMessage: "Agree" },
});
