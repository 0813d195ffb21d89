import type { UnknownAction } from "@reduxjs/toolkit";
import type { AccountHome } from "@/api/account-data";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { type HomeState, homeState } from "./home-state";

export interface HomesState {
  /** In the order in which the service gives them. */
  homeItems: AccountHome[];
  currentHomeId: string;
  /** The features' state by home id. */
  state: Record<string, HomeState>;
}

export const initialState: HomesState = { homeItems: [], currentHomeId: "", state: {} };

/** The stored home stays current for as long as the user has it; else the primary one, else the first. */
function chooseHome(homeItems: AccountHome[], currentHomeId: string): string {
  const isKept = homeItems.some(({ id }) => id === currentHomeId);
  return isKept ? currentHomeId : ((homeItems.find(({ primary }) => primary) ?? homeItems[0])?.id ?? "");
}

function listHomes(state: HomesState, action: UnknownAction): HomesState {
  if (!receiveNodesSuccess.match(action) || !action.payload.homes) return state;
  const homeItems = action.payload.homes.homes;
  return { ...state, homeItems, currentHomeId: chooseHome(homeItems, state.currentHomeId) };
}

/** A result belongs to the home that it was asked for; everything else concerns the current one. */
function homeOf(action: UnknownAction, currentHomeId: string): string {
  const payload = action.payload as { homeId?: unknown } | null | undefined;
  return typeof payload?.homeId === "string" && payload.homeId ? payload.homeId : currentHomeId;
}

export function homes(state: HomesState = initialState, action: UnknownAction): HomesState {
  const listed = listHomes(state, action);
  const homeId = homeOf(action, listed.currentHomeId);
  if (!homeId) return listed;
  const before = listed.state[homeId];
  const after = homeState(before, action);
  return after === before ? listed : { ...listed, state: { ...listed.state, [homeId]: after } };
}
