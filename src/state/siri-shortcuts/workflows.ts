import type { Action } from "@reduxjs/toolkit";
import { call, delay, put, select, take, takeEvery } from "typed-redux-saga";
import * as siri from "@/phone/siri-shortcuts";
import { followAppState } from "@/state/app-state-changes";
import { triggerQuickAction } from "@/state/automations/actions";
import { getQuickActionsSortedNameWithId } from "@/state/automations/selectors";
import { openLiveStream } from "@/state/cameras/actions";
import { switchedHome } from "@/state/homes/actions";
import { alone, watchLatest } from "@/state/workflow-runner";
import * as actions from "./actions";
import {
  donateNSUASaga,
  getCameraShortcutsToSuggest,
  watchEditCameraShortcutCallback,
  watchNSUASiriShortcutsLaunched,
} from "./camera-workflows";
import { SYNCH_SIRI_SHORTCUTS_NATIVE_API_DEBOUNCE_MS } from "./constants";
import { donateInteractionSaga, quickActionPhraseSagas } from "./quick-action-workflows";

/** Tells the phone what its user does in the app. Without permission at the start, nothing in this session. */
export function* watchOpenLiveStream() {
  if (!(yield* call(siri.isSiriAuthorised))) return;
  yield* takeEvery(openLiveStream.type, alone(donateNSUASaga));
  yield* takeEvery(triggerQuickAction.type, alone(donateInteractionSaga));
}

/** Reads from the phone which phrases there are, and proposes some for the rest. */
function* synchPhrases() {
  yield* delay(SYNCH_SIRI_SHORTCUTS_NATIVE_API_DEBOUNCE_MS);
  const ids = (yield* call(siri.getAllCIShortcuts)).map(({ id }) => id);
  yield* put(actions.quickActionsWithVoiceShortcutRefreshed({ quickActionsIdsWithVoiceShortcut: ids }));
  const cameras = yield* getCameraShortcutsToSuggest();
  const quickActions = yield* select(getQuickActionsSortedNameWithId);
  const proposed = quickActions.filter(({ id }) => !ids.includes(id));
  yield* call(siri.suggestShortcuts, proposed, cameras);
}

/** Phrases can be deleted outside of the app while its user is away. */
function* watchReturn() {
  const changes = yield* call(followAppState);
  while (true) {
    yield* put(actions.cameraWithVoiceShortcutUpdated());
    while ((yield* take(changes)) !== "active");
  }
}

export const siriShortcutsSagas = [
  watchNSUASiriShortcutsLaunched,
  watchEditCameraShortcutCallback,
  watchOpenLiveStream,
  ...quickActionPhraseSagas,
  // Another home starts with what it knew last.
  watchLatest<Action>(
    [actions.quickActionWithVoiceShortcutUpdated, actions.cameraWithVoiceShortcutUpdated, switchedHome],
    synchPhrases,
  ),
  watchReturn,
];
