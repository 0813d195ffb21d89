import { createAction } from "@reduxjs/toolkit";
import type { GeofenceEvent } from "@/phone/geofences";
import { createHomeResult } from "@/state/home-result";
import type { Distance } from "./distances";
import type { GeoSettings, HomeLocation } from "./reducer";

const PREFIX = "corvel/geolocation";

/** What the user chooses for one way. */
export interface GeofenceRule {
  distance?: Distance;
  /** In °C. */
  targetTemperature: number;
}

/** Switches the reminders that follow the phone's place. */
export const toggleGeolocation = createAction<{ isActive: boolean }>(`${PREFIX}/TOGGLE_GEOLOCATION`);
/** Switches them on for the first time, with all that has to be asked and found out before. */
export const enableGeolocation = createAction(`${PREFIX}/ENABLE_GEOLOCATION`);
export const setLeaving = createAction<GeofenceRule>(`${PREFIX}/SET_LEAVING`);
export const setArriving = createAction<GeofenceRule>(`${PREFIX}/SET_ARRIVING`);

export const checkLocationPermission = createAction(`${PREFIX}/CHECK_LOCATION_PERMISSION`);
/** Asks the user; `receiveLocationPermission` tells the answer. */
export const requestLocationPermission = createAction(`${PREFIX}/REQUEST_LOCATION_PERMISSION`);

/** Takes the phone's place for that of the home. */
export const requestHomeLocation = createAction(`${PREFIX}/REQUEST_HOME_LOCATION`);
export const receiveHomeLocation = createHomeResult<{ homeLocation: HomeLocation }>(
  `${PREFIX}/RECEIVE_HOME_LOCATION`,
);

/** What the account has kept of this phone's settings. */
export const receiveGeoSettings = createHomeResult<GeoSettings>(`${PREFIX}/RECEIVE_GEO_SETTINGS`);
export const loading = createHomeResult<boolean>(`${PREFIX}/LOADING`);

/** The phone has crossed one of its fences. */
export const geofence = createAction<GeofenceEvent>(`${PREFIX}/GEOFENCE`);
export const checkAndTriggerCachedEvents = createAction(`${PREFIX}/TRIGGER_CACHED_EVENTS`);

/** Brings back what the account has kept, if this phone's user hasn't chosen anew. */
export const restoreReminders = createAction(`${PREFIX}/RESTORE_REMINDERS`);
/** Has the phone watch what the current home wants watched. */
export const followGeofences = createAction(`${PREFIX}/FOLLOW_GEOFENCES`);
