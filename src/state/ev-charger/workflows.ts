import type { Action } from "@reduxjs/toolkit";
import { call, delay, put, race, take } from "typed-redux-saga";
import { refreshNodes } from "@/state/hub/actions";
import { getIsPollingEnabled } from "@/state/hub/selectors";
import { waitUntil } from "@/state/waiting";
import { watchEvery } from "@/state/workflow-runner";
import { pollEVChargerStart, pollEVChargerStop } from "./actions";

const INTERVAL = 10_000;

/** The charger has no way to the app of its own, so the home is read. */
function* poll() {
  while (true) {
    yield* delay(INTERVAL);
    yield* waitUntil(getIsPollingEnabled);
    yield* put(refreshNodes());
  }
}

export function* pollEVChargerSaga({ payload: { id } }: ReturnType<typeof pollEVChargerStart>) {
  const isStop = (action: Action) => pollEVChargerStop.match(action) && action.payload.id === id;
  yield* race([call(poll), take(isStop)]);
}

export const evChargerSagas = [watchEvery(pollEVChargerStart, pollEVChargerSaga)];
