/** The value of each name is the name. */
export const CAD_METER_TYPES = { ELECTRICITY: "ELECTRICITY", GAS: "GAS" } as const;
export type MeterType = keyof typeof CAD_METER_TYPES;

/** How far the figures of a meter can be trusted. */
export const ELEMENT_VALIDITY = { VALID: "VALID", INVALID: "INVALID", MISSING: "MISSING" } as const;
export type ElementValidity = keyof typeof ELEMENT_VALIDITY;

export const Periods = { DAY: "DAY", WEEK: "WEEK", MONTH: "MONTH", YEAR: "YEAR" } as const;
export type PeriodType = keyof typeof Periods;

/** What the figures of a meter are about: money or energy. */
export const typeViewTypes = { GBP: "GBP", KWH: "KWH" } as const;
export type Unit = keyof typeof typeViewTypes;

/** The periods, in the order of their switch. */
export const timeSelectorViewTypes = [
  { label: "D", value: Periods.DAY },
  { label: "W", value: Periods.WEEK },
  { label: "M", value: Periods.MONTH },
  { label: "Y", value: Periods.YEAR },
] as const;
export const typeSelectorViewTypes = [
  { label: "£", value: typeViewTypes.GBP },
  { label: "kWh", value: typeViewTypes.KWH },
] as const;

// For the analytics.

export const screenIds = {
  ELECTRICITY: "CAD.status.electricity",
  GAS: "CAD.status.gas",
} as const satisfies Record<MeterType, string>;
export const eventIds = {
  tapDayView: "tapDayView",
  tapWeekView: "tapWeekView",
  tapMonthView: "tapMonthView",
  tapYearView: "tapYearView",
  tapCostView: "tapCostView",
  tapKwhView: "tapKwhView",
  tapPrevious: "tapPrevious",
  tapNext: "tapNext",
} as const;
