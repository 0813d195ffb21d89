import { createSelector } from "@reduxjs/toolkit";
import type { Action } from "@/api/actions-service";
import { getDeviceZoneId } from "@/state/devices/zone-selectors";
import { getHomeState } from "@/state/homes/feature-selectors";
import { getProductsByZone } from "@/state/products/zone-selectors";
import type { RootState } from "@/state/root-reducer";
import { compareNames } from "@/texts/compare-names";
import { filterInvalidActions, filterQuickActions, isActionQuickAction } from "./quick-actions";
import { idle } from "./reducer";

const NONE: Action[] = [];

const getActionsState = (state: RootState) => getHomeState(state).actions;

export const getAreActionsLoaded = (state: RootState) => getActionsState(state).items !== undefined;
const getStoredActions = (state: RootState) => getActionsState(state).items ?? NONE;
const byName = (a: Action, b: Action) => compareNames(a.name, b.name);

/** Those that can do anything, by their names. */
export const getOrderedActionsList = createSelector([getStoredActions], (items) =>
  filterInvalidActions(items).toSorted(byName),
);

const getActionsById = createSelector([getStoredActions], (items) => new Map(items.map((i) => [i.id, i])));
export const getAction = (state: RootState, { actionId }: { actionId: string }) =>
  getActionsById(state).get(actionId);

/** The same also for a quick action that is run while the app shows another home. */
export const getActionOfAnyHome = (state: RootState, { actionId }: { actionId: string }) =>
  getAction(state, { actionId }) ??
  Object.values(state.homes.state)
    .flatMap(({ actions }) => actions.items ?? [])
    .find(({ id }) => id === actionId);

/** Whether an automation is on, or will be as soon as the home has answered. */
export const getIsActionEnabled = (state: RootState, { actionId }: { actionId: string }) =>
  getActionsState(state).switched[actionId]?.isOn ?? getAction(state, { actionId })?.enabled ?? false;

export const isQuickAction = (state: RootState, props: { actionId: string }) =>
  isActionQuickAction(getAction(state, props));

export const getQuickActionsListSortedByName = createSelector([getStoredActions], (items) =>
  filterQuickActions(items).toSorted(byName),
);
export const getQuickActionsSortedNameWithId = createSelector([getQuickActionsListSortedByName], (items) =>
  items.map(({ id, name }) => ({ id, name })),
);

const concerns =
  (productId: string) =>
  ({ events }: Action) =>
    events.some(({ id }) => id === productId);

/** The automations in which a product takes part. */
export const getActionsListOfProductId = createSelector(
  [getOrderedActionsList, (_: RootState, { id }: { id: string }) => id],
  (items, id) => items.filter(concerns(id)),
);

/** The automations that are switched on and concern a heating product, or any product of a thermostat. */
export function getActiveHeatingActionsByProductId(state: RootState, { id }: { id: string }) {
  const zone = getDeviceZoneId(state, { id });
  const ids = [id, ...(zone ? getProductsByZone(state, { zone }).map((product) => product.id) : [])];
  return getOrderedActionsList(state).filter(
    (action) => action.enabled && ids.some((productId) => concerns(productId)(action)),
  );
}

export const isProductUsedInAction = (state: RootState, { id }: { id: string }) =>
  getOrderedActionsList(state).some(concerns(id));

export const quickActionStatus = (state: RootState, { actionId }: { actionId: string }) =>
  getActionsState(state).status[actionId] ?? idle;
