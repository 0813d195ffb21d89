/** Where tips point: each is the id of an element that a screen has marked. */
export const targets = {
  modeChange: "mode-change",
  devicesTab: "security-dashboard-tab.tab-bar-guide.0",
  timelineTab: "security-dashboard-tab.tab-bar-guide.1",
  sosButton: "sos-button",
  menu: "menu",
  modeSettings: "mode-settings",
  efficiency: "efficiency",
  fullUsage: "hsg-full-usage",
} as const;

const { modeChange, devicesTab, timelineTab, menu, modeSettings, efficiency, fullUsage } = targets;

export const guideIds = {
  security: "security",
  securityWithoutCamera: "securityWithoutCamera",
  heatPumpDayChart: "heatPumpDayChart",
  hsgFullUsage: "hsgFullUsageGuide",
} as const;

/** The targets of each tour, in the order in which the user is led to them. */
export const guides: Record<string, readonly string[] | undefined> = {
  [guideIds.security]: [modeChange, devicesTab, timelineTab, menu, modeSettings],
  // Also for users who may not change the modes, so the way to their settings isn't part of it.
  [guideIds.securityWithoutCamera]: [modeChange, devicesTab, timelineTab, menu],
  [guideIds.heatPumpDayChart]: [efficiency],
  [guideIds.hsgFullUsage]: [fullUsage],
};

/** Who has seen one tour of a group has seen them all. */
export const guideGroups: readonly (readonly string[])[] = [Object.values(guideIds)];
