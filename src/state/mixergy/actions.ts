import { createAction } from "@reduxjs/toolkit";
import { createHomeEnd } from "@/state/home-result";

interface TargetCharge {
  /** Of the tank. */
  id: string;
  /** In per cent. */
  targetCharge: number;
}

interface Awaited {
  /** Of the tank. Without it that is the current one. */
  homeId?: string;
  /** Whoever waits for the end is told of the failure, if it has failed. */
  resolve?: (error?: Error) => void;
}

export const setTargetCharge = createAction(
  "corvel/mixergy/SET_TARGET_CHARGE",
  (payload: TargetCharge, meta: Awaited = {}) => ({ payload, meta }),
);
export const setTargetChargeFinished = createHomeEnd("corvel/mixergy/SET_TARGET_CHARGE_FINISHED");
