import isEqual from "lodash/isEqual";
import { steadyNow } from "@/phone/clock";
import { followSession } from "./session-access";

// What is written whole may be changed by two people within a moment. The later one then writes what there was before either
// of them, with their own change alone. So the phone that was written over makes its change again.

/** As long as it may take until two changes that have crossed are known. Whoever changes something later has seen them. */
const MOMENT = 1000;

interface Own<Held> {
  before: Held;
  change: (held: Held) => Held;
  at: number;
}

/** What this phone has made last of each value, until it is known whether that is in force. */
// biome-ignore lint/suspicious/noExplicitAny: each name stands for one value, and so for one type
const latest = new Map<string, Own<any>>();

/** What is being made again. Once is enough: two who want opposite things would go on for ever. */
const repeated = new Set<string>();

interface Made<Held> extends Omit<Own<Held>, "at"> {
  name: string;
  /** Answers nothing if that can't be told, or if a newer change is on its way. */
  read: () => Promise<Held | undefined>;
  changeAgain: (change: (held: Held) => Held, held: Held) => Promise<unknown>;
}

/** Looks a moment after a change whether it is still in force. `before` is what there was when it was sent. */
export async function keepInForce<Held>({ name, read, changeAgain, ...made }: Made<Held>): Promise<void> {
  if (repeated.has(name)) return;
  const isSameSession = followSession();
  const known: Own<Held> | undefined = latest.get(name);
  // One that was in force until this change, or that somebody had taken back, has ended.
  const isOpen =
    known !== undefined &&
    steadyNow() - known.at < 2 * MOMENT &&
    [known.before, known.change(made.before)].every((held) => !isEqual(held, made.before));
  const earlier = isOpen ? known : undefined;
  const own: Own<Held> = {
    before: earlier ? earlier.before : made.before,
    change: earlier ? (held) => made.change(earlier.change(held)) : made.change,
    at: steadyNow(),
  };
  latest.set(name, own);
  await new Promise((resolve) => setTimeout(resolve, MOMENT));
  // On a phone that has slept meanwhile, others have seen the change long since.
  const isOver = () => latest.get(name) !== own || steadyNow() - own.at > 2 * MOMENT || !isSameSession();
  if (isOver()) return;
  const held = await read();
  if (held === undefined || isOver()) return;
  latest.delete(name);
  // Whoever has changed nothing else has seen the change, and taken it back.
  if (isEqual(held, own.before) || isEqual(own.change(held), held)) return;
  repeated.add(name);
  await changeAgain(own.change, held).finally(() => repeated.delete(name));
}
