import { isAllOf, isAnyOf, isRejectedWithValue, type UnknownAction } from "@reduxjs/toolkit";
import { call, put, race, select, take, takeEvery } from "typed-redux-saga";
import { devConsole, TAGS } from "@/log/dev-console";
import { camera } from "@/nodes/classes";
import { setFailureLog } from "@/nodes/decoder";
import { joinValues } from "@/nodes/nodes-adapter";
import type { Node } from "@/nodes/types";
import { now } from "@/phone/clock";
import { getIsLoggedIn } from "@/state/application/selectors";
import { triggerQuickAction } from "@/state/automations/actions";
import { loadCameras } from "@/state/cameras/load-cameras";
import { getDeviceItems } from "@/state/devices/selectors";
import { leftHome, switchHome } from "@/state/homes/actions";
import { getCurrentHomeId, getHomeItems } from "@/state/homes/selectors";
import {
  dashboardPullToRefresh,
  dateTimeInterval,
  receiveNodesData,
  receiveNodesFailure,
  receiveNodesSuccess,
  refreshNodes,
} from "@/state/hub/actions";
import {
  changeNodes,
  forgetNodes,
  type NodeRequestMeta,
  nodesApi,
  refreshNodes65,
  refreshNodes66,
  setNodesAside,
} from "@/state/nodes/nodes-api";
import { run, start } from "@/state/operations";
import { getProductItems } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { refreshStandardHomeSaga } from "@/state/standard-home/workflows";
import { waitUntil } from "@/state/waiting";
import { alone, watchEvery } from "@/state/workflow-runner";
import { nodesChanged } from "./actions";
import { creationSagas } from "./creation-workflows";
import { updateNodeWithQuickAction } from "./node-operations";
import { pollSagas } from "./poll-workflows";
import { selectAreNodesBeingRead, selectAreNodesFresh, selectNodesOfHome } from "./selectors";

const { getNodes65ForHome, getNodes66ForHome } = nodesApi.endpoints;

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
      yield* waitUntil(getHomeInUse, (next) => next !== homeId);
    } finally {
      subscription?.unsubscribe();
      if (homeId) yield* put(setNodesAside(homeId));
    }
  }
}

/** Nothing is kept of a home that the user doesn't have any more. */
export function* forgetLostHomes() {
  const kept = [yield* select(getCurrentHomeId), ...(yield* select(getHomeItems)).map(({ id }) => id)];
  const known = yield* select(nodesApi.util.selectCachedArgsForQuery, "getNodes66ForHome");
  for (const homeId of known) if (!kept.includes(homeId)) yield* put(forgetNodes(homeId));
}

/** Tells of the products and devices after each read and each change of their nodes, and as the clock ticks. */
export function* watchNodes() {
  setFailureLog((error) => devConsole.error(TAGS.HUB, "Translation Error", error));

  function* tellOfItems(action: UnknownAction) {
    const homeId = yield* select(getCurrentHomeId);
    const read = getNodes66ForHome.matchFulfilled(action) ? action.meta : undefined;
    if (read && read.arg.originalArgs !== homeId) {
      yield* put(setNodesAside(read.arg.originalArgs));
      return;
    }
    if (!(yield* select(selectNodesOfHome, homeId))) return;
    yield* put(
      receiveNodesData({
        products: yield* select(getProductItems),
        devices: yield* select(getDeviceItems),
        homeId,
        loadedAt: read && now(),
        readAt: (read?.baseQueryMeta as NodeRequestMeta | undefined)?.startedAt,
      }),
    );
  }
  yield* takeEvery(isAnyOf(getNodes66ForHome.matchFulfilled, nodesChanged, dateTimeInterval), tellOfItems);
}

/** What was read of single nodes joins the others that are known of the home. */
export function* watchSingleReads() {
  yield* takeEvery(getNodes65ForHome.matchFulfilled, function* ({ payload, meta }) {
    const { originalArgs } = meta.arg;
    const { startedAt } = meta.baseQueryMeta as NodeRequestMeta;
    const join = changeNodes(originalArgs.homeId, Object.keys(payload), (node) =>
      joinValues(node, payload[node.id] ?? [], startedAt),
    );
    yield* start(join);
    yield* put(nodesChanged());
  });
}

/** What the service of the cameras tells joins their nodes once it comes. */
export const readCameras = alone(function* readCameras(homeId: string, nodes: readonly Node[]) {
  if (!nodes.some(camera.isProfile)) return;
  const { decorateCameraNodes } = yield* call(loadCameras);
  yield* run(decorateCameraNodes(homeId, true));
});

interface HomeRead {
  payload: readonly Node[];
  meta: { arg: { originalArgs: string } };
}

export function* watchCameras() {
  yield* takeEvery(getNodes66ForHome.matchFulfilled, ({ payload, meta }: HomeRead) =>
    readCameras(meta.arg.originalArgs, payload),
  );
}

export function* watchFailedReads() {
  yield* takeEvery(
    isAllOf(getNodes66ForHome.matchRejected, isRejectedWithValue()),
    function* ({ payload, meta }) {
      const { originalArgs } = meta.arg;
      const isCurrent = originalArgs === (yield* select(getCurrentHomeId));
      yield* put(isCurrent ? receiveNodesFailure(payload) : setNodesAside(originalArgs));
    },
  );
}

/** One refresh cycle over HTTP. */
export function* refreshNodesSaga() {
  const homeId = yield* select(getCurrentHomeId);
  const read = homeId
    ? yield* run(getNodes66ForHome.initiate(homeId, { forceRefetch: true, subscribe: false }))
    : undefined;
  yield* call(refreshStandardHomeSaga, read?.error as Error | undefined);
}

/** Runs one refresh cycle at a time: requests that come meanwhile are answered by it. A change of home ends it. */
export function* watchRefresh() {
  while (true) {
    yield* take(refreshNodes.type);
    let homeId: string;
    do {
      homeId = yield* select(getCurrentHomeId);
      const { isLeft } = yield* race({ isEnded: call(refreshNodesSaga), isLeft: take(switchHome.type) });
      // The switch asks for a cycle of its own.
      if (isLeft) break;
    } while (homeId !== (yield* select(getCurrentHomeId)));
  }
}

/** Whoever pulls wants to see what has just changed. A read that has begun before may not know it. */
export function* pullSaga() {
  const isLate = yield* select(selectAreNodesBeingRead);
  yield* put(refreshNodes());
  // Waits for the read that is under way.
  if (isLate) yield* put(refreshNodes66());
}

/** New account data may go with new values of the nodes, so they are read again unless they are fresh. */
export function* receiveNodesSuccessSaga() {
  if (!(yield* select(selectAreNodesFresh))) yield* put(refreshNodes65());
}

export const nodesSagas = [
  watchNodes,
  watchSingleReads,
  watchCameras,
  watchFailedReads,
  watchRefresh,
  watchEvery(dashboardPullToRefresh, pullSaga),
  watchEvery(receiveNodesSuccess, receiveNodesSuccessSaga),
  watchEvery(receiveNodesSuccess, forgetLostHomes),
  watchEvery(leftHome, forgetLostHomes),
  watchEvery(triggerQuickAction, updateNodeWithQuickAction),
  ...pollSagas,
  ...creationSagas,
];
