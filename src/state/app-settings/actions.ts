import { createAction } from "@reduxjs/toolkit";
import type { AppSettingsState } from "./records";

type Settings = Record<string, unknown>;

export const getAppSettings = createAction("corvel/app-settings/GET_APP_SETTINGS");
export const receiveAppSettings = createAction<Settings>("corvel/app-settings/RECEIVE_APP_SETTINGS");
export const receiveAppSettingsError = createAction<unknown>(
  "corvel/app-settings/RECEIVE_APP_SETTINGS_ERROR",
);
/** Changes the given keys; the others stay. */
export const setAppSettings = createAction<Settings>("corvel/app-settings/SET_APP_SETTINGS");
/** The account holds these changes now. */
export const appSettingsSent = createAction(
  "corvel/app-settings/SENT",
  (changes: AppSettingsState["unsent"]) => ({
    payload: { changes },
  }),
);
