import Long from "long";
import protobuf from "protobufjs/minimal.js";
import type { AnyEnumeration, AnyMessageClass, Field, Kind, ScalarKind } from "./message-types";

// In a bundle the library doesn't find it by itself, and 64-bit integers would lose digits.
protobuf.util.Long = Long;
protobuf.configure();

const { emptyArray, emptyObject } = protobuf.util;

/** Enumerations travel as whole numbers. */
type WireKind = ScalarKind | "message";

/** All that it takes to read, write and convert a field, worked out once. */
export interface PreparedField {
  readonly name: string;
  /** How errors name the field. */
  readonly path: string;
  readonly kind: WireKind;
  readonly format: Format | undefined;
  readonly enumeration: AnyEnumeration | undefined;
  readonly label: "list" | "map" | undefined;
  readonly oneof: string | undefined;
  /** What stands in front of the field on the wire. */
  readonly key: number;
  /** The items of a list of whole numbers share one key. */
  readonly isPacked: boolean;
  /** What one value is when nothing is known of it. */
  readonly unsetValue: unknown;
  /** What the whole field reads as while it isn't set. */
  readonly unset: unknown;
}

/** What the messages of one class have in common. */
export interface Format {
  readonly type: AnyMessageClass;
  /** In the order of the table. */
  readonly fields: PreparedField[];
  readonly byNumber: (PreparedField | undefined)[];
  readonly byName: Map<string, PreparedField>;
}

const UNSET_VALUES = {
  double: 0,
  int32: 0,
  uint32: 0,
  int64: Long.ZERO,
  bool: false,
  string: "",
  message: null,
};

/** The key of a field: its number, and the form of what follows. */
export function keyOf(number: number, kind: WireKind): number {
  const form = kind === "double" ? 1 : kind === "string" || kind === "message" ? 2 : 0;
  return (number << 3) | form;
}

/** The class of a message. One that stands further down is named by a function. */
export function classOf(kind: Kind): AnyMessageClass | undefined {
  if (typeof kind !== "function") return undefined;
  return "decode" in kind ? kind : kind();
}

function prepareField(path: string, name: string, [number, kind, option]: Field): PreparedField {
  const type = classOf(kind);
  const wireKind = type ? "message" : typeof kind === "string" ? kind : "int32";
  const label = typeof option === "string" ? option : undefined;
  const oneof = typeof option === "object" ? option.oneof : undefined;
  const isPacked = label === "list" && keyOf(0, wireKind) === 0;
  const unsetValue = UNSET_VALUES[wireKind];
  return {
    name,
    path,
    kind: wireKind,
    format: type && formatOf(type),
    enumeration: typeof kind === "object" ? kind : undefined,
    label,
    oneof,
    key: keyOf(number, isPacked || label === "map" ? "message" : wireKind),
    isPacked,
    unsetValue,
    unset: label === "list" ? emptyArray : label === "map" ? emptyObject : oneof ? null : unsetValue,
  };
}

const formats = new WeakMap<AnyMessageClass, Format>();

/** Not before a class is first used, so that its table may name classes that stand further down. */
export function formatOf(type: AnyMessageClass): Format {
  const known = formats.get(type);
  if (known) return known;
  const format: Format = { type, fields: [], byNumber: [], byName: new Map() };
  // Ahead of the fields, since messages may hold one another.
  formats.set(type, format);
  for (const [name, entry] of Object.entries(type.fields)) {
    const field = prepareField(`.${type.fullName}.${name}`, name, entry);
    format.fields.push(field);
    format.byNumber[entry[0]] = field;
    format.byName.set(name, field);
  }
  return format;
}
