import { call, delay, put, race, type SagaGenerator, select, take } from "typed-redux-saga";
import { isInTime, LONGEST_PRESS, notePress, tooLate } from "@/api/press";
import { UnansweredError } from "@/api/request";
import { readMode } from "@/nodes/alarm/alarm-decoder";
import { SECURITY_MODES, type SecurityMode } from "@/nodes/alarm/security-state";
import { securityDevice } from "@/nodes/hub/synthetic-nodes";
import { now, steadyNow } from "@/phone/clock";
import { openLink } from "@/phone/open-link";
import { type AlertText, alertTypes, requestAlert } from "@/state/alerts/actions";
import { isForbidden } from "@/state/alerts/tell-failure";
import { takeBack } from "@/state/alerts/workflows";
import { getIsSeen, untilAppIs, untilInFront } from "@/state/app-state-changes";
import { switchHome } from "@/state/homes/actions";
import { getCurrentHomeId, getHomeItems } from "@/state/homes/selectors";
import { getIsOnline } from "@/state/network/selectors";
import { nodesApi } from "@/state/nodes/nodes-api";
import { selectAreNodesRead, selectNodesOfHome } from "@/state/nodes/selectors";
import { readOnce, run } from "@/state/operations";
import type { RootState } from "@/state/root-reducer";
import { waitUntil } from "@/state/waiting";
import { watchEvery, watchLatest } from "@/state/workflow-runner";
import { type AlarmWish, alarmWish } from "@/storage/alarm-wish";
import { generic } from "@/texts/feedback";
import * as actions from "./actions";
import { setSecurityState } from "./data-service";
import { messages } from "./messages";
import {
  getIsAlarmActive,
  getSecurityIsInArmingGrace,
  getSecurityPreviousMode,
  getSecurityState,
} from "./selectors";

/** So long the home has to report what it has taken. */
const LONGEST_REPORT = 10_000;
/** How often the home is read meanwhile: a report may be lost, and without the channel there is none. */
const READ_PAUSE = 2000;

const getIsTheirs = (state: RootState, homeId: string) => getHomeItems(state).some(({ id }) => id === homeId);

function getMode(state: RootState, homeId: string) {
  // The last run of the app may have left a mode there that was only wanted.
  if (homeId === getCurrentHomeId(state) && !selectAreNodesRead(state)) return undefined;
  const alarm = selectNodesOfHome(state, homeId)?.find(securityDevice.isProfile);
  return alarm && readMode(alarm);
}

/** By how much a home's clock may be slow: what was chosen after a press seems to be that much older. */
const CLOCK_LAG = 60_000;

/** Whether a home has done what was wanted of its alarm, or somebody has chosen another mode since. */
function getIsSettled(state: RootState, homeId: string, { mode, askedAt, since }: AlarmWish): boolean {
  const held = getMode(state, homeId);
  // Of a home that the user has lost there is nothing to tell.
  if (!held) return !getIsTheirs(state, homeId);
  if (held.mode !== mode) {
    return !held.isAwaited && held.since !== since && held.since > askedAt - CLOCK_LAG;
  }
  // With "home" an alarm ends, and with "sos" it goes off.
  return held.isAlarming ? mode !== SECURITY_MODES.home : mode !== SECURITY_MODES.sos;
}

const readNodes = (homeId: string) =>
  readOnce(nodesApi.endpoints.getNodes66ForHome.initiate(homeId, { forceRefetch: true }));

/** Gives the error of a home that doesn't get there in time. Only a read that succeeds tells that. */
function* readUntilLate(homeId: string, { mode }: AlarmWish): SagaGenerator<Error> {
  const end = steadyNow() + LONGEST_REPORT;
  while (true) {
    yield* delay(READ_PAUSE);
    const { read } = yield* race({ read: run(readNodes(homeId)), isSilent: delay(LONGEST_REPORT) });
    if (steadyNow() < end) continue;
    return !read || read.error
      ? new UnansweredError("Nobody tells the mode")
      : new Error(`The home hasn't gone to ${mode}`);
  }
}

function* waitForMode(homeId: string, wish: AlarmWish): SagaGenerator<Error | undefined> {
  const { error } = yield* race({
    isSettled: waitUntil((state) => getIsSettled(state, homeId, wish)),
    error: call(readUntilLate, homeId, wish),
  });
  return error;
}

