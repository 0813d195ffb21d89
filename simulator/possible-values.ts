import { type Behaviour, still } from "./behaviour";

// What a device takes as the value of an attribute.

type Test = (value: unknown) => boolean;

export const isOneOf =
  (...values: unknown[]): Test =>
  (value) =>
    values.includes(value);
export const isFlag = isOneOf(true, false);
export const isText: Test = (value) => typeof value === "string";
export const isList: Test = (value) => Array.isArray(value);
export const isWholeUpTo =
  (highest: number): Test =>
  (value) =>
    Number.isInteger(value) && Number(value) >= 0 && Number(value) <= highest;

/** A device that keeps what it is given, as long as it is possible. */
export const keeping = (accepts: Behaviour["accepts"]): Behaviour => ({ ...still, accepts });
