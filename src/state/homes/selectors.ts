import type { RootState } from "@/state/root-reducer";
import { initialHomeState } from "./home-state";

export const getCurrentHomeId = (state: RootState) => state.homes.currentHomeId;
export const getHomeItems = (state: RootState) => state.homes.homeItems;
export const getCurrentHome = (state: RootState) =>
  getHomeItems(state).find(({ id }) => id === getCurrentHomeId(state));
export const getCurrentHomeName = (state: RootState) => getCurrentHome(state)?.name ?? "";
/** What the features keep for the current home; a home that was never current reads as all defaults. */
export const getHomeState = (state: RootState) =>
  state.homes.state[getCurrentHomeId(state)] ?? initialHomeState;
