/** What switching the alerts on chooses. */
export const defaultOptions = { push: true, email: false, sms: false } as const;

// For the analytics.

export const trackingScreens = {
  dashboardMordell: "dashboard.Mordell",
  dashboardList: "dashboard.List",
  heatingControl: "heating.control",
  heatingControlAlert: "heating.control.alert",
  troubleshooting: "heating.alert.troubleshoot",
  notifications: "heating.alerts.notifications",
} as const;

export const trackingActions = {
  tapHeatingWithAlert: "tapHeatingWithAlert",
  screenView: "screenView",
  tapHeatingAlert: "tapHeatingAlert",
  tapTroubleshooting: "tapTroubleshooting",
  tapRemindLater: "tapRemindLater",
  ignore: "ignore",
  backQuit: "backQuit",
  inactiveQuit: "inactiveQuit",
  outcome: "outcome",
  tapBookEngineer: "tapBookEngineer",
  preferenceUpdate: "preferenceUpdate",
} as const;

/** Events that are sent only once for each alert. */
export const uniqueTrackingActions = {
  uniqueHeatingAlertTriggered: "uniqueHeatingAlertTriggered",
  uniqueTapHeatingAlert: "uniqueTapHeatingAlert",
  uniqueTapTroubleshooting: "uniqueTapTroubleshooting",
  uniqueTapRemindLater: "uniqueTapRemindLater",
} as const;
export type UniqueAction = keyof typeof uniqueTrackingActions;

/** The events that have one beside them. */
export const uniqueTrackingActionsMap: Record<string, UniqueAction | undefined> = {
  screenView: "uniqueHeatingAlertTriggered",
  tapHeatingAlert: "uniqueTapHeatingAlert",
  tapTroubleshooting: "uniqueTapTroubleshooting",
  tapRemindLater: "uniqueTapRemindLater",
};
