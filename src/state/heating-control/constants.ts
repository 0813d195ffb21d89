export type HeatingStatus = "PREHEATING" | "FROST" | "HEATING" | "HEATING_REACHED" | "OFF";

export const DEFAULT_TARGET = 20;
export const BOOST_DEFAULT_TARGET = 22;
export const BOOST_DEFAULT_TIME_MINUTES = 60;
export const MIN_TEMPERATURE_CELSIUS = 5;
export const MAX_TEMPERATURE_CELSIUS = 32;
export const FROST_PROTECTION_TEMPERATURE = 7;
/** The target that stands for "off". */
export const HEATING_OFF_TARGET = 1;

/** What can be chosen, in °C: half degrees, the lowest first. */
export const temperatureValues: readonly number[] = Array.from(
  { length: (MAX_TEMPERATURE_CELSIUS - MIN_TEMPERATURE_CELSIUS) * 2 + 1 },
  (_, index) => MIN_TEMPERATURE_CELSIUS + index / 2,
);
