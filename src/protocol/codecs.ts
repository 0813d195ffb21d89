import Long from "long";
import type { Reader, Writer } from "protobufjs";
import protobuf from "protobufjs/minimal.js";
import type { AnyEnumeration, AnyMessageClass, Conversions, ObjectOptions } from "./message-types";

// In a bundle the library doesn't find it by itself, and 64-bit integers would lose digits.
protobuf.util.Long = Long;
protobuf.configure();

const { emptyArray, emptyObject } = protobuf.util;

/** Writes, reads and converts the values of one kind. */
export interface ValueCodec<T = unknown> {
  wireType: 0 | 1 | 2;
  unset: T;
  write(writer: Writer, value: T): unknown;
  read(reader: Reader): T;
  /** Gives nothing for a value that the kind doesn't have. */
  fromPlain(value: unknown, conversions?: Conversions): T | undefined;
  toPlain(value: T, options: ObjectOptions): unknown;
}

function toLong(value: unknown): Long {
  if (typeof value === "object" && value !== null) {
    const { low, high } = value as Long;
    return Long.fromBits(low, high);
  }
  const isWhole = typeof value === "string" && /^-?\d+$/.test(value);
  return isWhole ? Long.fromString(value) : Long.fromNumber(Number(value));
}

const unchanged = <T>(value: T) => value;

const double: ValueCodec<number> = {
  wireType: 1,
  unset: 0,
  write: (writer, value) => writer.double(value),
  read: (reader) => reader.double(),
  fromPlain: Number,
  toPlain: (value, { json }) => (json && !Number.isFinite(value) ? String(value) : value),
};
const int32: ValueCodec<number> = {
  wireType: 0,
  unset: 0,
  write: (writer, value) => writer.int32(value),
  read: (reader) => reader.int32(),
  fromPlain: (value) => Number(value) | 0,
  toPlain: unchanged,
};
const uint32: ValueCodec<number> = {
  ...int32,
  write: (writer, value) => writer.uint32(value),
  read: (reader) => reader.uint32(),
  fromPlain: (value) => Number(value) >>> 0,
};
const int64: ValueCodec<Long> = {
  wireType: 0,
  unset: Long.ZERO,
  write: (writer, value) => writer.int64(value),
  read: (reader) => reader.int64() as Long,
  fromPlain: toLong,
  toPlain(value, { longs }) {
    if (longs === String) return value.toString();
    return longs === Number ? value.toNumber() : value;
  },
};
const bool: ValueCodec<boolean> = {
  wireType: 0,
  unset: false,
  write: (writer, value) => writer.bool(value),
  read: (reader) => reader.bool(),
  fromPlain: Boolean,
  toPlain: unchanged,
};
const string: ValueCodec<string> = {
  wireType: 2,
  unset: "",
  write: (writer, value) => writer.string(value),
  read: (reader) => reader.string(),
  fromPlain: String,
  toPlain: unchanged,
};
export const scalars = { double, int32, uint32, int64, bool, string };

export function enumerationCodec(table: AnyEnumeration): ValueCodec<number> {
  return {
    ...int32,
    fromPlain(value) {
      const number = typeof value === "string" ? table[value] : value;
      return typeof number === "number" && table[number] !== undefined ? number : undefined;
    },
    toPlain: (value, { enums }) => (enums === String ? table[value] : value),
  };
}

export function messageCodec(type: AnyMessageClass, path: string): ValueCodec<object | null> {
  return {
    wireType: 2,
    unset: null,
    write: (writer, value) => value && type.encode(value, writer.fork()).ldelim(),
    read: (reader) => type.decode(reader, reader.size()),
    fromPlain(value, conversions) {
      const conversion = conversions?.[type.type];
      const object = conversion ? conversion.toMessage(value as never) : value;
      if (typeof object !== "object" || object === null) throw new TypeError(`${path}: object expected`);
      return type.fromObject(object, conversions);
    },
    toPlain(value, options) {
      if (!value) return null;
      if (!options.conversions) return type.toObject(value, options);
      const plain = type._toObject(value, options);
      const conversion = options.conversions[type.type];
      return conversion ? conversion.fromMessage(plain) : plain;
    },
  };
}

