import once from "lodash/once";
import { appState } from "@/phone/app-state";
import { observedValue } from "@/phone/observed-value";
import { isPageEnding, onPageEnd } from "@/phone/page-end";
import type { Change, Place } from "./held";
import { isInTime, type Press } from "./press";

// The changes of each place that haven't ended. Pages show them as made. Those that wait go out together: with the one whose
// turn it is (`sendWithRest`), or as the user leaves.

export class Queue<Held> {
  /** In their order. */
  readonly changes: Change<Held>[] = [];
  /** As the service has told it since the first of them, or taken it. */
  held?: Held;
  /** How many of them are on their way, from the first. */
  sent = 0;
  /** Those that an earlier one has taken along. */
  taken: readonly Change<Held>[] = [];
  /** The service has refused several at once. That may be for one of them, so each goes alone from then on. */
  isOneByOne = false;
  /** Somebody has read the place, and shows them as made. */
  isShown = false;
  end: Promise<unknown> = Promise.resolve();
  /** Has those sent at once that still wait. */
  sendRest = () => {};

  constructor(
    /** As the last of them gives it. */
    public place: Place<Held>,
    /** Whether the user who makes them is still signed in. What is under way outlives a sign-out. */
    readonly isOfSession: () => boolean,
  ) {}
}

// biome-ignore lint/suspicious/noExplicitAny: each name stands for one place, and so for one type
const queues = new Map<string, Queue<any>>();
// Changes that wait are newer than those under way, which have been sent by then.
onPageEnd(() => {
  for (const queue of queues.values()) queue.sendRest();
});
appState.subscribe((state) => {
  if (state !== "background") return;
  queueMicrotask(() => {
    // The user may come back, when a right could be given a second time that somebody has taken back.
    for (const queue of queues.values()) if (!queue.place.isRight) queue.sendRest();
  });
});

export function findQueue<Held>(name: string): Queue<Held> | undefined {
  const queue: Queue<Held> | undefined = queues.get(name);
  return queue?.isOfSession() ? queue : undefined;
}

/** Goes up when a change begins, and once it shows what has become of it. */
export const changeSteps = observedValue(0);
export const noteStep = () => changeSteps.set(changeSteps.get() + 1);

export const makeAll = <Held>(changes: readonly Change<Held>[], held: Held): Held =>
  changes.reduce((now, change) => change(now), held);

/** What the user wants a place to hold: changes that are still on their way count as made. */
export function withChanges<Held>(name: string, held: Held): Held {
  try {
    return makeAll(findQueue<Held>(name)?.changes ?? [], held);
  } catch {
    // One that can't be made fails in its turn.
    return held;
  }
}

export function joinQueue<Held>(place: Place<Held>, change: Change<Held>, press: Press): Queue<Held> {
  const queue = findQueue<Held>(place.name) ?? new Queue(place, press.isSameSession);
  queues.set(place.name, queue);
  queue.changes.push(change);
  queue.place = place;
  noteStep();
  const sendAll = once(async (before: Held) => {
    try {
      await place.write(makeAll(queue.changes, before), before);
    } catch {
      // One that can't be made on what is known isn't in the way of other places.
    }
  });
  queue.sendRest = () => {
    const before = queue.held ?? place.known;
    const hasRest = queue.changes.length > queue.sent;
    if (before !== undefined && hasRest && isInTime(press)) void sendAll(before);
  };
  if (isPageEnding()) queue.sendRest();
  return queue;
}

export function leaveQueue<Held>(queue: Queue<Held>, change: Change<Held>): void {
  const { changes, place } = queue;
  changes.splice(changes.indexOf(change), 1);
  if (changes.length === 0 && queues.get(place.name) === queue) queues.delete(place.name);
}
