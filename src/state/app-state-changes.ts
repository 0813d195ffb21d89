import { type Buffer, eventChannel } from "redux-saga";
import { type AppState, appState } from "@/phone/app-state";

/** Tells a workflow whenever the app leaves the front or comes back to it. */
export const followAppState = (buffer?: Buffer<AppState>) =>
  eventChannel<AppState>((emit) => appState.subscribe(emit), buffer);
