import { createAction } from "@reduxjs/toolkit";

/** The product of the camera that an action is about. */
interface ById {
  id: string;
}
interface Start extends ById {
  /** Whether the camera can be talked through. */
  hasTwoWayAudioOption: boolean;
}
interface Stop extends ById {
  /** Called once a running live view has ended. */
  onStopLiveStream: () => void;
}

const PREFIX = "corvel/camera-live";

export const goLive = createAction<Start>(`${PREFIX}/GO_LIVE`);
export const retryGoLive = createAction<Start & Stop>(`${PREFIX}/RETRY_GO_LIVE`);
export const stopLive = createAction<Stop>(`${PREFIX}/STOP_LIVE`);
/** The phone has lost its network. */
export const noConnection = createAction<ById>(`${PREFIX}/NO_CONNECTION`);
export const handleError = createAction<
  ById & { error: unknown /** For the diagnostics. */; reason?: string }
>(`${PREFIX}/HANDLE_CAMERA_LIVE_ERROR`);

export const armCamera = createAction<ById>(`${PREFIX}/ARM_CAMERA`);
export const armedCamera = createAction<ById>(`${PREFIX}/ARMED_CAMERA`);
export const armedCameraError = createAction<ById & { error: unknown }>(`${PREFIX}/ARMED_CAMERA_ERROR`);

export const startWaitingForFirstFrame = createAction(`${PREFIX}/START_WAITING_FOR_FIRST_FRAME`);
export const stopWaitingForFirstFrame = createAction(`${PREFIX}/STOP_WAITING_FOR_FIRST_FRAME`);
export const setVideoURL = createAction<string>(`${PREFIX}/SET_VIDEO_URL`);
export const goLiveError = createAction<unknown>(`${PREFIX}/GO_LIVE_ERROR`);
export const resetLiveError = createAction(`${PREFIX}/RESET_LIVE_ERROR`);

export const startAudio = createAction(`${PREFIX}/START_AUDIO`);
export const audioStarted = createAction(`${PREFIX}/AUDIO_STARTED`);
export const stopAudio = createAction(`${PREFIX}/STOP_AUDIO`);
/** Whether the phone is asking its user for the microphone now. Some phones put the app into the background for it. */
export const askForMicrophone = createAction<boolean>(`${PREFIX}/ASK_FOR_MICROPHONE`);

export const zoomIn = createAction(`${PREFIX}/ZOOM_IN`);
export const resetZoom = createAction(`${PREFIX}/RESET_ZOOM`);
export const showPlaybackOverlay = createAction(`${PREFIX}/SHOW_PLAYBACK_OVERLAY`);
export const hidePlaybackOverlay = createAction(`${PREFIX}/HIDE_PLAYBACK_OVERLAY`);
export const setFullScreen = createAction<boolean>(`${PREFIX}/FULLSCREEN`);
