/** Those that any device may name among its capabilities, in the order of their rows. */
export const capabilitySettings = [
  "INFORMATION",
  "RENAME",
  "GEOLOCATION",
  "HOLIDAY_MODE",
  "MIMIC_MODE",
  "NOTIFICATIONS",
  "CHANGE_WIFI",
  "HIGH_WATER_USAGE",
  "DATA_SHARING",
  "TAMPER_DETECTION",
  "BLUE_STATUS_LIGHT",
  "SECURITY_TOGGLE",
  "REBOOT_HUB",
  "MIGRATE_TAVIK1",
  "HSG_ONBOARDING",
  "DELETE",
] as const;

/** Those that stand only in lists made for one kind of device, such as those in `screens/device-settings/device-lists.ts`. */
const ownListSettings = [
  "CAMERA_DETECTION",
  "CAMERA_DEVICE",
  "CAMERA_FITTING",
  "CAMERA_REBOOT",
  "CAMERA_RESET",
  "CAMERA_VIDEO",
  "DELETE_GROUP",
  "EDIT_GROUP",
  "EV_CHARGER",
  "EV_MY_VEHICLE",
  "EV_SCHEDULE",
  "EV_TARIFF",
  "HEATING_ALERTS",
  "MOTION_DETECTION_LIGHT",
  "MULTI_PRODUCT_INFORMATION",
  "MULTI_PRODUCT_RENAME",
  "OPTIMUM_START",
  "SCHEDULE_ASSIST",
  "SIRI_SHORTCUTS",
  "TRV_AUTO_BOOST",
  "TRV_AUTO_BOOST_IN_HEATING",
  "TRV_CHILD_LOCK",
  "TRV_ORIENTATION",
] as const;

const TYPES = [...capabilitySettings, ...ownListSettings];

/** What can be set about a device. */
export type SettingType = (typeof TYPES)[number];

/** Each type under its own name. */
export const settingTypes = Object.fromEntries(TYPES.map((type) => [type, type])) as {
  readonly [T in SettingType]: T;
};
