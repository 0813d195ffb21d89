import type { NewAction } from "@/api/actions-service";
import { keptValue, listKept } from "@/storage/kept-value";

/** A new automation that the home may not have yet. */
export interface Creation {
  homeId: string;
  newAction: NewAction;
  /** The ids of all that were there before. */
  known: string[];
  begunAt: number;
}

const beginningOf = (userId: string) => `${userId}-newAction-`;

/** Is kept until somebody knows what has become of it: the app may end before. */
export const keptCreation = (userId: string, id: string) =>
  keptValue<Creation>(`${beginningOf(userId)}${id}`);

export const listCreations = (userId: string) =>
  listKept(beginningOf(userId)).map((key) => key.slice(beginningOf(userId).length));
