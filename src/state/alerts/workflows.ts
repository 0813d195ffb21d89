import { delay, put, select } from "typed-redux-saga";
import { getConfig } from "@/state/config/selectors";
import { watchEvery } from "@/state/workflow-runner";
import { dismissAlert, requestAlert } from "./actions";
import { getAlertById } from "./selectors";

/** Takes an alert away when its time is over. */
export function* requestAlertSaga({ payload }: ReturnType<typeof requestAlert>) {
  if (payload.isPersistent) return;
  const expiry = yield* select(getConfig, "alerts:expiry");
  yield* delay(payload.expiryMs || Number(expiry));
  const isQueued = yield* select(getAlertById, payload.id);
  if (isQueued) yield* put(dismissAlert(payload.id));
}

export const alertsSagas = [watchEvery(requestAlert, requestAlertSaga)];
