import { typeNames } from "@/nodes/profile";
import { getIsHeatSageFull } from "@/state/devices/field-selectors";
import { getHomeState } from "@/state/homes/feature-selectors";
import type { RootState } from "@/state/root-reducer";
import { getUserId } from "@/state/user/selectors";
import type { Device } from "./actions";

const getSlice = (state: RootState) => getHomeState(state).notificationSettings;

export const getIsLoadingData = (state: RootState) => getSlice(state).isLoadingData;
export const getIsSavingData = (state: RootState) => getSlice(state).isSavingData;
/** How the user hears of each type of device in the current home. */
export const getNotificationSettings = (state: RootState) => getSlice(state).config;
/** The place of the full boiler monitor holds the settings of all that the user has. */
export const getPlaceOfSettings = (state: RootState, { deviceId: id, deviceType }: Device) =>
  deviceType === typeNames.HEAT_SAGE && getIsHeatSageFull(state, { id })
    ? `boiler alerts of ${getUserId(state)}`
    : `alerts ${id}`;
