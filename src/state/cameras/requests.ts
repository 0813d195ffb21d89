import { call, select } from "typed-redux-saga";
import { changeStreamState } from "@/api/camera-service";
import { setCameraMode } from "@/api/camera-settings";
import { getDeviceSerialNumber } from "@/state/devices/field-selectors";
import { cameraModes } from "@/state/schedules/variations";
import { getUserId } from "@/state/user/selectors";

// What workflows ask of a camera that they know by its product. Each answers [data, error]; only a camera whose service has
// accepted a request has taken it.

let lastChange: Promise<unknown> = Promise.resolve();
/** A start that takes long mustn't reach the camera after its end. */
const changeInTurn: typeof changeStreamState = (stream) => {
  const change = lastChange.then(() => changeStreamState(stream));
  lastChange = change;
  return change;
};

/** Has the camera begin or end to send its picture to this phone. */
export function* changeCameraState(id: string, state: "play" | "stop") {
  const cameraId = yield* select(getDeviceSerialNumber, { id });
  const userId = yield* select(getUserId);
  return yield* call(changeInTurn, { cameraId, userId, state });
}

export function* armCamera(id: string) {
  const serial = yield* select(getDeviceSerialNumber, { id });
  return yield* call(setCameraMode, serial, cameraModes.ARMED);
}
