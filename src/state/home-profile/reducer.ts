import { createReducer } from "@reduxjs/toolkit";
import { setHomeProfileSuccess } from "@/state/heating-costs/actions";
import * as actions from "./actions";

export interface HomeProfileState {
  loading: boolean;
  /** Whether it was ever read. */
  isRead: boolean;
  /** Whether this run has read it, and nobody has written past it since. Only then can a change be made from it. */
  isFresh: boolean;
  /** The last read has failed. */
  hasReadFailed: boolean;
  profile: actions.HomeProfileAnswers;
}

export const initialState: HomeProfileState = {
  loading: false,
  isRead: false,
  isFresh: false,
  hasReadFailed: false,
  profile: {},
};

/** No request outlives the run of the app, and the home may be told more without it. */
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
      isFresh: true,
      hasReadFailed: false,
      profile: { ...profile, ...payload },
    }))
    .addCase(actions.getHomeProfileFailure, (state) => {
      state.loading = false;
      state.hasReadFailed = true;
    })
    .addCase(actions.updateHomeProfileSuccess, (state, { payload }) => ({
      ...state,
      profile: { ...state.profile, ...payload },
    }))
    // The questionnaire's answers don't come by here.
    .addCase(setHomeProfileSuccess, (state) => {
      state.isFresh = false;
    });
});
