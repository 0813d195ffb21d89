import { call, put, type SagaGenerator, select } from "typed-redux-saga";
import { answerOf, changeHeld, type Place } from "@/api/held";
import * as homeService from "@/api/home-service";
import { NOT_FOUND } from "@/api/platform-errors";
import { notePress } from "@/api/press";
import { APIError, UnansweredError } from "@/api/request";
import { platformNow } from "@/phone/clock";
import { requestToast } from "@/state/alerts/actions";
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
import { findAbsence } from "./arrivals";
import { bringIn, hasLeft, NO_PIN } from "./exchange";
import { type Arrival, arrivals } from "./kept-arrival";
import { messages } from "./messages";
import { fetchPeople, type HomeOfUser, refreshPeople, selectHome } from "./read-people";

// Members take another role by a word to the service. Whoever is a guest, or becomes one, is exchanged (`exchange.ts`).

const { GUEST } = SecurityUserTypes;

type TypeChange = ReturnType<typeof actions.changeUserType>["payload"];
/** The person has an id in the old role. */
type RoleChange = Arrival & { userId: string };
type Kept = KeptWork<Arrival>;
/** What has come of a change. If it is open, the next session sees to what this one leaves. */
type Outcome = { token?: string } | "failed" | "open";

/** Somebody may be there all the same, also by another phone, have lost their access, or still have their old role. */
function* tellWhatIsSo(change: RoleChange, error: Error, kept: Kept): SagaGenerator<Outcome> {
  // The user's next session tells them.
  if (signOutMark.get()) return "open";
  // Before its first step, only the service can have said so.
  const mayHaveGone = change.step || (error instanceof APIError && error.code === NOT_FOUND.status);
  const [absence, unread] = mayHaveGone ? yield* findAbsence(change) : [];
  yield* refreshPeople();
  if (mayHaveGone && !absence && !unread) return {};
  if (absence && absence.reason !== "roleKept") {
    yield* tellOfAbsence(kept, change, absence);
    return "open";
  }
  const isUnknown = unread && change.step;
  const failure = isUnknown ? new UnansweredError("Nobody can tell whether they have access") : error;
  yield* tellFailure(failure, generic.UNEXPECTED_ERROR);
  return isUnknown ? "open" : "failed";
}

function* changeGuest(wanted: RoleChange, kept: Kept): SagaGenerator<Outcome> {
  const press = notePress();
  kept.set(wanted);
  yield* call(kept.claim);
  const [added, failure] = yield* bringIn(wanted, kept, press);
  if (added) return added;
  if (failure !== NO_PIN) return yield* tellWhatIsSo({ ...wanted, ...kept.get() }, failure, kept);
  const id = CHANGE_USER_NO_PIN_FOUND_TOAST_ID;
  yield* put(requestToast({ id, message: messages.noPinFound, isHappy: false }));
  return "failed";
}

function* changePermissions(
  home: HomeOfUser,
  change: RoleChange,
  known: SecurityUserType,
  kept: Kept,
): SagaGenerator<Outcome> {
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
  if (error) return yield* tellWhatIsSo(change, error, kept);
  yield* put(actions.personChanged({ id: userId, userType }));
  yield* put(actions.getPeople());
  return {};
}

function* changeType({ userId, userType, smsCopy }: TypeChange, kept: Kept): SagaGenerator<Outcome> {
  const home = yield* selectHome();
  const people = yield* select(getSecurityPeople);
  const person = people.find(({ id }) => id === userId);
  if (!person) {
    const message = { ...messages.userNotFound, values: { userId } };
    yield* put(requestToast({ id: CHANGE_USER_NOT_FOUND_TOAST_ID, message, isHappy: false }));
    return "failed";
  }
  const { name, userType: present } = person;
  if (present === userType) return "failed";
  const change: RoleChange = {
    ...{ userId, userType, smsCopy, name, homeId: home.homeId, begunAt: platformNow() },
    known: people.map(({ id }) => id),
    // Whoever may do less as a guest comes in at the same hours as before.
    schedule: yield* select(getPINSchedule, { userId }),
  };
  const isMember = present !== GUEST && userType !== GUEST;
  return yield* isMember ? changePermissions(home, change, present, kept) : changeGuest(change, kept);
}

const PERMISSION_CHANGED_TOAST_ID = "permission-changed-toast";

/** An invitation is kept in mind until the user sees its link. */
function* endChange({ token }: { token?: string }, kept: Kept, { userId, smsCopy }: TypeChange | Arrival) {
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
  if (isSigningOut || outcome === "open") return;
  if (outcome === "failed") kept.clear();
  else yield* endChange(outcome, kept, payload);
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
