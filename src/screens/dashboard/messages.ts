import { defineMessages } from "@/texts/messages";

export const dashboardMessages = defineMessages({
  now: { id: "dashboard.list.now", defaultMessage: "Now" },
  offline: { id: "dashboard.list.offline", defaultMessage: "Offline" },
  manual: { id: "dashboard.list.manual", defaultMessage: "Manual" },
  schedule: { id: "dashboard.list.schedule", defaultMessage: "Schedule" },
  boost: { id: "dashboard.list.boost", defaultMessage: "Boost" },
  off: { id: "dashboard.list.off", defaultMessage: "Off" },
  on: { id: "dashboard.list.on", defaultMessage: "On" },
  loading: { id: "dashboard.list.loading", defaultMessage: "Loading your home" },
  notLoaded: { id: "dashboard.list.not-loaded", defaultMessage: "We couldn't reach your home" },
  tryAgain: { id: "dashboard.list.try-again", defaultMessage: "Try again" },
  empty: { id: "dashboard.list.empty", defaultMessage: "There are no devices in this home yet" },
  logOut: { id: "dashboard.log-out", defaultMessage: "Log out" },
});
