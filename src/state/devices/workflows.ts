import { call, put } from "typed-redux-saga";
import * as deviceService from "@/api/device-service";
import { APIError } from "@/api/request";
import { requestErrorAlert } from "@/state/alerts/actions";
import { watchEvery } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import { hubRestarted, restartHub } from "./actions";

export function* restartHubSaga({ payload }: ReturnType<typeof restartHub>) {
  const [, error] = yield* call(deviceService.restartHub, payload.id);
  yield* put(hubRestarted({ isFailed: error !== null }));
  const isTold = error instanceof APIError && error.alertRequested;
  if (error && !isTold) yield* put(requestErrorAlert(generic.UNEXPECTED_ERROR));
}

export const devicesSagas = [watchEvery(restartHub, restartHubSaga)];
