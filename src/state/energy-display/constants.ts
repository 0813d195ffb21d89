import { defineMessages } from "@/texts/messages";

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

const messages = defineMessages({
  day: { id: "energy-display.period.day.short", defaultMessage: "D" },
  week: { id: "energy-display.period.week.short", defaultMessage: "W" },
  month: { id: "energy-display.period.month.short", defaultMessage: "M" },
  year: { id: "energy-display.period.year.short", defaultMessage: "Y" },
});

/** The periods, in the order of their switch. */
export const timeSelectorViewTypes = [
  { label: messages.day, value: Periods.DAY },
  { label: messages.week, value: Periods.WEEK },
  { label: messages.month, value: Periods.MONTH },
  { label: messages.year, value: Periods.YEAR },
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
