import { createReducer } from "@reduxjs/toolkit";
import * as actions from "./actions";

export interface HomeProfileState {
  loading: boolean;
  /** Whether it was ever read. */
  isRead: boolean;
  profile: actions.HomeProfileAnswers;
}

export const initialState: HomeProfileState = { loading: false, isRead: false, profile: {} };

/** No request outlives the run of the app. */
export const settleHomeProfile = (state = initialState): HomeProfileState => ({ ...state, loading: false });

/** The kind of home, how old it is, who lives there and what it is heated with. */
export const homeProfile = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.getHomeProfileRequest, (state) => {
      state.loading = true;
    })
    .addCase(actions.getHomeProfileSuccess, ({ profile }, { payload }) => ({
      loading: false,
      isRead: true,
      profile: { ...profile, ...payload },
    }))
    .addCase(actions.getHomeProfileFailure, (state) => {
      state.loading = false;
    });
});
