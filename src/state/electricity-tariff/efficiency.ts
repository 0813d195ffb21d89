import type { MessageDescriptor } from "@/texts/messages";
import { efficiencyMessages as messages } from "./efficiency-messages";

// How far a car goes with its electricity.

export const EV_EFFICIENCY_UNITS = { MI_KWH: "MI_KWH", WH_MI: "WH_MI", KWH_100MI: "KWH_100MI" } as const;
export const efficiencyUnitsArray = Object.values(EV_EFFICIENCY_UNITS);
export const DEFAULT_EV_EFFICIENCY_UNIT = EV_EFFICIENCY_UNITS.MI_KWH;

/** The same cars, in each unit. */
export const minValidUnitRanges = [1.5, 200, 20];
export const maxValidUnitRanges = [5, 667, 66.7];

/** How many of each unit's amounts make one mile a kWh, or the other way round. */
const conversions: Record<string, (value: number) => number> = {
  "0-1": (value) => 1000 / value,
  "0-2": (value) => 100 / value,
  "1-0": (value) => 1000 / value,
  "1-2": (value) => value / 10,
  "2-0": (value) => 100 / value,
  "2-1": (value) => value * 10,
};
/** The units go by their places. */
export function convertEfficiencyUnits(value: number | string, from: number, to: number): number {
  const amount = Number.parseFloat(String(value));
  return conversions[`${from}-${to}`]?.(amount) ?? amount;
}

/** Rounded to one decimal, without a zero at its end; empty for no number. */
export const format1decimalString = (value?: number) => (value ? String(Math.round(value * 10) / 10) : "");

export const onlyDecimalNumbers = (text = "") => text.replace(/[^\d.,]/g, "");

export const isEmptyObj = (value?: object) => Object.keys(value ?? {}).length === 0;

/** Nothing for an efficiency that a car can have. */
export function getValidationErrorMessage({
  efficiency,
  selectedIndex,
}: {
  efficiency: number | string;
  selectedIndex: number;
}): MessageDescriptor | undefined {
  const [min = 0, max = 0] = [minValidUnitRanges[selectedIndex], maxValidUnitRanges[selectedIndex]];
  const value = Number(efficiency);
  return value >= min && value <= max ? undefined : { ...messages.unitValidation, values: { min, max } };
}
