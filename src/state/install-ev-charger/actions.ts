import { createAction } from "@reduxjs/toolkit";
import type { Answers } from "@/state/journeys/chart";

interface Registration extends Pick<Answers, "resolve" | "reject"> {
  /** As it stands on the charger. */
  chargerId: string;
  pin: string;
}

export const REGISTER_CHARGER = "corvel/install-ev-charger/register-charger";
export const registerCharger = createAction<Registration>(REGISTER_CHARGER);

export const FINISH_INSTALL = "corvel/install-ev-charger/finish-install";
export const finishInstall = createAction(FINISH_INSTALL);
