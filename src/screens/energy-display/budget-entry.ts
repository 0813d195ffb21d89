import type { MessageDescriptor } from "@/texts/messages";
import { budgetMessages as messages } from "./settings-messages";

/** Some keyboards have a comma in place of the point. */
const NUMBER = /^-?\d*[.,]?\d+$|^-?\d+[.,]$/;
const toNumber = (text: string) => Number(text.replace(",", "."));

/** Why an entry can't be a target. */
export function findEntryError(text: string): MessageDescriptor | undefined {
  const entry = text.trim();
  if (!NUMBER.test(entry)) return messages.noNumber;
  return toNumber(entry) > 0 ? undefined : messages.notAboveZero;
}

/** Nothing for what can't be a target. */
export const readTarget = (text: string): number | undefined =>
  findEntryError(text) ? undefined : toNumber(text.trim());
