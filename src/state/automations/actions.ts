import { createAction } from "@reduxjs/toolkit";
import type { Action } from "@/api/actions-service";
import { createHomeResult } from "@/state/home-result";

export const getActions = createAction("corvel/actions/GET_ACTIONS");

interface Trigger {
  actionId: string;
  /** The tap came from outside the app. */
  isWidgetRequest: boolean;
}
/** The home may no longer be the current one. */
type Outcome = Trigger & { homeId?: string };
export const attemptTriggerQuickAction = createAction<Trigger>("corvel/actions/ATTEMPT_TRIGGER_QUICK_ACTION");
export const triggerQuickAction = createAction<Outcome & { actionPayload?: Action }>(
  "corvel/actions/TRIGGER_QUICK_ACTION",
);
export const triggerQuickActionError = createAction<Outcome>("corvel/actions/TRIGGER_QUICK_ACTION_ERROR");
export const resetQuickActionStatus = createAction<string>("corvel/actions/RESET_QUICK_ACTION_STATUS");

export const attemptRemoveAction = createAction<string>("corvel/actions/ATTEMPT_REMOVE_ACTION");
export const removeActionFromDeleteList = createAction<string>(
  "corvel/actions/REMOVE_ACTION_FROM_DELETE_LIST",
);
export const removeActionFromList = createHomeResult<string>("corvel/actions/REMOVE_ACTION_FROM_LIST");

interface OfSave {
  /** The save of the editor's form that has ended. */
  save?: string;
}
export const endAttempt = createAction("corvel/actions/END_ATTEMPT", (meta: OfSave = {}) => ({
  payload: undefined,
  meta,
}));
export const endAttemptError = createAction(
  "corvel/actions/END_ATTEMPT_ERROR",
  (payload: unknown, meta: OfSave = {}) => ({ payload, meta }),
);
