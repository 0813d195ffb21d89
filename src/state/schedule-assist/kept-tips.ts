import type { HeatingWeek } from "@/nodes/heating/weeks";
import { type Begun, keptWorks } from "@/storage/kept-value";

/** Tips that the user has chosen for a zone. */
export interface ChosenTips extends Begun {
  summary: { revisedCostPence: number; savingsBelowStartingPence: number; tipCombinationReference: string };
  /** What they are about. Another calculation has others under the same reference. */
  calculatedWeek: HeatingWeek;
}

/**
 * By the heating product. They are kept until the zone follows them: the app may end while it still reads the week that they
 * make.
 */
export const keptTips = keptWorks<ChosenTips>("chosenTips");
