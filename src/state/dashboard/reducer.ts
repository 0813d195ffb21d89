import { createReducer } from "@reduxjs/toolkit";
import partition from "lodash/partition";
import { switchHome } from "@/state/homes/actions";
import { migrationBegun } from "@/state/hub-migration/actions";
import * as actions from "./actions";
import {
  changeLayout,
  completeLayout,
  type DashboardPage,
  type FullLayout,
  getItemPosition,
  initialListState,
  type LayoutChange,
  type ListCustomisation,
} from "./layout";

/** A change that isn't stored yet. */
export type Change = LayoutChange & {
  /** It belongs to what the user is rearranging, and not to a flow beside that. */
  isOfUser: boolean;
  /** The save that is storing it. */
  save?: string;
  /** When that save was asked for. */
  askedAt?: number;
  /** It couldn't be stored, and waits for another try. */
  hasFailed?: boolean;
};

/** What flows have done comes first, so that the user has the last word on where things lie. */
export const withChanges = (layout: FullLayout, changes: readonly Change[]): FullLayout =>
  changes.toSorted((a, b) => Number(a.isOfUser) - Number(b.isOfUser)).reduce(changeLayout, layout);

export interface DashboardState {
  /** The home whose layout this is. */
  homeId: string;
  /** What is shown may differ from what is stored, and must never replace it. */
  isUnknown: boolean;
  /** No layout of the home has ever arrived; the default one takes its place. */
  isStandIn: boolean;
  /** The layout as it was last received or stored. */
  saved: FullLayout;
  changes: Change[];
  /** New devices that other homes have no place for yet, by the id of the home. */
  unplaced: Record<string, Change[]>;
  /** The layout that shows: the saved one with all changes. */
  customisation: { pages?: DashboardPage[] };
  listCustomisation: ListCustomisation;
  /** Changes with each list customisation that arrives. */
  listCustomisationStamp: number;
  removedDevices: { id: string; position: string }[];
  lastUpdated?: number;
  isShowingAllProducts: boolean;
  isEditing: boolean;
  /** What is being edited couldn't be stored before. */
  hasSaveFailed: boolean;
  isAddMenuOpen: boolean;
  nextProductPosition?: string;
  currentPage: number;
  areCellsReady: boolean;
  alreadySeenIds: string[];
  isRedirectingToPostinstallGroups: boolean;
  /** While a set-up lasts: the products from before it, and those that were placed or taken off since. */
  settledIds?: string[];
}

export const initialState: DashboardState = {
  homeId: "",
  isUnknown: true,
  isStandIn: true,
  saved: { pages: [], listCustomisation: initialListState },
  changes: [],
  unplaced: {},
  customisation: {},
  listCustomisation: initialListState,
  listCustomisationStamp: 0,
  removedDevices: [],
  isShowingAllProducts: false,
  isEditing: false,
  hasSaveFailed: false,
  isAddMenuOpen: false,
  currentPage: 0,
  areCellsReady: false,
  alreadySeenIds: [],
  isRedirectingToPostinstallGroups: false,
};

function layOut(state: DashboardState): void {
  const { pages, listCustomisation } = withChanges(state.saved, state.changes);
  state.listCustomisation = listCustomisation;
  // Nothing is added to a layout that isn't there.
  if (state.customisation.pages) state.customisation.pages = pages;
}

function change(state: DashboardState, next: LayoutChange, isOfUser = false): void {
  state.changes.push({ ...next, isOfUser });
  if (next.type === "add" || next.type === "remove") state.settledIds?.push(next.id);
  layOut(state);
}

function remove(state: DashboardState, id: string, isOfUser = false): void {
  const position = getItemPosition(state.customisation.pages ?? [], id);
  if (position) state.removedDevices.push({ id, position });
  change(state, { type: "remove", id }, isOfUser);
}

/** Forgets the changes of a save that has ended, or of an edit that the user has left. */
function endChanges(state: DashboardState, isOfUser: boolean, save?: string): void {
  state.changes = state.changes.filter((other) => other.isOfUser !== isOfUser || other.save !== save);
  // The user may have gone on while the save was under way.
  if (isOfUser) {
    state.isEditing = state.changes.some((other) => other.isOfUser && !other.save);
    state.hasSaveFailed = false;
  }
  layOut(state);
}

/** What the user has arranged stays theirs when it can't be stored, to be saved again. */
function reopenEdit(state: DashboardState, save?: string): void {
  for (const other of state.changes) {
    if (other.isOfUser && other.save === save) Object.assign(other, { save: undefined, askedAt: undefined });
  }
  Object.assign(state, { isEditing: true, hasSaveFailed: true });
}

/** A new device has no other way onto the dashboard. */
const additionsToRepeat = (changes: readonly Change[]) =>
  changes
    .filter(({ type, isOfUser, save }) => type === "add" && !isOfUser && save)
    .map((addition): Change => ({ ...addition, hasFailed: true }));

