import { call, delay, put, race, select } from "typed-redux-saga";
import { devConsole, TAGS } from "@/log/dev-console";
import { tellFailure } from "@/state/alerts/tell-failure";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { receiveNodesFailure, receiveNodesSuccess } from "@/state/hub/actions";
import { getDevice, getDevices, patchProduct } from "@/state/nodes/device-requests";
import { watchEvery } from "@/state/workflow-runner";
import * as actions from "./actions";
import { deviceFeedbackMessages } from "./feedback-messages";
import { getDeviceById, getShouldRequestDevices } from "./selectors";

/** A change shows at once. If the home refuses it, what the home holds shows again. */
export function* modifyAndSendDeviceStateSaga({
  payload: { deviceId, deviceStateChanges, finished },
}: ReturnType<typeof actions.modifyAndSendDeviceState>) {
  const device = yield* select(getDeviceById, { id: deviceId });
  if (!device) {
    const reason = "Unable to modify device state which does not exist in store";
    devConsole.warn(TAGS.HUB, reason);
    finished?.(new Error(reason));
    return;
  }
  const [, error] = yield* patchProduct(deviceStateChanges, device.type, deviceId);
  finished?.(error ?? undefined);
}

/** As long as a user would wait for one device. */
const TIMEOUT = 10_000;

export function* requestDevice({ payload }: ReturnType<typeof actions.requestDevice>) {
  const { deviceId, completed, delay: pause } = payload;
  if (pause) yield* delay(pause);
  const { answer } = yield* race({ answer: call(() => getDevice(deviceId)), isOver: delay(TIMEOUT) });
  const [device, error] = answer ?? [null, null];
  if (device) completed(null, device);
  else completed(error ?? new Error("Timeout"));
}

export function* requestDevicesSaga() {
  if (!(yield* select(getShouldRequestDevices))) return;
  const homeId = yield* select(getCurrentHomeId);
  yield* put(actions.requestDevices());
  const [devices, error] = yield* getDevices();
  if (devices) {
    yield* put(receiveNodesSuccess({ devices, homeId }));
    return;
  }
  yield* put(receiveNodesFailure(error));
  yield* tellFailure(error, deviceFeedbackMessages.error);
}

export const deviceRequestSagas = [
  watchEvery(actions.modifyAndSendDeviceState, modifyAndSendDeviceStateSaga),
  watchEvery(actions.requestDevice, requestDevice),
  watchEvery(actions.loadDevices, requestDevicesSaga),
];
