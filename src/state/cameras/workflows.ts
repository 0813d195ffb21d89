import type { Task } from "redux-saga";
import { call, cancel, delay, put, select, spawn } from "typed-redux-saga";
import * as alerts from "@/api/alert-channels";
import * as service from "@/api/camera-service";
import { changeHeld, type Place, readHeld, sendAgain } from "@/api/held";
import { isTold } from "@/api/request";
import { showDialog } from "@/phone/dialogs";
import { type AlertText, alertTypes, requestAlert } from "@/state/alerts/actions";
import { failureText, tellFailure } from "@/state/alerts/tell-failure";
import { getDeviceIdByHardwareIdentifier, getDeviceSerialNumber } from "@/state/devices/field-selectors";
import { restartDevice } from "@/state/devices/restart";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { run } from "@/state/operations";
import { watchEvery, watchInTurn } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import { formatMessage } from "@/texts/format-message";
import * as actions from "./actions";
import { cameraCommandMessages as messages } from "./messages";
import {
  type AlertChoice,
  buildNotificationSettings,
  changeNotifications,
  findNotificationChanges,
} from "./records";
import { getAllCameraProducts, getHeldNotifications, getIsSoundPlaying, getSetupCameras } from "./selectors";
import { soundCommands } from "./vocabulary";

type Command = "reboot" | "reset";

/** Has a camera restart, and tells whether it has begun. */
const begin = (command: Command, begun: AlertText, failed: AlertText) =>
  function* beginCommandSaga({ payload: { cameraId } }: ReturnType<typeof actions.rebootCamera>) {
    const id = yield* select(getDeviceIdByHardwareIdentifier, { hardwareIdentifier: cameraId });
    if (!id) return;
    const [, error] = yield* run(restartDevice(id, () => service.sendCommand(cameraId, command)));
    if (error) yield* tellFailure(error, failed);
    else yield* put(requestAlert({ type: alertTypes.SUCCESS, text: begun }));
  };

/** How long a camera plays a sound. */
const SOUND_TIME = 30_000;
/** What waits for the end of each camera's sound. */
const soundEnds = new Map<string, Task>();

function* endSound(id: string) {
  yield* delay(SOUND_TIME);
  yield* put(actions.setIsSoundPlaying({ id, isSoundPlaying: false }));
}

/**
 * Starts or stops a sound. One that couldn't be stopped goes on playing, so it still counts as playing and can be stopped
 * again.
 */
export function* sendCommandSaga({ payload }: ReturnType<typeof actions.sendCommand>) {
  const { cameraId, command } = payload;
  const id = yield* select(getDeviceIdByHardwareIdentifier, { hardwareIdentifier: cameraId });
  if (!id) return;
  const before = yield* select(getIsSoundPlaying, { id });
  const isStart = command === soundCommands.start;
  if (isStart) yield* put(actions.setIsSoundPlaying({ id, isSoundPlaying: true }));
  const [, error] = yield* call(sendAgain, () => service.sendCommand(cameraId, command, payload.payload));
  if (error) {
    // The sound of before may have ended meanwhile.
    const isPlaying = before && soundEnds.get(id)?.isRunning() === true;
    yield* put(actions.setIsSoundPlaying({ id, isSoundPlaying: isPlaying }));
    if (isTold(error)) return;
    void showDialog({
      title: formatMessage(messages.soundPlayingErrorTitle),
      message: formatMessage(failureText(error, messages.soundPlayingErrorBody)),
    });
    return;
  }
  const end = soundEnds.get(id);
  if (end) yield* cancel(end);
  yield* put(actions.setIsSoundPlaying({ id, isSoundPlaying: isStart }));
  if (isStart) soundEnds.set(id, yield* spawn(endSound, id));
}

export function* getCapabilities({ payload: { id } }: ReturnType<typeof actions.loadCapabilities>) {
  const serial = yield* select(getDeviceSerialNumber, { id });
  const [result, error] = yield* call(service.fetchCapabilities, serial);
  yield* put(actions.receiveCapabilities({ id, error, result }));
}

/** Where it is kept how the user hears of a camera. */
function* findAlerts(id: string) {
  const homeId = yield* select(getCurrentHomeId);
  const place: Place<AlertChoice> = {
    name: `camera alerts ${id}`,
    async read() {
      const [held, error] = await alerts.fetchNotifications(id, homeId);
      return error ? [null, error] : [buildNotificationSettings(held).toObject(), null];
    },
    write: (wanted, before) => alerts.setNotifications(id, findNotificationChanges(wanted, before), homeId),
    known: yield* select(getHeldNotifications, { id }),
  };
  return place;
}

export function* fetchNotificationsSaga({ payload: { id } }: ReturnType<typeof actions.fetchNotifications>) {
  const place = yield* findAlerts(id);
  const [result, error] = yield* call(() => readHeld(place));
  yield* put(actions.receivedNotifications({ id, result, error }));
}

export function* saveNotificationsSaga({ payload }: ReturnType<typeof actions.saveNotifications>) {
  const { id, patch } = payload;
  const place = yield* findAlerts(id);
  const [held, error] = yield* call(() =>
    changeHeld(place, (choice) => changeNotifications(buildNotificationSettings(choice), patch).toObject()),
  );
  if (!error) {
    yield* put(actions.savedNotifications({ id, result: held }));
    return;
  }
  if (held) yield* put(actions.receivedNotifications({ id, result: held }));
  yield* put(actions.undoNotificationsSave({ id }));
  yield* put(actions.savedNotificationsError(error));
  yield* tellFailure(error, generic.SAVE_FAILED);
}

/** Gives every camera of the home its entry. */
export function* setupCameraData() {
  const known = yield* select(getSetupCameras);
  const ids = (yield* select(getAllCameraProducts)).map(({ id }) => id).filter((id) => !known.includes(id));
  if (ids.length > 0) yield* put(actions.setupCameras({ ids }));
}

export const cameraSagas = [
  watchEvery(actions.rebootCamera, begin("reboot", messages.rebooting, messages.rebootFailed)),
  watchEvery(actions.resetCamera, begin("reset", messages.resetting, messages.resetFailed)),
  // A sound that is stopped at once must not be started by a request that comes late.
  watchInTurn(actions.sendCommand, sendCommandSaga),
  watchEvery(actions.loadCapabilities, getCapabilities),
  watchEvery(actions.fetchNotifications, fetchNotificationsSaga),
  watchEvery(actions.saveNotifications, saveNotificationsSaga),
  watchEvery(actions.loadCameraPage, setupCameraData),
];
