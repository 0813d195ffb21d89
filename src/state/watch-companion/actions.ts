import { createAction } from "@reduxjs/toolkit";
import type { ActivationState } from "@/phone/watch";
import type { ApplicationContext } from "./selectors";

/** The watch asks for what is new. */
export const freshAppContext = createAction<unknown>("AW_APP_CONTEXT_FRESH");
export const backgroundAppContextRefresh = createAction<unknown>("AW_BACKGROUND_APP_CONTEXT_REFRESH");
/** What the watch shows is no longer so. Brings what it is to show. */
export const staleAppContext = createAction<ApplicationContext>("AW_APP_CONTEXT_STALE");

export interface ToggleMessage {
  node?: { id?: string };
  nodeId?: string;
  /** What the user wants it to be. */
  isOn?: boolean;
}
/** Somebody has pressed a product or a quick action on the watch. */
export const toggle = createAction<ToggleMessage>("AW_TOGGLE");

export const dismissAlert = createAction("AW_ALERT_VIEWED");
export const activationStateChange = createAction(
  "AW_ACTIVATION_STATE_CHANGED",
  (activationState?: ActivationState) => ({ payload: { activationState } }),
);
