import { membershipSagas } from "./membership-workflows";
import { modeSagas } from "./mode-workflows";
import { timelineSagas } from "./timeline-workflows";

/** What the user asks of the alarm. */
export const securityCommandSagas = [...modeSagas, ...timelineSagas, ...membershipSagas];
