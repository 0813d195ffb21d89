/*
 * Gathers from the store, in one reading, what a camera's picture area needs to draw itself and to
 * act. The camera is settled first, and the selectors that ask for one then get the same id, so
 * the result never mixes two cameras. The remaining selectors read state that is not kept by
 * camera here, such as the video address and the zoom.
 */
import { getIsFlstLogin } from "@/state/application/selectors";
import {
  getCameraLiveStage,
  getIsLiveStreamingAllowed,
  getIsTwoWayAudioEnabled,
  getIsWaitingForFirstFrame,
  getIsZoomedIn,
  getVideoURL,
} from "@/state/camera-live/selectors";
import {
  getCurrentPlaybackEventId,
  getIsSoundPlaying,
  getPlaySoundSupported,
  getSoundOptions,
  getTwoWayAudioSupported,
} from "@/state/cameras/selectors";
import { getDeviceOnlineStatus, getDeviceSerialNumber } from "@/state/devices/field-selectors";
import { getIsCamerasModalShown } from "@/state/modal/selectors";
import type { RootState } from "@/state/root-reducer";
import { getCameraIdToGoLiveWhenAvailable } from "@/state/siri-shortcuts/selectors";

/**
 * All that the area with a camera's pictures shows. A camera that a spoken phrase has asked for stands in for the one that
 * was there.
 */
export function getCameraMedia(state: RootState, props: { id: string; isActive: boolean }) {
  // Null means that no camera is being waited for. Then props.id stands and goLiveWhenAvailable is
  // false.
  const waitingId = getCameraIdToGoLiveWhenAvailable(state);
  const id = waitingId ?? props.id;
  // The object is new at each call, so two results can't be compared by identity. Callers must
  // take id from it and not from their own props.
  return {
    id,
    currentPlaybackEventId: getCurrentPlaybackEventId(state, { id }),
    goLiveWhenAvailable: waitingId !== null,
    hardwareIdentifier: getDeviceSerialNumber(state, { id }),
    liveStreamingAllowed: getIsLiveStreamingAllowed(state, { id }),
    isModalShown: getIsCamerasModalShown(state),
    isOnline: getDeviceOnlineStatus(state, { id }),
    isPlaySoundSupported: getPlaySoundSupported(state, { id }),
    isSoundPlaying: getIsSoundPlaying(state, { id }),
    isTwoWayAudioEnabled: getIsTwoWayAudioEnabled(state),
    isTwoWayAudioSupported: getTwoWayAudioSupported(state, { id }),
    isWaitingForFirstFrame: getIsWaitingForFirstFrame(state),
    isZoomedIn: getIsZoomedIn(state),
    soundOptions: getSoundOptions(state, { id }),
    videoURL: getVideoURL(state),
    stage: getCameraLiveStage(state, { id, isActive: props.isActive }),
    isFlst: getIsFlstLogin(state),
  };
}
