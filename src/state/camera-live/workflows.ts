import { buffers, type Channel, channel, type Task } from "redux-saga";
import { all, call, cancel, delay, fork, put, select, take } from "typed-redux-saga";
import type { APIError } from "@/api/request";
import { permissionService, permissionStatuses } from "@/phone/permissions";
import { requestErrorAlert } from "@/state/alerts/actions";
import { tellFailure } from "@/state/alerts/tell-failure";
import * as cameras from "@/state/cameras/actions";
import { decorateCameraNodes } from "@/state/cameras/decorate-camera-nodes";
import * as requests from "@/state/cameras/requests";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { refreshNodes } from "@/state/hub/actions";
import { getIsOnline } from "@/state/network/selectors";
import { start } from "@/state/operations";
import { showPermissionDeniedAlert } from "@/state/phone-permissions/actions";
import { cameraPermissionMessages } from "@/state/phone-permissions/messages";
import type { RootState } from "@/state/root-reducer";
import { waitUntil } from "@/state/waiting";
import { watchEvery, watchLeading } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import * as actions from "./actions";
import { createStreamHandler } from "./create-stream-handler";
import { getIsWaitingForFirstFrame } from "./selectors";
import type { StreamHandler } from "./stream-handler";
import { type ErrorState, ErrorStates, NO_NETWORK } from "./vocabulary";

/** A live view from the press that starts it to its end, however it ends. */
interface LiveView {
  /** The product of its camera. */
  id: string;
  /** All that waits for it. */
  run?: Task;
  /** There once it is known whether the phone may use its microphone. */
  session?: StreamHandler;
  stream?: requests.CameraStream;
}

/** There is one at a time. */
let live: LiveView | undefined;

/** How long the user waits for a picture. */
const LONGEST_WAIT = 20_000;

/** Whether the microphone may be used. Asks the user as long as the phone lets it. */
export function* checkMicrophonePermissions() {
  const service = permissionService();
  const serviceName = "microphone" as const;
  const status = yield* call(service.check, serviceName);
  if (status === permissionStatuses.BLOCKED) {
    const openSettingsAlertText = cameraPermissionMessages.openSettingsToGrantMicrophoneAccessMessage;
    yield* put(showPermissionDeniedAlert({ serviceName, openSettingsAlertText }));
    return false;
  }
  if (status !== permissionStatuses.DENIED) return true;
  try {
    yield* put(actions.askForMicrophone(true));
    return (yield* call(service.request, serviceName)) === permissionStatuses.GRANTED;
  } finally {
    yield* put(actions.askForMicrophone(false));
  }
}

/** The camera hears of the end as soon as the phone has a network. */
function* stopStream(stream: requests.CameraStream) {
  yield* waitUntil(getIsOnline);
  yield* call(requests.endCameraStream, stream);
}

/** From now on nothing counts that the view before still reports. Answers that. */
function replaceLive(next?: LiveView) {
  const before = live;
  live = next;
  return before;
}

/** Ends a view in whatever state it is, with all that belongs to it. */
function* endView(
  view: LiveView | undefined,
  { error, stopReason }: { error?: string; stopReason?: string },
) {
  if (!view) return;
  view.session?.close(error, stopReason);
  if (view.run) yield* cancel(view.run);
  yield* put(cameras.closeLiveStream({ id: view.id }));
  if (view.stream) yield* fork(stopStream, view.stream);
}

/** Ends the live view, and tells the user why. */
export function* handleErrorSaga({ payload }: Pick<ReturnType<typeof actions.handleError>, "payload">) {
  const { id, error, reason } = payload;
  if (live?.id !== id) return;
  yield* endView(replaceLive(), { error: reason });
  const isOnline = yield* select(getIsOnline);
  yield* put(actions.goLiveError(isOnline ? error : NO_NETWORK));
  // The camera may have gone, or the user's access to it.
  if (isOnline) yield* put(refreshNodes());
}

export const noConnectionSaga = ({ payload: { id } }: ReturnType<typeof actions.noConnection>) =>
  handleErrorSaga({ payload: { id, error: NO_NETWORK, reason: "The phone reports no network connection" } });

function* showStream(session: StreamHandler, id: string) {
  const url = yield* call(() => session.getVideoURL());
  yield* put(actions.setVideoURL(url));
  yield* put(cameras.openLiveStream({ id }));
}

/** Lets the camera hear the phone if the user wants that and the session can do it. The button shows whether it does. */
function* speak(session: StreamHandler) {
  const isWanted = yield* select(({ cameraLive }: RootState) => cameraLive.isTwoWayAudioEnabled);
  if (isWanted && session.hasMicrophone()) {
    yield* call(() => session.setMicrophoneEnabled(true));
    yield* put(actions.audioStarted());
    return;
  }
  yield* put(actions.stopAudio());
  // The phone has none, or something else uses it.
  if (isWanted) yield* put(requestErrorAlert(generic.UNEXPECTED_ERROR));
}

