import { put } from "typed-redux-saga";
import * as deviceService from "@/api/device-service";
import { alertTypes, requestAlert } from "@/state/alerts/actions";
import { tellFailure } from "@/state/alerts/tell-failure";
import { run } from "@/state/operations";
import { watchEvery } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import { hubRestarted, restartHub } from "./actions";
import { hubMessages } from "./feedback-messages";
import { hubOfflineSagas } from "./hub-offline-workflow";
import { deviceRequestSagas } from "./request-workflows";
import { restartDevice } from "./restart";

export function* restartHubSaga({ payload: { id } }: ReturnType<typeof restartHub>) {
  const [, error] = yield* run(restartDevice(id, () => deviceService.restartHub(id)));
  yield* put(hubRestarted({ isFailed: error !== null }));
  if (error) yield* tellFailure(error, generic.UNEXPECTED_ERROR);
  else yield* put(requestAlert({ type: alertTypes.SUCCESS, text: hubMessages.rebooting }));
}

export const devicesSagas = [
  watchEvery(restartHub, restartHubSaga),
  ...hubOfflineSagas,
  ...deviceRequestSagas,
];
