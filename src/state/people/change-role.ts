import isEqual from "lodash/isEqual";
import { call, delay, put, type SagaGenerator, select, spawn, take } from "typed-redux-saga";
import { answerOf, changeHeld, type Place } from "@/api/held";
import * as homeService from "@/api/home-service";
import { NOT_FOUND } from "@/api/platform-errors";
import { APIError, isConnectionLost, type RequestResult, UnansweredError } from "@/api/request";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { requestErrorAlert, requestToast } from "@/state/alerts/actions";
import { tellFailure } from "@/state/alerts/tell-failure";
import { getIsOnline } from "@/state/network/selectors";
import {
  CHANGE_USER_NO_PIN_FOUND_TOAST_ID,
  CHANGE_USER_NOT_FOUND_TOAST_ID,
  type SecurityUserType,
  SecurityUserTypes,
} from "@/state/security/constants";
import type { SecurityPerson } from "@/state/security/people";
import * as actions from "@/state/security/people-actions";
import { getSecurityPeople, getSecurityUserById } from "@/state/security/people-selectors";
import { waitUntil } from "@/state/waiting";
import { answering, watchLeading } from "@/state/workflow-runner";
import { roleChange } from "@/storage/role-change";
import { generic } from "@/texts/feedback";
import { addGuest, cancelInvitation, invite, isTaken } from "./add-person";
import { messages } from "./messages";
import type { NewPerson } from "./new-person";
import { findPINError, waitForPINToAppear } from "./pin-workflows";
import { fetchPeople, type HomeOfUser, isStillAt, readPINs, refreshPeople, selectHome } from "./read-people";
import { takeOut } from "./take-out";

const { GUEST } = SecurityUserTypes;

/** The PIN page doesn't open over a modal one. */
function* closeProfile() {
  const { securityPeopleUserProfile } = screenIds;
  if (!corvelNavigate.isScreenInStack(securityPeopleUserProfile)) return;
  yield* call(() => corvelNavigate.pop(securityPeopleUserProfile));
}

/** They have lost their access. The PIN page gives it back to them. */
function* offerToAddAgain(newPerson: NewPerson, error: Error) {
  yield* refreshPeople();
  yield* closeProfile();
  yield* put(requestErrorAlert({ ...messages.noAccess, values: { name: newPerson.name } }));
  yield* call(() => corvelNavigate.push(screenIds.securityInviteKeypad, { newPerson }));
  // Nobody else has their old PIN, and no other was tried yet.
  if (!isTaken(error)) yield* put(actions.receivePINError({ reason: yield* findPINError(error) }));
}

const RETRY_PAUSE = 5000;

/**
 * Tries again for as long as it may help. Somebody may have no access meanwhile, so the user is told to wait for it. Without
 * a network, the next try waits for that.
 */
function* finish<T>(
  name: string,
  send: () => SagaGenerator<RequestResult<T>>,
  isOpen: (error: Error) => boolean,
): SagaGenerator<RequestResult<T>> {
  let isTold = false;
  while (true) {
    const result = yield* send();
    if (!result[1] || !isOpen(result[1])) return result;
    if (!isTold) yield* put(requestErrorAlert({ ...messages.takesLonger, values: { name } }));
    isTold = true;
    yield* delay(RETRY_PAUSE);
    yield* waitUntil(getIsOnline);
  }
}

/** Another phone may have been quicker. Answers whether there is nothing more to tell. */
function* tellIfGone({ homeId }: HomeOfUser, { id: userId, name }: SecurityPerson) {
  yield* refreshPeople();
  if (!(yield* isStillAt(homeId))) return true;
  if (yield* select(getSecurityUserById, { userId })) return false;
  yield* put(requestErrorAlert({ ...messages.hasGone, values: { name } }));
  return true;
}

const isUnknown = (error: Error) => error instanceof UnansweredError;

interface TypeChange {
  userType: SecurityUserType;
  userId: string;
}
/** What has come of a change; nothing when it has failed, and the user knows. */
type Outcome = { token?: string } | undefined;

const PIN_LOOKS = 6;
const PIN_PAUSE = 2000;

/** Every guest has a PIN, though that of a new one takes some seconds to be listed. */
function* findPIN({ homeId }: HomeOfUser, { id: userId, userType }: SecurityPerson) {
  for (let look = 1; ; look += 1) {
    const { existingPINs, error } = yield* readPINs(homeId);
    const pinText = existingPINs.find((pin) => pin.userId === userId)?.pin;
    const isToCome = userType === GUEST && (yield* select(getSecurityUserById, { userId })) !== undefined;
    if (pinText || error || !isToCome || look === PIN_LOOKS) return { pinText, error };
    yield* delay(PIN_PAUSE);
  }
}

