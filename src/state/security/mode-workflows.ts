import { call, delay, put, race, select, take } from "typed-redux-saga";
import { isInTime, notePress, type Press, tooLate } from "@/api/press";
import { APIError, isTold, UnansweredError } from "@/api/request";
import { readMode } from "@/nodes/alarm/alarm-decoder";
import { SECURITY_MODES, type SecurityMode } from "@/nodes/alarm/security-state";
import { securityDevice } from "@/nodes/hub/synthetic-nodes";
import { now } from "@/phone/clock";
import { openLink } from "@/phone/open-link";
import { type AlertText, alertTypes, requestAlert } from "@/state/alerts/actions";
import { getAlertItems } from "@/state/alerts/selectors";
import { failureText } from "@/state/alerts/tell-failure";
import { takeBack } from "@/state/alerts/workflows";
import { getIsSeen, untilApp, untilSeen } from "@/state/app-state-changes";
import { switchHome } from "@/state/homes/actions";
import { getCurrentHomeId, getHomeItems } from "@/state/homes/selectors";
import { getIsOnline } from "@/state/network/selectors";
import { nodesApi, refreshNodes66 } from "@/state/nodes/nodes-api";
import { getSecurityLiteNode } from "@/state/nodes/selectors";
import { readOnce, run } from "@/state/operations";
import type { RootState } from "@/state/root-reducer";
import { waitUntil } from "@/state/waiting";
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
function getHasReached(state: RootState, mode: string): boolean {
  if (getSecurityState(state)?.mode !== mode) return false;
  if (mode === SECURITY_MODES.sos) return getIsAlarmActive(state);
  return !(mode === SECURITY_MODES.home && getAlarmWasActive(state) && getIsAlarmActive(state));
}

/** Gives an error when the home never gets there. */
function* waitForMode(mode: SecurityMode) {
  for (let attempt = 1; attempt <= ATTEMPTS; attempt += 1) {
    if (yield* select(getHasReached, mode)) return undefined;
    if (attempt % ATTEMPTS_A_READ === 0) yield* put(refreshNodes66());
    yield* delay(PAUSE);
  }
  return new APIError({}, `The home hasn't gone to ${mode}`);
}

function* changeMode(mode: SecurityMode) {
  const [, refusal] = yield* call(setSecurityState, { mode }, { isQuiet: true });
  const error = refusal ?? (yield* waitForMode(mode));
  if (error) yield* put(actions.undoSecurityModeSet());
  yield* put(actions.setSecurityModeFinished({ mode, error }));
  return error;
}

function refusalText(error: Error, press: Press): AlertText {
  if (error instanceof UnansweredError) return generic.NO_ANSWER;
  // Whoever wakes the phone hours later doesn't know what a general text is about.
  return isInTime(press) && !isTold(error)
    ? failureText(error, generic.UNEXPECTED_ERROR)
    : messages.modeNotTaken;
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
  const refusal = error && refusalText(error, press);
  // By itself, as the user may choose a mode for the next home at once.
  if (refusal || isLeft) yield* put(actions.followSecurityMode({ homeId, refusal }));
  else wish.clear();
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

/** As long as it takes to notice an alert and to read it. */
const TIME_TO_READ = 5000;

/** Answers whether the user has nothing more to hear: they had the time to read it, or it isn't so any more. */
function* tellInOneLook(text: AlertText, getIsSettled: (state: RootState) => boolean) {
  const homeId = yield* select(getCurrentHomeId);
  // An alert also goes as its page is left.
  const getIsGone = (state: RootState) =>
    !getIsSeen(state) ||
    getCurrentHomeId(state) !== homeId ||
    !getAlertItems(state).some((alert) => alert.text?.id === text.id);
  yield* put(requestAlert({ text, type: alertTypes.ERROR, expiryMs: TIME_TO_READ + 1000 }));
  const { isRead, isSettled } = yield* race({
    isRead: delay(TIME_TO_READ),
    isSettled: waitUntil(getIsSettled),
    isGone: untilApp(getIsGone),
  });
  if (!isRead) yield* takeBack(text);
  return Boolean(isRead || isSettled);
}

function getNotTakenText(state: RootState, homeId: string): AlertText {
  if (getCurrentHomeId(state) === homeId) return messages.modeNotTaken;
  const home = getHomeItems(state).find(({ id }) => id === homeId)?.name ?? "";
  return { ...messages.modeNotTakenIn, values: { home } };
}

/**
 * Whoever sets the alarm and pockets the phone, or goes on to another home, has to hear that the home is unarmed, also when
 * the phone has ended the app before.
 */
export function* followSecurityModeSaga({
  payload: { homeId, refusal },
}: ReturnType<typeof actions.followSecurityMode>) {
  const kept = alarmWish(homeId);
  const wish = kept.get();
  if (!wish) return;
  const isLast = () => kept.get()?.askedAt === wish.askedAt;
  const heardAt = now();
  const getIsSettled = (state: RootState) => {
    const alarm = getCurrentHomeId(state) === homeId ? getSecurityLiteNode(state) : undefined;
    const isChanged = alarm && (getHasReached(state, wish.mode) || readMode(alarm).since > heardAt);
    return isChanged || !isLast();
  };
  const isSeen = yield* select(getIsSeen);
  let isSettled = refusal && isSeen && (yield* tellInOneLook(refusal, getIsSettled));
  // A home that hasn't said no may have taken it by now.
  if (!isSettled && (!refusal || refusal === generic.NO_ANSWER)) {
    yield* untilSeen();
    isSettled = yield* hasChangedMode(homeId, wish);
  }
  while (!isSettled) {
    yield* untilSeen();
    const text = yield* select(getNotTakenText, homeId);
    isSettled = (yield* select(getIsSettled)) || (yield* tellInOneLook(text, getIsSettled));
  }
  if (isLast()) kept.clear();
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
