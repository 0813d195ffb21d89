import type { RootState } from "@/state/root-reducer";

export const getAppSettingsMap = (state: RootState) => state.appSettings.settings;
export const getAppSetting = (state: RootState, key: string): unknown => getAppSettingsMap(state).get(key);
