import type { SecurityMode } from "@/nodes/alarm/security-state";

/** The names under which analytics know the alarm's screens and what is done on them. */
export const eventScreens = {
  report: "security.report",
  dashboardKeepward: "security.dashboard",
  settings: "security.settings",
  settingsMode: "security.settings.mode",
  settingsModeHome: "security.settings.mode.home",
  settingsModeSleep: "security.settings.mode.sleep",
  settingsModeAway: "security.settings.mode.away",
  settingsSOS: "security.settings.sos",
} as const;

export const eventActions = {
  stopAlarm: "stopAlarm",
  emergency: "emergency",
  multiTriggerEnabled: "multiTriggerEnabled",
} as const;

/** The settings of each mode that has some. */
export const securityModeToScreenMap: Partial<Record<SecurityMode, string>> = {
  home: eventScreens.settingsModeHome,
  asleep: eventScreens.settingsModeSleep,
  away: eventScreens.settingsModeAway,
};
export const getModeSettingsEventScreen = (mode: SecurityMode) =>
  securityModeToScreenMap[mode] ?? eventScreens.settingsMode;

/** The view that is recorded as a device's tile leads to its page. */
export const productScreen = (type: string) => `security.dashboard.${type}`;
