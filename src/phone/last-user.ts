const KEY = "corvel-had-user";

/** Whether the last run had a user. Known before the phone's disk answers, it only decides what loads early. */
export const hadUser = () => localStorage.getItem(KEY) !== null;

export function noteUser(isSignedIn: boolean): void {
  if (isSignedIn) localStorage.setItem(KEY, "true");
  else localStorage.removeItem(KEY);
}
