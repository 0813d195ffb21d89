import type { RootState } from "@/state/root-reducer";
import { initialHomeState } from "./home-state";
import { getCurrentHomeId } from "./selectors";

// Apart from the other selectors, because the sign-in has no need of what the features keep.

export const getStateOfHome = (state: RootState, homeId: string) =>
  state.homes.state[homeId] ?? initialHomeState;
/** What the features keep for the current home; a home that was never current reads as all defaults. */
export const getHomeState = (state: RootState) => getStateOfHome(state, getCurrentHomeId(state));

/** Whom the alarm calls in each mode of a home; nothing as long as it was never read. */
export const getCirclesOfHome = (state: RootState, homeId: string) => getStateOfHome(state, homeId).circles;

const NOBODY: string[] = [];

export const getCircleUsersForHomeMode = (state: RootState, { mode }: { mode: string }) =>
  getCirclesOfHome(state, getCurrentHomeId(state))?.[mode.toLowerCase()]?.flatMap(({ users }) => users) ??
  NOBODY;
