import { getActionForm } from "@/state/automations/editor-selectors";
import { getHomeState } from "@/state/homes/feature-selectors";
import type { RootState } from "@/state/root-reducer";

export const getState = (state: RootState) => getHomeState(state).siriShortcuts;

export const hasQuickActionVoiceShortcut = (state: RootState, { actionId }: { actionId: string }) =>
  getState(state).quickActionsIdsWithVoiceShortcut.includes(actionId);

/** The same of the quick action in the editor. A new one has none yet. */
export function getHasQASiriShortcut(state: RootState): boolean {
  const actionId = getActionForm(state)?.id;
  return actionId !== undefined && hasQuickActionVoiceShortcut(state, { actionId });
}

export const getCamerasIdsWithVoiceShortcut = (state: RootState) =>
  getState(state).camerasIdsWithVoiceShortcut;

/** The place of the activity that has a camera's phrase, or -1. */
export const getCameraNSUAIdxWithVoiceShortcut = (state: RootState, cameraId: string) =>
  getCamerasIdsWithVoiceShortcut(state).indexOf(cameraId);

export const hasCameraIdVoiceShortcut = (state: RootState, cameraId: string) =>
  getCameraNSUAIdxWithVoiceShortcut(state, cameraId) >= 0;

/** The first place that is free, or -1. */
export const getFirstNSUAIdxAvailable = (state: RootState) =>
  getCamerasIdsWithVoiceShortcut(state).findIndex((id) => !id);

/** The place that a camera's phrase has, or would get. */
export const getCurrentOrCandidateCameraNSUAIdx = (state: RootState, cameraId: string) =>
  hasCameraIdVoiceShortcut(state, cameraId)
    ? getCameraNSUAIdxWithVoiceShortcut(state, cameraId)
    : getFirstNSUAIdxAvailable(state);

/** The camera that a spoken phrase has asked for, by the id of its product. */
export const getCameraIdToGoLiveWhenAvailable = (state: RootState) =>
  getState(state).cameraIdToGoLiveWhenAvailable;
