import { call, delay, put, race, select, take } from "typed-redux-saga";
import { APIError } from "@/api/request";
import { SECURITY_MODES, type SecurityMode } from "@/nodes/alarm/security-state";
import { now } from "@/phone/clock";
import { openLink } from "@/phone/open-link";
import { tellFailure } from "@/state/alerts/tell-failure";
import { switchHome } from "@/state/homes/actions";
import { refreshNodes66 } from "@/state/nodes/nodes-api";
import type { RootState } from "@/state/root-reducer";
import { watchEvery, watchLatest } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import * as actions from "./actions";
import { setSecurityState } from "./data-service";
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
  const [, refusal] = yield* call(setSecurityState, { mode });
  const error = refusal ?? (yield* waitForMode(mode, wasAlarmActive));
  if (error) {
    yield* put(actions.undoSecurityModeSet());
    yield* tellFailure(error, generic.UNEXPECTED_ERROR);
    yield* put(actions.setSecurityModeFinished({ mode, error }));
    return;
  }
  yield* put(actions.setSecurityModeFinished({ mode }));
}

/**
 * Ends with one `setSecurityModeFinished`, unless the user has chosen another mode meanwhile or gone to another home.
 */
export function* setSecurityModeSaga({ payload }: ReturnType<typeof actions.setSecurityMode>) {
  yield* race([call(changeMode, payload.mode), take(switchHome.type)]);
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
  const error = (yield* select(getIsAlarmActive)) ? yield* askForMode(SECURITY_MODES.home) : undefined;
  return error ?? (yield* askForMode(SECURITY_MODES.unarmed));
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
  watchEvery(actions.cancelSecurityModeSet, cancelSecurityModeSetSaga),
  watchEvery(actions.disarmSecurity, disarmSecuritySaga),
  watchEvery(actions.callEmergency, callEmergencySaga),
];
