import type { ThunkAction, UnknownAction } from "@reduxjs/toolkit";
import type { RootState } from "@/state/root-reducer";
import { diagnosticsEnabled } from "./selectors";

type Connect = ThunkAction<void, RootState, unknown, UnknownAction>;

let report: ((action: UnknownAction) => void) | undefined;

/** A live session isn't part of the store. This is how its reports get there. */
export const connectDiagnostics = (): Connect => (dispatch, getState) => {
  report = (action) => {
    if (diagnosticsEnabled(getState())) dispatch(action);
  };
};

/** Tells how a live session gets on, where somebody may want to know. */
export const diagnosticsAction = (action: UnknownAction): void => report?.(action);
