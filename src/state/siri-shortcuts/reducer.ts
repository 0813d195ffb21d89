import { createReducer } from "@reduxjs/toolkit";
import * as actions from "./actions";
import { MAX_INFO_PLIST_NSUA } from "./constants";

/** The cameras with a phrase, by the number of its activity. A place is empty, null once its phrase was deleted. */
export type CameraSlots = (string | null | undefined)[];

/** The phone's phrases, as far as one home knows them, and what they want of it. */
export interface SiriShortcutsState {
  quickActionsIdsWithVoiceShortcut: string[];
  camerasIdsWithVoiceShortcut: CameraSlots;
  /** The camera that goes live as soon as it can. */
  cameraIdToGoLiveWhenAvailable: string | null;
}

export const emptySlots = (): CameraSlots => new Array(MAX_INFO_PLIST_NSUA).fill(undefined);

export const initialState: SiriShortcutsState = {
  quickActionsIdsWithVoiceShortcut: [],
  camerasIdsWithVoiceShortcut: emptySlots(),
  cameraIdToGoLiveWhenAvailable: null,
};

/** No camera waits over a restart. */
export const settleSiriShortcuts = (state?: Partial<SiriShortcutsState>): SiriShortcutsState => ({
  ...initialState,
  ...state,
  cameraIdToGoLiveWhenAvailable: null,
});

export const siriShortcuts = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.quickActionsWithVoiceShortcutRefreshed, (state, { payload }) => {
      state.quickActionsIdsWithVoiceShortcut = payload.quickActionsIdsWithVoiceShortcut;
    })
    .addCase(actions.onEditQuickActionShortcutCallback, (state, { payload: { status, id } }) => {
      const ids = state.quickActionsIdsWithVoiceShortcut;
      if (status === "added") ids.push(id);
      if (status === "deleted") state.quickActionsIdsWithVoiceShortcut = ids.filter((other) => other !== id);
    })
    .addCase(actions.camerasWithVoiceShortcutRefreshed, (state, { payload }) => {
      state.camerasIdsWithVoiceShortcut = payload.camerasIdsWithVoiceShortcut;
    })
    .addCase(actions.onEditCameraShortcutCallback, (state, { payload: { status, id, idx } }) => {
      const slots = state.camerasIdsWithVoiceShortcut;
      if (status === "added" && idx in slots) slots[idx] = id;
      if (status === "deleted") {
        state.camerasIdsWithVoiceShortcut = slots.map((other) => (other === id ? null : other));
      }
    })
    .addCase(actions.goLiveWhenAvailable, (state, { payload }) => {
      state.cameraIdToGoLiveWhenAvailable = payload.id;
    })
    .addCase(actions.goLiveWhenAvailableCompleted, (state) => {
      state.cameraIdToGoLiveWhenAvailable = null;
    });
});
