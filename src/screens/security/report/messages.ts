import { defineMessages } from "@/texts/messages";

export const messages = defineMessages({
  securityDetailReportTitle: { id: "security-report.title", defaultMessage: "Alarm report" },
  securityDetailOngoingReportTitle: {
    id: "security-report.title.ongoing",
    defaultMessage: "Your alarm is going off",
  },
  securityDetailOngoingSOSReportTitle: {
    id: "security-report.title.ongoing-sos",
    defaultMessage: "SOS alarm",
  },
  downloadAll: { id: "security-report.download-all", defaultMessage: "Download all recordings" },
  notifiedTitle: { id: "security.report.notified-people.title", defaultMessage: "Notified" },
  empty: { id: "security-report.empty", defaultMessage: "Your devices haven't noticed anything." },
  notLoaded: {
    id: "security-report.not-loaded",
    defaultMessage: "This report couldn't be read.",
  },
});

/** What a device has noticed during an alarm. */
export const eventMessages = defineMessages({
  contactSensorOpen: { id: "security-report.contact-sensor-opened", defaultMessage: "{name} - open" },
  openFor: { id: "security-report.open-for", defaultMessage: "Open for {duration}" },
  stillOpen: { id: "security-report.still-open", defaultMessage: "Still open" },
  closed: { id: "security-report.closed", defaultMessage: "Closed" },
  motion: { id: "security-report.motion", defaultMessage: "Motion" },
  motionFor: { id: "security-report.motion-for", defaultMessage: "Motion for {duration}" },
  motionNow: { id: "security-report.motion-now", defaultMessage: "Motion now" },
  motionEnded: { id: "security-report.motion-ended", defaultMessage: "No more motion" },
});
