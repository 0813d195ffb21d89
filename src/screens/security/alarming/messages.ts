import { defineMessages } from "@/texts/messages";

export const messages = defineMessages({
  securityDashboardAlarmHeaderTitle: {
    id: "security-dashboard.alarm.title",
    defaultMessage: "Your alarm is going off",
  },
  securityDashboardAlarmSOSHeaderTitle: {
    id: "security-dashboard.alarm.sos.title",
    defaultMessage: "SOS alarm",
  },
  securityDashboardAlarmHeaderSubtitle: {
    id: "security-dashboard.alarm.subtitle",
    defaultMessage: "{events, plural, =0 {No events yet} one {# event so far} other {# events so far}}",
  },
  securityDashboardAlarmSOSHeaderSubTitle: {
    id: "security-dashboard.alarm.sos.subtitle",
    defaultMessage: "Somebody at home has called for help",
  },
  securityDashboardFooterStopAlarmButton: {
    id: "security-dashboard.alarm.stop",
    defaultMessage: "Stop alarm",
  },
  securityDashboardFooterStopSOSButton: {
    id: "security-dashboard.alarm.sos.stop",
    defaultMessage: "Stop SOS",
  },
  securityDashboardFooterEmergencyButton: {
    id: "security-dashboard.alarm.emergency",
    defaultMessage: "Emergency",
  },
  securityDashboardStopAlarmActivitySheetContent: {
    id: "security-dashboard.alarm.stop.content",
    defaultMessage: "The sirens fall silent, and Keepward goes to Home.",
  },
  securityDashboardStopConfirmButton: {
    id: "security-dashboard.alarm.stop.confirm",
    defaultMessage: "Yes, stop it",
  },
  securityDashboardStopDenyButton: {
    id: "security-dashboard.alarm.stop.deny",
    defaultMessage: "No, let it go on",
  },
  emergencyHint: {
    id: "security-dashboard.alarm.emergency.hint",
    defaultMessage: "Double tap to call the emergency services",
  },
});
