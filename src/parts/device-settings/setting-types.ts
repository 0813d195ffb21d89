const TYPES = [
  "BLUE_STATUS_LIGHT",
  "CAMERA_DETECTION",
  "CAMERA_DEVICE",
  "CAMERA_FITTING",
  "CAMERA_REBOOT",
  "CAMERA_RESET",
  "CAMERA_VIDEO",
  "CHANGE_WIFI",
  "DATA_SHARING",
  "DELETE",
  "DELETE_GROUP",
  "EDIT_GROUP",
  "EV_CHARGER",
  "EV_MY_VEHICLE",
  "EV_SCHEDULE",
  "EV_TARIFF",
  "GEOLOCATION",
  "HEATING_ALERTS",
  "HIGH_WATER_USAGE",
  "HOLIDAY_MODE",
  "HSG_ONBOARDING",
  "INFORMATION",
  "MIGRATE_TAVIK1",
  "MIMIC_MODE",
  "MOTION_DETECTION_LIGHT",
  "MULTI_PRODUCT_INFORMATION",
  "MULTI_PRODUCT_RENAME",
  "NOTIFICATIONS",
  "OPTIMUM_START",
  "REBOOT_HUB",
  "RENAME",
  "SCHEDULE_ASSIST",
  "SECURITY_TOGGLE",
  "SIRI_SHORTCUTS",
  "TAMPER_DETECTION",
  "TRV_AUTO_BOOST",
  "TRV_AUTO_BOOST_IN_HEATING",
  "TRV_CHILD_LOCK",
  "TRV_ORIENTATION",
] as const;

/** What can be set about a device. Some types are also capabilities, by which a device tells that it has the setting. */
export type SettingType = (typeof TYPES)[number];

/** Each type under its own name. */
export const settingTypes = Object.fromEntries(TYPES.map((type) => [type, type])) as {
  readonly [T in SettingType]: T;
};
