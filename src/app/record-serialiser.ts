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
import { mustNotBeStored } from "@/log/mask";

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

/**
 * Called with the holder of the value, since JSON has already turned an immutable value into a plain one. Leaves out what
 * nobody may read on the phone.
 */
function tag(this: Record<string, unknown>, key: string, value: unknown): unknown {
  const original = this[key];
  if (mustNotBeStored(key, original)) return undefined;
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

/** Of a long list, most items are the same at the next write. Each begins with the comma that parts it from the last. */
function serialiseItem(item: object): string {
  const text = itemTexts.get(item) ?? `,${quote(JSON.stringify(item, tag) ?? "null")}`;
  itemTexts.set(item, text);
  return text;
}

/** Joins short texts, and leaves each item of a list as a part of its own. */
function createParts() {
  const parts: string[] = [];
  let last = "";
  const close = () => {
    if (last) parts.push(last);
    last = "";
  };
  return {
    add(text: string) {
      last += text;
    },
    addPart(text: string) {
      close();
      parts.push(text);
    },
    end() {
      close();
      return parts;
    },
  };
}
type Parts = ReturnType<typeof createParts>;

/** Adds nothing, and says so, where JSON leaves a value out. */
function serialiseInto(parts: Parts, value: unknown, prefix = ""): boolean {
  if (Array.isArray(value)) {
    parts.add(`${prefix}[`);
    for (const [place, item] of value.entries()) {
      const separator = place > 0 ? "," : "";
      if (typeof item === "object" && item !== null)
        parts.addPart(serialiseItem(item).slice(1 - separator.length));
      else if (!serialiseInto(parts, item, separator)) parts.add(`${separator}null`);
    }
    parts.add("]");
    return true;
  }
  if (isPlainObject(value)) {
    let separator = "";
    parts.add(`${prefix}{`);
    for (const [name, field] of Object.entries(value as object)) {
      if (mustNotBeStored(name, field)) continue;
      if (serialiseInto(parts, field, `${separator}${quote(JSON.stringify(name))}:`)) separator = ",";
    }
    parts.add("}");
    return true;
  }
  const text = JSON.stringify(value, tag);
  if (text !== undefined) parts.add(prefix + quote(text));
  return text !== undefined;
}

/**
 * The value as JSON, quoted, since all slices lie in one text. It comes in parts: an unchanged item of a list gives the
 * same part again.
 */
export function serialise(value: unknown): readonly string[] {
  const parts = createParts();
  serialiseInto(parts, value);
  return parts.end();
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
