/** The names under which analytics know the alarm's screens and what is done on them. */
export const eventScreens = {
  dashboardKeepward: "security.dashboard",
  settings: "security.settings",
} as const;

export const eventActions = { stopAlarm: "stopAlarm", emergency: "emergency" } as const;

/** The view that is recorded as a device's tile leads to its page. */
export const productScreen = (type: string) => `security.dashboard.${type}`;