function* changeMode(mode: SecurityMode, homeId: string, wish: AlarmWish) {
  const [, refusal] = yield* call(setSecurityState, { mode }, { isQuiet: true });
  const error = refusal ?? (yield* waitForMode(homeId, wish));
  if (error) yield* put(actions.undoSecurityModeSet());
  yield* put(actions.setSecurityModeFinished({ mode, error }));
  return error;
}

/**
 * Ends with one `setSecurityModeFinished`, unless the user has chosen another mode meanwhile or gone to another home.
 */
export function* setSecurityModeSaga({ payload: { mode } }: ReturnType<typeof actions.setSecurityMode>) {
  const homeId = yield* select(getCurrentHomeId);
  const wish = { mode, askedAt: now(), since: (yield* select(getMode, homeId))?.since };
  const kept = alarmWish(homeId);
  kept.set(wish);
  const { error, isLeft } = yield* race({
    error: call(changeMode, mode, homeId, wish),
    isLeft: take(switchHome.type),
  });
  // By itself, as the user may choose a mode for the next home at once.
  if (error || isLeft) yield* put(actions.followSecurityMode({ homeId, error }));
  else kept.clear();
}

/** Reads a home until its mode tells what has become of a wish. Whoever looks right after the press may be too early. */
function* untilKnown(homeId: string, wish: AlarmWish) {
  while (yield* select(getIsTheirs, homeId)) {
    yield* untilInFront();
    yield* waitUntil(getIsOnline);
    const isLast = Math.abs(now() - wish.askedAt) >= LONGEST_PRESS;
    const { error } = yield* run(readNodes(homeId));
    if (!error && (isLast || (yield* select(getIsSettled, homeId, wish)))) return;
    yield* delay(isLast ? LONGEST_REPORT : READ_PAUSE);
  }
}

/** As long as it takes to notice an alert and to read it, in one look or in several. */
const TIME_TO_READ = 5000;
/** A shorter look would only be a flicker. */
const SHORTEST_LOOK = 1000;

/** The menu lies over what is told. */
const getIsReadable = (state: RootState) => getIsSeen(state) && !state.appMenu?.isNavigationVisible;

/** The user may put the phone away before they have read it. */
function* tellUntilRead(homeId: string, refusal: AlertText) {
  for (let left = TIME_TO_READ; left >= SHORTEST_LOOK; ) {
    yield* untilAppIs(getIsReadable);
    const shownHome = yield* select(getCurrentHomeId);
    const home = (yield* select(getHomeItems)).find(({ id }) => id === homeId)?.name ?? "";
    const text = shownHome === homeId ? refusal : { ...messages.modeNotTakenIn, values: { home } };
    const getIsGone = (state: RootState) => !getIsReadable(state) || getCurrentHomeId(state) !== shownHome;
    const begunAt = steadyNow();
    try {
      // So it stays while the user goes from page to page.
      yield* put(requestAlert({ text, type: alertTypes.ERROR, isPersistent: true }));
      yield* race([delay(left), call(untilAppIs, getIsGone)]);
    } finally {
      yield* takeBack(text);
    }
    left -= steadyNow() - begunAt;
  }
}

/**
 * Whoever sets the alarm and pockets the phone, or goes on to another home, has to hear that the home is unarmed, also when
 * the phone has ended the app before.
 */
export function* followSecurityModeSaga({
  payload: { homeId, error },
}: ReturnType<typeof actions.followSecurityMode>) {
  const kept = alarmWish(homeId);
  const wish = kept.get();
  if (!wish) return;
  const hasFailed = error !== undefined && !(error instanceof UnansweredError);
  // Nobody has answered, or the user hasn't waited for that.
  if (!hasFailed) {
    // Until then the page shows the mode before.
    const noAnswer = { text: generic.NO_ANSWER, type: alertTypes.ERROR, isPersistent: true };
    if (error) yield* put(requestAlert(noAnswer));
    yield* untilKnown(homeId, wish);
    yield* takeBack(generic.NO_ANSWER);
  }
  // What others had chosen before a failure doesn't make up for it.
  const since = hasFailed ? (yield* select(getMode, homeId))?.since : wish.since;
  const getIsLast = () => kept.get()?.askedAt === wish.askedAt;
  yield* race([
    waitUntil((state) => !getIsLast() || getIsSettled(state, homeId, { ...wish, since })),
    call(tellUntilRead, homeId, isForbidden(error) ? generic.NOT_ALLOWED : messages.modeNotTaken),
  ]);
  if (getIsLast()) kept.clear();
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
