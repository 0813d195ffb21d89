/*
 * Converts messages to plain objects and back. On the way in, fromObject goes through the fields
 * of a format, sorts out lists and maps, converts single values and calls itself for nested
 * messages. On the way out, toObject follows the chain of set fields through the mirrored steps.
 * In both directions undefined means that a field isn't set, and conversions may replace the plain
 * form of a class.
 */
import Long from "long";
import type { Format, PreparedField } from "./fields";
import { MessageInstance, withValue } from "./instance";
import type { Conversions, ObjectOptions, PlainObject, ScalarKind } from "./message-types";

function toLong(value: unknown): Long {
  if (typeof value === "object" && value !== null) {
    const { low, high } = value as Long;
    return Long.fromBits(low, high);
  }
  // Only a text of digits is parsed directly, which keeps it exact. Anything else passes through a
  // double, so "2.9" gives 2 and "soon" gives 0.
  const isWhole = typeof value === "string" && /^-?\d+$/.test(value);
  return isWhole ? Long.fromString(value) : Long.fromNumber(Number(value));
}

const toScalar: Record<ScalarKind, (value: unknown) => unknown> = {
  double: Number,
  // Cuts off fractions, turns NaN into 0 and wraps at 32 bits: 2 ** 31 becomes -(2 ** 31).
  int32: (value) => Number(value) | 0,
  // Wraps likewise but without a sign: -1 becomes 4294967295.
  uint32: (value) => Number(value) >>> 0,
  int64: toLong,
  bool: Boolean,
  string: String,
};

/** Gives nothing for a name or number that an enumeration doesn't have. */
function valueFromPlain(field: PreparedField, value: unknown, conversions?: Conversions): unknown {
  const { kind, format, enumeration } = field;
  if (enumeration) {
    // A text such as "1" finds a name and not a number, so the next line turns it away.
    const number = typeof value === "string" ? enumeration[value] : value;
    return typeof number === "number" && enumeration[number] !== undefined ? number : undefined;
  }
  if (kind !== "message") return toScalar[kind](value);
  const conversion = conversions?.[(format as Format).type.type];
  // The result still passes through fromObject, so toMessage may give either a plain object or a
  // finished message.
  const object = conversion ? conversion.toMessage(value as never) : value;
  if (typeof object !== "object" || object === null) throw new TypeError(`${field.path}: object expected`);
  return fromObject(format as Format, object as PlainObject, conversions);
}

const mapValues = (values: object, convert: (value: unknown) => unknown) =>
  Object.fromEntries(Object.entries(values).map(([key, value]) => [key, convert(value)]));

function fieldFromPlain(field: PreparedField, value: unknown, conversions?: Conversions): unknown {
  if (!field.label) {
    // Values such as 0, false and an empty text count as set here, whereas a list or map is unset
    // for anything falsy.
    return value === undefined || value === null ? undefined : valueFromPlain(field, value, conversions);
  }
  if (!value) return undefined;
  if (field.label === "map") {
    if (typeof value !== "object") throw new TypeError(`${field.path}: object expected`);
    return mapValues(value, (item) => valueFromPlain(field, item, conversions));
  }
  if (!Array.isArray(value)) throw new TypeError(`${field.path}: array expected`);
  // An item that can't be converted becomes the default, so that the list keeps its length:
  // "LIGHT", "light", 7 gives 1, 0, 0.
  return value.map((item) => valueFromPlain(field, item, conversions) ?? field.unsetValue);
}

export function fromObject(format: Format, object: PlainObject, conversions?: Conversions): MessageInstance {
  // A message of the right class is handed back itself and not copied, so later changes show in
  // both places.
  if (object instanceof MessageInstance && object._format === format) return object;
  const message = new MessageInstance(format);
  for (const field of format.fields) {
    const value = fieldFromPlain(field, object[field.name], conversions);
    if (value !== undefined) message._first = withValue(message._first, field, value);
  }
  return message;
}

function valueToPlain({ kind, enumeration }: PreparedField, value: unknown, options: ObjectOptions): unknown {
  if (enumeration) return options.enums === String ? enumeration[value as number] : value;
  if (kind === "int64" && options.longs) {
    return options.longs === String ? String(value) : (value as Long).toNumber();
  }
  // JSON has no form for NaN and the infinities and would write null.
  if (kind === "double" && options.json && !Number.isFinite(value)) return String(value);
  // A nested message that isn't set arrives here as null when defaults are shown.
  if (kind !== "message" || !value) return value;
  const message = value as MessageInstance;
  const { type } = message._format.type;
  const plain = toObject(message, options);
  // Even an empty set of conversions keeps __type out of nested objects.
  if (!options.conversions) return { ...plain, __type: type };
  const conversion = options.conversions[type];
  return conversion ? conversion.fromMessage(plain) : plain;
}

function fieldToPlain(field: PreparedField, value: unknown, options: ObjectOptions): unknown {
  if (field.label === "list") return (value as unknown[]).map((item) => valueToPlain(field, item, options));
  if (field.label === "map") return mapValues(value as object, (item) => valueToPlain(field, item, options));
  return valueToPlain(field, value, options);
}

/** Lists and maps count by what they hold. */
const isEmpty = ({ label }: PreparedField, value: unknown) =>
  value === undefined || value === null || (label !== undefined && Object.keys(value).length === 0);

function isShownUnset({ label, oneof }: PreparedField, { defaults, arrays, objects }: ObjectOptions) {
  if (oneof) return false;
  return defaults || (label === "list" && arrays) || (label === "map" && objects);
}

export function toObject(message: MessageInstance, options: ObjectOptions): PlainObject {
  const plain: PlainObject = {};
  // Defaults go in first, and the set values then overwrite them.
  for (const field of message._format.fields) {
    if (isShownUnset(field, options)) plain[field.name] = fieldToPlain(field, field.unset, options);
  }
  for (let set = message._first; set; set = set.next) {
    const { field, value } = set;
    if (isEmpty(field, value)) continue;
    try {
      plain[field.name] = fieldToPlain(field, value, options);
    } catch (error) {
      // An error from a nested message is first offered to that message's class, then to each
      // enclosing one, until a class may lack the field. The delete also removes a default that
      // was put in before.
      if (!options.canLack?.(message._format.type.type)) throw error;
      delete plain[field.name];
      continue;
    }
    // If several members are set, the one with the highest number wins, since the chain runs in
    // that order.
    if (field.oneof && options.oneofs) plain[field.oneof] = field.name;
  }
  return plain;
}
