import { controlMessages } from "./messages";

// What the usage tab can show.

export const timeScales = { DAYS: "DAYS", WEEKS: "WEEKS", YEARS: "YEARS" } as const;
export type TimeScale = keyof typeof timeScales;
export const measurementTypes = { COMBINED: "COMBINED", SPLIT: "SPLIT" } as const;
export type MeasurementType = keyof typeof measurementTypes;

/** In the order of their switches. */
export const timeScaleOrder = Object.values(timeScales);
export const measurementTypeOrder = Object.values(measurementTypes);

/** Each with its name. */
export const selectorTimeScaleTypes = [
  { label: controlMessages.day, value: timeScales.DAYS },
  { label: controlMessages.week, value: timeScales.WEEKS },
  { label: controlMessages.year, value: timeScales.YEARS },
] as const;

/** What analytics call them. */
export const trackedTimeScales = { DAYS: "daily", WEEKS: "week", YEARS: "year" } as const;
export const trackedMeasurementTypes = { COMBINED: "combined", SPLIT: "energy" } as const;
