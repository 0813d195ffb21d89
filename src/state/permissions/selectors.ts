import { HOME_DEVICE_SETTINGS } from "@/api/rights";
import { getCurrentHomeId, getIsUserTypeGuest, getIsUserTypeOwnerOrPartner } from "@/state/homes/selectors";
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
 * to them, and no key means that none is needed. If the service refuses what they do, they are told.
 */
export const getGuestPermissionKey = (state: RootState, template: string) =>
  getIsUserTypeGuest(state) ? getHomePermissionKey(state, template) : "";
/** Whether such a right stands in nobody's way. It doesn't as long as the rights aren't known. */
export function getIsOpen(state: RootState, template: string): boolean {
  const key = getGuestPermissionKey(state, template);
  return key === "" || !hasPermissionsDocument(state) || hasPermission(state, key);
}
/**
 * Whether such a right is surely the user's: they manage the home, or it is listed. Nobody else is asked to use it, and the
 * service may keep from them what it is about.
 */
export const getIsGiven = (state: RootState, template: string) =>
  getIsUserTypeOwnerOrPartner(state) || hasPermission(state, getHomePermissionKey(state, template));
export const getDeviceSettingsPermissionKey = (state: RootState) =>
  getHomePermissionKey(state, HOME_DEVICE_SETTINGS);
/** The right of the signed-in user. */
export const getUserPermissionKey = (state: RootState, template = "") =>
  template.replaceAll("#{userId}", getUserId(state));
