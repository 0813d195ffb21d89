import { showDialog } from "./dialogs";
import { isIos, phoneProfile } from "./profile";

export type BiometryType = "Touch ID" | "Face ID" | "Fingerprint";

interface Biometry {
  /** What the phone can tell its user by; nothing when it can't. */
  getType(): BiometryType | undefined;
  /** Whether the user was recognised. The signal ends the search for them. */
  authenticate(reason: string, signal: AbortSignal): Promise<boolean>;
}

/** A phone chosen in the address asks the person who plays its user. Browsers offer no such check. */
export const biometry: Biometry = {
  getType: () => (phoneProfile.get().isSimulated ? (isIos() ? "Face ID" : "Fingerprint") : undefined),
  authenticate: async (reason, signal) => {
    const buttons = ["Not recognised", "Recognised"];
    return (await showDialog({ title: reason, buttons, isCancellable: true, isOfLock: true, signal })) === 1;
  },
};
