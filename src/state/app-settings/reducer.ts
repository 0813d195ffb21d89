import { createReducer } from "@reduxjs/toolkit";
import { fromJS, type Map as ImmutableMap, isMap } from "immutable";
import { rehydrationCompleted } from "@/state/persistence/actions";
import { receiveAppSettings, receiveAppSettingsError, setAppSettings } from "./actions";
import { AppSettingsRecordFactory, type AppSettingsState } from "./records";

type SettingsMap = ImmutableMap<string, unknown>;

export const initialState: AppSettingsState = AppSettingsRecordFactory();

/** Maps merge key by key at every depth; any other value, a list included, replaces the old one. */
function mergeSettings(settings: SettingsMap, changes: SettingsMap): SettingsMap {
  return settings.mergeWith(
    (before, after) =>
      isMap(before) && isMap(after) ? mergeSettings(before as SettingsMap, after as SettingsMap) : after,
    changes,
  );
}

export const appSettings = createReducer(initialState, (builder) => {
  builder
    .addCase(setAppSettings, (state, { payload }) =>
      state.update("settings", (settings) => mergeSettings(settings, fromJS(payload) as SettingsMap)),
    )
    .addCase(receiveAppSettings, (state, { payload }) =>
      state.merge({ settings: fromJS(payload) as SettingsMap, loaded: true }),
    )
    .addCase(receiveAppSettingsError, (state) => state.set("loaded", true))
    .addCase(rehydrationCompleted, (state) => state.set("loaded", false));
});
