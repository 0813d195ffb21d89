import { createReducer } from "@reduxjs/toolkit";
import { fromJS, type Map as ImmutableMap, isMap } from "immutable";
import { rehydrationCompleted } from "@/state/persistence/actions";
import { appSettingsSent, receiveAppSettings, receiveAppSettingsError, setAppSettings } from "./actions";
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
    .addCase(setAppSettings, (state, { payload }) => {
      const changes = fromJS(payload) as SettingsMap;
      return state
        .update("settings", (settings) => mergeSettings(settings, changes))
        .update("unsent", (unsent) => mergeSettings(unsent, changes));
    })
    .addCase(receiveAppSettings, (state, { payload }) => {
      const unsent = state.get("unsent") as SettingsMap;
      return state.merge({ settings: mergeSettings(fromJS(payload) as SettingsMap, unsent), loaded: true });
    })
    // What was changed since is still to be sent, and takes the rest along.
    .addCase(appSettingsSent, (state, { payload }) =>
      state.get("unsent") === payload.changes ? state.remove("unsent") : state,
    )
    .addCase(receiveAppSettingsError, (state) => state.set("loaded", true))
    .addCase(rehydrationCompleted, (state) => state.set("loaded", false));
});