/** Guests have no account and members have one, so that nobody can just turn into the other. */
function* removeAndAddAgain(
  home: HomeOfUser,
  person: SecurityPerson,
  { userType, userId }: TypeChange,
): SagaGenerator<Outcome> {
  const { name } = person;
  const { pinText, error } = yield* findPIN(home, person);
  if (error) {
    yield* tellFailure(error, generic.UNEXPECTED_ERROR);
    return undefined;
  }
  if (!pinText) {
    if (yield* tellIfGone(home, person)) return undefined;
    const id = CHANGE_USER_NO_PIN_FOUND_TOAST_ID;
    yield* put(requestToast({ id, message: messages.noPinFound, isHappy: false }));
    return undefined;
  }
  const known = (yield* select(getSecurityPeople)).map(({ id }) => id);
  roleChange.set({ homeId: home.homeId, userId, name, userType, known });
  const [, refusal] = yield* finish(name, () => call(takeOut, home, userId), isUnknown);
  if (refusal) {
    yield* tellFailure(refusal, generic.UNEXPECTED_ERROR);
    yield* refreshPeople();
    roleChange.clear();
    return undefined;
  }
  // From now on they have no access until they are there again.
  yield* put(actions.pinReleased({ pin: pinText }));
  const add = function* (): SagaGenerator<RequestResult<object | { token: string }>> {
    return userType === GUEST
      ? yield* addGuest(home, { nickname: name, pinText })
      : yield* invite(home, { recipient: name, userType, pinText });
  };
  const isUnfinished = (reason: Error) => isUnknown(reason) || isConnectionLost(reason);
  const [added, failure] = yield* finish(name, add, isUnfinished);
  if (failure) {
    // The PIN page adds people to the home in front of the user, so whoever has gone to another one hears of it later.
    if (yield* isStillAt(home.homeId)) {
      yield* offerToAddAgain({ name, userType }, failure);
      roleChange.clear();
    } else yield* spawn(tellOfInterruptedChange);
    return undefined;
  }
  const token = "token" in added ? added.token : undefined;
  // Somebody who is only invited isn't listed with their PIN. A guest's next change needs it.
  if (token) yield* refreshPeople();
  else yield* waitForPINToAppear(home.homeId, pinText);
  roleChange.clear();
  return { token };
}

function* changePermissions(
  home: HomeOfUser,
  person: SecurityPerson,
  { userType, userId }: TypeChange,
): SagaGenerator<Outcome> {
  const place: Place<SecurityUserType> = {
    name: `role of ${userId} in ${home.homeId}`,
    known: person.userType,
    read: () =>
      answerOf(async () => {
        const held = (await fetchPeople(home)).find(({ id }) => id === userId);
        if (!held) throw new APIError({ code: NOT_FOUND.status }, "They have left the home");
        return held.userType;
      }),
    write: (wanted) => homeService.updatePermissions(home.homeId, userId, wanted),
  };
  const [, error] = yield* call(() => changeHeld(place, () => userType));
  const isTold = yield* tellIfGone(home, person);
  if (error && !isTold) yield* tellFailure(error, generic.UNEXPECTED_ERROR);
  return error || isTold ? undefined : {};
}

function* changeType(change: TypeChange): SagaGenerator<Outcome> {
  const { userType, userId } = change;
  const person = yield* select(getSecurityUserById, { userId });
  if (!person) {
    const message = { ...messages.userNotFound, values: { userId } };
    yield* put(requestToast({ id: CHANGE_USER_NOT_FOUND_TOAST_ID, message, isHappy: false }));
    return undefined;
  }
  const home = yield* selectHome();
  if (person.userType !== GUEST && userType !== GUEST) return yield* changePermissions(home, person, change);
  if (person.userType === userType) return undefined;
  return yield* removeAndAddAgain(home, person, change);
}

const PERMISSION_CHANGED_TOAST_ID = "permission-changed-toast";

export function* changeUserTypeSaga({ payload }: ReturnType<typeof actions.changeUserType>) {
  const outcome = yield* changeType(payload);
  yield* put(actions.userTypeChanged());
  if (!outcome) return;
  const message = messages.permissionChanged;
  yield* put(requestToast({ id: PERMISSION_CHANGED_TOAST_ID, message, isHappy: true }));
  const { token } = outcome;
  if (token) yield* put(actions.receiveToken({ token, smsCopy: payload.smsCopy }));
}

/** The app may have ended before somebody who was taken out was there again. Their PIN isn't stored, so the user adds them. */
export function* tellOfInterruptedChange() {
  const change = roleChange.get();
  if (!change) return;
  const { homeId, userId, name, userType, known } = change;
  do yield* take(actions.receivePeople.type);
  while (isEqual(roleChange.get(), change) && !(yield* isStillAt(homeId)));
  // A sign-out has ended it.
  if (!isEqual(roleChange.get(), change)) return;
  roleChange.clear();
  const people = yield* select(getSecurityPeople);
  const isThere = (person: SecurityPerson) =>
    person.name === name && person.userType === userType && !known.includes(person.id);
  const added = people.find(isThere);
  if (added?.accepted) return;
  const hasStayed = people.some(({ id }) => id === userId);
  const message = hasStayed ? messages.roleKept : messages.lostAccess;
  yield* put(requestErrorAlert({ ...message, values: { name } }));
  if (!added) return;
  // Nobody has got the link of this invitation, and the PIN that came with it is to open nothing.
  yield* call(cancelInvitation, yield* selectHome(), added.id);
  yield* put(actions.getPeople());
}

export const roleSagas = [
  // As long as nobody reads the people, there is nothing to tell.
  answering([actions.getPeople], tellOfInterruptedChange),
  watchLeading(actions.changeUserType, changeUserTypeSaga),
];
