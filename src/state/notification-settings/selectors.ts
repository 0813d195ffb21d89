import { getHomeState } from "@/state/homes/feature-selectors";
import type { RootState } from "@/state/root-reducer";

const getSlice = (state: RootState) => getHomeState(state).notificationSettings;

export const getIsLoadingData = (state: RootState) => getSlice(state).isLoadingData;
export const getIsSavingData = (state: RootState) => getSlice(state).isSavingData;
/** How the user hears of each type of device in the current home. */
export const getNotificationSettings = (state: RootState) => getSlice(state).config;
