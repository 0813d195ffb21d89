import { createReducer } from "@reduxjs/toolkit";
import { switchHome } from "@/state/homes/actions";
import * as actions from "./actions";
import {
  type DashboardPage,
  defaultCustomisation,
  getItemPosition,
  initialListState,
  type ListCustomisation,
  moveItem,
  placeItem,
  removeItem,
} from "./layout";

/** What was added to the layout or taken off it at once, by a flow or from the user's menu, and is not stored yet. */
type Change = ({ add: string; position?: string } | { remove: string }) & { isOfUser?: boolean };

const applyChange = (pages: DashboardPage[], change: Change) =>
  "add" in change ? placeItem(pages, change.add, change.position) : removeItem(pages, change.remove);
const applyAll = (pages: DashboardPage[], changes: readonly Change[]) => changes.reduce(applyChange, pages);

export interface DashboardState {
  /** The home whose layout this is. */
  homeId: string;
  /** A layout that only stands in for the stored one must never replace it. */
  isUnknown: boolean;
  /** The layout that shows, a running edit included. */
  customisation: { pages?: DashboardPage[] };
  /** The layout as it was last received or stored. */
  savedPages: DashboardPage[];
  changes: Change[];
  removedDevices: { id: string; position: string }[];
  /** What the user has taken off in the running edit. */
  idsToBeDeleted: string[];
  listCustomisation: ListCustomisation;
  savedListCustomisation: ListCustomisation;
  /** Changes with each list customisation that arrives. */
  listCustomisationStamp: number;
  lastUpdated?: number;
  isShowingAllProducts: boolean;
  isEditing: boolean;
  isAddMenuOpen: boolean;
  nextProductPosition?: string;
  currentPage: number;
  areCellsReady: boolean;
  alreadySeenIds: string[];
  isRedirectingToPostinstallGroups: boolean;
}

export const initialState: DashboardState = {
  homeId: "",
  isUnknown: true,
  customisation: {},
  savedPages: [],
  changes: [],
  removedDevices: [],
  idsToBeDeleted: [],
  listCustomisation: initialListState,
  savedListCustomisation: initialListState,
  listCustomisationStamp: 0,
  isShowingAllProducts: false,
  isEditing: false,
  isAddMenuOpen: false,
  currentPage: 0,
  areCellsReady: false,
  alreadySeenIds: [],
  isRedirectingToPostinstallGroups: false,
};

/** The last stored layout with what the flows have done to it since. */
export const getFlowPages = ({ savedPages, changes }: DashboardState) => applyAll(savedPages, changes);

function endEdit(state: DashboardState): void {
  state.isEditing = false;
  state.idsToBeDeleted = [];
  state.customisation.pages = getFlowPages(state);
}

function change(state: DashboardState, next: Change): void {
  state.changes.push(next);
  state.customisation.pages = applyChange(state.customisation.pages ?? [], next);
}

function takeOut(state: DashboardState, id: string): boolean {
  const pages = state.customisation.pages ?? [];
  const position = getItemPosition(pages, id);
  if (!position) return false;
  state.removedDevices.push({ id, position });
  return true;
}

