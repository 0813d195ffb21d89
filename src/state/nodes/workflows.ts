import {
  isAllOf,
  isAnyOf,
  isRejectedWithValue,
  type ThunkAction,
  type UnknownAction,
} from "@reduxjs/toolkit";
import { eventChannel } from "redux-saga";
import { call, delay, put, race, select, take, takeEvery, takeLeading } from "typed-redux-saga";
import { createHomeDecoder } from "@/nodes/home-decoder";
import { nodesApi } from "@/nodes/nodes-api";
import { deviceRegistry, productRegistry } from "@/nodes/registries";
import type { DeviceItem, ProductItem } from "@/nodes/types";
import { type AppState, appState } from "@/phone/app-state";
import { now } from "@/phone/clock";
import { getIsLoggedIn } from "@/state/application/selectors";
import { getCurrentHomeId } from "@/state/homes/selectors";
import {
  dashboardPullToRefresh,
  dateTimeInterval,
  receiveNodesData,
  receiveNodesFailure,
  refreshNodes,
} from "@/state/hub/actions";
import { getIsOnline } from "@/state/network/selectors";
import type { RootState } from "@/state/root-reducer";
import { refreshStandardHomeSaga } from "@/state/standard-home/workflows";
import { nodesChanged } from "./actions";
import { selectNodesOfHome } from "./selectors";

const INTERVAL = 60_000;
const { getNodes66ForHome } = nodesApi.endpoints;

/** Starts an operation of the node cache. The store takes it like an action, but the effect's type doesn't. */
function* start<T>(operation: ThunkAction<T, RootState, unknown, UnknownAction>) {
  return (yield* put(operation as never)) as T;
}

const getHomeInUse = (state: RootState) => (getIsLoggedIn(state) ? getCurrentHomeId(state) : "");

/** Keeps the nodes of the current home in the cache for as long as a user is signed in. */
export function* holdNodes() {
  while (true) {
    const homeId = yield* select(getHomeInUse);
    const subscription = homeId
      ? yield* start(getNodes66ForHome.initiate(homeId, { forceRefetch: true }))
      : undefined;
    try {
      yield* put(nodesChanged());
      while ((yield* select(getHomeInUse)) === homeId) yield* take("*");
    } finally {
      subscription?.unsubscribe();
    }
  }
}

/** The products and devices follow the nodes, after each read and each change. */
export function* watchNodes() {
  const decodeProducts = createHomeDecoder<ProductItem>(productRegistry);
  const decodeDevices = createHomeDecoder<DeviceItem>(deviceRegistry);

  function* deriveItems(action: UnknownAction) {
    const homeId = yield* select(getCurrentHomeId);
    const nodes = yield* select(selectNodesOfHome, homeId);
    const isRead = getNodes66ForHome.matchFulfilled(action);
    const isOfOtherHome = isRead && action.meta.arg.originalArgs !== homeId;
    if (!nodes || isOfOtherHome) return;
    yield* put(
      receiveNodesData({
        products: decodeProducts(nodes),
        devices: decodeDevices(nodes),
        homeId,
        loadedAt: isRead ? now() : undefined,
      }),
    );
  }
  yield* takeEvery(isAnyOf(getNodes66ForHome.matchFulfilled, nodesChanged), deriveItems);
}

export function* watchFailedReads() {
  yield* takeEvery(isAllOf(getNodes66ForHome.matchRejected, isRejectedWithValue()), function* ({ payload }) {
    yield* put(receiveNodesFailure(payload));
  });
}

/** One refresh cycle over HTTP. */
export function* refreshNodesSaga() {
  const homeId = yield* select(getCurrentHomeId);
  if (homeId) {
    const read = yield* start(getNodes66ForHome.initiate(homeId, { forceRefetch: true, subscribe: false }));
    yield* call(() => read);
  }
  yield* call(refreshStandardHomeSaga);
}

export function* watchRefresh() {
  yield* takeLeading([refreshNodes.type, dashboardPullToRefresh.type], refreshNodesSaga);
}

/** While a signed-in user has the app in front, its clock ticks and the home is read again every minute. */
export function* watchMinutes() {
  const moves = yield* call(() => eventChannel<AppState>((emit) => appState.subscribe(emit)));
  while (true) {
    const { minute } = yield* race({ minute: delay(INTERVAL), move: take(moves) });
    if (appState.get() !== "active" || !(yield* select(getIsLoggedIn))) continue;
    yield* put(dateTimeInterval(now()));
    // The return to the app asks for a refresh by itself.
    if (minute && (yield* select(getIsOnline))) yield* put(refreshNodes());
  }
}

export const nodesSagas = [holdNodes, watchNodes, watchFailedReads, watchRefresh, watchMinutes];
