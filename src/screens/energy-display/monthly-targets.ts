import { DateTime } from "luxon";
import { now } from "@/phone/clock";

/** By how much of a mean month's energy each month needs, in per cent. */
export const SeasonalAdjustments = [
  { month: 0, electricity: 123, gas: 184 },
  { month: 1, electricity: 119, gas: 179 },
  { month: 2, electricity: 107, gas: 149 },
  { month: 3, electricity: 94, gas: 106 },
  { month: 4, electricity: 85, gas: 62 },
  { month: 5, electricity: 81, gas: 35 },
  { month: 6, electricity: 80, gas: 26 },
  { month: 7, electricity: 81, gas: 26 },
  { month: 8, electricity: 89, gas: 40 },
  { month: 9, electricity: 101, gas: 86 },
  { month: 10, electricity: 116, gas: 141 },
  { month: 11, electricity: 126, gas: 173 },
] as const;

export const getPresentYear = () => new Date(now()).getFullYear();

/** What each month may cost, in pounds, so that the year costs as much as is wanted. */
export function findMonthlyTargets(yearBudget: number, isGas: boolean, year: number): number[] {
  const { daysInYear } = DateTime.utc(year);
  return SeasonalAdjustments.map(({ month, gas, electricity }) => {
    const { daysInMonth = 0 } = DateTime.utc(year, month + 1);
    const weight = isGas ? gas : electricity;
    return Math.round((yearBudget * daysInMonth * weight) / (daysInYear * 100));
  });
}