function keepAdditions(state: DashboardState, save?: string): void {
  const [failed, others] = partition(state.changes, (other) => !other.isOfUser && other.save === save);
  state.changes = [...others, ...additionsToRepeat(failed)];
  layOut(state);
}

/** A save for a home that the user has left meanwhile has ended. */
function forgetUnplaced({ unplaced }: DashboardState, homeId: string, save?: string): void {
  const others = unplaced[homeId]?.filter((other) => other.save !== save);
  if (others) unplaced[homeId] = others;
}

export const dashboard = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.receiveDashboardCustomisation, (state, { payload }) => {
      const { customisation, homeId = state.homeId, isUnknown = false } = payload;
      if (state.homeId && homeId !== state.homeId) Object.assign(state, { changes: [], isEditing: false });
      state.changes.push(...(state.unplaced[homeId] ?? []));
      delete state.unplaced[homeId];
      const isStandIn = isUnknown && (state.isStandIn || homeId !== state.homeId);
      Object.assign(state, { homeId, isUnknown, isStandIn });
      state.saved.pages = completeLayout(customisation, payload).pages;
      state.customisation.pages = state.saved.pages;
      layOut(state);
    })
    .addCase(actions.receiveListCustomisation, (state, { payload }) => {
      state.listCustomisationStamp += 1;
      // Without a home id, this order is the user's own change and not what the platform has sent.
      if (!payload.homeId) {
        change(state, { type: "orderList", order: payload.customisation.listCustomisation ?? {} });
        return;
      }
      state.saved.listCustomisation = completeLayout(payload.customisation, payload).listCustomisation;
      layOut(state);
    })
    // Another home has another layout. What was being edited stays behind.
    .addCase(switchHome, ({ isShowingAllProducts, homeId, changes, unplaced }) => {
      const additions = additionsToRepeat(changes);
      return {
        ...initialState,
        isShowingAllProducts,
        unplaced: additions.length > 0 ? { ...unplaced, [homeId]: additions } : unplaced,
      };
    })
    .addCase(actions.displayAllProducts, (state, { payload }) => {
      state.isShowingAllProducts = payload;
    })
    .addCase(actions.dashboardEditOn, (state) => {
      state.isEditing = true;
    })
    .addCase(actions.saveDashboardEdit, (state, { payload: { isOfUser, save, askedAt } }) => {
      for (const other of state.changes) {
        if (other.isOfUser === isOfUser && !other.save) Object.assign(other, { save, askedAt });
      }
    })
    .addCase(actions.cancelDashboardEdit, (state, { payload }) => {
      const { homeId, isOfUser, save, hasFailed } = payload;
      if (homeId && homeId !== state.homeId && !hasFailed) forgetUnplaced(state, homeId, save);
      if (homeId && state.homeId && homeId !== state.homeId) return;
      // Once its page was left, there is nowhere to go on with it.
      if (isOfUser && hasFailed && state.isEditing) reopenEdit(state, save);
      else if (!isOfUser && hasFailed) keepAdditions(state, save);
      else endChanges(state, isOfUser, save);
    })
    .addCase(actions.saveDashboardSuccess, (state, { payload }) => {
      const { pages = [], listCustomisation = initialListState, lastUpdated } = payload;
      const { homeId = state.homeId, isOfUser = true, save } = payload;
      if (homeId !== state.homeId) return forgetUnplaced(state, homeId, save);
      Object.assign(state, { saved: { pages, listCustomisation }, lastUpdated });
      endChanges(state, isOfUser, save);
    })
    .addCase(actions.changeProductListMode, (state, { payload: productListMode }) =>
      change(state, { type: "orderList", order: { productListMode } }),
    )
    .addCase(actions.changeActionsListMode, (state, { payload: actionsListMode }) =>
      change(state, { type: "orderList", order: { actionsListMode } }),
    )
    .addCase(actions.updateCellPosition, (state, { payload }) =>
      change(state, { type: "move", ...payload }, true),
    )
    .addCase(actions.deleteCell, (state, { payload }) => remove(state, payload.id, true))
    .addCase(actions.addNewDashboardPage, (state) => change(state, { type: "addPage" }, true))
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
      // Only the add menu asks for the next position, so this is a change by the user and not by a flow.
      change(state, { type: "add", id, position }, isAtNextPosition);
    })
    .addCase(actions.dashboardRemoveProducts, (state, { payload }) => {
      for (const id of payload.ids) remove(state, id);
    })
    .addCase(actions.createDashboardQuickAction, (state, { payload }) =>
      change(state, { type: "add", id: payload.id }),
    )
    .addCase(actions.setUpBegun, (state, { payload }) => {
      // What an earlier set-up has brought may still be without a place.
      state.settledIds ??= payload;
    })
    .addCase(actions.setUpSettled, (state) => {
      state.settledIds = undefined;
    })
    // A home on a new hub has other products, which the move itself places.
    .addCase(migrationBegun, (state) => {
      state.settledIds = undefined;
    })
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
