import { call, delay, put, type SagaGenerator, select } from "typed-redux-saga";
import { answerOf, changeHeld, type Place } from "@/api/held";
import * as homeService from "@/api/home-service";
import { NOT_FOUND } from "@/api/platform-errors";
import { APIError, isConnectionLost, type RequestResult, UnansweredError } from "@/api/request";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import {
  alertTypes,
  type CallToAction,
  requestAlert,
  requestErrorAlert,
  requestToast,
} from "@/state/alerts/actions";
import { tellFailure } from "@/state/alerts/tell-failure";
import { getHomeItems } from "@/state/homes/selectors";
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
import { getUserId } from "@/state/user/selectors";
import { waitUntil } from "@/state/waiting";
import { watchLeading } from "@/state/workflow-runner";
import { signOutMark } from "@/storage/sign-out-mark";
import { generic } from "@/texts/feedback";
import { messages as general } from "@/texts/general";
import { addGuest, invite, isTaken } from "./add-person";
import { keptRoleChange, type RoleChange } from "./kept-role-change";
import { messages } from "./messages";
import type { NewPerson } from "./new-person";
import { findPINError, waitForPINToAppear } from "./pin-workflows";
import { fetchPeople, type HomeOfUser, isStillAt, readPINs, refreshPeople, selectHome } from "./read-people";
import { takeOut } from "./take-out";

// Members take another role by a word to the service. Guests have no account and members have one, so that nobody can just
// turn from one into the other: they are taken out of the home, and added again with their PIN.
// 1. The phone keeps what is needed for that (`keptRoleChange`).
// 2. They are taken out. The service holds their PIN for some seconds more.
// 3. They are added in the new role. Until then they have no access.
// 4. What was kept goes. An app that has ended before goes on from 3 with the next session of the same user.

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

const openPeople: CallToAction = {
  label: messages.people,
  onPress: (dismiss) => {
    dismiss();
    void corvelNavigate.pushOrPopToRoute(screenIds.securityPeople);
  },
  type: "open-people",
};

