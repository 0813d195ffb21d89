import { isNetworkOnline } from "@/phone/network";
import { observedValue } from "@/phone/observed-value";
import {
  ageAlone,
  BEAT,
  getAge,
  isInTime,
  LONGEST_PRESS,
  notePress,
  type Press,
  tooLate,
  waitForTurn,
} from "./press";
import {
  APIError,
  isBusy,
  isConnectionLost,
  isUnanswered,
  PAUSE_WHEN_BUSY,
  UnansweredError,
} from "./request";

// How a change reaches a service or the home. An answer can get lost, and the browser may then have sent the same request
// again by itself, which is refused. So whatever a failure says, what counts is what is held afterwards.

/** As long as a gap in the network may last before a change under way counts as failed. */
export const LONGEST_GAP = 30_000;

const wait = (time: number) => new Promise<void>((resolve) => setTimeout(resolve, time));

/** Ends after that time, without that in which the phone sleeps and could ask nobody: then no timer runs. */
async function waitAwake(time: number): Promise<void> {
  for (let waited = 0; waited < time; waited += BEAT) await wait(BEAT);
}

const waitForNetwork = () =>
  new Promise<void>((resolve) => {
    const end = () => {
      clearTimeout(timer);
      unsubscribe();
      resolve();
    };
    const unsubscribe = isNetworkOnline.subscribe(end);
    const timer = setTimeout(end, isNetworkOnline.get() ? 0 : LONGEST_GAP);
  });

/**
 * How many changes have ended without anybody knowing how, or in another way than pages may show. Each is a reason to read
 * again what is shown.
 */
export const reasonsToRead = observedValue(0);
export const readPagesAgain = () => reasonsToRead.set(reasonsToRead.get() + 1);

/** Before each look: what was accepted may take a moment. */
const PAUSES = [0, 1000, 2000];
/** What the home has to make first can take a while longer. */
const PAUSES_OF_CREATION = [...PAUSES, 4000, 8000];

/** Asks again as long as `isOpen` says of the failure that this does no harm, and the user still expects it. */
async function persist<T>(
  ask: () => Promise<T>,
  press: Press,
  isOpen: (error: unknown) => boolean,
): Promise<T> {
  // Else a service in trouble would be asked for ever.
  const own = ageAlone(press);
  for (let pause = PAUSE_WHEN_BUSY; ; pause += PAUSE_WHEN_BUSY) {
    try {
      return await ask();
    } catch (error) {
      if (!isOpen(error)) throw error;
      await wait(pause);
      await waitForNetwork();
      if (!isInTime(own)) throw error;
    }
  }
}

/**
 * Reads what a change is to be made on. A page that ends cuts that off before it says so, and may come back. A slow answer
 * ages a press no more than its turn does.
 */
export async function readFirst<T>(read: () => Promise<T>, press: Press): Promise<T> {
  const isOpen = (error: unknown) => press.wasOnline && isConnectionLost(error);
  try {
    return await waitForTurn(press, persist(read, press, isOpen));
  } catch (error) {
    if (isInTime(press) || !press.isSameSession()) throw error;
    // The phone may have slept over the answer, and what was pressed may have gone out before.
    return read();
  }
}

/**
 * Asks a busy service again. Of several answers that are needed together, each is asked for so: a service that turns away every
 * other request never gives them all at once.
 */
export const askUntilFree = <T>(ask: () => Promise<T>, press = notePress()): Promise<T> =>
  persist(ask, press, isBusy);

export interface Way {
  /** It does no harm to send it again, if it may never have left the phone. */
  isRepeatable?: boolean;
  /** It is there only some time after it was accepted. */
  isCreation?: boolean;
  /** Devices report late: after a refusal, an old value could pass for the wanted one. */
  isRefusalFinal?: boolean;
  /** The service takes it only so often: that it is busy means that the user has asked too often, and has to wait. */
  isRationed?: boolean;
  /** If it has waited for its turn since. */
  press?: Press;
}

/**
 * Sends something, and fails only once it is known that it wasn't done. `find` looks for what was wanted: it answers nothing
 * if that isn't there. What may never have left the phone is sent again, if that does no harm and the user still expects it.
 */
export async function sendUntilKnown<T>(
  send: () => Promise<T>,
  find: (reason: unknown) => Promise<T | undefined>,
  way: Way = {},
): Promise<T> {
  const { isRepeatable = true, isRefusalFinal = true, isCreation, isRationed, press = notePress() } = way;
  const wasOnline = press.wasOnline || isNetworkOnline.get();
  // Its turn may come in a gap.
  if (wasOnline && !isNetworkOnline.get()) await waitForNetwork();
  if (!isInTime(press)) throw tooLate();
  try {
    // A busy service has done nothing of it.
    return await persist(send, press, (error) => isBusy(error) && !isRationed);
  } catch (error) {
    if (!wasOnline || (isRefusalFinal && !isUnanswered(error))) throw error;
    await waitForNetwork();
    let isOver = false;
    // Nobody would wait for a service that has gone silent.
    const end = waitAwake(LONGEST_GAP).then(() => {
      isOver = true;
    });
    const isToRepeat = isRepeatable && isConnectionLost(error) && isInTime(press);
    let isKnown = false;
    // After an answer, if only that of a service in trouble, it comes soon or not at all.
    const isAnswered = error instanceof APIError && error.code !== undefined;
    const pauses = isCreation && !isAnswered ? PAUSES_OF_CREATION : PAUSES;
    for (const pause of isToRepeat ? pauses.slice(0, -1) : pauses) {
      await wait(pause);
      await waitForNetwork();
      // Whoever has signed in meanwhile has asked for nothing.
      if (!press.isSameSession()) throw error;
      // Nor does a busy service say what has become of a request without an answer.
      const isSilent = (reason: unknown) => isUnanswered(reason) || (isBusy(reason) && isUnanswered(error));
      const look = find(error).then(
        (found) => ({ found }),
        (reason) => (isSilent(reason) ? undefined : { found: undefined }),
      );
      const seen = await Promise.race([look, end]);
      if (seen?.found !== undefined) return seen.found;
      isKnown ||= seen !== undefined;
      if (isKnown && !isUnanswered(error)) throw error;
      if (isOver) break;
    }
    // Without a network, a second time would fail at once, and say nothing of the first.
    if (isToRepeat && isInTime(press) && isNetworkOnline.get())
      return sendUntilKnown(send, find, { ...way, isRepeatable: false, press });
    // What was still on its way has arrived by then, or never does.
    if (isKnown && getAge(press) > 2 * LONGEST_PRESS) throw new Error("It never arrived", { cause: error });
    if (isKnown) throw error;
    readPagesAgain();
    throw new UnansweredError("Nobody can tell what has become of it", { cause: error });
  }
}
