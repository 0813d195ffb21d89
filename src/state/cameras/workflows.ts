import { call, put } from "typed-redux-saga";
import { sendCommand as sendToCamera } from "@/api/camera-service";
import { type AlertText, alertTypes, requestAlert } from "@/state/alerts/actions";
import { tellFailure } from "@/state/alerts/tell-failure";
import { watchEvery } from "@/state/workflow-runner";
import { rebootCamera, resetCamera } from "./actions";
import { cameraCommandMessages as messages } from "./messages";

type Command = "reboot" | "reset";

/** Has a camera do something, and tells whether it has begun. */
const sendCommand = (command: Command, begun: AlertText, failed: AlertText) =>
  function* sendCommandSaga({ payload }: ReturnType<typeof rebootCamera>) {
    const [, error] = yield* call(sendToCamera, payload.cameraId, command);
    if (error) yield* tellFailure(error, failed);
    else yield* put(requestAlert({ type: alertTypes.SUCCESS, text: begun }));
  };

export const cameraSagas = [
  watchEvery(rebootCamera, sendCommand("reboot", messages.rebooting, messages.rebootFailed)),
  watchEvery(resetCamera, sendCommand("reset", messages.resetting, messages.resetFailed)),
];
