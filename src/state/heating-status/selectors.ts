import { getHomeState } from "@/state/homes/feature-selectors";
import type { RootState } from "@/state/root-reducer";

export const getIsRefreshingDeviceStatus = (state: RootState) =>
  getHomeState(state).heatingStatus.isRefreshingDeviceStatus;
