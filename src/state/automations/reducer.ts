import { createReducer } from "@reduxjs/toolkit";
import type { Action } from "@/api/actions-service";
import { receiveNodesSuccess } from "@/state/hub/actions";
import * as actions from "./actions";
import * as editor from "./editor-actions";

export const triggerStates = {
  IDLE: "IDLE",
  TRIGGERED: "TRIGGERED",
  SUCCESS: "SUCCESS",
  ERROR: "ERROR",
} as const;

interface TriggerStatus {
  displayState: keyof typeof triggerStates;
}
export const idle: TriggerStatus = { displayState: triggerStates.IDLE };

/** The automations of one home. */
export interface ActionsState {
  /** Nothing until they were read. */
  items?: Action[];
  /** How far the last tap on each quick action is. */
  status: Record<string, TriggerStatus | undefined>;
  /** Whether each is to be on, as long as the home hasn't answered all presses on its switch. */
  switched: Record<string, { isOn: boolean; open: number } | undefined>;
}

export const initialState: ActionsState = { status: {}, switched: {} };

/** Forgets taps that were still waiting for their outcome when the app was closed. */
export const settleActions = ({ items }: ActionsState): ActionsState => ({ ...initialState, items });

export const actionsReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(receiveNodesSuccess, (state, { payload }) => {
      if (payload.actions) state.items = payload.actions;
    })
    .addCase(editor.endAttemptCreateAction, (state, { payload }) => {
      const { newAction, created, outcome } = payload;
      if (outcome instanceof Error) return;
      // The list may have been read since.
      const others = (state.items ?? []).filter(({ id }) => id !== outcome.nodeId);
      state.items = [...others, { ...newAction, id: outcome.nodeId, created }];
    })
    .addCase(editor.editAction, (state, { payload }) => {
      state.items = state.items?.map((item) => (item.id === payload.id ? { ...item, ...payload } : item));
    })
    .addCase(editor.toggleActionEnabled, (state, { payload: { id } }) => {
      const stored = state.items?.find((item) => item.id === id);
      if (!stored) return;
      const { isOn, open } = state.switched[id] ?? { isOn: stored.enabled, open: 0 };
      state.switched[id] = { isOn: !isOn, open: open + 1 };
    })
    .addCase(editor.toggleActionEnded, (state, { payload: { id } }) => {
      const switched = state.switched[id];
      if (switched && switched.open > 1) switched.open -= 1;
      else delete state.switched[id];
    })
    .addCase(actions.removeActionFromList, (state, { payload }) => {
      state.items = state.items?.filter(({ id }) => id !== payload);
    })
    .addCase(actions.attemptTriggerQuickAction, (state, { payload }) => {
      state.status[payload.actionId] = { displayState: triggerStates.TRIGGERED };
    })
    .addCase(actions.triggerQuickAction, (state, { payload }) => {
      state.status[payload.actionId] = { displayState: triggerStates.SUCCESS };
    })
    .addCase(actions.triggerQuickActionError, (state, { payload }) => {
      state.status[payload.actionId] = { displayState: triggerStates.ERROR };
    })
    .addCase(actions.resetQuickActionStatus, (state, { payload }) => {
      delete state.status[payload];
    });
});
