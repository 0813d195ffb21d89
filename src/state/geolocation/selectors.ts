/*
 * Reads the reminder settings from two places: the entry that the account keeps for this phone,
 * and the state of the current home. The sagas work with the home's state and use the account's
 * entry to restore it. Defaults are applied here, so a home without a choice reads as switched off
 * and not loading.
 */
import { createSelector } from "@reduxjs/toolkit";
import { isMap } from "immutable";
import isEqual from "lodash/isEqual";
import { permissionStatuses } from "@/phone/permissions";
import { phoneId } from "@/phone/phone-id";
import { getAppSetting } from "@/state/app-settings/selectors";
import { getHomeState } from "@/state/homes/feature-selectors";
import { getCurrentHomeId } from "@/state/homes/selectors";
import type { RootState } from "@/state/root-reducer";
import { distanceToMetres } from "./distances";
import type { GeoSettings } from "./reducer";

/** The account keeps the settings of each phone. */
export const GEO_SETTINGS_KEY = `geolocation-${phoneId}`;

/** There is one entry for all homes. For any other than its own it counts as none. */
export const getGeoSettings = createSelector(
  [(state: RootState) => getAppSetting(state, GEO_SETTINGS_KEY), getCurrentHomeId],
  (stored, currentHomeId) => {
    // toJS builds a new object on each run; the isEqual check on results then hands out the
    // earlier one if nothing has changed.
    const settings = isMap(stored) ? (stored.toJS() as GeoSettings) : undefined;
    // An entry without a homeId is taken as the current home's.
    return (settings?.homeId ?? currentHomeId) === currentHomeId ? settings : undefined;
  },
  { memoizeOptions: { resultEqualityCheck: isEqual } },
);

export const getGeoState = (state: RootState) => getHomeState(state).geolocation;
/**
 * Hides the difference between switched off and never chosen. The restore needs it, so it reads
 * isActive from getGeoState.
 */
export const getStatus = (state: RootState) => getGeoState(state).isActive ?? false;
export const getLeavingDistance = (state: RootState) => getGeoState(state).leavingDistance;
export const getArrivingDistance = (state: RootState) => getGeoState(state).arrivingDistance;
/**
 * The phone takes radii in metres, whatever unit the user chose: 1 kilometre gives 1000.
 */
export const getLeavingDistanceInMeters = (state: RootState) => distanceToMetres(getLeavingDistance(state));
export const getArrivingDistanceInMeters = (state: RootState) => distanceToMetres(getArrivingDistance(state));
export const getLeavingTemperature = (state: RootState) => getGeoState(state).leavingTemperature;
export const getArrivingTemperature = (state: RootState) => getGeoState(state).arrivingTemperature;
export const getHomeLocation = (state: RootState) => getGeoState(state).homeLocation;
export const getIsLoading = (state: RootState) => getGeoState(state).isLoading ?? false;

/**
 * A status not yet told reads as unavailable, so callers that compare with granted hold back.
 */
export const getGeoLocationPermissionStatus = (state: RootState) =>
  state.permissions.geolocationPermissionsStatus ?? permissionStatuses.UNAVAILABLE;
/** Nothing until the phone has told it in this run of the app. */
export const getToldPermissionStatus = (state: RootState) =>
  state.permissions.geolocationPermissionsStatus ?? null;
