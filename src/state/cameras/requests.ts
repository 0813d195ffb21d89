import { call, select } from "typed-redux-saga";
import { changeStreamState } from "@/api/camera-service";
import { setCameraMode } from "@/api/camera-settings";
import { sendAgain } from "@/api/held";
import { getDeviceSerialNumber } from "@/state/devices/field-selectors";
import { cameraModes } from "@/state/schedules/variations";
import { getUserId } from "@/state/user/selectors";

// What workflows ask of a camera that they know by its product. Each answers [data, error]; only a camera whose service has
// accepted a request has taken it.

let lastChange: Promise<unknown> = Promise.resolve();
/** By then the service has heard of a change, though it may not have answered. */
const LONGEST_TURN = 3000;
const isTooLate = () => new Promise((resolve) => setTimeout(resolve, LONGEST_TURN));
/** Resolves once the service has heard of all changes. It knows one stream of a phone, so that a late end would end a new one. */
export const awaitStreamChanges = () => Promise.race([lastChange, isTooLate()]);

/** A busy service is asked again, unless the user has gone on to something else by then. */
const changeInTurn = (stream: Parameters<typeof changeStreamState>[0]) => {
  let isSent = false;
  const send = async (): ReturnType<typeof changeStreamState> => {
    if (isSent && lastChange !== change) return [null, new Error("Another change has come since")];
    isSent = true;
    return changeStreamState(stream);
  };
  const change = awaitStreamChanges().then(() => sendAgain(send));
  lastChange = change;
  return change;
};

/** What a camera's service knows the stream to this phone by. */
export function* getCameraStream(id: string) {
  const cameraId = yield* select(getDeviceSerialNumber, { id });
  return { cameraId, userId: yield* select(getUserId) };
}
export type CameraStream = Omit<Parameters<typeof changeStreamState>[0], "state">;

/** Has the camera begin or end to send its picture to this phone. */
export function* changeCameraState(id: string, state: "play" | "stop") {
  const stream = yield* getCameraStream(id);
  return yield* call(changeInTurn, { ...stream, state });
}

/** The same end for a camera that may be in a home which the user has left. */
export const endCameraStream = (stream: CameraStream) => changeInTurn({ ...stream, state: "stop" });

export function* armCamera(id: string) {
  const serial = yield* select(getDeviceSerialNumber, { id });
  return yield* call(sendAgain, () => setCameraMode(serial, cameraModes.ARMED));
}
