import type { Action } from "@reduxjs/toolkit";
import { actionChannel, call, flush, put, select } from "typed-redux-saga";
import { APIError } from "@/api/request";
import { getAttribute, setAttribute } from "@/api/user-service";
import { createEvent, log } from "@/log/log";
import { mfaChanged } from "@/state/application/actions";
import { getIsMFAEnabled } from "@/state/application/selectors";
import { type ConfigTree, mergeConfig } from "@/state/config/merge-config";
import { refreshedNodes } from "@/state/hub/actions";
import { getIsOnline } from "@/state/network/selectors";
import { getUserId } from "@/state/user/selectors";
import { watchEvery, watchInTurn } from "@/state/workflow-runner";
import {
  appSettingsSent,
  getAppSettings,
  receiveAppSettings,
  receiveAppSettingsError,
  setAppSettings,
} from "./actions";
import { MFA_ENABLED } from "./keys";
import { getAppSetting, getUnsentAppSettings } from "./selectors";

const APP_SETTINGS_ATTRIBUTE = "app-settings";

/** What the account holds. An account that has never stored anything holds an empty map. */
function* readSettings() {
  const userId = yield* select(getUserId);
  const [settings, error] = yield* call(getAttribute, userId, APP_SETTINGS_ATTRIBUTE);
  const isNew = error instanceof APIError && error.code === 404;
  return { userId, settings: settings ?? {}, error: isNew ? null : error };
}

export function* getAppSettingsSaga() {
  const sending = yield* actionChannel<ReturnType<typeof appSettingsSent>>(appSettingsSent.type);
  const { settings, error } = yield* readSettings();
  // What the account has taken meanwhile may be missing in the answer.
  const sent = yield* flush(sending);
  sending.close();
  const changes = sent.map(({ payload }) => payload.changes.toJS() as ConfigTree);
  yield* put(
    error ? receiveAppSettingsError(error) : receiveAppSettings(mergeConfig([settings, ...changes])),
  );
}

/**
 * The platform keeps the settings as one value. The changes are added to what the account holds now, so that a phone
 * that missed something doesn't wipe it. What can't be sent now goes out once the home can be read again.
 */
function* sendAppSettingsSaga() {
  const changes = yield* select(getUnsentAppSettings);
  // An earlier write has taken this change along.
  if (changes.isEmpty() || !(yield* select(getIsOnline))) return;
  const { userId, settings, error } = yield* readSettings();
  const next = mergeConfig([settings, changes.toJS() as ConfigTree]);
  const [, failure] = error ? [null, error] : yield* call(setAttribute, userId, APP_SETTINGS_ATTRIBUTE, next);
  if (failure) log.event(createEvent(failure, { location: "sendAppSettingsSaga" }));
  else yield* put(appSettingsSent(changes));
}

/** Another phone may have switched the second factor since this one has signed in. */
function* followSecondFactor() {
  const isEnabled = yield* select(getAppSetting, MFA_ENABLED);
  const isKnown = typeof isEnabled === "boolean" && isEnabled !== (yield* select(getIsMFAEnabled));
  if (isKnown) yield* put(mfaChanged(isEnabled));
}

export const appSettingsSagas = [
  watchEvery(receiveAppSettings, followSecondFactor),
  watchEvery(getAppSettings, getAppSettingsSaga),
  watchInTurn<Action>([setAppSettings, receiveAppSettings, refreshedNodes], sendAppSettingsSaga),
];
