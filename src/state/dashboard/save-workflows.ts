import { isAnyOf } from "@reduxjs/toolkit";
import uniqBy from "lodash/uniqBy";
import { type Channel, channel } from "redux-saga";
import { call, fork, join, put, select, take, takeEvery } from "typed-redux-saga";
import { createEvent, log } from "@/log/log";
import { compactObject } from "@/nodes/compact";
import { now } from "@/phone/clock";
import { onPageEnd } from "@/phone/page-end";
import { requestErrorAlert } from "@/state/alerts/actions";
import { failureText } from "@/state/alerts/tell-failure";
import { attemptRemoveAction } from "@/state/automations/actions";
import { getIsDemoMode } from "@/state/demo-mode/selectors";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { refreshedNodes } from "@/state/hub/actions";
import { getCurrentTime } from "@/state/hub/selectors";
import { getIsOnline } from "@/state/network/selectors";
import type { Operation } from "@/state/nodes/commit";
import { start } from "@/state/operations";
import type { RootState } from "@/state/root-reducer";
import { waitFor, waitUntil } from "@/state/waiting";
import { generic } from "@/texts/feedback";
import * as actions from "./actions";
import { cleanPages, completeLayout, type DashboardLayout } from "./layout";
import { getHome, getLatest, type Home, loadLayout, sendLayout, storeLayout } from "./layout-workflows";
import { type Change, withChanges } from "./reducer";
import { getDashboard, getIdsToBeDeleted, getIsHomeKnown } from "./selectors";

type Request = ReturnType<typeof actions.saveDashboardEdit>["payload"] & {
  /** It has failed before, or the last run of the app has ended in the middle of it. */
  isResumed?: boolean;
};

const isFailedIn = (save: string) => (change: Change) => change.save === save && change.hasFailed === true;

/** All that a save stores, as it is when the save is asked for. */
const getSave = (state: RootState, { save, isOfUser, askedAt, isResumed = false }: Request) => ({
  request: { save, isOfUser, homeId: getCurrentHomeId(state) },
  home: getHome(state),
  changes: getDashboard(state).changes.filter(
    (change) => change.save === save || (isOfUser && !change.isOfUser),
  ),
  idsToBeDeleted: getIdsToBeDeleted(state, save),
  /** Whether the end of the app has cut it off, but not before it was stored. */
  isOutdated: ({ lastUpdated = 0 }: DashboardLayout) =>
    isResumed && lastUpdated > askedAt && !getDashboard(state).changes.some(isFailedIn(save)),
});
type Save = ReturnType<typeof getSave>;

/** The layout with the changes, as it is to be stored. */
function arrange(state: RootState, home: Home, layout: DashboardLayout, changes: readonly Change[]) {
  const content = getLatest(state, home);
  const { pages, listCustomisation } = withChanges(completeLayout(layout, content), changes);
  const known = new Set([...content.products, ...content.actions].map(({ id }) => id));
  return {
    lastUpdated: getCurrentTime(state) ?? now(),
    pages: cleanPages(pages, (id) => !content.isKnown || known.has(id)),
    listCustomisation,
  };
}

/** Adds the changes to what is stored by now, here or on another phone. Answers why that has failed. */
function* storeChanges({ request, home, changes, idsToBeDeleted, isOutdated }: Save) {
  if (!home.isKnown) yield* waitFor(refreshedNodes);
  const layout = yield* loadLayout(home);
  if (!layout) return new Error("The layout can't be read");
  if (isOutdated(layout)) {
    yield* put(actions.cancelDashboardEdit(request));
    return null;
  }

  const next = yield* select(arrange, home, layout, changes);
  const error = yield* sendLayout(home.dashboardId, next);
  if (error) return error;
  const isShown = (yield* select(getCurrentHomeId)) === home.homeId;
  const { actions: quickActions } = yield* select(getLatest, home);
  const deleted = quickActions.filter(({ id }) => isShown && idsToBeDeleted.includes(id));
  for (const { id } of deleted) yield* put(attemptRemoveAction(id));
  yield* put(actions.saveDashboardSuccess({ ...next, ...request }));
  return null;
}

