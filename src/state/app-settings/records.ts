import { Map as ImmutableMap, Record as ImmutableRecord } from "immutable";

// Stored snapshots hold this name, so it must not change.
export const AppSettingsRecordFactory = ImmutableRecord(
  { settings: ImmutableMap<string, unknown>(), loaded: false, loading: false },
  "APP_SETTINGS_STATE",
);
export type AppSettingsState = ReturnType<typeof AppSettingsRecordFactory>;
