import type Long from "long";
import type { Reader, Writer } from "protobufjs";

interface ScalarValues {
  double: number;
  int32: number;
  uint32: number;
  int64: Long;
  bool: boolean;
  string: string;
}

export type ScalarKind = keyof ScalarValues;

/** A table of names and numbers that answers both ways. */
export type Enumeration<Name extends string = string> = { readonly [N in Name]: number } & {
  readonly [number: number]: Name;
};
export type AnyEnumeration = Readonly<Record<string | number, string | number>>;

/** What a class offers to those that hold its messages. */
export interface AnyMessageClass {
  new (properties?: never): object;
  readonly type: string;
  /** With its package and the classes that enclose it. */
  readonly fullName: string;
  readonly fields: Fields;
  fieldByNumber(number: number): string | undefined;
  encode(message: object, writer?: Writer): Writer;
  decode(source: Reader | Uint8Array, length?: number): object;
  fromObject(object: object, conversions?: Conversions): object;
  _toObject(message: object, options?: ObjectOptions): PlainObject;
  toObject(message: object, options?: ObjectOptions): PlainObject;
}

/** A class that stands further down is named by a function. */
export type Kind = ScalarKind | AnyEnumeration | AnyMessageClass | (() => AnyMessageClass);
type Label = "list" | "map" | { readonly oneof: string };
export type Field = readonly [number: number, kind: Kind, label?: Label];
export type Fields = Readonly<Record<string, Field>>;

type MessageOf<K> = K extends new (
  properties?: never,
) => infer M
  ? M
  : K extends () => new (properties?: never) => infer M
    ? M
    : never;
type ValueOf<K> = K extends keyof ScalarValues
  ? ScalarValues[K]
  : [MessageOf<K>] extends [never]
    ? number
    : MessageOf<K>;
type FieldValue<K, L> = L extends "list"
  ? ValueOf<K>[]
  : L extends "map"
    ? Record<string, ValueOf<K>>
    : L extends { oneof: string }
      ? ValueOf<K> | null
      : ValueOf<K> | ([MessageOf<K>] extends [never] ? never : null);
export type OneofOf<D> = D extends readonly [number, unknown, { readonly oneof: infer O extends string }]
  ? O
  : never;

interface CommonMembers {
  readonly type: string;
  fieldByNumber(number: number): string | undefined;
  toObject(): PlainObject;
}

/** A field that isn't set reads as its default, a oneof as the name of its member that is set. */
export type Message<F extends Fields> = { -readonly [N in keyof F]: FieldValue<F[N][1], F[N][2]> } & {
  [O in OneofOf<F[keyof F]>]: (keyof F & string) | undefined;
} & Omit<CommonMembers, keyof F>;

export type PlainObject = Record<string, unknown>;

/** In which form a plain object shows values, and what it shows besides the fields that are set. */
export interface ObjectOptions {
  defaults?: boolean;
  arrays?: boolean;
  objects?: boolean;
  oneofs?: boolean;
  enums?: StringConstructor;
  longs?: StringConstructor | NumberConstructor;
  json?: boolean;
  /** With them no object carries its class's name. */
  conversions?: Conversions;
  /** Whether messages of a class, by its short name, leave out a field that can't be converted. Others fail. */
  canLack?: (type: string) => boolean;
}

/** What stands for the messages of some classes in plain objects, by the short name of the class. */
export type Conversions = Readonly<
  Record<string, { fromMessage(message: PlainObject): unknown; toMessage(value: never): object } | undefined>
>;

export interface MessageClass<F extends Fields> {
  new (properties?: Partial<Message<F>>): Message<F>;
  readonly type: string;
  readonly fullName: string;
  readonly fields: F;
  fieldByNumber(number: number): string | undefined;
  fieldNumberByName(name: string): number;
  encode(message: Message<F>, writer?: Writer): Writer;
  decode(source: Reader | Uint8Array, length?: number): Message<F>;
  fromObject(object: { readonly [N in keyof F]?: unknown }, conversions?: Conversions): Message<F>;
  _toObject(message: Message<F>, options?: ObjectOptions): PlainObject;
  toObject(message: Message<F>, options?: ObjectOptions): PlainObject;
  getTypeUrl(): string;
}
