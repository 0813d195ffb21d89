import type { NewAction } from "@/api/actions-service";
import { type Begun, keptWorks } from "@/storage/kept-value";

/** A new automation that the home may not have yet. */
export interface Creation extends Begun {
  newAction: NewAction;
  /** The ids of all that were there before. */
  known: string[];
}

/** They are kept until somebody knows what has become of them: the app may end before. */
export const creations = keptWorks<Creation>("newAction");
