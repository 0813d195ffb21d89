import { call, put, type SagaGenerator, select } from "typed-redux-saga";
import { answerOf, changeHeld, type Place } from "@/api/held";
import * as homeService from "@/api/home-service";
import { NOT_FOUND } from "@/api/platform-errors";
import { notePress } from "@/api/press";
import { APIError } from "@/api/request";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { platformNow } from "@/phone/clock";
import { requestErrorAlert, requestToast } from "@/state/alerts/actions";
import { tellFailure } from "@/state/alerts/tell-failure";
import { finishKept, tellOfAbsence } from "@/state/kept-work";
import {
  CHANGE_USER_NO_PIN_FOUND_TOAST_ID,
  CHANGE_USER_NOT_FOUND_TOAST_ID,
  type SecurityUserType,
  SecurityUserTypes,
} from "@/state/security/constants";
import * as actions from "@/state/security/people-actions";
import { getPINSchedule, getSecurityPeople } from "@/state/security/people-selectors";
import { getUserId } from "@/state/user/selectors";
import { watchInTurn, watchLeading } from "@/state/workflow-runner";
import type { KeptWork } from "@/storage/kept-value";
import { signOutMark } from "@/storage/sign-out-mark";
import { generic } from "@/texts/feedback";
import { isTaken } from "./add-person";
import { findAbsence } from "./arrivals";
import { bringIn, hasLeft, NO_PIN } from "./exchange";
import { type Arrival, arrivals } from "./kept-arrival";
import { messages } from "./messages";
import type { NewPerson } from "./new-person";
import { findPINError } from "./pin-workflows";
import { fetchPeople, type HomeOfUser, isStillAt, refreshPeople, selectHome } from "./read-people";

// Members take another role by a word to the service. Whoever is a guest, or becomes one, is exchanged (`exchange.ts`).

const { GUEST } = SecurityUserTypes;

type TypeChange = ReturnType<typeof actions.changeUserType>["payload"];
/** The person has an id in the old role. */
type RoleChange = Arrival & { userId: string };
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
function* offerToAddAgain({ name, userType, schedule, step }: RoleChange, error: Error) {
  const newPerson: NewPerson = { name, userType, schedule };
  yield* closeProfile();
  yield* put(requestErrorAlert({ ...messages.noAccess, values: { name } }));
  yield* call(() => corvelNavigate.push(screenIds.securityInviteKeypad, { newPerson }));
  // Nobody else has their old PIN, and no other was tried yet.
  if (step !== "removing" && !isTaken(error))
    yield* put(actions.receivePINError({ reason: yield* findPINError(error) }));
}

/** Somebody may be there all the same, also by another phone, have lost their access, or still have their old role. */
function* tellWhatIsSo(change: RoleChange, error: Error): SagaGenerator<Outcome> {
  // The user's next session tells them.
  if (signOutMark.get()) return undefined;
  const absence = yield* findAbsence(change);
  yield* refreshPeople();
  if (!absence) return {};
  const { text } = absence;
  if (text === messages.roleKept) yield* tellFailure(error, generic.UNEXPECTED_ERROR);
  // The PIN page adds people to the home in front of the user.
  else if (text === messages.lostAccess && (yield* isStillAt(change.homeId)))
    yield* offerToAddAgain(change, error);
  else yield* tellOfAbsence(change, absence);
  return undefined;
}

function* changeGuest(wanted: RoleChange, kept: Kept): SagaGenerator<Outcome> {
  const press = notePress();
  kept.set(wanted);
  yield* call(kept.claim);
  const [added, failure] = yield* bringIn(wanted, kept, press);
  if (added) return added;
  if (failure !== NO_PIN) return yield* tellWhatIsSo({ ...wanted, ...kept.get() }, failure);
  const id = CHANGE_USER_NO_PIN_FOUND_TOAST_ID;
  yield* put(requestToast({ id, message: messages.noPinFound, isHappy: false }));
  return undefined;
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
        if (!held) throw hasLeft();
        return held.userType;
      }),
    write: (wanted) => homeService.updatePermissions(home.homeId, userId, wanted),
  };
  const [, error] = yield* call(() => changeHeld(place, () => userType));
  if (error instanceof APIError && error.code === NOT_FOUND.status) return yield* tellWhatIsSo(change, error);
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
    ...{ userId, userType, smsCopy, name, homeId: home.homeId, begunAt: platformNow() },
    known: people.map(({ id }) => id),
    // Whoever may do less as a guest comes in at the same hours as before.
    schedule: yield* select(getPINSchedule, { userId }),
  };
  const isMember = present !== GUEST && userType !== GUEST;
  return yield* isMember ? changePermissions(home, change, present) : changeGuest(change, kept);
}

const PERMISSION_CHANGED_TOAST_ID = "permission-changed-toast";

/** An invitation is kept in mind until the user sees its link. */
function* endChange({ token }: NonNullable<Outcome>, kept: Kept, { userId, smsCopy }: TypeChange | Arrival) {
  const message = messages.permissionChanged;
  if (userId) yield* put(requestToast({ id: PERMISSION_CHANGED_TOAST_ID, message, isHappy: true }));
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
  if (outcome) yield* endChange(outcome, kept, payload);
  else kept.clear();
}

/** Nobody has the link of an invitation that the last session has sent, so it is made anew. */
export function* finishArrivalSaga({ payload }: ReturnType<typeof actions.finishArrival>) {
  const kept = arrivals.of(yield* select(getUserId), payload.id);
  yield* finishKept(kept, {
    look: findAbsence,
    *finish(arrival) {
      const [added] = yield* bringIn(arrival, kept);
      if (added) yield* endChange(added, kept, arrival);
      return added !== null;
    },
  });
  yield* put(actions.userTypeChanged());
}

export const roleSagas = [
  watchLeading(actions.changeUserType, changeUserTypeSaga),
  watchInTurn(actions.finishArrival, finishArrivalSaga),
];
