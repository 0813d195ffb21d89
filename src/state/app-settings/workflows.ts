import { call, put, select } from "typed-redux-saga";
import { APIError } from "@/api/request";
import { getAttribute, setAttribute } from "@/api/user-service";
import { createEvent, log } from "@/log/log";
import { mergeConfig } from "@/state/config/merge-config";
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

export function* getAppSettingsSaga() {
  const { settings, error } = yield* readSettings();
  yield* put(error ? receiveAppSettingsError(error) : receiveAppSettings(settings));
}

/**
 * The platform keeps the settings as one value. The change is added to what the account holds now, so that a phone
 * that missed something doesn't wipe it.
 */
export function* setAppSettingsSaga({ payload }: ReturnType<typeof setAppSettings>) {
  const { userId, settings, error } = yield* readSettings();
  const write = () => setAttribute(userId, APP_SETTINGS_ATTRIBUTE, mergeConfig([settings, payload]));
  const [, failure] = error ? [null, error] : yield* call(write);
  if (failure) log.event(createEvent(failure, { location: "setAppSettingsSaga" }));
}

export const appSettingsSagas = [
  watchEvery(getAppSettings, getAppSettingsSaga),
  watchInTurn(setAppSettings, setAppSettingsSaga),
];
