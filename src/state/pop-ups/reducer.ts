import { createReducer } from "@reduxjs/toolkit";
import { classicDashboardMFAPopUpName, setPopUpShown } from "./actions";

/** Which pop-ups this run of the app has shown. */
export const initialState: Record<string, boolean> = { [classicDashboardMFAPopUpName]: false };

export const popUps = createReducer(initialState, (builder) => {
  builder.addCase(setPopUpShown, (state, { payload }) => {
    state[payload.popUpName] = Boolean(payload.shown);
  });
});
