/** Alerts that their owner dismisses later, or that only some banners show. */
export const HUB_OFFLINE_ALERT_ID = "HUB_OFFLINE_ALERT";
/** The alarm goes off, or somebody calls for help. */
export const EMERGENCY_ALERT_ID = "EMERGENCY_ALERT";
export const SERVICE_OUTAGE_ALERT_ID = "SERVICE_OUTAGE_ALERT";
/** The home can't be read. What else is open has nothing to do with that. */
export const REFRESH_FAILED_ALERT_ID = "REFRESH_FAILED_ALERT";
export const MY_ACCOUNT_ALERT_ID = "MY_ACCOUNT_ALERT_ID";
export const LEAK_SENSOR_LOW_FLOW_FEATURE_ALERT = "LEAK_SENSOR_LOW_FLOW_FEATURE_ALERT";
export const BACKPLATE_REMOVED_ALERT_ID = "BACKPLATE_REMOVED_ALERT";
export const END_MOUNTING_INFO_ALERT_ID = "END_MOUNTING_INFO";
export const FIND_TRV_CONTROL_FAILURE = "FIND_TRV_CONTROL_FAILURE";
/** Why a new hub couldn't join the account. */
export const INSTALL_HUB_ALERT_ID = "INSTALL_HUB_ALERT";
/** What keeps a home from moving to another hub. */
export const HUB_MIGRATION_ALERT_ID = "HUB_MIGRATION_ALERT";
/** The replacement of a thermostat was interrupted. */
export const UNFINISHED_UPGRADE_ALERT_ID = "UNFINISHED_UPGRADE_ALERT";
export const SAVE_FAILED = "SAVE_FAILED";
export const SUCCESS = "SUCCESS";
export const HEATING_ADVANCE_SUCCESS_ALERT_ID = "HEATING_ADVANCE_SUCCESS";
export const JOIN_ZONE_FAILURE_ALERT_ID = "JOIN_ZONE_FAILURE";
export const HEATING_FAILURE_ALERT_ID = "HEATING_FAILURE_ALERT";
export const MIXERGY_COULD_NOT_UPDATE = "MIXERGY_COULD_NOT_UPDATE";
export const QUENTA_SENSORS_FIRST_TIME_UNMUTE_DONE = "QUENTA_SENSORS_FIRST_TIME_UNMUTE_DONE";
export const GET_HEATING_HISTORY_ALERT_ID = "GET_HEATING_HISTORY_ALERT_ID";
export const SCHEDULE_ASSIST_CALCULATING_ERROR_ALERT_ID = "SCHEDULE_ASSIST_CALCULATING_ERROR_ALERT_ID";

/** What the dashboard shows besides the generic alerts, in all its forms. */
export const DASHBOARD_ALERTS = [
  EMERGENCY_ALERT_ID,
  HUB_OFFLINE_ALERT_ID,
  LEAK_SENSOR_LOW_FLOW_FEATURE_ALERT,
  MY_ACCOUNT_ALERT_ID,
  REFRESH_FAILED_ALERT_ID,
  SERVICE_OUTAGE_ALERT_ID,
  UNFINISHED_UPGRADE_ALERT_ID,
];

/** What set-ups tell of their own steps. All of their pages show it. */
export const SET_UP_ALERTS = [
  INSTALL_HUB_ALERT_ID,
  HUB_MIGRATION_ALERT_ID,
  END_MOUNTING_INFO_ALERT_ID,
  FIND_TRV_CONTROL_FAILURE,
  JOIN_ZONE_FAILURE_ALERT_ID,
];
