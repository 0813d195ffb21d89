import { Secret } from "@/log/secret";

/**
 * What comes from outside is read through shapes. A shape gives the value in the type that the app works with, and
 * nothing for a value of a wrong kind, so that a bad part of an answer costs that part alone.
 */
export type Shape<T> = (value: unknown) => T | undefined;

const number = (value: number) => (Number.isNaN(value) ? undefined : value);
const isThere = <T>(value: T | undefined): value is T => value !== undefined;
const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === "object" && value !== null && !Array.isArray(value);

// Numbers and flags may come as text.
export const text: Shape<string> = (value) =>
  value === undefined || typeof value === "object" ? undefined : String(value);
export const filledText: Shape<string> = (value) => text(value) || undefined;
/** A text that nobody may see. */
export const secret: Shape<Secret> = (value) => {
  const found = filledText(value);
  return found === undefined ? undefined : new Secret(found);
};
export const flag: Shape<boolean> = (value) =>
  value === undefined || typeof value === "object" ? undefined : String(value) === "true";
export const wholeNumber: Shape<number> = (value) => number(Number.parseInt(String(value), 10));
export const decimal: Shape<number> = (value) => number(Number.parseFloat(String(value)));
/** No date is written with as many digits and nothing else. */
const MILLISECONDS = /^\d{11,}$/;
/** A moment as it was written. */
export const moment: Shape<string | number> = (value) => {
  if (typeof value !== "string" && typeof value !== "number") return undefined;
  const written = MILLISECONDS.test(String(value)) ? Number(value) : value;
  return Number.isNaN(new Date(written).getTime()) ? undefined : written;
};
/** In milliseconds. Times are texts over HTTP and milliseconds over the channel. */
export const time: Shape<number> = (value) => {
  const written = moment(value);
  return written === undefined ? undefined : new Date(written).getTime();
};

/** One of a set of words. A new one, which this version doesn't know yet, passes. */
export const word = <Word extends string>() => text as Shape<Word>;
export const oneOf =
  <Word extends string>(...words: readonly Word[]): Shape<Word> =>
  (value) =>
    words.find((known) => known === value);

/** For what is only handed on, or read by others. */
export const anything: Shape<unknown> = (value) => value ?? undefined;

/** A list without the items that can't be read. One of which nothing can be read isn't an empty list, but none. */
export const listOf =
  <Item>(item: Shape<Item>): Shape<Item[]> =>
  (value) => {
    if (!Array.isArray(value)) return undefined;
    const items = value.map((entry) => item(entry)).filter(isThere);
    return items.length > 0 || value.length === 0 ? items : undefined;
  };

/** A record with any names, without the values that can't be read. */
export const tableOf =
  <Value>(shape: Shape<Value>): Shape<Record<string, Value>> =>
  (value) => {
    if (!isRecord(value)) return undefined;
    const entries = Object.entries(value).map(([name, entry]) => [name, shape(entry)] as const);
    return Object.fromEntries(entries.filter((entry): entry is [string, Value] => isThere(entry[1])));
  };

type Shapes = Record<string, Shape<unknown>>;
type Fields<S extends Shapes> = { [Name in keyof S]: NonNullable<ReturnType<S[Name]>> };

/**
 * A record that has all of the first fields, and of the others those that can be read. Fields without a shape stay: what
 * is written back whole must not lose them.
 */
export const record =
  <Needed extends Shapes, Others extends Shapes = Record<never, never>>(
    needed: Needed,
    others?: Others,
  ): Shape<Fields<Needed> & Partial<Fields<Others>>> =>
  (value) => {
    if (!isRecord(value)) return undefined;
    const read = { ...value };
    for (const [name, shape] of Object.entries({ ...others, ...needed })) {
      const found = shape(value[name] ?? undefined);
      if (isThere(found)) read[name] = found;
      else if (name in needed) return undefined;
      else delete read[name];
    }
    return read as Fields<Needed> & Partial<Fields<Others>>;
  };

/** The same, where a value that is missing or can't be read has a stand-in. */
export const withDefault =
  <T>(shape: Shape<T>, standIn: T) =>
  (value: unknown): T =>
    shape(value) ?? standIn;
