/*
 * Checks every schema against the protobuf library of Bufbuild. The tables are translated into a
 * file descriptor, from which that library builds its own view of the messages. Each class then
 * writes a filled message for the library to read, and reads one that the library wrote. Both
 * results have to equal the plain object they began with.
 */
import {
  create,
  createFileRegistry,
  type DescMessage,
  fromBinary,
  fromJson,
  type JsonValue,
  type MessageInitShape,
  toBinary,
  toJson,
} from "@bufbuild/protobuf";
import {
  type DescriptorProtoSchema,
  FileDescriptorProtoSchema,
  FieldDescriptorProto_Label as Label,
  FieldDescriptorProto_Type as Type,
} from "@bufbuild/protobuf/wkt";
import { expect, it } from "vitest";
import { classOf } from "./fields";
import type { AnyMessageClass, Field, Kind, PlainObject } from "./message-types";
import { schemas } from "./schemas";

// An independent implementation reads what the app writes, and the app reads what it writes.

const scalarTypes = {
  double: Type.DOUBLE,
  int32: Type.INT32,
  uint32: Type.UINT32,
  int64: Type.INT64,
  bool: Type.BOOL,
  string: Type.STRING,
};

/**
 * Enumerations are described as int32, which has the same bytes, so both sides show them as
 * numbers.
 */
function describeKind(kind: Kind) {
  const type = classOf(kind);
  if (type) return { type: Type.MESSAGE, typeName: `.test.${type.type}` };
  return { type: typeof kind === "string" ? scalarTypes[kind] : Type.INT32 };
}

/** A map is a list of entries on the wire. */
function describeMessage({ type, fields }: AnyMessageClass): MessageInitShape<typeof DescriptorProtoSchema> {
  // Messages are named by their short type in one package, so a class that a field holds has to be
  // among the schemas itself, or its name can't be resolved.
  const entries = Object.entries(fields);
  const field = (name: string, number: number, kind: Kind) => ({ name, number, ...describeKind(kind) });
  const entryName = (name: string) => `${name}Entry`;
  return {
    name: type,
    field: entries.map(([name, [number, kind, label]]) => {
      const described = field(name, number, kind);
      if (label === "map") {
        const typeName = `.test.${type}.${entryName(name)}`;
        return { ...described, label: Label.REPEATED, type: Type.MESSAGE, typeName };
      }
      if (label !== "list") return { ...described, label: Label.OPTIONAL };
      // Has to be stated, since lists in proto2 are not packed by default.
      const packed = typeof kind === "object" || kind === "int32";
      return { ...described, label: Label.REPEATED, options: { packed } };
    }),
    nestedType: entries
      .filter(([, [, , label]]) => label === "map")
      .map(([name, [, kind]]) => ({
        name: entryName(name),
        field: [field("key", 1, "string"), field("value", 2, kind)].map((part) => ({
          ...part,
          label: Label.OPTIONAL,
        })),
        options: { mapEntry: true },
      })),
  };
}

const file = create(FileDescriptorProtoSchema, {
  name: "test.proto",
  package: "test",
  // The only syntax whose fields all tell whether they are set.
  syntax: "proto2",
  messageType: Object.values(schemas).map(describeMessage),
});
const registry = createFileRegistry(file, () => undefined);

/**
 * Values of int64 are texts because that is their form in protobuf's JSON.
 */
const zeros = { double: 0, int32: 0, uint32: 0, int64: "0", bool: false, string: "" };
/**
 * The ends of the 32-bit ranges, a long number that a double can't hold, and a sign that takes two
 * bytes in UTF-8, so that lengths in characters and in bytes differ.
 */
const extremes = {
  double: -20.5,
  int32: -(2 ** 31),
  uint32: 2 ** 32 - 1,
  int64: "-9007199254740993",
  bool: true,
  string: "21 °C",
};

/** A message with every field set, and so are the messages in it, to some depth. */
function fill({ fields }: AnyMessageClass, values: typeof zeros, depth = 2): PlainObject {
  const valueOfKind = (kind: Kind) => {
    const type = classOf(kind);
    // The depth ends the recursion where messages hold one another: below two nested levels they
    // stay empty.
    if (type) return depth > 0 ? fill(type, values, depth - 1) : {};
    if (typeof kind === "string") return values[kind as keyof typeof values];
    // Counts the keys that are numbers and takes the last one: an enumeration of nine names gives
    // 8.
    return values === zeros ? 0 : Object.keys(kind).filter((key) => Number(key) >= 0).length - 1;
  };
  const valueOfField = ([, kind, label]: Field) => {
    const value = valueOfKind(kind);
    if (label === "list") return [value, value];
    return label === "map" ? { "": value, a: value } : value;
  };
  // All members of a oneof are set together, which works because the descriptor doesn't mention
  // oneofs.
  return Object.fromEntries(Object.entries(fields).map(([name, field]) => [name, valueOfField(field)]));
}

it.each(Object.values(schemas))("$type travels both ways", (type) => {
  const description = registry.getMessage(`test.${type.type}`) as DescMessage;
  // The zeros show that a field set to its default is still written and read as set.
  for (const values of [zeros, extremes]) {
    const plain = fill(type, values);
    const written = type.encode(type.fromObject(plain)).finish();
    // Without this option, names with underscores would come back in camel case and not match the
    // table.
    const read = toJson(description, fromBinary(description, written), { useProtoFieldName: true });
    expect(read).toEqual(plain);

    const received = toBinary(description, fromJson(description, plain as JsonValue));
    // These options give the library's form: long numbers as texts and no __type in nested
    // objects.
    expect(type._toObject(type.decode(received), { longs: String, conversions: {} })).toEqual(plain);
  }
});
