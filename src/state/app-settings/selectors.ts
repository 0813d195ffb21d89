import type { RootState } from "@/state/root-reducer";

export const getAppSettingsMap = (state: RootState) => state.appSettings.settings;
export const getAppSetting = (state: RootState, key: string): unknown => getAppSettingsMap(state).get(key);

/** Whether what the account keeps is known. */
export const getAppSettingsLoaded = (state: RootState) => state.appSettings.loaded;

export const getUnsentAppSettings = (state: RootState) => state.appSettings.unsent;
