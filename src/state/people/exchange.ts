import { call, cancel, delay, fork, put, type SagaGenerator } from "typed-redux-saga";
import { answerOf, dataOf } from "@/api/held";
import * as homeService from "@/api/home-service";
import { LONGEST_DOUBT, tooLate } from "@/api/press";
import type { RequestResult } from "@/api/request";
import { isExpected, isUnfinished, keepTrying } from "@/state/kept-work";
import { SecurityUserTypes } from "@/state/security/constants";
import { pinReleased } from "@/state/security/people-actions";
import type { KeptWork } from "@/storage/kept-value";
import { addGuest, invite, PIN_RELEASE } from "./add-person";
import type { Arrival } from "./kept-arrival";
import { messages } from "./messages";
import { waitForPINToAppear } from "./pin-workflows";
import { fetchPeople, type HomeOfUser, refreshPeople } from "./read-people";
import { takeOut } from "./take-out";

// Guests have no account and members have one, so that nobody can just turn from one into the other: they are taken out of
// the home, and added again with their PIN.
// 1. The phone keeps the wish, and then the PIN (`arrivals`).
// 2. They are taken out. The service holds their PIN for some seconds more.
// 3. They are added in the new role. Until then they have no access.
// 4. What was kept goes. If the app has ended before, the next session of the same user goes on (`finishKept`).

const { GUEST } = SecurityUserTypes;

/** The person has an id in the old role. */
export type RoleChange = Arrival & { userId: string };
type Kept = KeptWork<Arrival>;
type Added = RequestResult<{ token?: string }>;

/** What the service lists some seconds later is looked for that often. */
export const LOOKS = 6;
export const PAUSE = 2000;

const findPerson = ({ homeId, userId }: HomeOfUser, id: string) =>
  answerOf(async () => {
    const [people, { pins }] = await Promise.all([
      fetchPeople({ homeId, userId }),
      dataOf(homeService.getUserAccess(homeId)),
    ]);
    return { person: people.find((other) => other.id === id), pinText: pins[id] };
  });

/** Every guest has a PIN, though that of a new one takes some seconds to be listed. */
export function* findPersonWithPIN(home: HomeOfUser, id: string) {
  for (let look = 1; ; look += 1) {
    const answer = yield* call(findPerson, home, id);
    const [found] = answer;
    const isToCome = found && !found.pinText && found.person?.userType === GUEST;
    if (!isToCome || look === LOOKS) return answer;
    yield* delay(PAUSE);
  }
}

/** The service takes their PIN once it has let go of it. Guests are added once, while an invitation alone lets nobody in. */
function* addAgain(home: HomeOfUser, change: RoleChange, kept: Kept): SagaGenerator<Added> {
  const { name, userType, pinText = "", schedule } = change;
  const trying = { work: change, onWait: { ...messages.takesLonger, values: { name } } };
  yield* put(pinReleased({ pin: pinText }));
  if (userType !== GUEST) {
    const again = () => invite(home, { recipient: name, userType, pinText });
    const sent = yield* keepTrying(again, trying);
    yield* refreshPeople();
    return sent;
  }
  yield* delay(PIN_RELEASE);
  const noteSending = (isUnsure: boolean) => kept.set({ ...change, isUnsure });
  const add = () => addGuest(home, { nickname: name, pinText, schedule }, noteSending);
  const isOpen = (error: Error) => isUnfinished(error) && !kept.get()?.isUnsure;
  const [, failure] = yield* keepTrying(add, { ...trying, isOpen });
  if (failure) return [null, failure];
  // From now on, whoever takes them out again has the last word.
  kept.clear();
  // Their next change needs it.
  yield* waitForPINToAppear(home.homeId, pinText);
  return [{}, null];
}

/** Nobody is taken out before the phone has in mind with which PIN they come back. */
export function* exchange(home: HomeOfUser, change: RoleChange, kept: Kept): SagaGenerator<Added> {
  if (!isExpected(change)) return [null, tooLate()];
  kept.set(change);
  yield* call(kept.flush);
  const doubt = yield* fork(function* noteSilence() {
    yield* delay(LONGEST_DOUBT);
    kept.set({ ...change, isUnsure: true });
  });
  const [, refusal] = yield* call(takeOut, home, change.userId);
  yield* cancel(doubt);
  if (refusal) return [null, refusal];
  kept.set(change);
  return yield* addAgain(home, change, kept);
}
