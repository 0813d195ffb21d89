/** Who has set the charge that the tank heats towards. */
export const targetChargeSources = { BOOST: "BOOST", SCHEDULE: "SCHEDULE" } as const;

// What the analytics call the pages of the tank, and what is done on them.

export const eventScreens = {
  CONTROL_SCREEN: "mixergy.control.controlscreen",
  OFFLINE_SCREEN: "mixergy.control.offline",
  SETTINGS: "mixergy.settings.settings",
} as const;

export const eventActions = { BOOST_SLIDER: "boostSlider", BOOST_CANCELLED: "boostCancelled" } as const;
