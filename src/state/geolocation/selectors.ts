import { createSelector } from "@reduxjs/toolkit";
import { isMap } from "immutable";
import { permissionStatuses } from "@/phone/permissions";
import { phoneId } from "@/phone/phone-id";
import { getAppSetting } from "@/state/app-settings/selectors";
import type { RootState } from "@/state/root-reducer";

export interface GeoSettings {
  isActive?: boolean;
}

/** The account keeps the settings of each phone. */
export const GEO_SETTINGS_KEY = `geolocation-${phoneId}`;

export const getGeoSettings = createSelector(
  [(state: RootState) => getAppSetting(state, GEO_SETTINGS_KEY)],
  (settings) => (isMap(settings) ? (settings.toJS() as GeoSettings) : undefined),
);

export const getGeoLocationPermissionStatus = (state: RootState) =>
  state.permissions.geolocationPermissionsStatus ?? permissionStatuses.UNAVAILABLE;
