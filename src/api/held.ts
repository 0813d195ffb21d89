import isEqual from "lodash/isEqual";
import isPlainObject from "lodash/isPlainObject";
import mapValues from "lodash/mapValues";
import once from "lodash/once";
import { devConsole, TAGS } from "@/log/dev-console";
import { appInfo } from "@/phone/app-info";
import { appState } from "@/phone/app-state";
import { steadyNow } from "@/phone/clock";
import { sendAtPageEnd } from "@/phone/page-end";
import {
  findQueue,
  joinQueue,
  leaveQueue,
  makeAll,
  noteStep,
  type Queue,
  withChanges,
} from "./change-queues";
import { keepInForce } from "./crossed";
import { noteChange } from "./open-changes";
import { NOT_FOUND } from "./platform-errors";
import { hasWaitedLong, isInTime, notePress, type Press, tooLate, waitForTurn } from "./press";
import {
  APIError,
  isBusy,
  isConnectionLost,
  isUnanswered,
  type RequestResult,
  UnansweredError,
} from "./request";
import {
  askUntilFree,
  LONGEST_GAP,
  readFirst,
  readPagesAgain,
  sendUntilKnown,
  type Way,
} from "./until-known";

// What services hold: how a page reads it, and how it is changed, created and removed. Each of them is sent until it is known
// what has become of it.

/** The data of an answer. Throws why there is none. */
export async function dataOf<T>(answer: Promise<RequestResult<T>>): Promise<T> {
  const [data, error] = await answer;
  if (error) throw error;
  return data as T;
}

/** The other way round, for what takes several requests. */
export async function answerOf<T>(work: () => Promise<T>): Promise<RequestResult<T>> {
  try {
    return [await work(), null];
  } catch (error) {
    return [null, error as Error];
  }
}

export type Change<Held> = (held: Held) => Held;
type Outcome<Held> = readonly [held: Held, error: null] | readonly [held: Held | null, error: Error];

/** What a service takes whole. */
export interface Place<Held> {
  /** Its changes wait for each other. A page that shows them has it from the same function. */
  name: string;
  read: () => Promise<RequestResult<Held>>;
  write: (wanted: Held, before: Held) => Promise<RequestResult<unknown>>;
  /** As the app knows it, for a page that closes before the service has told it. */
  known: Held | undefined;
  /** Several people choose different parts of it, at times within the same moment. */
  isShared?: boolean;
  /** It says what somebody may do. Another person may have taken that back, so it is sent again only to a busy service. */
  isRight?: boolean;
}

/** A `write` of several requests. Each waits until the one before was taken, unless the user leaves. */
export const inOrder = (...requests: (() => Promise<RequestResult<unknown>>)[]) =>
  answerOf(async () => {
    const press = notePress();
    const steps = requests.map((send) =>
      once(() =>
        answerOf(() =>
          isInTime(press) ? askUntilFree(() => dataOf(send()), press) : Promise.reject(tooLate()),
        ),
      ),
    );
    const sendAll = () => {
      for (const step of steps) void step();
    };
    // Phones end an app that is out of sight without another word. What has waited in a queue begins only there.
    const sendIfAway = () => appState.get() === "background" && sendAll();
    sendIfAway();
    const unfollow = [sendAtPageEnd(sendAll), appState.subscribe(sendIfAway)];
    try {
      for (const step of steps) await waitForTurn(press, dataOf(step()));
    } finally {
      for (const end of unfollow) end();
    }
  });

/** How many changes, creations and removals have ended in this run. */
let ends = 0;
const noteEnd = () => {
  ends += 1;
  // Whoever has made the change shows first what is held now.
  setTimeout(noteStep);
};

/**
 * Reads something for somebody who shows it. An answer from before a change that has ended meanwhile would show its old value
 * again, so then it is read anew, as long as somebody would wait. A place comes with its changes that are still on their way;
 * what holds several places, such as the account, has no name.
 */
export async function readHeld<Held>({
  name = "",
  read,
}: Pick<Place<Held>, "read"> & { name?: string }): Promise<RequestResult<Held>> {
  const latest = steadyNow() + LONGEST_GAP;
  let before = ends;
  let answer = await read();
  while (!answer[1] && ends !== before && steadyNow() < latest) {
    before = ends;
    answer = await read();
  }
  const queue = findQueue<Held>(name);
  if (answer[1] || !queue) return answer;
  queue.isShown = true;
  return [withChanges(name, answer[0]), null];
}

/**
 * Changes what a service holds by now. The change says what is to be, such as "on", so that it changes nothing where it was
 * made already. Answers what is held then, as far as anybody knows, and why the change isn't in it.
 */
export async function changeHeld<Held>(place: Place<Held>, change: Change<Held>): Promise<Outcome<Held>> {
  const press = notePress();
  const queue = joinQueue(place, change, press);
  const turn = waitForTurn(press, queue.end);
  const end = noteChange(
    turn.then(async () => {
      if (queue.taken.includes(change)) return [(queue.held ?? place.known) as Held, null] as const;
      return changeInTurn(place, change, queue, press);
    }),
  );
  queue.end = end;
  const outcome = await end;
  leaveQueue(queue, change);
  noteEnd();
  const [held, error] = outcome;
  // Nobody knows what to show in its place.
  if (error && held === null && queue.isShown) readPagesAgain();
  return outcome;
}

const keepInPlace = <Held>(place: Place<Held>, change: Change<Held>, before: Held) =>
  keepInForce({
    ...{ name: place.name, before, change },
    async read() {
      const [held] = await place.read();
      return findQueue(place.name) ? undefined : (held ?? undefined);
    },
    async changeAgain(again) {
      await changeHeld(place, again);
      // Pages show what they have read.
      readPagesAgain();
    },
  });

