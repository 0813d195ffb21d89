import { fetchWithKey } from "./keyed-request";
import { handleApi } from "./request";

export const SCHEDULE_COST_STATUS = {
  NOT_STARTED: "NOT_STARTED",
  IN_PROGRESS: "IN_PROGRESS",
  COMPLETED: "COMPLETED",
  COULD_NOT_CALCULATE_COST: "COULD_NOT_CALCULATE_COST",
} as const;

/** What a calculation has come to so far. */
export interface ScheduleCosts {
  status: keyof typeof SCHEDULE_COST_STATUS;
  /** From 0 to 1. */
  progress: number;
  /** The number of tips. */
  referenceSize: number;
  /** The cost in pence of each combination of tips: "101" stands for the first and the third of three. */
  costs: Record<string, { gbpp: number }>;
  tips: SavingTip[];
}

export interface SavingTip {
  /** The place of the tip in a combination, from 1. */
  reference: number;
  /** Its place in the list. */
  order: number;
  iconRef: string;
  title: string;
  description: string;
}

const SERVICE = "scheduleCostsAPI";

interface Calculation {
  homeId: string;
  schedule: unknown;
  /** In °C. */
  frostProtection: number;
}

/** Starts to work out what a week of heating costs. The home has one calculation at a time. */
export const startScheduleCostCalculations = handleApi<[calculation: Calculation], unknown>(
  ({ homeId, schedule, frostProtection }) =>
    fetchWithKey(SERVICE, "", {
      method: "PUT",
      body: { home: homeId, frostProtect: frostProtection, scheduleSetpoints: schedule },
    }),
);

export const fetchHomeScheduleCosts = handleApi<[{ homeId: string }], ScheduleCosts>(({ homeId }) =>
  fetchWithKey(SERVICE, `/home/${encodeURIComponent(homeId)}`),
);

/** The calculated week as a combination of tips makes it. */
export const fetchHomeScheduleVariation = handleApi<[{ reference: string }], unknown>(({ reference }) =>
  fetchWithKey(SERVICE, `/reference/${encodeURIComponent(reference)}`),
);
