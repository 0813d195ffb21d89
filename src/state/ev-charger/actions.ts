import { createAction } from "@reduxjs/toolkit";

interface ById {
  /** Of the charger. */
  id: string;
}

/** Has the charger's status read again and again, until that is stopped. */
export const pollEVChargerStart = createAction<ById>("corvel/evCharger/POLL_START");
export const pollEVChargerStop = createAction<ById>("corvel/evCharger/POLL_STOP");