interface Try<Held = unknown> {
  before: Held;
  wanted: Held;
}

/** Whether a change that is sent again would undo what somebody else has set since. Each part is looked at by itself. */
function isOvertaken(first: Try, next: Try): boolean {
  const values = [first.before, first.wanted, next.before, next.wanted];
  if (values.every(isPlainObject)) {
    const names = Object.keys(Object.assign({}, ...values));
    return names.some((name) => isOvertaken(mapValues(first, name), mapValues(next, name)));
  }
  const isNew = !isEqual(next.before, first.before) && !isEqual(next.before, next.wanted);
  return isNew && isEqual(next.wanted, first.wanted);
}

/**
 * Sends a change with those that wait behind it, as each of them would take as long again. Answers nothing if it has to go alone.
 */
async function sendWithRest<Held>(queue: Queue<Held>, before: Held): Promise<Held | undefined> {
  const all = [...queue.changes];
  if (all.length === 1 || queue.isOneByOne) return undefined;
  queue.sent = all.length;
  try {
    const wanted = makeAll(all, before);
    await dataOf(queue.place.write(wanted, before));
    queue.taken = all;
    return wanted;
  } catch (error) {
    if (isConnectionLost(error) || isBusy(error)) throw error;
    queue.taken = [];
    queue.isOneByOne = true;
    return undefined;
  }
}

async function changeInTurn<Held>(
  place: Place<Held>,
  change: Change<Held>,
  queue: Queue<Held>,
  press: Press,
): Promise<Outcome<Held>> {
  const { read, write } = place;
  const known = queue.held ?? place.known;
  let held: Held | null = null;
  const hold = (now: Held) => {
    held = now;
    queue.held = now;
    return now;
  };
  const find = async () => {
    if (!press.isSameSession()) throw new Error("The session has ended");
    const now = hold(await dataOf(read()));
    const wanted = change(now);
    if (isEqual(wanted, now)) return now;
    if (appInfo.isDevelopmentBuild && !isEqual(change(wanted), wanted)) {
      const error = new Error(
        "A change has to say what is to be. This one would undo itself when it is made again",
      );
      devConsole.error(TAGS.API_REQUEST, place.name, error);
      throw error;
    }
    return undefined;
  };
  const hasWaited = hasWaitedLong(press);
  const isAlone = place.isRight || place.isShared || hasWaited;
  let first: Try<Held> | undefined;
  const send = async () => {
    const before = held as Held;
    const wanted = change(before);
    first ??= { before, wanted };
    // Whoever has set the same while it has waited for long has seen that done. If a page has shown the press as made by then,
    // nobody knows what was there before.
    const isTelling = hasWaited && known !== undefined && !isEqual(change(known), known);
    const pressed = isTelling ? { before: known, wanted: change(known) } : first;
    if (isOvertaken(pressed, { before, wanted })) {
      readPagesAgain();
      throw new Error("Somebody may have changed it since");
    }
    try {
      const together = isAlone ? undefined : await sendWithRest(queue, before);
      if (together !== undefined) return hold(together);
      queue.sent = 1;
      await dataOf(write(wanted, before));
    } finally {
      queue.sent = 0;
    }
    return hold(wanted);
  };
  const way = { press, isRepeatable: !place.isRight, isRefusalFinal: false };
  try {
    const taken = (await readFirst(find, press)) ?? (await sendUntilKnown(send, find, way));
    if (place.isShared) void keepInPlace(place, change, first?.before ?? taken);
    return [taken, null];
  } catch (error) {
    return [held, error as Error];
  }
}

/** Sends what can't be made again, such as a creation. `find` is that of `sendUntilKnown`. */
export const sendOnce = <T>(
  send: () => Promise<RequestResult<T>>,
  find: (reason: unknown) => Promise<T | undefined>,
  way: Pick<Way, "isCreation" | "isRationed" | "press"> = {},
): Promise<RequestResult<T>> =>
  answerOf(() =>
    sendUntilKnown(() => dataOf(send()), find, { ...way, isRepeatable: false, isRefusalFinal: false }),
  ).finally(noteEnd);

/** Sends what may come twice without harm, such as a new PIN: whether it was taken is asked by sending it again. */
export function sendAgain<T>(
  send: () => Promise<RequestResult<T>>,
  way: Pick<Way, "isRationed"> = {},
): Promise<RequestResult<T>> {
  const press = notePress();
  /** What the service has said. Also that it is in trouble says more than that nobody can tell. */
  let answer: unknown;
  const ask = async () => {
    if (!isInTime(press)) throw new UnansweredError("It is too late to ask");
    try {
      return await dataOf(send());
    } catch (reason) {
      if (!isUnanswered(reason) || (reason instanceof APIError && reason.code)) answer = reason;
      throw reason;
    }
  };
  return answerOf(() =>
    sendUntilKnown(ask, ask, { ...way, isRepeatable: false, press }).catch((reason) =>
      Promise.reject(answer ?? reason),
    ),
  ).finally(noteEnd);
}

/**
 * Removes something. What isn't found is gone, also when the request has come twice. Some services refuse whoever removes a
 * thing again: there, `isGone` looks whether it is still listed.
 */
export function removeHeld(
  remove: () => Promise<RequestResult<unknown>>,
  isGone?: () => Promise<boolean>,
): Promise<RequestResult<true>> {
  const send = async (): Promise<RequestResult<true>> => {
    const [, error] = await remove();
    const isMissing = error instanceof APIError && error.code === NOT_FOUND.status;
    return error && !isMissing ? [null, error] : [true, null];
  };
  if (!isGone) return sendAgain(send);
  const find = async () => (await isGone()) || undefined;
  return answerOf(() => sendUntilKnown(() => dataOf(send()), find, { isRefusalFinal: false })).finally(
    noteEnd,
  );
}
