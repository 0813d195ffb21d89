import type { Reader, Writer } from "protobufjs";
import protobuf from "protobufjs/minimal.js";
import {
  enumerationCodec,
  type FieldCodec,
  listField,
  mapField,
  messageCodec,
  scalars,
  singleField,
  type ValueCodec,
} from "./codecs";
import type {
  Conversions,
  Enumeration,
  Field,
  Fields,
  Kind,
  MessageClass,
  ObjectOptions,
  PlainObject,
} from "./message-types";

/** Numbers the names from 0. */
export function enumeration<const Names extends readonly string[]>(...names: Names) {
  const numbers = Object.fromEntries(names.map((name, number) => [name, number]));
  return { ...names, ...numbers } as unknown as Enumeration<Names[number]>;
}

/** Marks fields of which one is meant to be set. */
export function oneof<const O extends string, const F extends Fields>(name: O, members: F) {
  const marked = Object.entries(members).map(([member, [number, kind]]) => [
    member,
    [number, kind, { oneof: name }],
  ]);
  return Object.fromEntries(marked) as { [N in keyof F]: readonly [F[N][0], F[N][1], { oneof: O }] };
}

interface PreparedField extends FieldCodec {
  name: string;
  /** The field's place among the values of a message. */
  index: number;
  oneof?: string;
}

function codecOf(kind: Kind, path: string) {
  if (typeof kind === "string") return scalars[kind];
  if (typeof kind === "object") return enumerationCodec(kind);
  return messageCodec("decode" in kind ? kind : kind(), path);
}

function fieldCodec(path: string, [number, kind, label]: Field) {
  const make = label === "list" ? listField : label === "map" ? mapField : singleField;
  return make(number, codecOf(kind, path) as ValueCodec, path) as FieldCodec;
}

const oneofOf = ([, , label]: Field) => (typeof label === "object" ? label.oneof : undefined);

function prepareFields(fullName: string, table: Fields) {
  const fields: PreparedField[] = [];
  const byNumber: (PreparedField | undefined)[] = [];
  for (const [name, entry] of Object.entries(table)) {
    const codec = fieldCodec(`.${fullName}.${name}`, entry);
    const oneof = oneofOf(entry);
    const field = { ...codec, name, index: fields.length, oneof, unset: oneof ? null : codec.unset };
    fields.push(field);
    byNumber[entry[0]] = field;
  }
  return { fields, byNumber, ascending: byNumber.filter((field) => field !== undefined) };
}

/** A oneof reads as the name of its member that is set; given a name, it clears the other members. */
function oneofAccessors(table: Fields): PropertyDescriptorMap {
  const accessors: PropertyDescriptorMap = {};
  for (const oneof of new Set(Object.values(table).map(oneofOf))) {
    if (!oneof) continue;
    const members = Object.keys(table).filter((name) => oneofOf(table[name] as Field) === oneof);
    accessors[oneof] = {
      get(this: PlainObject) {
        return members.find((name) => this[name] !== null);
      },
      set(this: PlainObject, chosen: unknown) {
        for (const name of members) if (name !== chosen) this[name] = undefined;
      },
    };
  }
  return accessors;
}

/** The values of a message in the order of its table; nothing where a field isn't set. */
const VALUES = Symbol("values");

/** Makes the class of a message from its full name and the table of its fields. */
export function message<const F extends Fields, N extends object = object>(
  fullName: string,
  table: F,
  nested?: N,
): MessageClass<F> & N {
  const type = fullName.slice(fullName.lastIndexOf(".") + 1);
  const names = Object.keys(table);
  let codecs: ReturnType<typeof prepareFields> | undefined;
  // Not before the first use, so that a table may name classes that stand further down.
  const prepared = () => {
    codecs ??= prepareFields(fullName, table);
    return codecs;
  };

  class TableMessage {
    declare readonly [VALUES]: unknown[];

    constructor(properties?: object) {
      this[VALUES] = new Array(names.length);
      if (properties) Object.assign(this, properties);
    }

    static readonly type = type;
    static readonly fields = table;
    static readonly getTypeUrl = () => `type.googleapis.com/${fullName}`;
    static readonly fieldByNumber = (number: number) => prepared().byNumber[number]?.name;
    static readonly fieldNumberByName = (name: string) => table[name]?.[0] ?? Number.NaN;

    static encode(message: TableMessage, writer = protobuf.Writer.create()): Writer {
      const values = message[VALUES];
      for (const field of prepared().ascending) {
        const value = values[field.index];
        if (value !== undefined && value !== null) field.write(writer, value);
      }
      return writer;
    }

    static decode(source: Reader | Uint8Array, length?: number): TableMessage {
      const { byNumber } = prepared();
      const reader = source instanceof Uint8Array ? new protobuf.Reader(source) : source;
      const outerEnd = reader.len;
      const end = length === undefined ? outerEnd : reader.pos + length;
      if (end > outerEnd) throw new RangeError("A message runs past the end of the data");
      reader.len = end;
      const message = new TableMessage();
      const values = message[VALUES];
      while (reader.pos < end) {
        const key = reader.tag();
        const field = byNumber[key >>> 3];
        if (field) values[field.index] = field.read(reader, values[field.index], key & 7);
        else reader.skipType(key & 7, 0, key >>> 3);
      }
      reader.len = outerEnd;
      return message;
    }

    static fromObject(object: PlainObject, conversions?: Conversions): TableMessage {
      if (object instanceof TableMessage) return object;
      const message = new TableMessage();
      for (const { name, index, fromPlain } of prepared().fields) {
        message[VALUES][index] = fromPlain(object[name], conversions);
      }
      return message;
    }

    static _toObject(message: TableMessage, options: ObjectOptions = {}): PlainObject {
      const plain: PlainObject = {};
      for (const { name, index, oneof, unset, isEmpty, shownWith, toPlain } of prepared().fields) {
        const value = message[VALUES][index];
        if (!isEmpty(value)) {
          plain[name] = toPlain(value, options);
          if (oneof && options.oneofs) plain[oneof] = name;
        } else if (!oneof && (options.defaults || (shownWith && options[shownWith]))) {
          plain[name] = toPlain(unset, options);
        }
      }
      return plain;
    }

    static toObject(message: TableMessage, options?: ObjectOptions): PlainObject {
      return { ...TableMessage._toObject(message, options), __type: type };
    }
  }

  const accessors = names.map((name, index) => [
    name,
    {
      get(this: TableMessage) {
        return this[VALUES][index] ?? prepared().fields[index]?.unset;
      },
      set(this: TableMessage, value: unknown) {
        this[VALUES][index] = value;
      },
    },
  ]);
  Object.defineProperties(TableMessage.prototype, {
    type: { value: type, configurable: true },
    fieldByNumber: { value: TableMessage.fieldByNumber },
    toObject: {
      value(this: TableMessage) {
        return TableMessage.toObject(this, { longs: String, enums: String, json: true });
      },
    },
    ...oneofAccessors(table),
    // Last, since a field may be named "type".
    ...Object.fromEntries(accessors),
  });
  return Object.assign(TableMessage, nested) as unknown as MessageClass<F> & N;
}
