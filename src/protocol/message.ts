/*
 * Turns tables of fields into message classes. A class is a plain function with its static methods
 * attached, and the messages it makes are all MessageInstance objects that differ in their format.
 * Reading and writing go to the wire module and conversions to the plain-objects module, each
 * given the format or a message that carries it.
 */
import type { Reader, Writer } from "protobufjs";
import protobuf from "protobufjs/minimal.js";
import { type Format, formatOf } from "./fields";
import { addProperty, MessageInstance } from "./instance";
import type {
  AnyMessageClass,
  Conversions,
  Enumeration,
  Fields,
  MessageClass,
  ObjectOptions,
  PlainObject,
} from "./message-types";
import { fromObject, toObject } from "./plain-objects";
import { readMessage, writeFields } from "./wire";

/** Numbers the names from 0. */
export function enumeration<const Names extends readonly string[]>(...names: Names) {
  const numbers = Object.fromEntries(names.map((name, number) => [name, number]));
  // For DARK and LIGHT this gives 0: "DARK", 1: "LIGHT", DARK: 0 and LIGHT: 1.
  return { ...names, ...numbers } as unknown as Enumeration<Names[number]>;
}

/** Marks fields of which one is meant to be set. */
export function oneof<const O extends string, const F extends Fields>(name: O, members: F) {
  // The table that message() sees holds only the members, so the property for the oneof itself has
  // to be made here.
  addProperty(name);
  const marked = Object.entries(members).map(([member, [number, kind]]) => [
    member,
    [number, kind, { oneof: name }],
  ]);
  return Object.fromEntries(marked) as { [N in keyof F]: readonly [F[N][0], F[N][1], { oneof: O }] };
}

/** Makes the class of a message from its full name and the table of its fields. */
export function message<const F extends Fields, N extends object = object>(
  fullName: string,
  table: F,
  nested?: N,
): MessageClass<F> & N {
  const type = fullName.slice(fullName.lastIndexOf(".") + 1);
  for (const name of Object.keys(table)) addProperty(name);

  function construct(properties?: object) {
    // As a constructor that returns an object, this makes new yield the MessageInstance, so
    // instanceof with the class is false. Assigning runs the setters, which put the values into
    // the chain.
    return Object.assign(new MessageInstance(format()), properties);
  }
  const format = (): Format => formatOf(construct as unknown as AnyMessageClass);

  return Object.assign(construct, {
    type,
    fullName,
    fields: table,
    getTypeUrl: () => `type.googleapis.com/${fullName}`,
    fieldByNumber: (number: number) => format().byNumber[number]?.name,
    fieldNumberByName: (name: string) => (Object.hasOwn(table, name) ? table[name]?.[0] : Number.NaN),
    encode: (message: MessageInstance, writer: Writer = protobuf.Writer.create()) =>
      writeFields(writer, message),
    decode(source: Reader | Uint8Array, length?: number) {
      const reader = source instanceof Uint8Array ? new protobuf.Reader(source) : source;
      // Without a length, everything from the reader's position to its end belongs to the message.
      return readMessage(reader, format(), length ?? reader.len - reader.pos);
    },
    fromObject: (object: PlainObject, conversions?: Conversions) => fromObject(format(), object, conversions),
    _toObject: (message: MessageInstance, options: ObjectOptions = {}) => toObject(message, options),
    toObject: (message: MessageInstance, options: ObjectOptions = {}) => ({
      ...toObject(message, options),
      __type: type,
    }),
    ...nested,
  }) as unknown as MessageClass<F> & N;
}
