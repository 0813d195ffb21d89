import { permissionStatuses } from "@/phone/permissions";
import { phoneId } from "@/phone/phone-id";
import { getAppSetting } from "@/state/app-settings/selectors";
import type { RootState } from "@/state/root-reducer";

export interface GeoSettings {
  isActive?: boolean;
}

/** The account keeps the settings of each phone. */
export const GEO_SETTINGS_KEY = `geolocation-${phoneId}`;

export const getGeoSettings = (state: RootState) =>
  getAppSetting(state, GEO_SETTINGS_KEY) as GeoSettings | undefined;

export const getGeoLocationPermissionStatus = (state: RootState) =>
  state.permissions.geolocationPermissionsStatus ?? permissionStatuses.UNAVAILABLE;
