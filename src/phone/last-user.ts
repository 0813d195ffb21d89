import { smallValues } from "./small-values";

const KEY = "corvel-had-user";

/** Whether the last run had a user. Known before the phone's disk answers, it only decides what loads early. */
export const hadUser = () => smallValues.get(KEY) !== null;

export function noteUser(isSignedIn: boolean): void {
  if (isSignedIn) smallValues.set(KEY, "true");
  else smallValues.remove(KEY);
}
