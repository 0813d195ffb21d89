import { Map as ImmutableMap, Record as ImmutableRecord } from "immutable";

type Settings = ImmutableMap<string, unknown>;
const NONE: Settings = ImmutableMap();

// Stored snapshots hold this name, so it must not change.
export const AppSettingsRecordFactory = ImmutableRecord(
  {
    settings: NONE,
    /** Changes that the account doesn't hold yet. They stay on the phone until it does. */
    unsent: NONE,
    loaded: false,
    loading: false,
  },
  "APP_SETTINGS_STATE",
);
export type AppSettingsState = ReturnType<typeof AppSettingsRecordFactory>;
