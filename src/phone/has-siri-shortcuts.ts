import { isIos, phoneProfile } from "./profile";

declare const __IS_FOR_SERVICE__: boolean;

const FIRST_IOS_WITH_SHORTCUTS = 12;

/** Whether the phone runs things by phrases of its user's own. No browser does, so only a simulated iPhone can. */
export const hasSiriShortcutCapability = (): boolean =>
  !__IS_FOR_SERVICE__ && isIos() && phoneProfile.get().version >= FIRST_IOS_WITH_SHORTCUTS;
