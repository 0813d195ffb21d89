import { call, delay, put, type SagaGenerator, select } from "typed-redux-saga";
import { answerOf, changeHeld, dataOf, type Place } from "@/api/held";
import * as homeService from "@/api/home-service";
import { NOT_FOUND } from "@/api/platform-errors";
import { APIError, type RequestResult } from "@/api/request";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { realNow } from "@/phone/clock";
import { requestErrorAlert, requestToast } from "@/state/alerts/actions";
import { tellFailure } from "@/state/alerts/tell-failure";
import {
  CHANGE_USER_NO_PIN_FOUND_TOAST_ID,
  CHANGE_USER_NOT_FOUND_TOAST_ID,
  type SecurityUserType,
  SecurityUserTypes,
} from "@/state/security/constants";
import type { SecurityPerson } from "@/state/security/people";
import * as actions from "@/state/security/people-actions";
import { getSecurityPeople } from "@/state/security/people-selectors";
import { getUserId } from "@/state/user/selectors";
import { watchLeading } from "@/state/workflow-runner";
import { signOutMark } from "@/storage/sign-out-mark";
import { generic } from "@/texts/feedback";
import { addGuest, invite, isTaken } from "./add-person";
import { endOldArrival, hasArrived, isUnknown, keepTrying, tellOfAbsence } from "./arrivals";
import { type Arrival, findNew, keptArrival } from "./kept-arrival";
import { messages } from "./messages";
import type { NewPerson } from "./new-person";
import { findPINError, waitForPINToAppear } from "./pin-workflows";
import { fetchPeople, type HomeOfUser, isStillAt, refreshPeople, selectHome } from "./read-people";
import { takeOut } from "./take-out";

// Members take another role by a word to the service. Guests have no account and members have one, so that nobody can just
// turn from one into the other: they are taken out of the home, and added again with their PIN.
// 1. The phone keeps the wish, and then the PIN (`keptArrival`).
// 2. They are taken out. The service holds their PIN for some seconds more.
// 3. They are added in the new role. Until then they have no access.
// 4. What was kept goes. If the app has ended before, the next session of the same user goes on.

const { GUEST } = SecurityUserTypes;

type TypeChange = ReturnType<typeof actions.changeUserType>["payload"];
/** The person has an id in the old role. */
type RoleChange = Arrival & { userId: string };
type Kept = ReturnType<typeof keptArrival>;
/** What has come of a change; nothing when it has failed, and the user knows. */
type Outcome = { token?: string } | undefined;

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

const LOOKS = 6;
const PAUSE = 2000;

/** Whoever isn't there any more gets another role from another phone, and comes back in it after some seconds, or has gone. */
function* tellWhatIsSo(home: HomeOfUser, change: RoleChange): SagaGenerator<Outcome> {
  let next: SecurityPerson | undefined;
  for (let look = 1; look <= LOOKS && !next; look += 1) {
    if (look > 1) yield* delay(PAUSE);
    const [people] = yield* call(() => answerOf(() => fetchPeople(home)));
    next = findNew(people ?? [], change)[0];
  }
  yield* refreshPeople();
  if (next?.userType === change.userType) return {};
  const { name } = change;
  yield* put(requestErrorAlert({ ...(next ? messages.otherRole : messages.hasGone), values: { name } }));
  return undefined;
}

const findPerson = ({ homeId, userId }: HomeOfUser, id: string) =>
  answerOf(async () => {
    const [people, { pins }] = await Promise.all([
      fetchPeople({ homeId, userId }),
      dataOf(homeService.getUserAccess(homeId)),
    ]);
    return { person: people.find((other) => other.id === id), pinText: pins[id] };
  });

/** Every guest has a PIN, though that of a new one takes some seconds to be listed. */
function* findPersonWithPIN(home: HomeOfUser, id: string) {
  for (let look = 1; ; look += 1) {
    const answer = yield* call(findPerson, home, id);
    const [found] = answer;
    const isToCome = found && !found.pinText && found.person?.userType === GUEST;
    if (!isToCome || look === LOOKS) return answer;
    yield* delay(PAUSE);
  }
}

/** The service takes their PIN once it has let go of it. An invitation is kept in mind until its link shows. */
function* addAgain(
  home: HomeOfUser,
  { name, userType, userId, pinText = "" }: RoleChange,
): SagaGenerator<RequestResult<{ token?: string }>> {
  const onWait = { ...messages.takesLonger, values: { name } };
  yield* put(actions.pinReleased({ pin: pinText }));
  if (userType !== GUEST) {
    const sent = yield* keepTrying(() => invite(home, { recipient: name, userType, pinText }), { onWait });
    yield* refreshPeople();
    return sent;
  }
  const [, failure] = yield* keepTrying(() => addGuest(home, { nickname: name, pinText }), { onWait });
  if (failure) return [null, failure];
  // From now on, whoever takes them out again has the last word.
  keptArrival(home.userId, userId).clear();
  // Their next change needs it.
  yield* waitForPINToAppear(home.homeId, pinText);
  return [{}, null];
}

interface Progress {
  /** An earlier session has begun it, and the user may be busy with something else. */
  isResumed: boolean;
}

function* tellRefusal(error: Error, { name }: RoleChange, { isResumed }: Progress) {
  const text = isResumed ? { ...messages.roleKept, values: { name } } : generic.UNEXPECTED_ERROR;
  yield* tellFailure(error, text);
}

