import { call, put, select, takeEvery } from "typed-redux-saga";
import { APIError } from "@/api/request";
import { getAttribute, setAttribute } from "@/api/user-service";
import { createEvent, log } from "@/log/log";
import { type ConfigTree, mergeConfig } from "@/state/config/merge-config";
import { getUserId } from "@/state/user/selectors";
import { watchEvery, watchInTurn } from "@/state/workflow-runner";
import { getAppSettings, receiveAppSettings, receiveAppSettingsError, setAppSettings } from "./actions";

const APP_SETTINGS_ATTRIBUTE = "app-settings";

/** What the account holds. An account that has never stored anything holds an empty map. */
function* readSettings() {
  const userId = yield* select(getUserId);
  const [settings, error] = yield* call(getAttribute, userId, APP_SETTINGS_ATTRIBUTE);
  const isNew = error instanceof APIError && error.code === 404;
  return { userId, settings: settings ?? {}, error: isNew ? null : error };
}

/** Changes that the account doesn't hold yet. They stay here until a write succeeds. */
let unsent: ConfigTree = {};

/** Collects changes in `unsent`. It starts empty, since the session before may have been another user's. */
export function* noteAppSettings() {
  unsent = {};
  yield* takeEvery(setAppSettings, ({ payload }) => {
    unsent = mergeConfig([unsent, payload]);
  });
}

export function* getAppSettingsSaga() {
  const { settings, error } = yield* readSettings();
  yield* put(error ? receiveAppSettingsError(error) : receiveAppSettings(mergeConfig([settings, unsent])));
}

/**
 * The platform keeps the settings as one value. The changes are added to what the account holds now, so that a phone
 * that missed something doesn't wipe it.
 */
export function* setAppSettingsSaga() {
  const changes = unsent;
  // An earlier write has taken this change along.
  if (Object.keys(changes).length === 0) return;
  const { userId, settings, error } = yield* readSettings();
  const write = () => setAttribute(userId, APP_SETTINGS_ATTRIBUTE, mergeConfig([settings, changes]));
  const [, failure] = error ? [null, error] : yield* call(write);
  if (failure) log.event(createEvent(failure, { location: "setAppSettingsSaga" }));
  else if (unsent === changes) unsent = {};
}

export const appSettingsSagas = [
  // It comes first: a change is noted before it is sent.
  noteAppSettings,
  watchEvery(getAppSettings, getAppSettingsSaga),
  watchInTurn(setAppSettings, setAppSettingsSaga),
];
