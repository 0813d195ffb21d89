import { call, delay, put, select } from "typed-redux-saga";
import { isTold, UnansweredError } from "@/api/request";
import { devConsole, TAGS } from "@/log/dev-console";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { requestToast } from "@/state/alerts/actions";
import { isForbidden, tellFailure } from "@/state/alerts/tell-failure";
import { getHubId, getIsHubOnline } from "@/state/devices/selectors";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { refreshedSecurity, refreshSecurity } from "@/state/security/actions";
import { EXTERNAL_USER_ADDED_TOAST_ID, PIN_CHANGED_TOAST_ID } from "@/state/security/constants";
import { setPINSchedule } from "@/state/security/data-service";
import * as actions from "@/state/security/people-actions";
import { getPINSchedule } from "@/state/security/people-selectors";
import { refreshHome, waitFor } from "@/state/waiting";
import { watchEvery } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import { addGuest, givePIN, isTaken } from "./add-person";
import { messages, pinErrorMessages } from "./messages";
import { readPINs, refreshPeople, selectHome } from "./read-people";

/** How often the app looks whether something has reached the hub. */
const PASSES = 10;
const PIN_PAUSE = 3000;
const SCHEDULE_PAUSE = 2000;

export function* findPINError(error: Error) {
  if (isTaken(error)) return "TAKEN";
  // Only of a missing network the user knows by then.
  if (isTold(error)) return "OFFLINE";
  if (isForbidden(error)) return "NOT_ALLOWED";
  // The hub may have gone only a moment ago.
  yield* refreshHome();
  const isHubAway = (yield* select(getHubId)) !== undefined && !(yield* select(getIsHubOnline));
  if (isHubAway) return "HUB_OFFLINE";
  return error instanceof UnansweredError ? "UNANSWERED" : "UNEXPECTED";
}

/** The pages that tell by themselves why a PIN or an invitation wasn't taken. */
const TELLING: readonly string[] = [
  screenIds.installSecurityDevices,
  screenIds.securityInviteKeypad,
  screenIds.securityInviteDetails,
];

/** Whoever has turned away from the page hears of it all the same. */
export function* refusePIN(error: Error) {
  const reason = yield* findPINError(error);
  yield* put(actions.receivePINError({ reason }));
  if (TELLING.includes(corvelNavigate.frontScreenId)) return;
  yield* tellFailure(error, pinErrorMessages[reason]);
  yield* put(actions.clearPINError());
}

/** A PIN that never shows up there counts as set: the service has taken it. */
export function* waitForPINToAppear(homeId: string, pinText: string, userId?: string) {
  const isWanted = (known: actions.ExistingPIN) =>
    known.pin === pinText && (userId === undefined || known.userId === userId);
  for (let pass = 1; pass <= PASSES; pass += 1) {
    const { existingPINs } = yield* readPINs(homeId);
    if (existingPINs.some(isWanted)) return;
    yield* delay(PIN_PAUSE);
  }
}

export function* setPINForUserSaga({ payload }: ReturnType<typeof actions.setPINForUser>) {
  const { userId, pinText, isInitial = false } = payload;
  const homeId = yield* select(getCurrentHomeId);
  const [, error] = yield* givePIN(homeId, userId, pinText);
  if (error) {
    yield* refusePIN(error);
    return;
  }
  yield* waitForPINToAppear(homeId, pinText, userId);
  yield* put(actions.pinSetForUser());
  yield* put(actions.getPeople());
  if (isInitial) return;
  yield* put(requestToast({ id: PIN_CHANGED_TOAST_ID, message: messages.pinChanged, isHappy: true }));
}

/** One look at the alarm. Answers why the schedule isn't there yet, if so. */
export function* waitForPinScheduleToAppear(userId?: string) {
  yield* put(refreshSecurity({ full: false }));
  if (!(yield* waitFor(refreshedSecurity))) return "timeout";
  if (userId === undefined) return undefined;
  return (yield* select(getPINSchedule, { userId })) ? undefined : "no_schedule";
}

/** The service makes the guest's schedule known to the hub some seconds after the guest. */
function* waitForSchedule(userId: string) {
  let failure: string | undefined;
  for (let pass = 1; pass <= PASSES; pass += 1) {
    failure = yield* waitForPinScheduleToAppear(userId);
    if (!failure) return;
    yield* delay(SCHEDULE_PAUSE);
  }
  devConsole.warn(TAGS.SAGAS, "waitForPinScheduleToAppear", failure);
}

export function* addExternalUserSaga({ payload }: ReturnType<typeof actions.addExternalUser>) {
  const home = yield* selectHome();
  const [added, error] = yield* addGuest(home, payload);
  if (error) {
    yield* put(actions.getPeople());
    yield* refusePIN(error);
    return;
  }
  if (payload.schedule?.useSchedule) {
    const guest = yield* call(() => added.find().catch(() => undefined));
    if (guest) yield* waitForSchedule(guest.id);
  }
  // The page leads back to the people, and whoever misses the guest there may add them again.
  yield* refreshPeople();
  yield* put(actions.externalUserAdded());
  const message = messages.externalUserAdded;
  yield* put(requestToast({ id: EXTERNAL_USER_ADDED_TOAST_ID, message, isHappy: true }));
  // Until then, the guest's page would say that they have none.
  yield* waitForPINToAppear(home.homeId, payload.pinText);
}

export function* savePinScheduleSaga({ payload }: ReturnType<typeof actions.savePinSchedule>) {
  const [, error] = yield* call(setPINSchedule, payload.userId, payload.pinSchedule);
  if (error) yield* tellFailure(error, generic.UNEXPECTED_ERROR);
  yield* put(refreshSecurity());
  yield* waitFor(refreshedSecurity);
  yield* put(actions.pinScheduleSaved());
}

export const pinSagas = [
  watchEvery(actions.setPINForUser, setPINForUserSaga),
  watchEvery(actions.addExternalUser, addExternalUserSaga),
  watchEvery(actions.savePinSchedule, savePinScheduleSaga),
];
