import { isPlainObject } from "@reduxjs/toolkit";
import { mustNotBeStored } from "@/log/mask";

/** How values travel that aren't plain data. */
export interface ValueForm {
  /** Gets the value beside what JSON makes of it. */
  write: (original: unknown, plain: unknown) => unknown;
  read: (value: unknown) => unknown;
}
export const plainForm: ValueForm = { write: (_, plain) => plain, read: (value) => value };

type Replace = (this: Record<string, unknown>, key: string, plain: unknown) => unknown;

/** A text as it stands between the quotation marks of another one. */
export const quote = (text: string) => JSON.stringify(text).slice(1, -1);

const itemTexts = new WeakMap<object, string>();

/** Of a long list, most items are the same at the next write. Each begins with the comma that parts it from the last. */
function serialiseItem(item: object, replace: Replace): string {
  const text = itemTexts.get(item) ?? `,${quote(JSON.stringify(item, replace) ?? "null")}`;
  itemTexts.set(item, text);
  return text;
}

/** Joins short texts, and leaves each item of a list as a part of its own. */
function createParts(replace: Replace) {
  const parts: string[] = [];
  let last = "";
  const close = () => {
    if (last) parts.push(last);
    last = "";
  };
  return {
    replace,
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
        parts.addPart(serialiseItem(item, parts.replace).slice(1 - separator.length));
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
  const text = JSON.stringify(value, parts.replace);
  if (text !== undefined) parts.add(prefix + quote(text));
  return text !== undefined;
}

/**
 * The value as JSON, quoted, since all slices lie in one text. It comes in parts: an unchanged item of a list gives the
 * same part again.
 */
export function serialise(value: unknown, { write }: ValueForm): readonly string[] {
  /** Called with the holder of the value. Leaves out what nobody may read on the phone. */
  function replace(this: Record<string, unknown>, key: string, plain: unknown): unknown {
    const original = this[key];
    return mustNotBeStored(key, original) ? undefined : write(original, plain);
  }
  const parts = createParts(replace);
  serialiseInto(parts, value);
  return parts.end();
}

export const deserialise = (text: string, { read }: ValueForm): unknown =>
  JSON.parse(text, (_, value: unknown) => read(value));
