import isEmpty from "lodash/isEmpty";
import { getHomeState, getStateOfHome } from "@/state/homes/feature-selectors";
import type { RootState } from "@/state/root-reducer";

export const getHomeProfile = (state: RootState) => getHomeState(state).homeProfile;
export const getHomeProfileLoading = (state: RootState) => getHomeProfile(state).loading;
export const getHomeProfileData = (state: RootState) => getHomeProfile(state).profile;
export const getIsHomeProfileRead = (state: RootState) => getHomeProfile(state).isRead;
export const getHasHomeProfileFailed = (state: RootState) => getHomeProfile(state).hasReadFailed;
export const getIsHomeProfileEmpty = (state: RootState) => isEmpty(getHomeProfileData(state));

/** What the profile holds once all questions are answered. */
const FIELDS = ["type", "bedrooms", "occupants", "age", "heatingFuel", "hotWaterFuel", "cookingFuel"];
export const getIsHomeProfileComplete = (state: RootState) =>
  FIELDS.every((field) => !isEmpty(getHomeProfileData(state)[field]));

export const getProfileOfHome = (state: RootState, homeId: string) =>
  getStateOfHome(state, homeId).homeProfile;