export const dashboard = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.receiveDashboardCustomisation, (state, { payload }) => {
      const { customisation, products, homeId = state.homeId, isUnknown = false } = payload;
      const pages = customisation.pages?.length
        ? customisation.pages.map((page, position) => ({ ...page, position }))
        : defaultCustomisation(products, payload.actions).pages;
      if (homeId !== state.homeId) state.changes = [];
      Object.assign(state, { homeId, isUnknown, savedPages: pages });
      endEdit(state);
    })
    .addCase(actions.receiveListCustomisation, (state, { payload }) => {
      state.listCustomisation = { ...initialListState, ...payload.customisation.listCustomisation };
      if (payload.homeId) state.savedListCustomisation = state.listCustomisation;
      state.listCustomisationStamp += 1;
    })
    // Another home has another layout. What was being edited stays behind.
    .addCase(switchHome, ({ isShowingAllProducts }) => ({ ...initialState, isShowingAllProducts }))
    .addCase(actions.displayAllProducts, (state, { payload }) => {
      state.isShowingAllProducts = payload;
    })
    .addCase(actions.dashboardEditOn, (state) => {
      state.isEditing = true;
    })
    .addCase(actions.cancelDashboardEdit, (state, { payload }) => {
      // What somebody else is about to store stays.
      const isCancelled = ({ isOfUser = false }: Change) => isOfUser === payload.isOfUser;
      const failed = state.changes.filter(isCancelled);
      state.changes = state.changes.filter((other) => !isCancelled(other));
      state.listCustomisation = state.savedListCustomisation;
      if (payload.isOfUser || !state.isEditing) {
        endEdit(state);
        return;
      }
      // The edit goes on without what a flow couldn't store.
      const undone = failed.map(
        (done): Change => ("add" in done ? { remove: done.add } : { add: done.remove }),
      );
      state.customisation.pages = applyAll(state.customisation.pages ?? [], undone.reverse());
    })
    .addCase(actions.saveDashboardSuccess, (state, { payload }) => {
      const { pages = [], listCustomisation, lastUpdated, isOfUser = false } = payload;
      // What has changed while the request was under way is still to be stored.
      const stored = new Set(pages.flatMap(({ items }) => items.map(({ id }) => id)));
      state.changes = state.changes.filter((done) =>
        "add" in done ? !stored.has(done.add) : stored.has(done.remove),
      );
      state.savedPages = pages;
      state.lastUpdated = lastUpdated;
      if (listCustomisation) state.savedListCustomisation = listCustomisation;
      if (isOfUser || !state.isEditing) endEdit(state);
    })
    .addCase(actions.changeProductListMode, (state, { payload }) => {
      state.listCustomisation.productListMode = payload;
    })
    .addCase(actions.changeActionsListMode, (state, { payload }) => {
      state.listCustomisation.actionsListMode = payload;
    })
    .addCase(actions.updateCellPosition, (state, { payload }) => {
      state.customisation.pages = moveItem(state.customisation.pages ?? [], payload.id, payload.position);
    })
    .addCase(actions.deleteCell, (state, { payload: { id } }) => {
      if (!takeOut(state, id)) return;
      state.customisation.pages = removeItem(state.customisation.pages ?? [], id);
      state.idsToBeDeleted.push(id);
    })
    .addCase(actions.addNewDashboardPage, (state) => {
      const pages = state.customisation.pages ?? [];
      state.customisation.pages = [...pages, { position: pages.length, items: [] }];
    })
    .addCase(actions.changeCurrentDashboardPage, (state, { payload }) => {
      state.currentPage = payload;
    })
    .addCase(actions.dashboardAddProductOn, (state) => {
      state.isAddMenuOpen = true;
    })
    .addCase(actions.dashboardAddProductOff, (state) => {
      state.isAddMenuOpen = false;
      state.nextProductPosition = undefined;
    })
    .addCase(actions.addNextProductPosition, (state, { payload }) => {
      state.nextProductPosition = payload.position;
    })
    .addCase(actions.dashboardAddProduct, (state, { payload }) => {
      const { id, isAtNextPosition } = payload;
      const position = payload.position ?? (isAtNextPosition ? state.nextProductPosition : undefined);
      if (isAtNextPosition) state.nextProductPosition = undefined;
      // What comes back is not deleted any more.
      state.idsToBeDeleted = state.idsToBeDeleted.filter((other) => other !== id);
      change(state, { add: id, position, ...(isAtNextPosition && { isOfUser: true }) });
    })
    .addCase(actions.dashboardRemoveProducts, (state, { payload }) => {
      for (const id of payload.ids) if (takeOut(state, id)) change(state, { remove: id });
    })
    .addCase(actions.createDashboardQuickAction, (state, { payload }) => change(state, { add: payload.id }))
    .addCase(actions.redirectToPostinstallGroups, (state, { payload }) => {
      state.isRedirectingToPostinstallGroups = payload;
    })
    .addCase(actions.dashboardCellsReady, (state) => {
      state.areCellsReady = true;
    })
    .addCase(actions.dashboardAlreadySeenIds, (state, { payload }) => {
      state.alreadySeenIds = payload;
    });
});
