import { createReducer, isAnyOf, type UnknownAction } from "@reduxjs/toolkit";
import type { AccountHome } from "@/api/account-data";
import { receiveNodesSuccess } from "@/state/hub/actions";
import * as actions from "./actions";
import { type HomeState, homeState } from "./home-state";

export interface HomesState {
  /** In the order in which the service gives them. */
  homeItems: AccountHome[];
  currentHomeId: string;
  isSwitching: boolean;
  /** The running switch was started by a tapped notification. */
  switchingForNotification: boolean;
  isAdding: boolean;
  isRenaming: boolean;
  isLeaving: boolean;
  /** The picture is sent or removed. The next one waits for that, or the service could hold the earlier choice. */
  isUploadingPicture: boolean;
  /** The features' state by home id. */
  state: Record<string, HomeState>;
}

export const initialState: HomesState = {
  homeItems: [],
  currentHomeId: "",
  isSwitching: false,
  switchingForNotification: false,
  isAdding: false,
  isRenaming: false,
  isLeaving: false,
  isUploadingPicture: false,
  state: {},
};

/** The stored home stays current for as long as the user has it; else the primary one, else the first. */
function chooseHome(homeItems: readonly AccountHome[], currentHomeId: string): string {
  const isKept = homeItems.some(({ id }) => id === currentHomeId);
  return isKept ? currentHomeId : ((homeItems.find(({ primary }) => primary) ?? homeItems[0])?.id ?? "");
}

/** Nothing is kept of a home that the user doesn't have any more. */
function forgetLostHomes(state: HomesState): void {
  for (const id of Object.keys(state.state)) if (!findHome(state, id)) delete state.state[id];
}

const findHome = (state: HomesState, homeId: string) => state.homeItems.find(({ id }) => id === homeId);

const ownState = createReducer(initialState, (builder) => {
  builder
    .addCase(receiveNodesSuccess, (state, { payload }) => {
      if (!payload.homes) return;
      state.homeItems = payload.homes.homes;
      state.currentHomeId = chooseHome(state.homeItems, state.currentHomeId);
      forgetLostHomes(state);
    })
    .addCase(actions.switchHome, (state, { payload }) => {
      state.currentHomeId = payload.homeId;
      state.isSwitching = true;
      state.switchingForNotification = payload.switchingForNotification ?? false;
    })
    .addCase(actions.switchedHome, (state) => {
      state.isSwitching = false;
      state.switchingForNotification = false;
    })
    .addCase(actions.addHome, (state) => {
      state.isAdding = true;
    })
    .addCase(actions.addedHome, (state, { payload }) => {
      state.isAdding = false;
      state.homeItems.push({ ...payload, type: "OWNER" });
    })
    .addCase(actions.addHomeError, (state) => {
      state.isAdding = false;
    })
    .addCase(actions.renameHome, (state) => {
      state.isRenaming = true;
    })
    .addCase(actions.renamedHome, (state, { payload }) => {
      state.isRenaming = false;
      const home = findHome(state, payload.homeId);
      if (home) home.name = payload.name;
    })
    .addCase(actions.renameHomeError, (state) => {
      state.isRenaming = false;
    })
    .addCase(actions.leaveHome, (state) => {
      state.isLeaving = true;
    })
    .addCase(actions.leftHome, (state, { payload }) => {
      state.isLeaving = false;
      state.homeItems = state.homeItems.filter(({ id }) => id !== payload.homeId);
      if (state.homeItems.length === 0) state.currentHomeId = "";
      forgetLostHomes(state);
    })
    .addCase(actions.leaveHomeError, (state) => {
      state.isLeaving = false;
    })
    .addCase(actions.homePictureUploaded, (state, { payload }) => {
      state.isUploadingPicture = false;
      const home = findHome(state, payload.homeId);
      if (home) home.homePicture = { url: payload.uri, etag: "" };
    })
    .addCase(actions.homePictureUploadReset, (state) => {
      state.isUploadingPicture = false;
    })
    .addCase(actions.homePictureDeleted, (state, { payload }) => {
      state.isUploadingPicture = false;
      const home = findHome(state, payload.homeId);
      if (home) home.homePicture = undefined;
    })
    .addMatcher(isAnyOf(actions.attemptHomePictureUpload, actions.deleteHomePicture), (state) => {
      state.isUploadingPicture = true;
    });
});

/**
 * A result belongs to the home that it was asked for, which stands in its payload, or beside one that is a list or a
 * bare answer. Everything else concerns the current home.
 */
function homeOf({ payload, meta }: UnknownAction, currentHomeId: string): string {
  const ids = [payload, meta].map((part) => (part as { homeId?: unknown } | null | undefined)?.homeId);
  return ids.find((id): id is string => typeof id === "string" && id !== "") ?? currentHomeId;
}

export function homes(state: HomesState = initialState, action: UnknownAction): HomesState {
  const next = ownState(state, action);
  const homeId = homeOf(action, next.currentHomeId);
  if (!findHome(next, homeId)) return next;
  const before = next.state[homeId];
  const after = homeState(before, action);
  return after === before ? next : { ...next, state: { ...next.state, [homeId]: after } };
}
