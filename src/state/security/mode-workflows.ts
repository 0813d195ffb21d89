import { call, delay, put, race, select, take } from "typed-redux-saga";
import { isInTime, notePress, type Press, tooLate } from "@/api/press";
import { APIError, UnansweredError } from "@/api/request";
import { readMode } from "@/nodes/alarm/alarm-decoder";
import { SECURITY_MODES, type SecurityMode } from "@/nodes/alarm/security-state";
import { securityDevice } from "@/nodes/hub/synthetic-nodes";
import { appState } from "@/phone/app-state";
import { now } from "@/phone/clock";
import { openLink } from "@/phone/open-link";
import { requestErrorAlert } from "@/state/alerts/actions";
import { tellFailure } from "@/state/alerts/tell-failure";
import { delayInFront, untilInFront } from "@/state/alerts/workflows";
import { switchHome } from "@/state/homes/actions";
import { getCurrentHomeId, getHomeItems } from "@/state/homes/selectors";
import { getIsOnline } from "@/state/network/selectors";
import { nodesApi, refreshNodes66 } from "@/state/nodes/nodes-api";
import { readOnce, run } from "@/state/operations";
import type { RootState } from "@/state/root-reducer";
import { waitAtMost, waitUntil } from "@/state/waiting";
import { watchEvery, watchLatest } from "@/state/workflow-runner";
import { alarmWish } from "@/storage/alarm-wish";
import { generic } from "@/texts/feedback";
import * as actions from "./actions";
import { setSecurityState } from "./data-service";
import { messages } from "./messages";
import {
  getAlarmWasActive,
  getIsAlarmActive,
  getSecurityIsInArmingGrace,
  getSecurityPreviousMode,
  getSecurityState,
} from "./selectors";

/** The home has ten seconds to report what it has taken. */
const ATTEMPTS = 100;
const PAUSE = 100;
/** How often the home is read meanwhile: a report may be lost, and without the channel there is none. */
const ATTEMPTS_A_READ = 20;

/** Whether the home is in the mode and has done what goes with it: "home" ends an alarm, and "sos" raises one. */
function getHasReached(state: RootState, mode: SecurityMode, wasAlarmActive: boolean): boolean {
  if (getSecurityState(state)?.mode !== mode) return false;
  if (mode === SECURITY_MODES.sos) return getIsAlarmActive(state);
  return !(mode === SECURITY_MODES.home && wasAlarmActive && getIsAlarmActive(state));
}

/** Gives an error when the home never gets there. */
function* waitForMode(mode: SecurityMode, wasAlarmActive: boolean) {
  for (let attempt = 1; attempt <= ATTEMPTS; attempt += 1) {
    if (yield* select(getHasReached, mode, wasAlarmActive)) return undefined;
    if (attempt % ATTEMPTS_A_READ === 0) yield* put(refreshNodes66());
    yield* delay(PAUSE);
  }
  return new APIError({}, `The home hasn't gone to ${mode}`);
}

function* changeMode(mode: SecurityMode) {
  const wasAlarmActive = yield* select(getAlarmWasActive);
  const [, refusal] = yield* call(setSecurityState, { mode }, { isQuiet: true });
  const error = refusal ?? (yield* waitForMode(mode, wasAlarmActive));
  if (error) yield* put(actions.undoSecurityModeSet());
  yield* put(actions.setSecurityModeFinished({ mode, error }));
  return error;
}

/** As long as it takes to see an alert. */
const GLANCE = 3000;

const getHasMode = (state: RootState, mode: string) => getSecurityState(state)?.mode === mode;

/** An alert would be gone before a pocketed phone is taken out again. By then, a silent home may have taken the mode. */
function* tellOfRefusal(error: Error, mode: SecurityMode, press: Press) {
  const isOpen = error instanceof UnansweredError;
  if (appState.get() === "active") {
    if (isOpen) yield* put(requestErrorAlert(generic.NO_ANSWER));
    // Whoever wakes the phone hours later doesn't know what this is about.
    else yield* tellFailure(error, isInTime(press) ? generic.UNEXPECTED_ERROR : messages.modeNotTaken);
    return;
  }
  yield* untilInFront();
  const isTaken = isOpen && (yield* waitAtMost(GLANCE, (state) => getHasMode(state, mode)));
  if (!isTaken) yield* put(requestErrorAlert(messages.modeNotTaken));
}

/**
 * Ends with one `setSecurityModeFinished`, unless the user has chosen another mode meanwhile or gone to another home.
 */
export function* setSecurityModeSaga({ payload: { mode } }: ReturnType<typeof actions.setSecurityMode>) {
  const press = notePress();
  const homeId = yield* select(getCurrentHomeId);
  const wish = alarmWish(homeId);
  wish.set({ mode, askedAt: now() });
  const { error, isLeft } = yield* race({ error: call(changeMode, mode), isLeft: take(switchHome.type) });
  if (isLeft) {
    // By itself, as the user may choose a mode for the next home at once.
    yield* put(actions.followSecurityMode({ homeId }));
    return;
  }
  if (error) {
    yield* tellOfRefusal(error, mode, press);
    yield* delayInFront(GLANCE);
  }
  wish.clear();
}

