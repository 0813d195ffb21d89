import { type Buffer, eventChannel } from "redux-saga";
import { call, race, select, take } from "typed-redux-saga";
import { type AppState, appState } from "@/phone/app-state";
import type { RootState } from "./root-reducer";

/** Tells a workflow whenever the app leaves the front or comes back to it. */
export const followAppState = (buffer?: Buffer<AppState>) =>
  eventChannel<AppState>((emit) => appState.subscribe(emit), buffer);

export const getIsInFront = () => appState.get() === "active";

/** Whether the user sees the app: it is in front, and has let them in. Before the first session there is no lock. */
export const getIsSeen = (state: RootState) => getIsInFront() && !state.pin?.pinLockModalOpen;

/** Waits until something is so that also depends on whether the app is in front. */
export function* untilAppIs(getIsWanted: (state: RootState) => boolean) {
  const moves = yield* call(followAppState);
  try {
    while (!(yield* select(getIsWanted))) yield* race([take(moves), take("*")]);
  } finally {
    moves.close();
  }
}

/** For work that goes on while the prompt for the PIN shows. */
export const untilInFront = () => untilAppIs(getIsInFront);
/** For all that is told or shown. */
export const untilSeen = () => untilAppIs(getIsSeen);
