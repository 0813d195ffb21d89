import { HOME_DEVICE_SETTINGS } from "@/api/rights";
import { getCurrentHomeId, getIsUserTypeGuest } from "@/state/homes/selectors";
import type { RootState } from "@/state/root-reducer";
import { getUserId } from "@/state/user/selectors";

const getDocument = (state: RootState) => state.permissionsService.document;

/** Whether it is known what the user may do. */
export const hasPermissionsDocument = (state: RootState) => getDocument(state).Version > 0;
export const hasPermission = (state: RootState, key: string) => getDocument(state).Permissions.includes(key);

/** The right in the current home. */
export const getHomePermissionKey = (state: RootState, template = "") =>
  template.replaceAll("#{homeId}", getCurrentHomeId(state));
/**
 * The same for a right that only guests need. Nobody knows to whom else the service gives it, so without it nothing is closed
 * to them: no key means that none is needed. If the service refuses what they do, they are told.
 */
export const getGuestPermissionKey = (state: RootState, template: string) =>
  getIsUserTypeGuest(state) ? getHomePermissionKey(state, template) : "";
/** Whether the user has a key, or needs none. */
export const getIsHeld = (state: RootState, key: string) => key === "" || hasPermission(state, key);
/** The same for what is open until it is known what the user may do. */
export const getIsOpen = (state: RootState, key: string) =>
  !hasPermissionsDocument(state) || getIsHeld(state, key);
export const getDeviceSettingsPermissionKey = (state: RootState) =>
  getHomePermissionKey(state, HOME_DEVICE_SETTINGS);
/** The right of the signed-in user. */
export const getUserPermissionKey = (state: RootState, template = "") =>
  template.replaceAll("#{userId}", getUserId(state));
