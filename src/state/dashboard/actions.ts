import { createAction, nanoid } from "@reduxjs/toolkit";
import type { Action } from "@/api/actions-service";
import type { ProductItem } from "@/nodes/types";
import { now } from "@/phone/clock";
import type { DashboardLayout, HomeContent, ListMode, PartialLayout } from "./layout";

const named = (name: string) => `corvel/dashboard/${name}` as const;

interface Home {
  /** The home whose layout it is. */
  homeId?: string;
}

interface Reception extends Home, HomeContent {
  customisation: PartialLayout;
  /** The platform couldn't say what the layout is; this one only stands in for it. */
  isUnknown?: boolean;
}

/** Asks for the home's layout. What is given replaces what the store holds of the home. */
export const getDashboardCustomisation = createAction<
  { actions?: Action[]; products?: ProductItem[] } | undefined
>(named("GET_DASHBOARD_CUSTOMISATION"));
export const receiveDashboardCustomisation = createAction<Reception>(
  named("RECEIVE_DASHBOARD_CUSTOMISATION"),
);
export const receiveListCustomisation = createAction<Reception>(named("RECEIVE_LIST_CUSTOMISATION"));
/** Whether the list shows in place of the grid. */
export const displayAllProducts = createAction<boolean>(named("DISPLAY_ALL_PRODUCTS"));

export const dashboardEditOn = createAction(named("DASHBOARD_EDIT_ON"));
interface Save {
  /** Names the save, so that its end can be told from that of another. */
  save: string;
  /** Only the user's own save stores what they are rearranging. */
  isOfUser: boolean;
  /** When it was asked for. */
  askedAt: number;
}

/** Stores what was changed since the last time: by the user in the running edit, or by a flow beside it. */
export const saveDashboardEdit = createAction(named("SAVE_DASHBOARD_EDIT"), (isOfUser = false) => ({
  payload: { isOfUser, save: nanoid(), askedAt: now() },
}));
/** The given save comes to nothing. Without a save: the user leaves the edit. */
export const cancelDashboardEdit = createAction(
  named("CANCEL_DASHBOARD_EDIT"),
  (save?: Omit<Save, "askedAt"> & Home, hasFailed = false) => ({
    payload: { ...(save ?? { isOfUser: true, save: undefined, homeId: undefined }), hasFailed },
  }),
);
export const saveDashboardSuccess = createAction<DashboardLayout & Home & Partial<Save>>(
  named("SAVE_DASHBOARD_SUCCESS"),
);

interface ListEdit {
  actions: { id: string }[];
  products: { id: string }[];
  deviceTypes: { id: string }[];
  productListMode: ListMode;
  actionsListMode: ListMode;
}
/** Carries what the user has touched. `onEnd` is told whether the order is stored. */
export const saveListEdit = createAction<Partial<ListEdit> & { onEnd?: (isStored: boolean) => void }>(
  named("SAVE_LIST_EDIT"),
);
export const changeProductListMode = createAction<ListMode>(named("CHANGE_PRODUCT_LIST_MODE"));
export const changeActionsListMode = createAction<ListMode>(named("CHANGE_ACTIONS_LIST_MODE"));

/** Positions are texts: the page's place, a colon, and the slot. */
export const updateCellPosition = createAction<{ id: string; position: string }>(
  named("UPDATE_CELL_POSITION"),
);
export const deleteCell = createAction<{ id: string; position: string }>(named("DELETE_CELL"));
export const addNewDashboardPage = createAction(named("ADD_NEW_DASHBOARD_PAGE"));
export const changeCurrentDashboardPage = createAction<number>(named("CHANGE_CURRENT_DASHBOARD_PAGE"));

export const dashboardAddProductOn = createAction(named("DASHBOARD_ADD_PRODUCT_ON"));
export const dashboardAddProductOff = createAction(named("DASHBOARD_ADD_PRODUCT_OFF"));
export const addNextProductPosition = createAction(
  named("DASHBOARD_ADD_NEXT_PRODUCT_POSITION"),
  (position: string) => ({ payload: { position } }),
);
/** Places a product or quick action: at the position, where the add menu was opened, or in the first free slot. */
export const dashboardAddProduct = createAction(
  named("DASHBOARD_ADD_PRODUCT"),
  (id: string, isAtNextPosition = false, position?: string) => ({
    payload: { id, isAtNextPosition, position },
  }),
);
export const dashboardRemoveProducts = createAction<{ ids: string[] }>(named("DASHBOARD_REMOVE_PRODUCTS"));

/** The user begins to set something up. Carries the ids of the products that the home has already. */
export const setUpBegun = createAction<string[]>(named("SET_UP_BEGUN"));
/** All that has come with the last set-up had the time to be placed. */
export const setUpSettled = createAction(named("SET_UP_SETTLED"));

/** Products were deleted. Carries them as they were before. */
export const cleanupNodes = createAction<{ nodes: ProductItem[] }>(named("CLEANUP_NODES"));
/** A group was dissolved, and its members need a place of their own. */
export const addGroupMembersBackToDashboard = createAction<{
  consumers: string[];
  isTrv: boolean;
  currentParentId: string;
}>(named("ADD_GROUP_MEMBERS_BACK_TO_DASHBOARD"));

export const redirectToPostinstallGroups = createAction<boolean>(named("REDIRECT_TO_POSTINSTALL_GROUPS"));
/** The spelling of its type is the system's own. */
export const dashboardCellsReady = createAction(named("DASBOARD_CELLS_READY"));
export const onCellShortPress = createAction<{ customisationId: string; deviceType?: string }>(
  named("CELL_SHORT_PRESS"),
);
export const dashboardAlreadySeenIds = createAction<string[]>(named("DASHBOARD_ALREADY_SEEN_IDS"));
export const createDashboardQuickAction = createAction<Action>(named("CREATE_DASHBOARD_QUICK_ACTION"));
