import { call, delay, put, type SagaGenerator, select } from "typed-redux-saga";
import { answerOf, changeHeld, type Place } from "@/api/held";
import * as homeService from "@/api/home-service";
import { NOT_FOUND } from "@/api/platform-errors";
import { APIError } from "@/api/request";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { realNow } from "@/phone/clock";
import { requestErrorAlert, requestToast } from "@/state/alerts/actions";
import { tellFailure } from "@/state/alerts/tell-failure";
import { finishKept, tellOfAbsence } from "@/state/kept-work";
import {
  CHANGE_USER_NO_PIN_FOUND_TOAST_ID,
  CHANGE_USER_NOT_FOUND_TOAST_ID,
  type SecurityUserType,
  SecurityUserTypes,
} from "@/state/security/constants";
import type { SecurityPerson } from "@/state/security/people";
import * as actions from "@/state/security/people-actions";
import { getPINSchedule, getSecurityPeople } from "@/state/security/people-selectors";
import { getUserId } from "@/state/user/selectors";
import { watchInTurn, watchLeading } from "@/state/workflow-runner";
import type { KeptWork } from "@/storage/kept-value";
import { signOutMark } from "@/storage/sign-out-mark";
import { generic } from "@/texts/feedback";
import { isTaken } from "./add-person";
import { findAbsence } from "./arrivals";
import { exchange, findPersonWithPIN, LOOKS, PAUSE, type RoleChange } from "./exchange";
import { type Arrival, arrivals, findNew } from "./kept-arrival";
import { messages } from "./messages";
import type { NewPerson } from "./new-person";
import { findPINError } from "./pin-workflows";
import { fetchPeople, type HomeOfUser, isStillAt, refreshPeople, selectHome } from "./read-people";

// Members take another role by a word to the service. Whoever is a guest, or becomes one, is exchanged (`exchange.ts`).

const { GUEST } = SecurityUserTypes;

type TypeChange = ReturnType<typeof actions.changeUserType>["payload"];
type Kept = KeptWork<Arrival>;
/** What has come of a change; nothing when it has failed, and the user knows. */
type Outcome = { token?: string } | undefined;

/** The PIN page doesn't open over a modal one. */
function* closeProfile() {
  const { securityPeopleUserProfile } = screenIds;
  if (!corvelNavigate.isScreenInStack(securityPeopleUserProfile)) return;
  yield* call(() => corvelNavigate.pop(securityPeopleUserProfile));
}

/** They have lost their access. The PIN page gives it back to them. */
function* offerToAddAgain({ name, userType, schedule }: RoleChange, error: Error) {
  const newPerson: NewPerson = { name, userType, schedule };
  yield* closeProfile();
  yield* put(requestErrorAlert({ ...messages.noAccess, values: { name } }));
  yield* call(() => corvelNavigate.push(screenIds.securityInviteKeypad, { newPerson }));
  // Nobody else has their old PIN, and no other was tried yet.
  if (!isTaken(error)) yield* put(actions.receivePINError({ reason: yield* findPINError(error) }));
}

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

/** Somebody may be there all the same, have lost their access, or still have their old role. */
function* tellOfExchange(home: HomeOfUser, change: RoleChange, error: Error): SagaGenerator<Outcome> {
  // The user's next session tells them.
  if (signOutMark.get()) return undefined;
  const absence = yield* findAbsence(change);
  if (!absence) return {};
  yield* refreshPeople();
  if (absence.text === messages.roleKept) yield* tellFailure(error, generic.UNEXPECTED_ERROR);
  // The PIN page adds people to the home in front of the user.
  else if (yield* isStillAt(home.homeId)) yield* offerToAddAgain(change, error);
  else yield* tellOfAbsence(change, absence);
  return undefined;
}

function* changeGuest(home: HomeOfUser, wanted: RoleChange, kept: Kept): SagaGenerator<Outcome> {
  kept.set(wanted);
  yield* call(kept.claim);
  const [found, error] = yield* findPersonWithPIN(home, wanted.userId);
  if (error) {
    yield* tellFailure(error, generic.UNEXPECTED_ERROR);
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
  const [added, failure] = yield* exchange(home, change, kept);
  return added ?? (yield* tellOfExchange(home, change, failure));
}

function* changePermissions(home: HomeOfUser, change: RoleChange, known: SecurityUserType) {
  const { userId, userType } = change;
  const place: Place<SecurityUserType> = {
    name: `role of ${userId} in ${home.homeId}`,
    known,
    isRight: true,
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

function* changeType({ userId, userType, smsCopy }: TypeChange, kept: Kept): SagaGenerator<Outcome> {
  const home = yield* selectHome();
  const people = yield* select(getSecurityPeople);
  const person = people.find(({ id }) => id === userId);
  if (!person) {
    const message = { ...messages.userNotFound, values: { userId } };
    yield* put(requestToast({ id: CHANGE_USER_NOT_FOUND_TOAST_ID, message, isHappy: false }));
    return undefined;
  }
  const { name, userType: present } = person;
  if (present === userType) return undefined;
  const change: RoleChange = {
    ...{ userId, userType, smsCopy, name, homeId: home.homeId, begunAt: realNow() },
    known: people.map(({ id }) => id),
    // Whoever may do less as a guest comes in at the same hours as before.
    schedule: yield* select(getPINSchedule, { userId }),
  };
  const isMember = present !== GUEST && userType !== GUEST;
  return yield* isMember ? changePermissions(home, change, present) : changeGuest(home, change, kept);
}

const PERMISSION_CHANGED_TOAST_ID = "permission-changed-toast";

/** An invitation is kept in mind until the user sees its link. */
function* endChange({ token }: NonNullable<Outcome>, kept: Kept, smsCopy: string) {
  const message = messages.permissionChanged;
  yield* put(requestToast({ id: PERMISSION_CHANGED_TOAST_ID, message, isHappy: true }));
  if (token) yield* put(actions.receiveToken({ token, smsCopy, onShown: kept.clear }));
  else kept.clear();
}

export function* changeUserTypeSaga({ payload }: ReturnType<typeof actions.changeUserType>) {
  const kept = arrivals.of(yield* select(getUserId), payload.userId);
  const outcome = yield* changeType(payload, kept);
  // A sign-out has waited for this. The next session goes on with what is kept, as nobody else may read an invitation.
  const isSigningOut = signOutMark.get() !== undefined;
  yield* put(actions.userTypeChanged());
  if (isSigningOut) return;
  if (outcome) yield* endChange(outcome, kept, payload.smsCopy);
  else kept.clear();
}

export function* finishRoleChangeSaga({ payload }: ReturnType<typeof actions.finishRoleChange>) {
  const { id: userId } = payload;
  const kept = arrivals.of(yield* select(getUserId), userId);
  yield* finishKept(kept, {
    look: findAbsence,
    *finish(change) {
      const home = yield* selectHome(change.homeId);
      const [found] = change.pinText ? [change] : yield* findPersonWithPIN(home, userId);
      if (change.isUnsure || !found?.pinText) return false;
      const [added] = yield* exchange(home, { ...change, userId, pinText: found.pinText }, kept);
      if (added) yield* endChange(added, kept, change.smsCopy);
      return added !== null;
    },
  });
  yield* put(actions.userTypeChanged());
}

export const roleSagas = [
  watchLeading(actions.changeUserType, changeUserTypeSaga),
  watchInTurn(actions.finishRoleChange, finishRoleChangeSaga),
];
