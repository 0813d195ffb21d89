/*
 * Keeps the state of the single live view, from which getCameraLiveStage derives what a camera's
 * place shows. goLive and retryGoLive claim the record for one camera through startFor. stopLive,
 * the results of arming and unloadCameraPage are checked with isAbout, so that another camera's
 * report leaves the picture and error alone. setVideoURL, goLiveError and the audio and zoom
 * actions carry no id and apply to whichever camera was claimed last.
 */
import { createReducer } from "@reduxjs/toolkit";
import { Record as ImmutableRecord } from "immutable";
import { unloadCameraPage } from "@/state/cameras/actions";
import * as actions from "./actions";

/** The one live view that the app shows at a time. */
const CameraLiveRecord = ImmutableRecord(
  {
    error: null as unknown,
    /** There was a picture before the error. */
    hadPicture: false,
    isCameraArming: false,
    isPlaybackOverlayVisible: false,
    isStartingAudio: false,
    isAskingForMicrophone: false,
    /** The user wants to be heard. */
    isTwoWayAudioEnabled: false,
    isWaitingForFirstFrame: false,
    isZoomedIn: false,
    videoURL: null as string | null,
    isFullScreen: false,
    /** The product of the camera that all of this is about. */
    cameraId: undefined as string | undefined,
  },
  "CameraLiveRecord",
);
export type CameraLiveState = ReturnType<typeof CameraLiveRecord>;

/**
 * cameraId is undefined here, so isAbout accepts every id until a first goLive or retryGoLive
 * names a camera.
 */
export const initialState = CameraLiveRecord();

/**
 * What ends together with a picture. error, cameraId and isFullScreen are left out on purpose of
 * the merge: after stopLive the record still belongs to the same camera, and a full-screen view
 * stays so.
 */
const noPicture = {
  videoURL: null,
  isWaitingForFirstFrame: false,
  isStartingAudio: false,
  isTwoWayAudioEnabled: false,
  isZoomedIn: false,
};

/** Nothing of another camera's view holds for this one. */
const startFor = (state: CameraLiveState, cameraId: string) =>
  state.merge({ error: null, ...(state.cameraId !== cameraId && noPicture), cameraId });

/** Each camera of a carousel reports for itself. What isn't about the live one leaves that as it is. */
const isAbout = ({ cameraId }: CameraLiveState, { id }: { id: string }) => (cameraId ?? id) === id;

/**
 * Immer doesn't draft an Immutable record, so a case must return the record that set or merge
 * gives back; assigning to a field wouldn't work.
 */
export const cameraLive = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.goLive, (state, { payload }) => startFor(state, payload.id))
    .addCase(actions.retryGoLive, (state, { payload }) =>
      startFor(state, payload.id).merge({ videoURL: null, isWaitingForFirstFrame: true }),
    )
    .addCase(actions.stopLive, (state, { payload }) =>
      isAbout(state, payload) ? state.merge(noPicture) : state,
    )
    .addCase(actions.armCamera, (state) => state.set("isCameraArming", true))
    .addCase(actions.armedCamera, (state, { payload }) =>
      state.merge({ isCameraArming: false, ...(isAbout(state, payload) && { videoURL: null }) }),
    )
    .addCase(actions.armedCameraError, (state, { payload }) =>
      state.merge({ isCameraArming: false, ...(isAbout(state, payload) && { error: payload.error }) }),
    )
    .addCase(actions.startWaitingForFirstFrame, (state) => state.set("isWaitingForFirstFrame", true))
    .addCase(actions.stopWaitingForFirstFrame, (state) => state.set("isWaitingForFirstFrame", false))
    .addCase(actions.setVideoURL, (state, { payload }) => state.set("videoURL", payload))
    .addCase(actions.goLiveError, (state, { payload }) => {
      // Read from the state before noPicture clears both fields. A URL whose first frame is still
      // awaited doesn't count: "url" with false gives true, "url" with true gives false. A second
      // error in a row finds videoURL null and so turns hadPicture to false.
      const hadPicture = state.videoURL !== null && !state.isWaitingForFirstFrame;
      // cameraId stays, so the error shows in the place of this camera and no other.
      return state.merge({ ...noPicture, error: payload, hadPicture });
    })
    .addCase(actions.resetLiveError, (state) => state.set("error", null))
    // Who comes back later begins anew.
    .addCase(unloadCameraPage, (state, { payload }) =>
      isAbout(state, payload) ? state.set("error", null) : state,
    )
    .addCase(actions.startAudio, (state) =>
      state.merge({ isTwoWayAudioEnabled: true, isStartingAudio: true }),
    )
    .addCase(actions.audioStarted, (state) => state.set("isStartingAudio", false))
    .addCase(actions.stopAudio, (state) =>
      state.merge({ isTwoWayAudioEnabled: false, isStartingAudio: false }),
    )
    .addCase(actions.askForMicrophone, (state, { payload }) => state.set("isAskingForMicrophone", payload))
    .addCase(actions.zoomIn, (state) => state.set("isZoomedIn", true))
    .addCase(actions.resetZoom, (state) => state.set("isZoomedIn", false))
    .addCase(actions.showPlaybackOverlay, (state) => state.set("isPlaybackOverlayVisible", true))
    .addCase(actions.hidePlaybackOverlay, (state) => state.set("isPlaybackOverlayVisible", false))
    .addCase(actions.setFullScreen, (state, { payload }) => state.set("isFullScreen", payload));
});
