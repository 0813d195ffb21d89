import type { Action } from "@reduxjs/toolkit";
import { call, delay, put, race, select, take } from "typed-redux-saga";
import { appState } from "@/phone/app-state";
import { now } from "@/phone/clock";
import { followAppState } from "@/state/app-state-changes";
import { getIsLoggedIn } from "@/state/application/selectors";
import {
  dateTimeInterval,
  pollApiStart,
  pollApiStop,
  pollNodesUpdate,
  refreshNodes,
} from "@/state/hub/actions";
import { getIsPollingEnabled, getTimezone } from "@/state/hub/selectors";
import { setIsOnline } from "@/state/network/actions";
import { getIsOnline } from "@/state/network/selectors";
import { getProductsLoadedAt } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { waitUntil } from "@/state/waiting";
import { watchLatest } from "@/state/workflow-runner";

export const INTERVAL = 60_000;
/** Products that were read longer ago are read again. */
export const GET_PRODUCTS_INTERVAL = 50_000;

/** While a signed-in user has the app in front, its clock ticks and the home is read again and again. */
export function* watchFront() {
  const moves = yield* call(followAppState);
  const isInFront = (state: RootState) => appState.get() === "active" && getIsLoggedIn(state);
  const isToChange = (state: RootState) => isInFront(state) !== getIsPollingEnabled(state);
  while (true) {
    if (yield* select(isToChange)) {
      yield* put((yield* select(isInFront)) ? pollApiStart() : pollApiStop());
    }
    yield* race([take(moves), call(waitUntil, isToChange)]);
  }
}

/** Timers stand still while a phone sleeps. Its network is back before they end, and maybe on another day. */
const isBackOnline = (action: Action) => setIsOnline.match(action) && action.payload;

export function* tick() {
  while (true) {
    yield* put(dateTimeInterval(now()));
    yield* race([delay(INTERVAL), take(isBackOnline)]);
  }
}

/** Devices that need no hub report only over HTTP, so the poll runs beside the real-time channel too. */
export function* poll() {
  while (true) {
    yield* delay(INTERVAL);
    if (yield* select(getIsOnline)) yield* put(pollNodesUpdate());
  }
}

export function* watchPoll() {
  while (true) {
    if (!(yield* select(getIsPollingEnabled))) yield* take(pollApiStart.type);
    yield* race([call(tick), call(poll), take(pollApiStop.type)]);
  }
}

export function* pollNodesUpdateSaga() {
  const loadedAt = yield* select(getProductsLoadedAt);
  const timezone = yield* select(getTimezone);
  if (!loadedAt && !timezone) return;
  const isRecent = loadedAt && timezone && Math.abs(now() - loadedAt) <= GET_PRODUCTS_INTERVAL;
  if (!isRecent) yield* put(refreshNodes());
}

export const pollSagas = [watchPoll, watchLatest(pollNodesUpdate, pollNodesUpdateSaga)];
