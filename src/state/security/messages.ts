import { defineMessages } from "@/texts/messages";

export const messages = defineMessages({
  modeNotTaken: {
    id: "security.mode-not-taken",
    defaultMessage: "Your alarm hasn't changed its mode as you wanted. Please check it.",
  },
  modeNotTakenIn: {
    id: "security.mode-not-taken-in",
    defaultMessage: "The alarm of {home} hasn't changed its mode as you wanted. Please check it.",
  },
  deviceNotAdded: {
    id: "security.device-not-added",
    defaultMessage: "This device can't be added to your alarm right now. Please try again.",
  },
  respondWithSettingsUpdatedToast: {
    id: "security.respond-with.settings-updated",
    defaultMessage: "Settings updated",
  },
  securityReportDownloadAllNoRecordingsAvailableToast: {
    id: "security-report.download-all.no-recordings",
    defaultMessage: "There are no recordings of this alarm.",
  },
  securityReportDownloadAllDownloadedOneOf: {
    id: "security-report.download-all.one-of",
    defaultMessage: "{n} of {count} recordings downloaded",
  },
  securityReportDownloadAllCompletedToast: {
    id: "security-report.download-all.completed",
    defaultMessage: "All recordings are among your downloads.",
  },
});

/** By what `getEmergency` tells. */
export const emergencyMessages = defineMessages({
  alarm: { id: "security.emergency.alarm", defaultMessage: "Your alarm is going off" },
  sos: { id: "security.emergency.sos", defaultMessage: "Somebody at home has called for help" },
  grace: { id: "security.emergency.grace", defaultMessage: "Your alarm is about to go off" },
  open: { id: "security.emergency.open", defaultMessage: "Go to the alarm" },
});