/** Every save ends as stored or as cancelled; flows wait for one of the two. */
export function* saveDashboardCustomisationSaga(save: Save) {
  let failure: Error | null;
  try {
    failure = yield* storeChanges(save);
  } catch (error) {
    failure = error as Error;
    log.event(createEvent(error, { location: "saveDashboardCustomisation" }));
  }
  if (!failure) return;
  yield* put(actions.cancelDashboardEdit(save.request, true));
  // Without a network, the request itself has told the user. New products show, and are stored with another try.
  if (!(yield* select(getIsOnline)) || save.changes.every(({ type }) => type === "add")) return;
  const isByHand = save.request.isOfUser || save.changes.some(({ type }) => type === "orderList");
  const text = isByHand ? generic.SAVE_FAILED : generic.UNEXPECTED_ERROR;
  yield* put(requestErrorAlert(failureText(failure, text)));
}

const getSaves = (state: RootState, isWanted: (change: Change) => boolean): Request[] =>
  uniqBy(getDashboard(state).changes.filter(isWanted), "save").flatMap(({ save, isOfUser, askedAt = 0 }) =>
    save ? { save, isOfUser, askedAt, isResumed: true } : [],
  );

function* waitForEnd(save: string) {
  const isEnd = isAnyOf(actions.saveDashboardSuccess, actions.cancelDashboardEdit);
  const end = yield* take((action: unknown) => isEnd(action) && action.payload.save === save);
  return actions.saveDashboardSuccess.match(end);
}

function* resume(waiting: Channel<Save>, saves: readonly Request[]) {
  if (saves.length === 0) return;
  yield* waitUntil(getIsHomeKnown);
  for (const request of saves) {
    const resumed = yield* select(getSave, request);
    // The user may have gone on to another home.
    if (resumed.changes.length === 0) continue;
    const end = yield* fork(waitForEnd, request.save);
    yield* put(waiting, resumed);
    yield* join(end);
  }
}

/**
 * Goes on with what the end of the last run has cut off, unless the dashboard was arranged since. What couldn't be stored is
 * tried again whenever the home was read.
 */
function* resumeSaves(waiting: Channel<Save>) {
  yield* resume(waiting, yield* select(getSaves, () => true));
  while (true) {
    yield* take(refreshedNodes.type);
    yield* resume(waiting, yield* select(getSaves, ({ hasFailed }: Change) => hasFailed === true));
  }
}

/**
 * Stores in the page's last moment what saves have begun, on the layout that was last known: the phone may not get to keep it.
 * A quick action that goes with it is left to the next run.
 */
const storeAtOnce: Operation<void> = async (_, getState) => {
  const state = getState();
  const home = getHome(state);
  const { homeId, isUnknown, saved, changes } = getDashboard(state);
  const begun = changes.filter(({ save, hasFailed }) => save && !hasFailed);
  const isDeleting = home.actions.some(({ id }) =>
    begun.some((change) => change.type === "remove" && change.id === id),
  );
  if (homeId !== home.homeId || isUnknown || begun.length === 0 || isDeleting || getIsDemoMode(state)) return;
  await storeLayout(home.dashboardId, arrange(state, home, saved, begun));
};

/** Saves run one after another. */
export function* watchSaves() {
  const waiting = yield* call(channel<Save>);
  const send = yield* start((dispatch) => () => void dispatch(storeAtOnce));
  const unfollow = onPageEnd(send);
  try {
    yield* storeInTurn(waiting);
  } finally {
    unfollow();
  }
}

function* storeInTurn(waiting: Channel<Save>) {
  yield* fork(resumeSaves, waiting);
  yield* takeEvery(actions.saveDashboardEdit, function* ({ payload }) {
    yield* put(waiting, yield* select(getSave, payload));
  });
  while (true) yield* saveDashboardCustomisationSaga(yield* take(waiting));
}

/** Stores what flows and the list have changed. Answers whether that worked. */
export function* saveAndWait() {
  const { payload } = yield* put(actions.saveDashboardEdit());
  return yield* waitForEnd(payload.save);
}

const idsOf = (entries?: { id: string }[]) => entries?.map(({ id }) => id);

export function* saveListEditSaga({ payload }: ReturnType<typeof actions.saveListEdit>) {
  const { actions: quickActions, products, deviceTypes, onEnd, ...modes } = payload;
  const listCustomisation = compactObject({
    ...modes,
    actions: idsOf(quickActions),
    products: idsOf(products),
    deviceTypes: idsOf(deviceTypes),
  });
  const customisation = { listCustomisation };
  yield* put(actions.receiveListCustomisation({ actions: [], products: [], customisation }));
  const isStored = yield* saveAndWait();
  onEnd?.(isStored);
}
