export type HeatingStatus = "PREHEATING" | "FROST" | "HEATING" | "HEATING_REACHED" | "OFF";

/** Why a thermostat heats or rests, as the home reports it. */
export const OperatingStateReason = {
  NORMAL: "NORMAL",
  SCHEDULE: "SCHEDULE",
  OPTIMUM_START: "OPTIMUM_START",
  BM_INTERLOCK: "BM_INTERLOCK",
  BOOST: "BOOST",
  RULE_TRIGGERED_BOOST: "RULE_TRIGGERED_BOOST",
  TARGET_INCREASED_ABOVE_AMBIENT_IN_MANUAL: "TARGET_INCREASED_ABOVE_AMBIENT_IN_MANUAL",
  SCHEDULE_OVERRIDE: "SCHEDULE_OVERRIDE",
  NONE: "NONE",
  AMBIENT_FALLEN_BELOW_TARGET: "AMBIENT_FALLEN_BELOW_TARGET",
} as const;

/** What heat on demand can be set to. */
export const autoboostValues = { ENABLED: "ENABLED", DISABLED: "DISABLED" } as const;

/** How far a new heating zone is set up. */
export const initialisedStatusValues = {
  NOT_INITIALISED: "NOT_INITIALISED",
  INITIALISING: "INITIALISING",
  INITIALISED: "INITIALISED",
  FAILED_TO_INITIALISE: "FAILED_TO_INITIALISE",
} as const;

/** Whether a zone can heat. */
export const deviceStatus = { FAILURE: "FAILURE", NORMAL: "NORMAL" } as const;
export const HEATING_STATUS_FAILURE = deviceStatus.FAILURE;
/** What a thermostat that hangs on the wall no more gives as its fault. */
export const BACKPLATE_REMOVED = "BACKPLATE_REMOVED";

export const DEFAULT_TARGET = 20;
export const BOOST_DEFAULT_TARGET = 22;
export const BOOST_DEFAULT_TIME_MINUTES = 60;
export const BOOST_TEMPERATURE_INCREMENT = 0.5;
export const MIN_TEMPERATURE_CELSIUS = 5;
export const MAX_TEMPERATURE_CELSIUS = 32;
export const FROST_PROTECTION_TEMPERATURE = 7;
/** The target that stands for "off". */
export const HEATING_OFF_TARGET = 1;
/** The target of an event that only protects against frost. */
export const FROST_VALUE = HEATING_OFF_TARGET;

/** What can be chosen, in °C, the lowest first. */
export const temperatureValues: readonly number[] = Array.from(
  { length: (MAX_TEMPERATURE_CELSIUS - MIN_TEMPERATURE_CELSIUS) / BOOST_TEMPERATURE_INCREMENT + 1 },
  (_, index) => MIN_TEMPERATURE_CELSIUS + index * BOOST_TEMPERATURE_INCREMENT,
);

/** The names under which analytics know the heating screens. */
export const trackingScreenNames = {
  HEATING_CONTROL: "heating.control",
  HEATING_SCHEDULE: "heating.schedule",
  HEATING_MY_ACTIONS: "heating.myActions",
  HEATING_SETTINGS: "heating.settings",
  HEATING_SETTINGS_READYBY: "heating.settings.readyby",
} as const;

export const trackingEvents = {
  CHANGE_MODE_MANUAL: "changeModeManual",
  CHANGE_MODE_SCHEDULE: "changeModeSchedule",
  CHANGE_MODE_OFF: "changeModeOff",
  SET_TEMPERATURE: "setTemperature",
  CHANGE_SCHEDULE: "changeSchedule",
  BOOST_HEATING: "boostHeating",
  SET_HEATING_BOOST_DURATION: "setHeatingBoostDuration",
  NEXT_SCHEDULE_EVENT: "nextScheduleEvent",
  ENABLE_READYBY: "enableReadyby",
} as const;
