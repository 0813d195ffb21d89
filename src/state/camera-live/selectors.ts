import { getCameraMode, getIsCameraArmed } from "@/state/cameras/selectors";
import { getDeviceOnlineStatus } from "@/state/devices/field-selectors";
import type { RootState } from "@/state/root-reducer";
import { getIsDeviceInSecurity } from "@/state/security/selectors";
import { ErrorStates, NO_NETWORK, type OverlayStage, overlayStages } from "./vocabulary";

export const getVideoURL = (state: RootState) => state.cameraLive.videoURL;
/** Whether a live view that has failed had shown something before. */
export const getHadPicture = (state: RootState) => state.cameraLive.hadPicture;
export const getIsWaitingForFirstFrame = (state: RootState) => state.cameraLive.isWaitingForFirstFrame;
/** Whether the phone's microphone is heard, and not only asked for. */
export const getIsTwoWayAudioEnabled = ({ cameraLive }: RootState) =>
  cameraLive.isTwoWayAudioEnabled && !cameraLive.isStartingAudio;
/** Whether the microphone is being switched on. The live view bears it when the phone shows something else meanwhile. */
export const getIsStartingAudio = ({ cameraLive }: RootState) =>
  cameraLive.isStartingAudio || cameraLive.isAskingForMicrophone;
export const getIsFullscreen = (state: RootState) => state.cameraLive.isFullScreen;
export const getIsZoomedIn = (state: RootState) => state.cameraLive.isZoomedIn;
export const getIsPlaybackOverlayVisible = (state: RootState) => state.cameraLive.isPlaybackOverlayVisible;

/**
 * Whether a camera shows what it sees: it watches, or belongs to the alarm. As long as its service hasn't told whether it
 * watches, nobody knows that it doesn't.
 */
export const getIsLiveStreamingAllowed = (state: RootState, { id }: { id: string }) =>
  getIsCameraArmed(state, id) ||
  getCameraMode(state, id) === undefined ||
  getIsDeviceInSecurity(state, { id });

function findErrorStage(error: unknown): OverlayStage {
  if (error === ErrorStates.UNREACHABLE) return overlayStages.UNREACHABLE;
  return error === NO_NETWORK ? overlayStages.LOST_CONNECTION : overlayStages.ERROR;
}

/** What the place of a camera's picture shows. Only the view in front can be live. */
export function getCameraLiveStage(
  state: RootState,
  { id, isActive = true }: { id: string; isActive?: boolean },
): OverlayStage {
  if (!id) return overlayStages.EMPTY;
  if (!getDeviceOnlineStatus(state, { id })) return overlayStages.OFFLINE;
  if (!getIsLiveStreamingAllowed(state, { id })) return overlayStages.UNARMED;
  const { cameraId, error, isWaitingForFirstFrame, videoURL } = state.cameraLive;
  if (!isActive || cameraId !== id) return overlayStages.READY_TO_GO_LIVE;
  if (error) return findErrorStage(error);
  if (isWaitingForFirstFrame) return overlayStages.LOADING;
  return videoURL ? overlayStages.LIVE : overlayStages.READY_TO_GO_LIVE;
}
