import { isAnyOf } from "@reduxjs/toolkit";
import { all, call, delay, put, type SagaGenerator, select } from "typed-redux-saga";
import { dataOf, readHeld } from "@/api/held";
import { getHomeDetails, getUserAccess } from "@/api/home-service";
import { APIError, UnansweredError } from "@/api/request";
import { tellFailure } from "@/state/alerts/tell-failure";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { homeDetails, mapHomeUsers } from "@/state/security/people";
import * as actions from "@/state/security/people-actions";
import { getFailedReads, getSecurityPeople } from "@/state/security/people-selectors";
import { getUserId } from "@/state/user/selectors";
import { waitFor } from "@/state/waiting";
import { generic } from "@/texts/feedback";

/** What is told of a home that the user has left meanwhile is dropped. */
export function* isStillAt(homeId: string) {
  return (yield* select(getCurrentHomeId)) === homeId;
}

export function* getPeopleSaga() {
  const homeId = yield* select(getCurrentHomeId);
  const userId = yield* select(getUserId);
  const [answer, refusal] = yield* call(() => readHeld({ read: () => getHomeDetails(userId, homeId) }));
  if (!(yield* isStillAt(homeId))) return;
  const details = answer && homeDetails(answer);
  const error = refusal ?? new APIError({}, "The people of the home can't be read");
  yield* put(details ? actions.receivePeople(details) : actions.receivePeopleError({ error }));
}

/** A home, as the signed-in user sees it. */
export interface HomeOfUser {
  homeId: string;
  userId: string;
}

/** The home that shows now, or another one. */
export function* selectHome(homeId?: string): SagaGenerator<HomeOfUser> {
  return { homeId: homeId ?? (yield* select(getCurrentHomeId)), userId: yield* select(getUserId) };
}

/** The people as the service has them now, for whoever can't wait for the store. */
export async function fetchPeople({ homeId, userId }: HomeOfUser) {
  const details = homeDetails(await dataOf(getHomeDetails(userId, homeId)));
  if (!details) throw new UnansweredError("The people of the home can't be read");
  return mapHomeUsers({ ...details, user: userId }).users;
}

/** By the ids of people and invitations. */
export type PINs = Partial<Record<string, string>>;
/** Those that the keypad knows. */
export const fetchPINs = async (homeId: string): Promise<PINs> => (await dataOf(getUserAccess(homeId))).pins;

/** How often the app looks for what the service lists only some seconds later, and how long it waits in between. */
const LOOKS = 6;
const PAUSE = 2000;

export function* lookFor<Seen>(
  look: () => SagaGenerator<Seen>,
  isToCome: (seen: Seen) => boolean,
): SagaGenerator<Seen> {
  for (let count = 1; ; count += 1) {
    const seen = yield* look();
    if (count === LOOKS || !isToCome(seen)) return seen;
    yield* delay(PAUSE);
  }
}

/** Reads the people again. Goes on when that has ended, whether it worked or not, or takes too long. */
export function* refreshPeople() {
  yield* put(actions.getPeople());
  yield* waitFor({ match: isAnyOf(actions.receivePeople, actions.receivePeopleError) });
}

/** Reads who has which PIN. With an error, the list is empty and says nothing. */
export function* readPINs(homeId: string) {
  const { answer } = yield* all({
    people: refreshPeople(),
    answer: call(getUserAccess, homeId),
  });
  const [access, error] = answer;
  if (!(yield* isStillAt(homeId))) return { existingPINs: [] };
  const people = yield* select(getSecurityPeople);
  const existingPINs = (access?.users ?? []).flatMap((userId): actions.ExistingPIN[] => {
    const name = people.find(({ id }) => id === userId)?.name;
    const pin = access?.pins[userId];
    return name !== undefined && pin ? [{ name, pin, userId }] : [];
  });
  const outcome = { existingPINs, ...(error && { error }) };
  yield* put(actions.existingPINSFetched(outcome));
  return outcome;
}

export function* fetchExistingPinsActionSaga({ payload }: ReturnType<typeof actions.fetchExistingPINS>) {
  // Pages go on asking by themselves, and one word about it is enough.
  const isTold = (yield* select(getFailedReads, "pins")) > 0;
  const { error } = yield* readPINs(payload.homeId);
  if (error && !isTold && !payload.isQuiet) yield* tellFailure(error, generic.UNEXPECTED_ERROR);
}