function* removeAndAddAgain(
  home: HomeOfUser,
  change: RoleChange,
  { isResumed }: Progress,
): SagaGenerator<Outcome> {
  const { name, userType, userId } = change;
  const onWait = { ...messages.takesLonger, values: { name } };
  const [, refusal] = yield* keepTrying(() => call(takeOut, home, userId), { isOpen: isUnknown, onWait });
  if (refusal) {
    yield* tellRefusal(refusal, change, { isResumed });
    yield* refreshPeople();
    return undefined;
  }
  const [added, failure] = yield* addAgain(home, change);
  if (!failure) return added;
  // The user's next session tries again, and tells them.
  if (signOutMark.get()) return undefined;
  // The PIN page adds people to the home in front of the user.
  const isInFront = !isResumed && (yield* isStillAt(home.homeId));
  if (isInFront) yield* offerToAddAgain({ name, userType }, failure);
  else yield* tellOfAbsence(change, messages.lostAccess);
  return undefined;
}

/** Nobody is taken out before it is known with which PIN they come back, and before the phone has it in mind. */
function* exchange(
  home: HomeOfUser,
  wanted: RoleChange,
  kept: Kept,
  { isResumed }: Progress,
): SagaGenerator<Outcome> {
  const look = () => findPersonWithPIN(home, wanted.userId);
  const [found, error] = yield* isResumed ? keepTrying(look) : look();
  if (error) {
    yield* tellRefusal(error, wanted, { isResumed });
    return undefined;
  }
  if (!found.person) return yield* tellWhatIsSo(home, wanted);
  const { pinText } = found;
  if (!pinText) {
    const id = CHANGE_USER_NO_PIN_FOUND_TOAST_ID;
    yield* put(requestToast({ id, message: messages.noPinFound, isHappy: false }));
    return undefined;
  }
  const change = { ...wanted, pinText };
  kept.set(change);
  yield* call(kept.flush);
  return yield* removeAndAddAgain(home, change, { isResumed });
}

function* changePermissions(home: HomeOfUser, change: RoleChange, known: SecurityUserType) {
  const { userId, userType } = change;
  const place: Place<SecurityUserType> = {
    name: `role of ${userId} in ${home.homeId}`,
    known,
    read: () =>
      answerOf(async () => {
        const held = (await fetchPeople(home)).find(({ id }) => id === userId);
        if (!held) throw new APIError({ code: NOT_FOUND.status }, "They have left the home");
        return held.userType;
      }),
    write: (wanted) => homeService.updatePermissions(home.homeId, userId, wanted),
  };
  const [, error] = yield* call(() => changeHeld(place, () => userType));
  if (error instanceof APIError && error.code === NOT_FOUND.status) return yield* tellWhatIsSo(home, change);
  yield* refreshPeople();
  if (!error) return {};
  yield* tellFailure(error, generic.UNEXPECTED_ERROR);
  return undefined;
}

function* changeType(wanted: TypeChange, kept: Kept): SagaGenerator<Outcome> {
  const { userId, userType } = wanted;
  const home = yield* selectHome();
  const people = yield* select(getSecurityPeople);
  const person = people.find(({ id }) => id === userId);
  const { name = "" } = person ?? {};
  const known = people.map(({ id }) => id);
  const change: RoleChange = { ...wanted, homeId: home.homeId, begunAt: realNow(), name, known };
  if (person?.userType === userType) return undefined;
  if (person && person.userType !== GUEST && userType !== GUEST)
    return yield* changePermissions(home, change, person.userType);

  const isResumed = kept.get() !== undefined;
  if (!person && !isResumed) {
    const message = { ...messages.userNotFound, values: { userId } };
    yield* put(requestToast({ id: CHANGE_USER_NOT_FOUND_TOAST_ID, message, isHappy: false }));
    return undefined;
  }
  if (!isResumed) kept.set(change);
  const begun = yield* call(kept.claim);
  if (!begun) {
    // Another window was at it, and has told how it went.
    yield* refreshPeople();
    return undefined;
  }
  const homeThen = { ...home, homeId: begun.homeId };
  if (yield* endOldArrival(homeThen, begun, messages.lostAccess)) return undefined;
  if (!begun.pinText) return yield* exchange(homeThen, { ...begun, userId }, kept, { isResumed });
  // An earlier session has got further.
  if (yield* hasArrived(homeThen, begun)) return {};
  return yield* removeAndAddAgain(homeThen, { ...begun, userId }, { isResumed });
}

const PERMISSION_CHANGED_TOAST_ID = "permission-changed-toast";

export function* changeUserTypeSaga({ payload }: ReturnType<typeof actions.changeUserType>) {
  const kept = keptArrival(yield* select(getUserId), payload.userId);
  const outcome = yield* changeType(payload, kept);
  // A sign-out has waited for this. The next session makes the invitation anew, as nobody else may read it.
  const isSigningOut = signOutMark.get() !== undefined;
  yield* put(actions.userTypeChanged());
  if (isSigningOut) return;
  const { token } = outcome ?? {};
  if (!token) kept.clear();
  if (!outcome) return;
  const message = messages.permissionChanged;
  yield* put(requestToast({ id: PERMISSION_CHANGED_TOAST_ID, message, isHappy: true }));
  if (token) yield* put(actions.receiveToken({ token, smsCopy: payload.smsCopy, onShown: kept.clear }));
}

export const roleSagas = [watchLeading(actions.changeUserType, changeUserTypeSaga)];
