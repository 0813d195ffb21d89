import { select, take } from "typed-redux-saga";
import { typeNames } from "@/nodes/profile";
import { actionCreated } from "@/state/actions/actions";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { receiveNodesData, refreshedNodes } from "@/state/hub/actions";
import { getProductItems, getProductsIsLoaded } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { watchEvery, watchInTurn, watchLatest } from "@/state/workflow-runner";
import * as actions from "./actions";
import { onCellPressSaga } from "./cell-press-workflow";
import {
  getDashboardCustomisationSaga,
  saveDashboardCustomisationSaga,
  saveListEditSaga,
} from "./layout-workflows";
import {
  addActionToDashboardSaga,
  addGroupMembersBackToDashboardSaga,
  addHeatSageToDashboard,
  cleanupNodesSaga,
} from "./product-workflows";
import { getDashboard } from "./selectors";

/** The layout is read as soon as the products of a home are known, and again as long as it wasn't to be had. */
function* watchHomes() {
  while (true) {
    yield* take([receiveNodesData.type, refreshedNodes.type]);
    const { homeId, isUnknown } = yield* select(getDashboard);
    const current = yield* select(getCurrentHomeId);
    if (!current || !(yield* select(getProductsIsLoaded))) continue;
    if (homeId === current && !isUnknown) continue;
    yield* getDashboardCustomisationSaga({ payload: undefined });
    // A layout that can't be had is asked for again with the next refresh, not with each change.
    if ((yield* select(getDashboard)).isUnknown) yield* take(refreshedNodes.type);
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
  watchInTurn(actions.saveDashboardEdit, saveDashboardCustomisationSaga),
  watchEvery(actions.saveListEdit, saveListEditSaga),
  watchEvery(actionCreated, addActionToDashboardSaga),
  watchEvery(actions.onCellShortPress, onCellPressSaga),
  watchEvery(actions.cleanupNodes, cleanupNodesSaga),
  watchEvery(actions.addGroupMembersBackToDashboard, addGroupMembersBackToDashboardSaga),
  watchHomes,
  watchBoilerMonitors,
];