/** The user may be anywhere, also in another home. */
function* tellOfLostAccess({ homeId, name }: RoleChange) {
  const home = (yield* select(getHomeItems)).find(({ id }) => id === homeId);
  if (!home) return;
  yield* put(
    requestAlert({
      text: { ...messages.lostAccess, values: { name, home: home.name } },
      type: alertTypes.ERROR,
      isPersistent: true,
      cta: (yield* isStillAt(homeId)) ? [openPeople] : [],
      dismissLabel: general.close,
    }),
  );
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

type TypeChange = ReturnType<typeof actions.changeUserType>["payload"];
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

/** The PIN that they are to keep. Without one, the user knows why. */
function* findPINToKeep(home: HomeOfUser, person: SecurityPerson) {
  const { pinText, error } = yield* findPIN(home, person);
  if (error) yield* tellFailure(error, generic.UNEXPECTED_ERROR);
  if (pinText || error || (yield* tellIfGone(home, person))) return pinText;
  const id = CHANGE_USER_NO_PIN_FOUND_TOAST_ID;
  yield* put(requestToast({ id, message: messages.noPinFound, isHappy: false }));
  return undefined;
}

const isUnfinished = (error: Error) => isUnknown(error) || isConnectionLost(error);

/** The service takes their PIN once it has let go of it. An invitation is kept in mind until its link shows. */
function* addAgain(home: HomeOfUser, change: RoleChange): SagaGenerator<RequestResult<{ token?: string }>> {
  const { name, userType, pinText } = change;
  yield* put(actions.pinReleased({ pin: pinText }));
  if (userType !== GUEST) {
    const invitation = { recipient: name, userType, pinText };
    const sent = yield* finish(name, () => invite(home, invitation), isUnfinished);
    yield* refreshPeople();
    return sent;
  }
  const [, failure] = yield* finish(name, () => addGuest(home, { nickname: name, pinText }), isUnfinished);
  if (failure) return [null, failure];
  keptRoleChange(home.userId).clear();
  // Their next change needs it.
  yield* waitForPINToAppear(home.homeId, pinText);
  return [{}, null];
}

function* removeAndAddAgain(
  home: HomeOfUser,
  person: SecurityPerson,
  wanted: TypeChange,
): SagaGenerator<Outcome> {
  const { name } = person;
  const pinText = yield* findPINToKeep(home, person);
  if (!pinText) return undefined;
  const known = (yield* select(getSecurityPeople)).map(({ id }) => id);
  const change: RoleChange = { ...wanted, homeId: home.homeId, name, pinText, known };
  const kept = keptRoleChange(home.userId);
  kept.set(change);
  yield* call(kept.flush);

  const [, refusal] = yield* finish(name, () => call(takeOut, home, person.id), isUnknown);
  if (refusal) {
    kept.clear();
    yield* tellFailure(refusal, generic.UNEXPECTED_ERROR);
    yield* refreshPeople();
    return undefined;
  }

  const [added, failure] = yield* addAgain(home, change);
  if (!failure) return added;
  // The user's next session tries again, and tells them.
  if (signOutMark.get()) return undefined;
  // The PIN page adds people to the home in front of the user.
  if (yield* isStillAt(home.homeId)) yield* offerToAddAgain({ name, userType: wanted.userType }, failure);
  else yield* tellOfLostAccess(change);
  kept.clear();
  return undefined;
}

/** The app or the session has ended before they were back. Whoever is there by now has their access. */
function* finishInterrupted(change: RoleChange, userId: string): SagaGenerator<Outcome> {
  const { homeId, name, known } = change;
  const home = { homeId, userId };
  const [people] = yield* finish(name, () => call(() => answerOf(() => fetchPeople(home))), isUnfinished);
  const hasStayed = people?.some(({ id }) => id === change.userId);
  const isBack = people?.some((other) => other.name === name && other.accepted && !known.includes(other.id));
  const [added, failure] = hasStayed || isBack ? [undefined, null] : yield* addAgain(home, change);
  if (added) return added;
  if (hasStayed) yield* put(requestErrorAlert({ ...messages.roleKept, values: { name } }));
  if (failure) yield* tellOfLostAccess(change);
  keptRoleChange(userId).clear();
  return undefined;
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
  const home = yield* selectHome();
  // An earlier session has got so far.
  const begun = keptRoleChange(home.userId).get();
  if (begun?.userId === userId) return yield* finishInterrupted(begun, home.userId);
  const person = yield* select(getSecurityUserById, { userId });
  if (!person) {
    const message = { ...messages.userNotFound, values: { userId } };
    yield* put(requestToast({ id: CHANGE_USER_NOT_FOUND_TOAST_ID, message, isHappy: false }));
    return undefined;
  }
  if (person.userType !== GUEST && userType !== GUEST) return yield* changePermissions(home, person, change);
  if (person.userType === userType) return undefined;
  return yield* removeAndAddAgain(home, person, change);
}

const PERMISSION_CHANGED_TOAST_ID = "permission-changed-toast";

export function* changeUserTypeSaga({ payload }: ReturnType<typeof actions.changeUserType>) {
  const outcome = yield* changeType(payload);
  // A sign-out has waited for this. The next session makes the invitation anew, as nobody else may read it.
  const isSigningOut = signOutMark.get() !== undefined;
  yield* put(actions.userTypeChanged());
  if (!outcome || isSigningOut) return;
  const message = messages.permissionChanged;
  yield* put(requestToast({ id: PERMISSION_CHANGED_TOAST_ID, message, isHappy: true }));
  const { token } = outcome;
  if (!token) return;
  const kept = keptRoleChange(yield* select(getUserId));
  yield* put(actions.receiveToken({ token, smsCopy: payload.smsCopy, onShown: kept.clear }));
}

export const roleSagas = [watchLeading(actions.changeUserType, changeUserTypeSaga)];
