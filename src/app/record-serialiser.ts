import { isPlainObject } from "@reduxjs/toolkit";
import {
  Map as ImmutableMap,
  Record as ImmutableRecord,
  Set as ImmutableSet,
  isList,
  isMap,
  isRecord,
  isSet,
  List,
} from "immutable";

/** A record type as the snapshot needs it: what makes one, and the name under which it travels. */
export interface RecordType {
  (values?: object): object;
  displayName: string;
}

interface Tagged {
  __serializedType__: "ImmutableRecord" | keyof typeof collections;
  __serializedRef__?: string;
  data: object;
}

const collections = {
  ImmutableMap: { is: isMap, revive: (data: object) => ImmutableMap(data) },
  ImmutableList: { is: isList, revive: (data: object) => List(data as unknown[]) },
  ImmutableSet: { is: isSet, revive: (data: object) => ImmutableSet(data as unknown[]) },
};
const kinds = Object.keys(collections) as (keyof typeof collections)[];

/** Called with the holder of the value, since JSON has already turned an immutable value into a plain one. */
function tag(this: Record<string, unknown>, key: string, value: unknown): unknown {
  const original = this[key];
  if (isRecord(original)) {
    return {
      __serializedType__: "ImmutableRecord",
      __serializedRef__: ImmutableRecord.getDescriptiveName(original),
      data: original.toObject(),
    } satisfies Tagged;
  }
  const kind = kinds.find((name) => collections[name].is(original));
  return kind ? ({ __serializedType__: kind, data: value as object } satisfies Tagged) : value;
}

const isTagged = (value: unknown): value is Tagged =>
  typeof value === "object" && value !== null && "__serializedType__" in value;

/** A text as it stands between the quotation marks of another one. */
export const quote = (text: string) => JSON.stringify(text).slice(1, -1);

const itemTexts = new WeakMap<object, string>();

/** Of a long list, most items are the same at the next write. */
function serialiseItem(item: unknown): string {
  if (typeof item !== "object" || item === null) return serialise(item) ?? "null";
  const text = itemTexts.get(item) ?? quote(JSON.stringify(item, tag) ?? "null");
  itemTexts.set(item, text);
  return text;
}

/**
 * The value as JSON, quoted: all slices lie in one text, which would take long to quote anew as a whole. Nothing for a
 * value that JSON leaves out.
 */
export function serialise(value: unknown): string | undefined {
  if (Array.isArray(value)) return `[${value.map(serialiseItem).join(",")}]`;
  if (!isPlainObject(value)) {
    const text = JSON.stringify(value, tag);
    return text === undefined ? undefined : quote(text);
  }
  const fields = Object.entries(value as object).flatMap(([name, field]) => {
    const text = serialise(field);
    return text === undefined ? [] : [`${quote(JSON.stringify(name))}:${text}`];
  });
  return `{${fields.join(",")}}`;
}

/** Records come back as records of their type, with the defaults of fields that are new since. */
export function deserialise(text: string, types: readonly RecordType[]): unknown {
  return JSON.parse(text, (_, value: unknown) => {
    if (!isTagged(value)) return value;
    const { __serializedType__: kind, data } = value;
    if (kind !== "ImmutableRecord") return collections[kind].revive(data);
    return types.find(({ displayName }) => displayName === value.__serializedRef__)?.(data) ?? value;
  });
}