const readNodes = (homeId: string) =>
  readOnce(nodesApi.endpoints.getNodes66ForHome.initiate(homeId, { forceRefetch: true }));

/**
 * Whether a home has taken the mode in its time, or has another one by now that somebody has chosen since. Nobody can read a
 * home that the user has lost, nor has anything to tell of it.
 */
function* hasChangedMode(homeId: string, { mode, askedAt }: { mode: string; askedAt: number }) {
  while (true) {
    yield* waitUntil(getIsOnline);
    if (!(yield* select(getHomeItems)).some(({ id }) => id === homeId)) return true;
    // The home may just be about to take it.
    const isLast = now() >= askedAt + ATTEMPTS * PAUSE;
    const { data, error } = yield* run(readNodes(homeId));
    const alarm = data?.find(securityDevice.isProfile);
    const held = alarm && readMode(alarm);
    if (held && (held.mode === mode || held.since > askedAt)) return true;
    if (!error && isLast) return false;
    yield* delay((isLast ? ATTEMPTS : ATTEMPTS_A_READ) * PAUSE);
  }
}

/**
 * Whoever sets the alarm and pockets the phone, or goes on to another home, has to hear that the home is unarmed, also when
 * the phone has ended the app before.
 */
export function* followSecurityModeSaga({
  payload: { homeId },
}: ReturnType<typeof actions.followSecurityMode>) {
  const kept = alarmWish(homeId);
  const wish = kept.get();
  if (!wish) return;
  const isTaken = yield* hasChangedMode(homeId, wish);
  if (!isTaken) yield* untilInFront();
  if (kept.get()?.askedAt !== wish.askedAt) return;
  if (!isTaken) {
    const isHere = (yield* select(getCurrentHomeId)) === homeId;
    const home = (yield* select(getHomeItems)).find(({ id }) => id === homeId)?.name ?? "";
    yield* put(
      requestErrorAlert(isHere ? messages.modeNotTaken : { ...messages.modeNotTakenIn, values: { home } }),
    );
    yield* delayInFront(GLANCE);
  }
  if (kept.get()?.askedAt === wish.askedAt) kept.clear();
}

function* followLastModes() {
  const homes = yield* waitUntil(getHomeItems, ({ length }) => length > 0);
  for (const { id: homeId } of homes) yield* put(actions.followSecurityMode({ homeId }));
}

/**
 * Goes back to the mode before. If that isn't known or can't be returned to, or if the grace is over by the phone's
 * clock, the alarm goes to "home": after a cancel it must never arm itself all the same.
 */
export function* cancelSecurityModeSetSaga() {
  const alarm = yield* select(getSecurityState);
  if (alarm?.armingGraceEnd === undefined) return;
  const isInGrace = (yield* select(getSecurityIsInArmingGrace))(now());
  const previous = yield* select(getSecurityPreviousMode);
  const isWayBack = isInGrace && previous !== alarm.mode && previous !== SECURITY_MODES.sos;
  yield* put(actions.setSecurityMode({ mode: (isWayBack && previous) || SECURITY_MODES.home }));
}

function* askForMode(mode: SecurityMode) {
  yield* put(actions.setSecurityMode({ mode }));
  const { payload } = yield* take<ReturnType<typeof actions.setSecurityModeFinished>>(
    actions.setSecurityModeFinished.type,
  );
  return payload.mode === mode ? payload.error : new Error(`${payload.mode} was chosen meanwhile`);
}

function* disarm() {
  const press = notePress();
  const error = (yield* select(getIsAlarmActive)) ? yield* askForMode(SECURITY_MODES.home) : undefined;
  if (error) return error;
  return isInTime(press) ? yield* askForMode(SECURITY_MODES.unarmed) : tooLate();
}

/** A change of home ends it, so that it can't disarm the next home. */
export function* disarmSecuritySaga({ payload: { finished } }: ReturnType<typeof actions.disarmSecurity>) {
  const { error, isLeft } = yield* race({ error: call(disarm), isLeft: take(switchHome.type) });
  finished({ error: isLeft ? new Error("The user has gone to another home") : error });
}

/** Reaches the emergency services from every mobile phone in Europe. */
const EMERGENCY_NUMBER = "112";

function* callEmergencySaga() {
  yield* call(openLink, `tel:${EMERGENCY_NUMBER}`);
}

export const modeSagas = [
  watchLatest(actions.setSecurityMode, setSecurityModeSaga),
  watchEvery(actions.followSecurityMode, followSecurityModeSaga),
  followLastModes,
  watchEvery(actions.cancelSecurityModeSet, cancelSecurityModeSetSaga),
  watchEvery(actions.disarmSecurity, disarmSecuritySaga),
  watchEvery(actions.callEmergency, callEmergencySaga),
];
