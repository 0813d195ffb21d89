import type { Action } from "@reduxjs/toolkit";
import { call, put, select } from "typed-redux-saga";
import { changeHeld, type Place, readHeld } from "@/api/held";
import { NOT_FOUND } from "@/api/platform-errors";
import { APIError, type RequestResult } from "@/api/request";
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
async function readSettings(userId: string): Promise<RequestResult<ConfigTree>> {
  const [settings, error] = await getAttribute(userId, APP_SETTINGS_ATTRIBUTE);
  const isNew = error instanceof APIError && error.code === NOT_FOUND.status;
  return error && !isNew ? [null, error] : [(settings ?? {}) as ConfigTree, null];
}

export function* getAppSettingsSaga() {
  const userId = yield* select(getUserId);
  const [settings, error] = yield* call(() => readHeld({ read: () => readSettings(userId) }));
  yield* put(error ? receiveAppSettingsError(error) : receiveAppSettings(settings));
}

/**
 * The platform keeps the settings as one value. The changes are added to what the account holds now, so that a phone
 * that missed something doesn't wipe it. What can't be sent now goes out once the home can be read again.
 */
function* sendAppSettingsSaga() {
  const changes = yield* select(getUnsentAppSettings);
  // An earlier write has taken this change along.
  if (changes.isEmpty() || !(yield* select(getIsOnline))) return;
  const userId = yield* select(getUserId);
  const place: Place<ConfigTree> = {
    name: `app settings of ${userId}`,
    // The phone keeps what wasn't sent when the page ends, and sends it the next time.
    known: undefined,
    read: () => readSettings(userId),
    write: (wanted) => setAttribute(userId, APP_SETTINGS_ATTRIBUTE, wanted),
  };
  const [, error] = yield* call(() =>
    changeHeld(place, (held) => mergeConfig([held, changes.toJS() as ConfigTree])),
  );
  if (error) log.event(createEvent(error, { location: "sendAppSettingsSaga" }));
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
