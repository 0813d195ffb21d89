import once from "lodash/once";
import { call, delay, put, select } from "typed-redux-saga";
import { answerOf, dataOf, inOrder, removeHeld, sendOnce } from "@/api/held";
import * as homeService from "@/api/home-service";
import { CONFLICT } from "@/api/platform-errors";
import { isInTime, notePress, type Press, waitForTurn } from "@/api/press";
import { APIError, isUnanswered, type RequestResult, UnansweredError } from "@/api/request";
import { readFirst } from "@/api/until-known";
import { type SecurityUserType, SecurityUserTypes } from "@/state/security/constants";
import * as actions from "@/state/security/people-actions";
import { getIsPINReleased } from "@/state/security/people-selectors";
import { fetchPeople, fetchPINs, type HomeOfUser, lookFor, type PINs } from "./read-people";

/** Whether somebody has the PIN already. */
export const isTaken = (error: Error | null | undefined) =>
  error instanceof APIError && error.code === CONFLICT.status;

/** After so long, the service may have let go of the PIN of somebody who has gone. */
export const PIN_RELEASE = 3000;

/** Gives somebody a PIN. If it was that of a person who has gone, that is repeated until the service has let go of it. */
function* oncePINIsFree<T>(pinText: string, give: () => Promise<RequestResult<T>>) {
  const press = notePress();
  const isReleased = yield* select(getIsPINReleased, pinText);
  while (true) {
    const result = yield* call(give);
    if (!isReleased || !isTaken(result[1])) return result;
    yield* delay(PIN_RELEASE);
    if (!isInTime(press)) return result;
  }
}

/** Changes the PIN of somebody who is there. Another person may do so at the same time, so it is sent once. */
export function givePIN(homeId: string, userId: string, pinText: string) {
  const find = async (reason: unknown) => {
    if ((await fetchPINs(homeId))[userId] === pinText) return true;
    // It is listed only once the keypad has it, some seconds later.
    if (isUnanswered(reason)) throw new UnansweredError("Nobody can tell yet");
    return undefined;
  };
  const set = () => homeService.setPinForUser(homeId, userId, pinText);
  return oncePINIsFree(pinText, () => sendOnce<unknown>(set, find, { isCreation: true }));
}

interface Newcomer {
  name: string;
  userType: SecurityUserType;
  pinText?: string;
}

/**
 * Looks for somebody who has come since: guests are there at once, all others are invited. Names repeat, so it is their PIN
 * that tells, as soon as the keypad has it.
 */
async function findNewcomers(
  home: HomeOfUser,
  { name, userType, pinText }: Newcomer,
  known: readonly string[],
) {
  // In a home without an alarm, nobody has one.
  const reading: PINs | Promise<PINs> = pinText ? fetchPINs(home.homeId) : {};
  const [people, pins] = await Promise.all([fetchPeople(home), reading]);
  const isWanted = (id: string) => (pins[id] ? pins[id] === pinText : !known.includes(id));
  const isThere = userType === SecurityUserTypes.GUEST;
  return people.filter(
    (person) =>
      person.name === name &&
      person.userType === userType &&
      person.accepted === isThere &&
      isWanted(person.id),
  );
}

/** Remembers who is in the home, and answers how to find somebody who comes now. */
async function watchFor(home: HomeOfUser, newcomer: Newcomer, press: Press, known?: readonly string[]) {
  const before = known ?? (await readFirst(() => fetchPeople(home), press)).map(({ id }) => id);
  return () => findNewcomers(home, newcomer, before);
}

type Guest = ReturnType<typeof actions.addExternalUser>["payload"];

/** Adds somebody who only uses the keypad. Answers how to find them. */
export function addGuest(home: HomeOfUser, guest: Guest, known?: readonly string[]) {
  const { nickname: name, pinText } = guest;
  return oncePINIsFree(pinText, () =>
    answerOf(async () => {
      // The network may go between the requests.
      const press = notePress();
      const newcomer = { name, userType: SecurityUserTypes.GUEST, pinText };
      const watching = once(() => watchFor(home, newcomer, press, known));
      const find = async () => (await (await watching())())[0];
      const add = () =>
        sendOnce<unknown>(() => homeService.addExternalUser(home.homeId, guest), find, { press });
      // Somebody may press and close the page at once: then they are added unseen.
      await dataOf(inOrder(() => answerOf(watching), add));
      return { find };
    }),
  );
}

interface Invitation {
  recipient: string;
  userType: SecurityUserType;
  pinText?: string;
}
/** With the invitation's token, or, if that got lost on its way, with the ids of those that may be it. */
type Sent = { token: string } | { ids: string[] };

const send = (
  home: HomeOfUser,
  { recipient: name, ...rest }: Invitation,
  press: Press,
  known?: readonly string[],
) =>
  answerOf(async () => {
    const findAll = await watchFor(home, { name, ...rest }, press, known);
    const find = async () => {
      const ids = (await findAll()).map(({ id }) => id);
      return ids.length > 0 ? { ids } : undefined;
    };
    const invite = () => homeService.inviteUserToHome(home.homeId, home.userId, { recipient: name, ...rest });
    return dataOf(sendOnce<Sent>(invite, find, { press }));
  });

export const cancelInvitation = (home: HomeOfUser, inviteId: string) =>
  removeHeld(
    () => homeService.revokeInvite(home.userId, inviteId),
    async () => !(await fetchPeople(home)).some(({ id }) => id === inviteId),
  );

/** Another phone may have invited somebody of that name. Only the PIN tells, once the keypad has it. */
function* isOwn({ homeId }: HomeOfUser, inviteId: string, pinText: string) {
  if (!pinText) return false;
  const [pin] = yield* lookFor(
    () => call(() => answerOf(async () => (await fetchPINs(homeId))[inviteId])),
    ([seen]) => !seen,
  );
  return pin === pinText;
}

const MOST_LINKS = 3;

/**
 * Invites somebody. Nobody can accept an invitation whose link got lost, so another one is made. The first is cancelled if it
 * is surely this phone's, else it ends by itself. That goes for all that were sent since the `known` people were there.
 */
export function* invite(home: HomeOfUser, invitation: Invitation, known?: readonly string[]) {
  const { pinText = "" } = invitation;
  const press = notePress();
  for (let link = 1; link <= MOST_LINKS && isInTime(press); link += 1) {
    // However slow the service is, whoever watches the app still expects it.
    const inviteInTurn = () => waitForTurn(press, send(home, invitation, press, known));
    const [sent, error] = yield* oncePINIsFree(pinText, inviteInTurn);
    if (!sent || "token" in sent) return [sent, error] as RequestResult<{ token: string }>;
    for (const id of sent.ids) {
      if (!(yield* isOwn(home, id, pinText))) continue;
      const [, failure] = yield* call(() => waitForTurn(press, cancelInvitation(home, id)));
      if (failure) return [null, failure] as RequestResult<{ token: string }>;
    }
    yield* put(actions.pinReleased({ pin: pinText }));
  }
  return [null, new Error("No link of an invitation arrives")] as RequestResult<{ token: string }>;
}
