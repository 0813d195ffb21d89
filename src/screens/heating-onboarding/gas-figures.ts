import type { MessageDescriptor } from "@/texts/messages";
import { readNumber } from "@/texts/numbers";
import { checkMessages as messages } from "./tariff-messages";

type Doubt = "zero" | "low" | "high";

interface FigureRules {
  /** Between these nobody is asked. */
  least: number;
  most: number;
  questions: Record<Doubt, readonly [title: MessageDescriptor, ...bodies: MessageDescriptor[]]>;
}

/** What is asked of gas, and what about numbers that can't be right, or hardly. */
export const gasFigures = {
  unitRate: {
    least: 1,
    most: 50,
    questions: {
      zero: [messages.enterUnitRate, messages.nonZeroBody1, messages.nonZeroBody2],
      low: [messages.checkUnitRate, messages.lowUnitRateBody1, messages.lowUnitRateBody2],
      high: [messages.checkUnitRate, messages.highUnitRateBody1, messages.highUnitRateBody2],
    },
  },
  standingCharge: {
    least: 9,
    most: 99,
    questions: {
      zero: [messages.enterStandingCharge, messages.nonZeroBody1, messages.nonZeroBody2],
      low: [messages.checkStandingCharge, messages.lowStandingChargeBody1, messages.lowStandingChargeBody2],
      high: [
        messages.checkStandingCharge,
        messages.highStandingChargeBody1,
        messages.highStandingChargeBody2,
      ],
    },
  },
  annualConsumption: {
    least: 4000,
    most: 60_000,
    questions: {
      zero: [messages.enterAnnualConsumption, messages.nonZeroBody1, messages.nonZeroBody2],
      low: [
        messages.checkAnnualConsumption,
        messages.lowAnnualConsumptionBody1,
        messages.lowAnnualConsumptionBody2,
      ],
      high: [
        messages.checkAnnualConsumption,
        messages.highAnnualConsumptionBody1,
        messages.highAnnualConsumptionBody2,
      ],
    },
  },
} satisfies Record<string, FigureRules>;
export type GasFigure = keyof typeof gasFigures;

/** Nothing for a text that is no plain number. */
export const readFigure = (text: string) => (/^\d/.test(text) ? readNumber(text) : undefined);

/** What has to be asked about a number; nothing for an ordinary one. */
export function findDoubt(figure: GasFigure, value: number): Doubt | undefined {
  const { least, most } = gasFigures[figure];
  if (value === 0) return "zero";
  if (value < least) return "low";
  return value > most ? "high" : undefined;
}
