import { put, select, take } from "typed-redux-saga";
import { typeNames } from "@/nodes/profile";
import type { ProductItem } from "@/nodes/types";
import { now } from "@/phone/clock";
import { receiveAppSettings, setAppSettings } from "@/state/app-settings/actions";
import { buildKey, DASHBOARD_AUTOMATICALLY_ADDED } from "@/state/app-settings/keys";
import { getAppSetting, getAppSettingsLoaded } from "@/state/app-settings/selectors";
import type { endAttemptCreateAction } from "@/state/automations/editor-actions";
import { isActionQuickAction } from "@/state/automations/quick-actions";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { getProductItems } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import * as actions from "./actions";
import { changeLayout, completeLayout } from "./layout";
import { calculateDashboardId, fetchLayout, sendLayout } from "./layout-workflows";
import { waitForProducts } from "./new-products";
import { saveAndWait } from "./save-workflows";
import { getAvailableProductsForCustomisation, getDashboardItemPositionById } from "./selectors";

/** Arranges the dashboard of a home that doesn't show. One that was never arranged has everything on it. */
function* addToOtherDashboard(homeId: string, id: string) {
  const dashboardId = yield* select(calculateDashboardId, homeId);
  const stored = yield* fetchLayout(dashboardId);
  if (!stored?.pages?.length) return;
  const layout = completeLayout(stored, { products: [], actions: [] });
  const { pages } = changeLayout(layout, { type: "add", id });
  yield* sendLayout(dashboardId, { ...stored, pages, lastUpdated: now() });
}

/** Puts each new quick action on the dashboard of its home, and stores that. */
export function* addActionToDashboardSaga({ payload, meta }: ReturnType<typeof endAttemptCreateAction>) {
  const { newAction, outcome } = payload;
  if (outcome instanceof Error || !isActionQuickAction(newAction)) return;
  const id = outcome.nodeId;
  if (meta.homeId && meta.homeId !== (yield* select(getCurrentHomeId))) {
    yield* addToOtherDashboard(meta.homeId, id);
    return;
  }
  yield* put(actions.dashboardAddProduct(id));
  yield* put(actions.saveDashboardEdit());
}

/** Places a boiler monitor once. A user who takes it off the dashboard doesn't get it back. */
export function* addHeatSageToDashboard(id: string) {
  if (!(yield* select(getAppSettingsLoaded))) yield* take(receiveAppSettings.type);
  const key = buildKey(DASHBOARD_AUTOMATICALLY_ADDED, id);
  if (yield* select(getAppSetting, key)) return;
  yield* put(actions.dashboardAddProduct(id));
  if (yield* saveAndWait()) yield* put(setAppSettings({ [key]: true }));
}

const PATIENCE = 15_000;

/** A valve that leaves its group gets a control of its own from the platform, some seconds later. */
const waitForTRVsToHaveNewControlNode = (valveIds: readonly string[], oldControlId: string) =>
  waitForProducts(
    (state) => {
      const controls = valveIds.map((valveId) =>
        getProductItems(state).find(
          ({ id, type, props }) =>
            type === typeNames.TRV_CONTROL && id !== oldControlId && props.trvs?.includes(valveId),
        ),
      );
      const ids = controls.flatMap((control) => control?.id ?? []);
      return ids.length === valveIds.length ? ids : [];
    },
    { patience: PATIENCE },
  );

/** Waits until products can be placed. Some still have their place on the dashboard. */
const waitForProductsReadyForDashboard = (ids: readonly string[]) =>
  waitForProducts(
    (state) => {
      const available = getAvailableProductsForCustomisation(state);
      const isReady = (id: string) =>
        available.includes(id) || getDashboardItemPositionById(state, { id }) !== undefined;
      return ids.every(isReady) ? ids : [];
    },
    { patience: PATIENCE },
  );

function* bringBack(members: readonly string[], isTrv: boolean, groupId: string) {
  const ids = isTrv ? yield* waitForTRVsToHaveNewControlNode(members, groupId) : members;
  if (ids.length === 0) return;
  for (const id of yield* waitForProductsReadyForDashboard(ids)) yield* put(actions.dashboardAddProduct(id));
}

const membersOf = ({ props }: ProductItem) => (props.consumers ?? []) as string[];

/** The groups that have lost their last member with these products. */
const getEmptiedGroups = (state: RootState, nodes: readonly ProductItem[]) =>
  getProductItems(state).flatMap((group) => {
    const isLeft = group.isGroup && nodes.some(({ inGroups = [] }) => inGroups.includes(group.id));
    return isLeft && membersOf(group).every((member) => nodes.some(({ id }) => id === member))
      ? [group.id]
      : [];
  });

export function* cleanupNodesSaga({ payload }: ReturnType<typeof actions.cleanupNodes>) {
  const { nodes } = payload;
  const deleted = nodes.map(({ id }) => id);
  for (const node of nodes.filter(({ isGroup }) => isGroup)) {
    const members = membersOf(node).filter((id) => !deleted.includes(id));
    yield* bringBack(members, node.type === typeNames.TRV_CONTROL, node.id);
  }
  const emptied = yield* select(getEmptiedGroups, nodes);
  yield* put(actions.dashboardRemoveProducts({ ids: [...deleted, ...emptied] }));
  yield* put(actions.saveDashboardEdit());
}

export function* addGroupMembersBackToDashboardSaga({
  payload,
}: ReturnType<typeof actions.addGroupMembersBackToDashboard>) {
  yield* bringBack(payload.consumers, payload.isTrv, payload.currentParentId);
  yield* put(actions.saveDashboardEdit());
}
