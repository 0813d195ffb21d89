import type { DateTime } from "luxon";
import type { Node } from "@/nodes/types";
import type { Attributes } from "./attributes";

export interface Moment {
  /** In the home's time zone. */
  now: DateTime;
  /** The time until which the device has lived already. */
  before: number;
  /** The whole minutes that have passed since. */
  minutes: number;
  /** The devices of its home. */
  nodes: () => readonly Node[];
}

/** How a kind of device lives: pure functions over the values that it holds. */
export interface Behaviour {
  /** What can be asked of it, and whether a value is possible. */
  accepts: Record<string, (value: unknown, held: Attributes) => boolean>;
  /** What it holds after it was given new values, by the app or at the device itself. */
  take(held: Attributes, given: Attributes, now: DateTime): Attributes;
  /** What it holds after time has passed. */
  live(held: Attributes, moment: Moment): Attributes;
}

/** A device that keeps what it is given. */
export const still: Behaviour = {
  accepts: {},
  take: (held, given) => ({ ...held, ...given }),
  live: (held) => held,
};
