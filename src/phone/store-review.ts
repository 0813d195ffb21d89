import { now } from "./clock";
import { showDialog } from "./dialogs";
import { smallValues } from "./small-values";

const INSTALLED_AT = "corvel-installed-at";

if (!smallValues.get(INSTALLED_AT)) smallValues.set(INSTALLED_AT, String(now()));

/** When the app came onto this phone, in milliseconds since the epoch. */
export const getFirstInstallTime = async (): Promise<number> => Number(smallValues.get(INSTALLED_AT));

const STARS = [1, 2, 3, 4, 5].map((count) => "★".repeat(count));

/**
 * The phone's own question for a rating. No browser has one, nor a store to tell: a simulated one asks, and the answer
 * goes nowhere.
 */
export async function requestStoreReview(): Promise<void> {
  await showDialog({ title: "Rate this app", buttons: [...STARS, "Not now"] });
}
