import type { MessageDescriptor } from "@/texts/messages";
import { readNumber } from "@/texts/numbers";
import { budgetMessages as messages } from "./settings-messages";

/** Why an entry can't be a target. */
export function findEntryError(text: string): MessageDescriptor | undefined {
  const entry = readNumber(text.trim());
  if (entry === undefined) return messages.noNumber;
  return entry > 0 ? undefined : messages.notAboveZero;
}

/** Nothing for what can't be a target. */
export const readTarget = (text: string): number | undefined =>
  findEntryError(text) ? undefined : readNumber(text.trim());
