import { createSelector } from "@reduxjs/toolkit";
import type { Action } from "@/api/actions-service";
import { typeNames } from "@/nodes/profile";
import { getAreActionsLoaded, getQuickActionsListSortedByName } from "@/state/automations/selectors";
import { getIsDemoMode } from "@/state/demo-mode/selectors";
import { getIsSwitching } from "@/state/homes/selectors";
import { getIsRefreshed } from "@/state/hub/selectors";
import { getProductItems, getProductsIsLoaded } from "@/state/products/selectors";
import { withLightsByName } from "@/state/products/sort-lights";
import type { RootState } from "@/state/root-reducer";
import { type DashboardPage, getItemPosition } from "./layout";

const NO_PAGES: DashboardPage[] = [];

export const getDashboard = (state: RootState) => state.dashboard;
/** The layout that shows. */
export const getDashboardGroups = (state: RootState) => getDashboard(state).customisation.pages ?? NO_PAGES;
export const getIsDashboardReceived = (state: RootState) =>
  getDashboard(state).customisation.pages !== undefined;
export const getIsShowingAllProducts = (state: RootState) => getDashboard(state).isShowingAllProducts;
export const getIsEditingDashboard = (state: RootState) => getDashboard(state).isEditing;
export const getIsAddMenuOpen = (state: RootState) => getDashboard(state).isAddMenuOpen;
export const getCurrentDashboardPage = (state: RootState) => getDashboard(state).currentPage;
export const getListCustomisationIds = (state: RootState) => getDashboard(state).listCustomisation;
export const getListCustomisationTimestamp = (state: RootState) => getDashboard(state).listCustomisationStamp;
/** What the user has taken off in the running edit, or in the one that is being saved. */
export const getIdsToBeDeleted = (state: RootState, save?: string) =>
  getDashboard(state).changes.flatMap((change) =>
    change.type === "remove" && change.isOfUser && change.save === save ? [change.id] : [],
  );
export const getHasSaveFailed = (state: RootState) => getDashboard(state).hasSaveFailed;
/** Whether the user waits for their edit to be stored. */
export const getIsSavingEdit = (state: RootState) =>
  getDashboard(state).changes.some(({ isOfUser, save }) => isOfUser && save);
export const getIsRedirectingToPostinstallGroups = (state: RootState) =>
  getDashboard(state).isRedirectingToPostinstallGroups;

export const getDashboardItemPositionById = (state: RootState, { id }: { id: string }) =>
  getItemPosition(getDashboardGroups(state), id);

const getPlacedIds = createSelector(
  [getDashboardGroups],
  (pages) => new Set(pages.flatMap(({ items }) => items.map(({ id }) => id))),
);

/** The products that the user can still place. */
export const getAvailableProductsForCustomisation = createSelector(
  [getProductItems, getPlacedIds],
  (products, placed) => withLightsByName(products).flatMap(({ id }) => (placed.has(id) ? [] : [id])),
);
export const getAvailableNonGroupProductsForCustomisation = createSelector(
  [getProductItems, getPlacedIds],
  (products, placed) =>
    products.flatMap(({ id, type }) => (placed.has(id) || type === typeNames.PRODUCT_GROUP ? [] : [id])),
);

/** The quick actions in the user's order; those that it doesn't know come last. */
export const getActionsOrderedByCustomisationList = createSelector(
  [getQuickActionsListSortedByName, (state: RootState) => getListCustomisationIds(state).actions],
  (actions, order) => {
    const placeOf = ({ id }: Action) => (order.includes(id) ? order.indexOf(id) : order.length);
    return actions.toSorted((a, b) => placeOf(a) - placeOf(b));
  },
);

/** Whether the home's products are complete. What the last run has left may be old until the first refresh. */
export const getIsHomeKnown = (state: RootState) =>
  getIsDemoMode(state) ||
  (getProductsIsLoaded(state) &&
    getAreActionsLoaded(state) &&
    getIsRefreshed(state) &&
    !getIsSwitching(state));

/** What the layout holds and the home still has. */
const getRemainingIds = createSelector(
  [getPlacedIds, getProductItems, getQuickActionsListSortedByName, getIsHomeKnown],
  (placed, products, actions, isKnown) =>
    isKnown ? new Set([...products, ...actions].flatMap(({ id }) => (placed.has(id) ? [id] : []))) : placed,
);
/** Whether something has left the home, but not yet the layout. Its slot is free for something else. */
export const getIsGone = (state: RootState, id: string) =>
  getPlacedIds(state).has(id) && !getRemainingIds(state).has(id);

/** The last item stays: an empty layout would bring all of them back. */
export const shouldHideDeleteButton = (state: RootState) => getRemainingIds(state).size <= 1;
