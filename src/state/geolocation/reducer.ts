import { createReducer } from "@reduxjs/toolkit";
import { temperatureValues } from "@/state/heating-control/constants";
import * as actions from "./actions";
import {
  ArrivingDistanceRecord,
  type Distance,
  type DistanceRecord,
  LeavingDistanceRecord,
  validateGeoPayload,
} from "./distances";

/** In °C. Users choose only the target; the others travel with the fence. */
export interface GeofenceTemperature {
  targetTemperature: number;
  heatTemperature: number;
  coolTemperature: number;
}

export interface HomeLocation {
  latitude: number;
  longitude: number;
  accuracy?: number;
}

export interface GeolocationState {
  leavingDistance: DistanceRecord;
  leavingTemperature: GeofenceTemperature;
  arrivingDistance: DistanceRecord;
  arrivingTemperature: GeofenceTemperature;
  /** Missing as long as the user has chosen neither. */
  isActive?: boolean;
  homeLocation?: HomeLocation | null;
  isLoading?: boolean;
}

/** The same as plain data, as the account keeps it. */
export type GeoSettings = Partial<
  Omit<GeolocationState, "leavingDistance" | "arrivingDistance"> & {
    leavingDistance: Partial<Distance>;
    arrivingDistance: Partial<Distance>;
    /** For which home it was stored. */
    homeId: string;
  }
>;

const temperatureAt = (place: number) => temperatureValues[place] ?? 0;
const temperatures = (target: number): GeofenceTemperature => ({
  targetTemperature: temperatureAt(target),
  heatTemperature: temperatureAt(19),
  coolTemperature: temperatureAt(10),
});

export const initialState: GeolocationState = {
  leavingDistance: LeavingDistanceRecord(),
  leavingTemperature: temperatures(10),
  arrivingDistance: ArrivingDistanceRecord(),
  arrivingTemperature: temperatures(30),
};

/** Nothing that was under way outlives the run of the app. */
export const settleGeolocation = (state = initialState): GeolocationState => ({ ...state, isLoading: false });

/** Reminders about the heating for whoever leaves home or comes back. */
export const geolocation = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.toggleGeolocation, (state, { payload }) => ({ ...state, isActive: payload.isActive }))
    .addCase(actions.receiveHomeLocation, (state, { payload }) => ({
      ...state,
      homeLocation: payload.homeLocation,
    }))
    .addCase(actions.setLeaving, (state, { payload: { distance, ...temperature } }) => ({
      ...state,
      leavingDistance: state.leavingDistance.merge(distance ?? {}),
      leavingTemperature: { ...state.leavingTemperature, ...temperature },
    }))
    .addCase(actions.setArriving, (state, { payload: { distance, ...temperature } }) => ({
      ...state,
      arrivingDistance: state.arrivingDistance.merge(distance ?? {}),
      arrivingTemperature: { ...state.arrivingTemperature, ...temperature },
    }))
    .addCase(actions.loading, (state, { payload }) => ({ ...state, isLoading: payload }))
    .addCase(actions.receiveGeoSettings, (state, { payload: { homeId: _, ...settings } }) => ({
      ...state,
      ...settings,
      leavingDistance: LeavingDistanceRecord(validateGeoPayload(settings.leavingDistance)),
      arrivingDistance: ArrivingDistanceRecord(validateGeoPayload(settings.arrivingDistance)),
    }));
});