/** Has the camera send once there is a way to the phone. */
export function* waitForStreamConnection(session: StreamHandler, id: string) {
  yield* call(() => session.getConnection());
  const [, error] = yield* call(requests.changeCameraState, id, "play" as const);
  if (error) {
    const reason = `changeCameraState response status was ${(error as APIError).code ?? ""}`;
    yield* put(actions.handleError({ id, error: ErrorStates.UNREACHABLE, reason }));
  }
  // A session may have begun because the user wants to be heard.
  else yield* speak(session);
}

function* expectPicture(id: string) {
  yield* delay(LONGEST_WAIT);
  if (!(yield* select(getIsWaitingForFirstFrame))) return;
  yield* put(actions.handleError({ id, error: ErrorStates.FAILED, reason: "No picture has come" }));
}

function* expectFailure(failures: Channel<ErrorState>, id: string) {
  yield* put(actions.handleError({ id, error: yield* take(failures) }));
}

/** Lasts until the view ends. */
function* runView(view: LiveView, hasTwoWayAudioOption: boolean) {
  const { id } = view;
  const failures = channel<ErrorState>(buffers.sliding(1));
  try {
    const isMicrophoneAllowed = yield* call(checkMicrophonePermissions);
    yield* put(actions.startWaitingForFirstFrame());
    yield* call(requests.awaitStreamChanges);
    const twoWayAudio = hasTwoWayAudioOption && isMicrophoneAllowed;
    const session = yield* call(createStreamHandler, twoWayAudio, failures.put, id);
    view.session = session;
    view.stream = yield* requests.getCameraStream(id);
    yield* all([
      call(showStream, session, id),
      call(waitForStreamConnection, session, id),
      call(expectPicture, id),
      call(expectFailure, failures, id),
    ]);
  } catch (error) {
    yield* put(actions.handleError({ id, error }));
  } finally {
    // The user may have signed out.
    view.session?.close();
    if (live === view) replaceLive();
  }
}

/** Another camera's view ends with it, and so does a recording that plays in its place. */
export function* goLiveSaga({ payload }: ReturnType<typeof actions.goLive>) {
  const { id, hasTwoWayAudioOption } = payload;
  // It is on its way already.
  if (live?.id === id) return;
  const view: LiveView = { id };
  yield* put(cameras.closePlayback({ id }));
  yield* endView(replaceLive(view), { stopReason: "Another camera goes live" });
  view.run = yield* fork(runView, view, hasTwoWayAudioOption);
}

export function* stopLiveSaga({ payload }: Pick<ReturnType<typeof actions.stopLive>, "payload">) {
  const { id, onStopLiveStream } = payload;
  if (live?.id !== id) return;
  yield* endView(replaceLive(), { stopReason: "Stopped by user" });
  onStopLiveStream();
}

export function* retryGoLiveSaga({ payload }: ReturnType<typeof actions.retryGoLive>) {
  const { id, hasTwoWayAudioOption } = payload;
  // Somebody has pressed twice: the phone is still asking for the microphone.
  if (live?.id === id && !live.session) return;
  yield* stopLiveSaga({ payload });
  yield* put(actions.goLive({ id, hasTwoWayAudioOption }));
}

export function* startAudioSaga() {
  const isAllowed = yield* call(checkMicrophonePermissions);
  if (!isAllowed || !live?.session) yield* put(actions.stopAudio());
  else if (live.session.hasMicrophone()) yield* speak(live.session);
  else {
    // The camera can only be told at the start that it will hear somebody.
    const onStopLiveStream = () => undefined;
    yield* put(actions.retryGoLive({ id: live.id, hasTwoWayAudioOption: true, onStopLiveStream }));
  }
}

export function* stopAudioSaga() {
  yield* call(async () => live?.session?.setMicrophoneEnabled(false));
}

/** Has a camera watch. Only then does it show what it sees. */
export function* armCameraSaga({ payload: { id } }: ReturnType<typeof actions.armCamera>) {
  const [, error] = yield* call(requests.armCamera, id);
  if (error) {
    yield* put(actions.armedCameraError({ id, error }));
    yield* handleErrorSaga({ payload: { id, error } });
    yield* tellFailure(error, generic.UNEXPECTED_ERROR);
    return;
  }
  // A view that has begun before shows nothing any more.
  if (live?.id === id) yield* endView(replaceLive(), { stopReason: "The camera was armed" });
  yield* put(actions.armedCamera({ id }));
  yield* start(decorateCameraNodes(yield* select(getCurrentHomeId), true, id));
}

export const cameraLiveSagas = [
  watchLeading(actions.armCamera, armCameraSaga),
  watchEvery(actions.goLive, goLiveSaga),
  watchEvery(actions.handleError, handleErrorSaga),
  watchEvery(actions.noConnection, noConnectionSaga),
  watchEvery(actions.retryGoLive, retryGoLiveSaga),
  watchLeading(actions.startAudio, startAudioSaga),
  watchEvery(actions.stopAudio, stopAudioSaga),
  watchEvery(actions.stopLive, stopLiveSaga),
];
