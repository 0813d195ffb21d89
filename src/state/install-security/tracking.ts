// The names under which analytics know the set-up of devices for the alarm.

export const screenIds = {
  keypad: "keepward.install.keypad",
  motionSensor: "keepward.install.motion-sensor",
  pfSensor: "keepward.install.pet-friendly-sensor",
  contactSensor: "keepward.install.contact-sensor",
  signalBooster: "keepward.install.signal-booster",
  plug: "keepward.install.plug",
  bulb: "keepward.install.bulb",
} as const;

export const eventIds = { roomSelected: "roomSelected" } as const;

export const eventScreens = {
  install: "keepward.install",
  locationCheck: "keepward.install.location-check",
  proInstallCheck: "keepward.install.pro-install-check",
  devicesList: "keepward.install.devices-list",
  existingDevicesList: "keepward.install.existing-devices-list",
} as const;

export const eventActions = {
  wrongLocation: "wrongLocation",
  tapYes: "tapYes",
  tapInstallMyself: "tapInstallMyself",
  tapBuyNow: "tapBuyNow",
  installKeepwardProduct: "installKeepwardProduct",
  keepwardProductInstalled: "keepwardProductInstalled",
  finishSetUp: "finishSetUp",
} as const;

export const keepwardInstallationType = { NEW: "NEW", EXISTING: "EXISTING" } as const;
