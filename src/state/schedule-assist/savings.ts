import type { ScheduleCosts } from "@/api/schedule-costs";

/** The combination of tips that the user has chosen, and what it saves. */
export interface ScheduleAssistSummary {
  startingCostPence: number;
  /** One character for each tip, "1" for those that are on. */
  tipCombinationReference: string;
  revisedCostPence: number;
  savingsBelowStartingPence: number;
}

const costOf = ({ costs }: Partial<ScheduleCosts>, reference: string) => costs?.[reference]?.gbpp ?? 0;

/** The costs as they are without any tip, with the tips in the order in which they are to be shown. */
export function readScheduleCosts(answer: ScheduleCosts) {
  const tips = [...(answer.tips ?? [])].sort((a, b) => a.order - b.order);
  const startingReference = "0".repeat(answer.referenceSize || 0);
  return {
    scheduleCosts: { ...answer, tips },
    startingCostPence: costOf(answer, startingReference),
    startingReference,
  };
}

export const isTipOn = (combination: string, reference: number) => combination[reference - 1] === "1";

/** What a combination costs once a tip has been switched. */
export function switchTip(
  costs: ScheduleCosts,
  { startingCostPence, tipCombinationReference: before }: ScheduleAssistSummary,
  { reference, on }: { reference: number; on: boolean },
) {
  const flags = [...before];
  if (reference >= 1 && reference <= flags.length) flags[reference - 1] = on ? "1" : "0";
  const tipCombinationReference = flags.join("");
  const revisedCostPence = flags.includes("1") ? costOf(costs, tipCombinationReference) : 0;
  const saving = startingCostPence - revisedCostPence;
  const savingsBelowStartingPence = saving > 0 && saving < startingCostPence ? saving : 0;
  return { revisedCostPence, savingsBelowStartingPence, tipCombinationReference };
}
