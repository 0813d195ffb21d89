import { typeNames } from "@/nodes/profile";

// The names under which analytics know the boiler monitor.

/** What users do with the smaller editions. */
export const trackingEvents = {
  TAP_HSG_DASHBOARD_CELL: "tapHeatSage",
  CURRENT_INSIGHTS_DAY: "tapViewDay",
  CURRENT_INSIGHTS_WEEK: "tapViewWeek",
  CURRENT_INSIGHTS_MONTH: "tapViewMonth",
  NEXT_INSIGHTS_DAY: "Day",
  NEXT_INSIGHTS_WEEK: "Week",
  NEXT_INSIGHTS_MONTH: "Month",
  NOTIFICATION_UPDATE: "preferenceUpdate",
  TROUBLESHOOTING_EXIT: "exitTroubleshooting",
  TROUBLESHOOTING_BOOK_ONLINE: "tapBookOnline",
  START_CHANGE_WIFI: "startChangeWifi",
  WIFI_FAILURE_BLUETOOTH: "bluetoothFailed",
  WIFI_FAILURE_PASSWORD: "incorrectPassword",
  WIFI_FAILURE: "connectionError",
} as const;

const screen = <Name extends string>(name: Name) => `${typeNames.HEAT_SAGE}.${name}` as const;

export const trackingScreenNames = {
  DASHBOARD: screen("dashboard"),
  DASHBOARD_USAGE: screen("dashboard.usage"),
  DASHBOARD_EVENTS: screen("dashboard.events"),
  NOTIFICATIONS: screen("settings.notifications"),
  INTRO: screen("intro"),
  INTRO_NOTIFICATIONS: screen("intro.notifications"),
  HOW_IT_WORKS: screen("howItWorks"),
  TROUBLESHOOT: screen("issueDetected.troubleshoot"),
  BOOK_ENGINEER: screen("issueDetected.bookEngineer"),
  SETTINGS_WIFI: screen("settings.change_wifi"),
  SETTINGS_WIFI_SUCCESS: screen("settings.change_wifi.success"),
  SETTINGS_WIFI_FAILURE: screen("settings.change_wifi.failure"),
} as const;

/** The screens of the full edition. */
export const trackingScreens = {
  onboardingIntro1: "heatSagefull.intro",
  onboardingIntro2: "heatSagefull.intro2",
  onboardingIntro3: "heatSagefull.intro3",
  onboardingComplete: "heatSagefull.intro.complete",
  onboardingNotifications: "heatSagefull.notifications",
  dashboardEvents: "heatSagefull.dashboard.events",
  zevAlert: "heatSagefull.zevalert",
  startTroubleshooting: "heatSagefull.issueDetected.troubleshoot",
  energyUsageGraphs: "heatSagefull.usage",
  settings: "heatSagefull.settings",
  howItWorks: "heatSagefull.howitworks",
} as const;

/** What users do there. */
export const trackingActions = {
  zevAlertOptOut: "ZEVOptOut",
  onboardingNotificationsSet: "preferenceUpdate",
  tsStartContactQJ: "contactQJ",
  tsOutcomeEngineerNeeded: "outcome.engineer_needed",
  tsOutcomeSmellGas: "outcome.smellgas",
  tsOutcomeEngineerInHome: "outcome.engineer_inhome",
  tsOutcomeOutOfCredits: "outcome.outofcredits",
  tsOutcomeGasSupplier: "outcome.gassupplier",
  tsOutcomeContactQJ: "outcome.contactQJ",
  tsOutcomeSelfFix: "outcome.self_fix",
  usageViewChange: "viewChange",
} as const;
