import { call, delay, put, type SagaGenerator, select } from "typed-redux-saga";
import { answerOf, sendOnce } from "@/api/held";
import * as homeService from "@/api/home-service";
import { FORBIDDEN, NOT_FOUND } from "@/api/platform-errors";
import { notePress, type Press } from "@/api/press";
import { APIError, isBusy, type RequestResult } from "@/api/request";
import { HOME_MANAGE_USER_PIN } from "@/api/rights";
import { readFirst } from "@/api/until-known";
import { isUnfinished, keepTrying } from "@/state/kept-work";
import { getIsGiven } from "@/state/permissions/selectors";
import { SecurityUserTypes } from "@/state/security/constants";
import { pinReleased } from "@/state/security/people-actions";
import type { KeptWork } from "@/storage/kept-value";
import { addGuest, invite, PIN_RELEASE } from "./add-person";
import type { Arrival } from "./kept-arrival";
import { messages } from "./messages";
import { waitForPINToAppear } from "./pin-workflows";
import { fetchPeople, fetchPINs, type HomeOfUser, lookFor, refreshPeople, selectHome } from "./read-people";

// Guests have no account and members have one, so that nobody can just turn from one into the other: they are taken out of
// the home, and added again with their PIN. The phone keeps how far that has got (`arrivals`), and the next session of the
// same user goes on if the app has ended before. Whoever may have been taken out by another person isn't added.

const { GUEST } = SecurityUserTypes;

export const hasLeft = () => new APIError({ code: NOT_FOUND.status }, "They have left the home");
export const NO_PIN = new Error("They have no PIN");
const notTold = () => new APIError({ code: FORBIDDEN.status }, "The user is told of no PIN but their own");

const findPIN = (home: HomeOfUser, id: string, isToldOfAll: boolean, press: Press) =>
  answerOf(async () => {
    const read = () => Promise.all([fetchPeople(home), fetchPINs(home.homeId)]);
    const [people, { [id]: pin }] = await readFirst(read, press);
    if (!people.some((person) => person.id === id)) throw hasLeft();
    if (!pin) throw isToldOfAll ? NO_PIN : notTold();
    return pin;
  });

const GONE = "gone";

/** Answers why it wasn't this phone that has taken them out, as far as anybody can tell. */
function* takeOut(home: HomeOfUser, userId: string, press: Press) {
  const remove = () => homeService.removeUser(home.userId, home.homeId, userId);
  const find = async () => ((await fetchPeople(home)).some(({ id }) => id === userId) ? undefined : GONE);
  const [answer, refusal] = yield* call(() => sendOnce<unknown>(remove, find, { press }));
  return answer === GONE ? new Error("Somebody else may have taken them out") : refusal;
}

/** Goes on with an arrival from the step that it has reached. */
export function* bringIn(
  arrival: Arrival,
  kept: KeptWork<Arrival>,
  press = notePress(),
): SagaGenerator<RequestResult<{ token?: string }>> {
  const home = yield* selectHome(arrival.homeId);
  const { name, userId, userType, schedule, step } = arrival;
  let { pinText } = arrival;
  function* note(next: Arrival["step"]) {
    kept.set({ ...arrival, pinText, step: next });
    yield* call(kept.flush);
  }
  if (userId && step !== "removed") {
    if (step) return [null, new Error("Somebody else may have taken them out since")];
    // Every guest has one, though that of a new one takes some seconds to be listed.
    const isToldOfAll = yield* select(getIsGiven, HOME_MANAGE_USER_PIN);
    const [found, error] = yield* lookFor(
      () => call(findPIN, home, userId, isToldOfAll, press),
      (answer) => answer[1] === NO_PIN && userType !== GUEST,
    );
    if (error) return [null, error];
    pinText = found;
    // Nobody is taken out before the phone has in mind with which PIN they come back.
    yield* note("removing");
    const refusal = yield* takeOut(home, userId, press);
    if (refusal) return [null, refusal];
    yield* note("removed");
  }
  // The service takes their PIN once it has let go of it.
  yield* put(pinReleased({ pin: pinText ?? "" }));
  const onWait = userId ? { ...messages.takesLonger, values: { name } } : undefined;
  const trying = { work: arrival, onWait };
  if (userType !== GUEST) {
    // Without an answer, another invitation takes the place of one that may have been sent.
    const again = () => invite(home, { recipient: name, userType, pinText }, arrival.known);
    const sent = yield* keepTrying(again, { ...trying, isOpen: isUnfinished });
    yield* refreshPeople();
    return sent;
  }
  yield* delay(PIN_RELEASE);
  const [people, error] = yield* keepTrying(() => call(() => answerOf(() => fetchPeople(home))), trying);
  if (error) return [null, error];
  yield* note("adding");
  const known = people.map(({ id }) => id);
  const guest = { nickname: name, pinText: pinText ?? "", schedule };
  const add = () => addGuest(home, guest, known);
  const [, failure] = yield* keepTrying(add, { ...trying, isOpen: isBusy });
  if (failure) return [null, failure];
  // From now on, whoever takes them out again has the last word.
  kept.clear();
  // Their next change needs it.
  yield* waitForPINToAppear(home.homeId, pinText ?? "");
  return [{}, null];
}
