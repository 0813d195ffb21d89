import isEmpty from "lodash/isEmpty";
import { getHomeState } from "@/state/homes/selectors";
import type { RootState } from "@/state/root-reducer";

export const getHomeProfile = (state: RootState) => getHomeState(state).homeProfile;
export const getIsHomeProfileRead = (state: RootState) => getHomeProfile(state).isRead;
export const getIsHomeProfileEmpty = (state: RootState) => isEmpty(getHomeProfile(state).profile);