/** The same for a whole field, its key on the wire included. */
export interface FieldCodec<T = unknown> {
  unset: T;
  isEmpty(value: T | undefined): boolean;
  /** The option that shows an empty field in a plain object, besides `defaults`. */
  shownWith?: "arrays" | "objects";
  write(writer: Writer, value: T): unknown;
  /** `before` is what the field holds: a list or map grows, all else is replaced. */
  read(reader: Reader, before: T | undefined, wireType: number): T;
  fromPlain(value: unknown, conversions?: Conversions): T | undefined;
  toPlain(value: T, options: ObjectOptions): unknown;
}

type FieldCodecFactory<T = unknown> = (number: number, codec: ValueCodec, path: string) => FieldCodec<T>;

const isAbsent = (value: unknown) => value === undefined || value === null;
const keyOf = (number: number, wireType: number) => (number << 3) | wireType;

export const singleField: FieldCodecFactory = (number, codec) => {
  const key = keyOf(number, codec.wireType);
  return {
    unset: codec.unset,
    isEmpty: isAbsent,
    write: (writer, value) => codec.write(writer.uint32(key), value),
    read: codec.read,
    fromPlain: (value, conversions) => (isAbsent(value) ? undefined : codec.fromPlain(value, conversions)),
    toPlain: codec.toPlain,
  };
};

/** Lists of whole numbers are written packed and read in both forms. */
export const listField: FieldCodecFactory<unknown[]> = (number, codec, path) => {
  const isPacked = codec.wireType === 0;
  const key = keyOf(number, isPacked ? 2 : codec.wireType);
  return {
    unset: emptyArray,
    isEmpty: (items) => !items?.length,
    shownWith: "arrays",
    write(writer, items) {
      if (items.length === 0) return;
      if (isPacked) writer.uint32(key).fork();
      for (const item of items) codec.write(isPacked ? writer : writer.uint32(key), item);
      if (isPacked) writer.ldelim();
    },
    read(reader, items = [], wireType) {
      if (isPacked && wireType === 2) {
        for (const end = reader.size() + reader.pos; reader.pos < end; ) items.push(codec.read(reader));
      } else {
        items.push(codec.read(reader));
      }
      return items;
    },
    fromPlain(items, conversions) {
      if (!items) return undefined;
      if (!Array.isArray(items)) throw new TypeError(`${path}: array expected`);
      return items.map((item) => codec.fromPlain(item, conversions) ?? codec.unset);
    },
    toPlain: (items, options) => items.map((item) => codec.toPlain(item, options)),
  };
};

type ValuesByKey = Record<string, unknown>;

const mapValues = (values: object, convert: (value: unknown) => unknown): ValuesByKey =>
  Object.fromEntries(Object.entries(values).map(([key, value]) => [key, convert(value)]));

export const mapField: FieldCodecFactory<ValuesByKey> = (number, codec, path) => {
  const fieldKey = keyOf(number, 2);
  const valueKey = keyOf(2, codec.wireType);
  return {
    unset: emptyObject as ValuesByKey,
    isEmpty: (values) => Object.keys(values ?? {}).length === 0,
    shownWith: "objects",
    write(writer, values) {
      for (const [key, value] of Object.entries(values)) {
        writer.uint32(fieldKey).fork().uint32(keyOf(1, 2)).string(key).uint32(valueKey);
        codec.write(writer, value);
        writer.ldelim();
      }
    },
    // Without a prototype "__proto__" is a key like any other.
    read(reader, values = Object.create(null)) {
      let key = "";
      let value: unknown;
      for (const end = reader.size() + reader.pos; reader.pos < end; ) {
        const tag = reader.tag();
        if (tag >>> 3 === 1) key = reader.string();
        else if (tag >>> 3 === 2) value = codec.read(reader);
        else reader.skipType(tag & 7, 0, tag >>> 3);
      }
      values[key] = value ?? codec.unset ?? codec.fromPlain({});
      return values;
    },
    fromPlain(values, conversions) {
      if (!values) return undefined;
      if (typeof values !== "object") throw new TypeError(`${path}: object expected`);
      return mapValues(values, (value) => codec.fromPlain(value, conversions));
    },
    toPlain: (values, options) => mapValues(values, (value) => codec.toPlain(value, options)),
  };
};
