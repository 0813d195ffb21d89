import { createAction } from "@reduxjs/toolkit";
import { createHomeEnd, createHomeResult } from "@/state/home-result";

const PREFIX = "corvel/home-profile";

/** What its users have told of a home. Answers that this version doesn't know belong to it, too. */
export type HomeProfileAnswers = Record<string, unknown>;

export const getHomeProfileRequest = createAction(`${PREFIX}/GET_HOME_PROFILE_REQUEST`);
export const getHomeProfileSuccess = createHomeResult<HomeProfileAnswers | undefined>(
  `${PREFIX}/GET_HOME_PROFILE_SUCCESS`,
);
export const getHomeProfileFailure = createHomeEnd(`${PREFIX}/GET_HOME_PROFILE_FAILURE`);

/** Brings the changed answers alone. */
export const updateHomeProfileRequest = createAction<HomeProfileAnswers>(
  `${PREFIX}/UPDATE_HOME_PROFILE_REQUEST`,
);
/** Brings the whole profile as the home holds it now. */
export const updateHomeProfileSuccess = createHomeResult<HomeProfileAnswers>(
  `${PREFIX}/UPDATE_HOME_PROFILE_REQUEST_SUCCESS`,
);
