import { Map as ImmutableMap, Record as ImmutableRecord } from "immutable";

// The name of the record is part of the stored snapshot.
export const AppSettingsRecordFactory = ImmutableRecord(
  { settings: ImmutableMap<string, unknown>(), loaded: false, loading: false },
  "APP_SETTINGS_STATE",
);
export type AppSettingsState = ReturnType<typeof AppSettingsRecordFactory>;
