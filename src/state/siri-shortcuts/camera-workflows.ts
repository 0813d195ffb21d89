import { buffers, eventChannel } from "redux-saga";
import { call, fork, put, select, take } from "typed-redux-saga";
import { getAge } from "@/api/press";
import { captureException } from "@/log/crash-reports";
import { corvelNavigate, LONGEST_WAY } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import * as siri from "@/phone/siri-shortcuts";
import { trackAction } from "@/state/analytics/actions";
import { untilSeen } from "@/state/app-state-changes";
import type { openLiveStream } from "@/state/cameras/actions";
import { getAllCameraProducts } from "@/state/cameras/selectors";
import { getProductsIsLoaded } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { refreshHome, waitAtMost, waitUntil } from "@/state/waiting";
import { answering, watchEvery } from "@/state/workflow-runner";
import * as actions from "./actions";
import { cameraToNSUAshortcut, getActivityIdx } from "./camera-shortcuts";
import { CAMERA_SCREEN_ID, MAX_INFO_PLIST_NSUA } from "./constants";
import { messages } from "./messages";
import { showShortcutAlert } from "./native-alerts";
import { emptySlots } from "./reducer";
import { getCurrentOrCandidateCameraNSUAIdx } from "./selectors";

const warn = (error: unknown, extras: Record<string, unknown> = {}) =>
  captureException(error, { level: "warning", extras: { ...extras, message: error } });

const getCameras = (state: RootState) =>
  getAllCameraProducts(state).map(({ id, state: { name = "" } }) => ({ id, name }));
const findCamera = (state: RootState, id: unknown) => getCameras(state).find((camera) => camera.id === id);

/** After a sign-in, the home may take as long as a user would wait for it. */
const LONGEST_READ = 30_000;

/** The home's products may still be on their way, or older than the camera. */
function* lookForCamera(id: unknown) {
  const known = yield* select(findCamera, id);
  if (known) return known;
  if (!(yield* waitAtMost(LONGEST_READ, getProductsIsLoaded))) {
    throw new Error("The home's cameras aren't known");
  }
  const read = yield* select(findCamera, id);
  if (read) return read;
  yield* refreshHome();
  return yield* select(findCamera, id);
}

/** Opens the camera whose phrase was said, and has it go live as soon as it can. */
export function* onNSUALaunched({ payload }: ReturnType<typeof actions.siriShortcutNSUALaunched>) {
  const slot = getActivityIdx(payload.activityType);
  if (slot === null) return;
  yield* waitUntil((state: RootState) => state.persistence.rehydrationCompleted);
  // Behind the prompt for the PIN nothing goes live, and nothing is told of the home.
  yield* untilSeen();
  // The next user of the phone, or the same one hours later, has asked for nothing.
  if (getAge({ at: payload.saidAt }) > LONGEST_WAY) return;
  const id = payload.userInfo?.id;
  try {
    const camera = yield* lookForCamera(id);
    if (!camera) {
      showShortcutAlert(messages.NSUAcameraNotFoundTitle);
      return;
    }
    yield* put(actions.goLiveWhenAvailable({ id: camera.id }));
    yield* call(() => corvelNavigate.enqueueRouteChange(screenIds.dashboardCamera, { id: camera.id }));
    yield* call(siri.donateNSUA, cameraToNSUAshortcut(camera, slot));
  } catch (error) {
    warn(error, { msg: "Trying to open stream with Siri Shortcuts for camera", cameraId: id });
    showShortcutAlert(messages.NSUAerrorDisplayingCameraTitle);
  }
}

const listenToPhone = () =>
  eventChannel<siri.DatedLaunch>(
    (emit) => siri.SiriShortcutsEvent.addListener("SiriShortcutListener", emit),
    buffers.expanding(),
  );

/** Tells the app of each phrase that opens a camera. */
export function* shortcutsLoop() {
  const launches = yield* call(listenToPhone);
  try {
    while (true) {
      const { userInfo, activityType, saidAt } = yield* take(launches);
      yield* put(actions.siriShortcutNSUALaunched({ userInfo, activityType, saidAt }));
    }
  } finally {
    launches.close();
  }
}

const watchLaunches = watchEvery(actions.siriShortcutNSUALaunched, onNSUALaunched);
export const watchNSUASiriShortcutsLaunched = answering(
  [actions.siriShortcutNSUALaunched],
  function* watchPhone() {
    yield* fork(watchLaunches);
    yield* call(shortcutsLoop);
  },
);

/** Has the phone learn that its user looks at a camera, so that it can propose that. */
export function* donateNSUASaga({ payload }: ReturnType<typeof openLiveStream>) {
  const camera = yield* select(findCamera, payload.id);
  if (!camera) return;
  const slot = yield* select(getCurrentOrCandidateCameraNSUAIdx, camera.id);
  if (slot < 0) return;
  try {
    yield* call(siri.donateNSUA, cameraToNSUAshortcut(camera, slot));
  } catch (error) {
    warn(error);
  }
}

function* readCameraPhrases() {
  try {
    return yield* call(siri.getAllNSUAShortcuts);
  } catch (error) {
    if (!String(error).includes("Failed to get voice shortcuts")) warn(error);
    return [];
  }
}

/** Takes the places of the cameras' phrases from the phone. Answers shortcuts for the cameras that have none. */
export function* getCameraShortcutsToSuggest() {
  const camerasIdsWithVoiceShortcut = emptySlots();
  const free = new Set(camerasIdsWithVoiceShortcut.keys());
  for (const { id, activityType } of yield* readCameraPhrases()) {
    const slot = getActivityIdx(activityType);
    if (slot === null || slot >= MAX_INFO_PLIST_NSUA) continue;
    camerasIdsWithVoiceShortcut[slot] = id;
    free.delete(slot);
  }
  yield* put(actions.camerasWithVoiceShortcutRefreshed({ camerasIdsWithVoiceShortcut }));
  const cameras = (yield* select(getCameras)).filter(({ id }) => !camerasIdsWithVoiceShortcut.includes(id));
  return [...free].flatMap((slot, place) => {
    const camera = cameras[place];
    return camera?.name ? [cameraToNSUAshortcut(camera, slot)] : [];
  });
}

export function* editCameraShortcutCallback({
  payload: { status },
}: ReturnType<typeof actions.onEditCameraShortcutCallback>) {
  if (status === "cancelled") return;
  yield* put(trackAction(CAMERA_SCREEN_ID, status));
  yield* put(actions.cameraWithVoiceShortcutUpdated());
}

export const watchEditCameraShortcutCallback = watchEvery(
  actions.onEditCameraShortcutCallback,
  editCameraShortcutCallback,
);
