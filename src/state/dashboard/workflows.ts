import difference from "lodash/difference";
import { buffers } from "redux-saga";
import { call, race, select, take } from "typed-redux-saga";
import { typeNames } from "@/nodes/profile";
import { followAppState } from "@/state/app-state-changes";
import { endAttemptCreateAction } from "@/state/automations/editor-actions";
import { getQuickActionsListSortedByName } from "@/state/automations/selectors";
import { switchHome } from "@/state/homes/actions";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { receiveNodesData, refreshedNodes } from "@/state/hub/actions";
import { getProductItems, getProductsIsLoaded } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { watchEvery, watchLatest } from "@/state/workflow-runner";
import * as actions from "./actions";
import { onCellPressSaga } from "./cell-press-workflow";
import { getDashboardCustomisationSaga } from "./layout-workflows";
import {
  addActionToDashboardSaga,
  addGroupMembersBackToDashboardSaga,
  addHeatSageToDashboard,
  cleanupNodesSaga,
} from "./product-workflows";
import { saveListEditSaga, watchSaves } from "./save-workflows";
import { getDashboard, getDashboardGroups } from "./selectors";
import { followSetUps } from "./set-ups-workflow";

/** What is under way for a home ends when the user goes on to another one. */
const inOneHome = <Input>(workflow: (input: Input) => Generator) =>
  function* (input: Input) {
    yield* race([call(workflow, input), take(switchHome.type)]);
  };
const loadLayout = inOneHome(getDashboardCustomisationSaga);

const occasions = [receiveNodesData.type, refreshedNodes.type, actions.dashboardEditOn.type];

/** Whether products have come to a home that was empty. Nobody has arranged it here, so that all of them are to show. */
function getIsFirstFilled(state: RootState): boolean {
  const { saved, lastUpdated, settledIds } = getDashboard(state);
  // A set-up on this phone places its products by itself.
  const isUntouched = saved.pages.length === 0 && lastUpdated === undefined && !settledIds;
  return isUntouched && getProductItems(state).length > 0;
}

/** The layout is read as soon as the products of a home are known. */
function* watchHomes() {
  let lastTried = "";
  while (true) {
    const { type } = yield* take(occasions);
    const { homeId, isUnknown } = yield* select(getDashboard);
    const current = yield* select(getCurrentHomeId);
    const isNew = yield* select(getIsFirstFilled);
    const isRead = homeId === current && !isUnknown && !isNew;
    if (!current || !(yield* select(getProductsIsLoaded)) || isRead) continue;
    // A layout that couldn't be read is tried again with the next refresh or edit, not with each change of the home.
    if (lastTried === current && type === receiveNodesData.type && !isNew) continue;
    lastTried = current;
    yield* loadLayout({ payload: undefined });
  }
}

/** Another phone may have arranged the dashboard while this one was away, or before its user begins to. */
function* followOtherPhones() {
  const moves = yield* call(() => followAppState(buffers.expanding()));
  while (true) {
    const { state } = yield* race({ state: take(moves), edit: take(actions.dashboardEditOn.type) });
    const { homeId, isUnknown } = yield* select(getDashboard);
    const isShown = homeId !== "" && homeId === (yield* select(getCurrentHomeId)) && !isUnknown;
    if (isShown && state !== "background") yield* loadLayout({ payload: undefined });
  }
}

const getContentIds = (state: RootState) =>
  [...getProductItems(state), ...getQuickActionsListSortedByName(state)].map(({ id }) => id);

/** What is on the dashboard, or was until the user took it off. */
const getKnownIds = (state: RootState) =>
  [...getDashboardGroups(state).flatMap(({ items }) => items), ...getDashboard(state).removedDevices].map(
    ({ id }) => id,
  );

/** What another phone adds to the home has its place on the dashboard only some time later, once it has a name. */
function* followAdditions() {
  let seenHomeId = "";
  let seenIds: string[] = [];
  while (true) {
    const { type } = yield* take([refreshedNodes.type, actions.receiveDashboardCustomisation.type]);
    const { homeId, isUnknown, settledIds } = yield* select(getDashboard);
    if (isUnknown || homeId !== (yield* select(getCurrentHomeId))) continue;
    const ids = yield* select(getContentIds);
    if (seenHomeId !== homeId) [seenHomeId, seenIds] = [homeId, ids];
    const missingIds = difference(ids, seenIds, yield* select(getKnownIds));
    // If it leaves the dashboard of the other phone later, that is no news either.
    seenIds = difference(ids, missingIds);
    // A set-up on this phone places its products by itself.
    const isToRead = missingIds.length > 0 && !settledIds && type === refreshedNodes.type;
    if (isToRead) yield* loadLayout({ payload: undefined });
  }
}

const getBoilerMonitors = (state: RootState) =>
  getProductItems(state).flatMap(({ id, type }) => (type === typeNames.HEAT_SAGE ? [id] : []));

function* watchBoilerMonitors() {
  const seen = new Set<string>();
  while (true) {
    yield* take([receiveNodesData.type, actions.receiveDashboardCustomisation.type]);
    if ((yield* select(getDashboard)).isUnknown) continue;
    for (const id of yield* select(getBoilerMonitors)) {
      if (seen.has(id)) continue;
      seen.add(id);
      yield* addHeatSageToDashboard(id);
    }
  }
}

export const dashboardSagas = [
  watchLatest(actions.getDashboardCustomisation, getDashboardCustomisationSaga),
  watchSaves,
  watchEvery(actions.saveListEdit, saveListEditSaga),
  watchEvery(endAttemptCreateAction, addActionToDashboardSaga),
  watchEvery(actions.onCellShortPress, onCellPressSaga),
  watchEvery(actions.cleanupNodes, inOneHome(cleanupNodesSaga)),
  watchEvery(actions.addGroupMembersBackToDashboard, inOneHome(addGroupMembersBackToDashboardSaga)),
  watchHomes,
  followOtherPhones,
  followAdditions,
  watchBoilerMonitors,
  followSetUps,
];
