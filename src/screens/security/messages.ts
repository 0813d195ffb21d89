import { defineMessages } from "@/texts/messages";

export const messages = defineMessages({
  tabDashboard: { id: "security-dashboard.tab.dashboard", defaultMessage: "Devices" },
  tabEvemts: { id: "security-dashboard.tab.events", defaultMessage: "Timeline" },
  notLoaded: {
    id: "security-dashboard.not-loaded",
    defaultMessage: "Your alarm couldn't be read.",
  },
  noAlarm: {
    id: "security-dashboard.no-alarm",
    defaultMessage: "This home has no alarm yet.",
  },
});

export const headerMessages = defineMessages({
  hubOfflineStatus: { id: "security-dashboard.header-offline.status", defaultMessage: "Hub offline" },
  hubOfflineStatusSubtitle: {
    id: "security-dashboard.header-offline.status.subtitle",
    defaultMessage: "Go to troubleshooting >",
  },
  retrievingDataSubtitle: {
    id: "security-dashboard.header-retrieving.status.subtitle",
    defaultMessage: "Retrieving data",
  },
  deactivatingSubtitle: {
    id: "security-dashboard.header.deactivating.subtitle",
    defaultMessage: "Deactivating...",
  },
  changeHint: {
    id: "security-dashboard.header.change.hint",
    defaultMessage: "Double tap to change the mode",
  },
  chooseHint: {
    id: "security-dashboard.header.choose.hint",
    defaultMessage: "Double tap to choose this mode",
  },
  keepHint: { id: "security-dashboard.header.keep.hint", defaultMessage: "Double tap to keep this mode" },
  arming: { id: "security-dashboard.header.arming", defaultMessage: "{mode}: arming" },
  cancelArming: { id: "security-dashboard.header.arming.cancel", defaultMessage: "Cancel" },
  triggered: { id: "security-dashboard.header.triggered", defaultMessage: "The alarm is about to sound" },
  stopTriggered: { id: "security-dashboard.header.triggered.stop", defaultMessage: "Stop the alarm" },
  notLoaded: { id: "security-dashboard.header.not-loaded", defaultMessage: "Keepward can't be reached" },
});

/** What the alarm does in each mode, under the mode's name. */
export const stateMessages = defineMessages({
  armed: { id: "security-dashboard.state.armed", defaultMessage: "Alarm on" },
  quiet: { id: "security-dashboard.state.quiet", defaultMessage: "Alarm off" },
  unarmed: { id: "security-dashboard.state.unarmed", defaultMessage: "Disarmed" },
});

export const modeMessages = defineMessages({
  home: { id: "security.mode.home", defaultMessage: "Home" },
  away: { id: "security.mode.away", defaultMessage: "Away" },
  sleep: { id: "security.mode.sleep", defaultMessage: "Sleep" },
  sos: { id: "security.mode.sos", defaultMessage: "SOS" },
  unarmed: { id: "security.mode.unarmed", defaultMessage: "Disarmed" },
});
