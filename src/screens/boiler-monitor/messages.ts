import { defineMessages } from "@/texts/messages";

export const closureMessages = defineMessages({
  title: { id: "heat-sage-closure.title", defaultMessage: "Important message" },
  note: {
    id: "heat-sage-closure.note",
    defaultMessage: "Your boiler monitoring device is now switched off",
  },
  description1: {
    id: "heat-sage-closure.description1",
    defaultMessage:
      "You can be one of the first to benefit from a cost-free upgrade to the new Boiler Monitoring device",
  },
  description2: {
    id: "heat-sage-closure.description2",
    defaultMessage:
      "If you're an existing CoverPlan customer, there's nothing you need to do. Kelvane Energy will be in contact with you soon to arrange a convenient date for you",
  },
  description3: {
    id: "heat-sage-closure.description3",
    defaultMessage:
      "If you would like to remove the Boiler Monitoring device from your Corvel app, click the button below:",
  },
  button: { id: "heat-sage-closure.button", defaultMessage: "Remove Heat Sage device" },
});

export const fullEditionMessages = defineMessages({
  usageTitle: { id: "heat-sage-full.usage.title", defaultMessage: "Usage" },
  eventLogTitle: { id: "heat-sage-full.event-log.title", defaultMessage: "Event log" },
  issueResolved: { id: "heat-sage-full.issue-resolved", defaultMessage: "Issue Resolved" },
  faultNameIssueDetected: {
    id: "heat-sage-full.fault-name-issue-detected",
    defaultMessage: "{name} issue detected",
  },
  faultNameIssue: { id: "heat-sage-full.fault-name-issue", defaultMessage: "{name} issue" },
  tapForMoreInfo: { id: "heat-sage-full.tap-for-info", defaultMessage: "Tap for more information" },
  engineerBooked: { id: "heat-sage-full.engineer-booked", defaultMessage: "Engineer booked" },
  getStarted: { id: "heat-sage-full.get-started", defaultMessage: "Get started with HSG" },
  remindMe: { id: "heat-sage-full.remind-me", defaultMessage: "Remind me how it works" },
  systemCheck: { id: "heat-sage-full.system-check", defaultMessage: "Checking your boiler" },
  systemCheckText: {
    id: "heat-sage-full.system-check.text",
    defaultMessage: "This takes about 5 minutes",
  },
  noEvents: {
    id: "heat-sage-full.event-log.empty",
    defaultMessage: "Your boiler monitor hasn't found any issues yet.",
  },
});
