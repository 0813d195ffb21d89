import { createReducer } from "@reduxjs/toolkit";
import * as actions from "./actions";

export interface HomeProfileState {
  loading: boolean;
  /** Whether it was ever read. */
  isRead: boolean;
  /** The last read has failed. */
  hasReadFailed: boolean;
  profile: actions.HomeProfileAnswers;
}

export const initialState: HomeProfileState = {
  loading: false,
  isRead: false,
  hasReadFailed: false,
  profile: {},
};

/** No request outlives the run of the app. */
export const settleHomeProfile = (state = initialState): HomeProfileState => ({
  ...initialState,
  isRead: state.isRead,
  profile: state.profile,
});

/** The kind of home, how old it is, who lives there and what it is heated with. */
export const homeProfile = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.getHomeProfileRequest, (state) => {
      state.loading = true;
      state.hasReadFailed = false;
    })
    .addCase(actions.getHomeProfileSuccess, ({ profile }, { payload }) => ({
      loading: false,
      isRead: true,
      hasReadFailed: false,
      profile: { ...profile, ...payload },
    }))
    .addCase(actions.getHomeProfileFailure, (state) => {
      state.loading = false;
      state.hasReadFailed = true;
    })
    .addCase(actions.updateHomeProfileSuccess, (state, { payload }) => ({
      ...state,
      isRead: true,
      profile: { ...state.profile, ...payload },
    }));
});
