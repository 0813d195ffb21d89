import { DateTime } from "luxon";
import { electricityMeterReaders } from "@/nodes/energy/readers";
import type { Node } from "@/nodes/types";
import { ELEMENT_VALIDITY, type ElementValidity } from "./constants";

// What a meter tells of its budget. Both kinds of meter tell it in the same way.

type Moment = string | number;

export interface BudgetReading {
  id?: string;
  /** When it was last changed. */
  budgetToC: Moment;
  /** Of a year, in pounds. */
  costAmountGBP: number;
  elementValidity: ElementValidity;
  lastUpdated: Moment;
}

/** How long a budget that was asked for stands in for the one that the platform reports. */
const LONGEST_REPORT = 2 * 60_000;

const toTime = (moment: Moment, zone: string) =>
  (typeof moment === "number"
    ? DateTime.fromMillis(moment, { zone })
    : DateTime.fromISO(moment, { zone })
  ).toMillis();

export function extractBudget(node: Node | undefined, now: number, timezone: string): BudgetReading {
  const budget = electricityMeterReaders.yearlyBudget(node?.featureAttributes) ?? {};
  const { budgetTargetToC, costAmountGBPTarget: target, costAmountGBP: reported = 0 } = budget;
  const isFresh = Boolean(budgetTargetToC) && now - toTime(budgetTargetToC ?? 0, timezone) <= LONGEST_REPORT;
  return {
    id: node?.id,
    budgetToC: budget.budgetToC ?? 0,
    costAmountGBP: isFresh && typeof target === "number" ? target : reported,
    elementValidity: budget.elementValidity ?? ELEMENT_VALIDITY.MISSING,
    lastUpdated: budget.lastUpdated ?? 0,
  };
}

const colours = ["currDay", "yesterDay", "currWeek", "lastWeek", "currMth", "lastMth", "thisYear"] as const;
type Colour = "GREEN" | "AMBER" | "RED" | "";

/** Whether spending keeps to the budget, period by period. */
export interface RAGStatus extends Record<(typeof colours)[number], Colour> {
  id?: string;
  elementValidity: ElementValidity;
  lastUpdated: Moment;
}

export function extractRAGStatus(node?: Node): RAGStatus {
  const status = electricityMeterReaders.ragStatus(node?.featureAttributes) ?? {};
  return {
    ...(Object.fromEntries(colours.map((name) => [name, status[name] ?? ""])) as Record<
      (typeof colours)[number],
      Colour
    >),
    id: node?.id,
    elementValidity: status.elementValidity ?? ELEMENT_VALIDITY.MISSING,
    lastUpdated: status.lastUpdated ?? 0,
  };
}
