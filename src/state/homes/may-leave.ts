import { getDeviceItems } from "@/state/devices/selectors";
import { getIsRefreshed } from "@/state/hub/selectors";
import type { RootState } from "@/state/root-reducer";
import { getHomeItems, getIsUserTypeOwner } from "./selectors";

/** Owners stay with their homes, but for one that nothing was put into yet: it may have been made twice, or by mistake. */
export const getMayLeave = (state: RootState) =>
  !getIsUserTypeOwner(state) ||
  (getHomeItems(state).length > 1 && getIsRefreshed(state) && getDeviceItems(state).length === 0);
