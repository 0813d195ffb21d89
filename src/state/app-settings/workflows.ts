import { call, put, select } from "typed-redux-saga";
import { APIError } from "@/api/request";
import { getAttribute, setAttribute } from "@/api/user-attributes";
import { createEvent, log } from "@/log/log";
import { mergeConfig } from "@/state/config/merge-config";
import { getUserId } from "@/state/user/selectors";
import { watchEvery, watchInTurn } from "@/state/workflow-runner";
import { getAppSettings, receiveAppSettings, receiveAppSettingsError, setAppSettings } from "./actions";

const APP_SETTINGS_ATTRIBUTE = "app-settings";

export function* getAppSettingsSaga() {
  const userId = yield* select(getUserId);
  const [settings, error] = yield* call(getAttribute, userId, APP_SETTINGS_ATTRIBUTE);
  yield* put(error ? receiveAppSettingsError(error) : receiveAppSettings(settings));
}

/**
 * The platform keeps the settings as one value. The change is added to what the account holds now, so that a phone
 * that missed something doesn't wipe it.
 */
export function* setAppSettingsSaga({ payload }: ReturnType<typeof setAppSettings>) {
  const userId = yield* select(getUserId);
  const [stored, readError] = yield* call(getAttribute, userId, APP_SETTINGS_ATTRIBUTE);
  const isNew = readError instanceof APIError && readError.code === 404;
  const [, error] =
    readError && !isNew
      ? [null, readError]
      : yield* call(setAttribute, userId, APP_SETTINGS_ATTRIBUTE, mergeConfig([stored, payload]));
  if (error) log.event(createEvent(error, { location: "setAppSettingsSaga" }));
}

export const appSettingsSagas = [
  watchEvery(getAppSettings, getAppSettingsSaga),
  watchInTurn(setAppSettings, setAppSettingsSaga),
];
