import { updateOf } from "./encoders";
import type { TypeEncoder } from "./type-encoder";
import type { FeatureUpdate } from "./types";

/** How each part of a state is written. Nothing for a value that can't be. */
type Writers<State> = {
  [Key in keyof State]-?: (value: NonNullable<State[Key]>) => FeatureUpdate | undefined;
};

/** For values that say nothing while they are empty, false or 0. */
export const ifFilled =
  <Value>(write: (value: Value) => FeatureUpdate) =>
  (value: Value) =>
    value ? write(value) : undefined;

export const ifWhole = (write: (value: number) => FeatureUpdate) => (value: number) =>
  Number.isInteger(value) ? write(value) : undefined;

/** Writes the given parts of a state to the node itself, in the order of the table. */
export const stateEncoder =
  <State extends object>(writers: Writers<State>): TypeEncoder<State> =>
  ({ state, node }) => {
    const keys = Object.keys(writers) as (keyof State)[];
    const updates = keys.flatMap((key) => {
      const value = state[key];
      return value === undefined || value === null ? [] : (writers[key](value) ?? []);
    });
    return updateOf(node, updates);
  };
