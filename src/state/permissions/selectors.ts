import { HOME_DEVICE_SETTINGS } from "@/api/rights";
import { getCurrentHomeId } from "@/state/homes/selectors";
import type { RootState } from "@/state/root-reducer";
import { getUserId } from "@/state/user/selectors";

const getDocument = (state: RootState) => state.permissionsService.document;

/** Whether it is known what the user may do. */
export const hasPermissionsDocument = (state: RootState) => getDocument(state).Version > 0;
export const hasPermission = (state: RootState, key: string) => getDocument(state).Permissions.includes(key);

/** The right in the current home. */
export const getHomePermissionKey = (state: RootState, template = "") =>
  template.replaceAll("#{homeId}", getCurrentHomeId(state));
export const getDeviceSettingsPermissionKey = (state: RootState) =>
  getHomePermissionKey(state, HOME_DEVICE_SETTINGS);
/** The right of the signed-in user. */
export const getUserPermissionKey = (state: RootState, template = "") =>
  template.replaceAll("#{userId}", getUserId(state));
