import { createAction } from "@reduxjs/toolkit";

type Settings = Record<string, unknown>;

export const getAppSettings = createAction("corvel/app-settings/GET_APP_SETTINGS");
export const receiveAppSettings = createAction<Settings>("corvel/app-settings/RECEIVE_APP_SETTINGS");
export const receiveAppSettingsError = createAction<unknown>(
  "corvel/app-settings/RECEIVE_APP_SETTINGS_ERROR",
);
/** Changes the given keys; the others stay. */
export const setAppSettings = createAction<Settings>("corvel/app-settings/SET_APP_SETTINGS");
