/*
 * Turns message instances into protobuf bytes and back. writeFields walks the chain of set fields
 * and readMessage builds such a chain, and both are entered again for messages within messages.
 * The chain is kept in ascending order of field key, which lets reading append in one step as long
 * as fields arrive in order. A message, packed list or map entry narrows the end of the one shared
 * reader while it is read, and has to put the outer end back afterwards.
 */
import type Long from "long";
import type { Reader, Writer } from "protobufjs";
import { type Format, keyOf, type PreparedField } from "./fields";
import { MessageInstance, type SetField, valueIn, withValue } from "./instance";

// Both directions choose by a switch: a function for each kind, called through its field, takes twice as long.

function writeValue(writer: Writer, kind: PreparedField["kind"], value: unknown): void {
  switch (kind) {
    case "double":
      writer.double(value as number);
      break;
    case "int32":
      writer.int32(value as number);
      break;
    case "uint32":
      writer.uint32(value as number);
      break;
    case "int64":
      writer.int64(value as Long);
      break;
    case "bool":
      writer.bool(value as boolean);
      break;
    case "string":
      writer.string(value as string);
      break;
    case "message":
      // The length of the nested bytes is known only once they are written, so fork sets them
      // apart and ldelim puts the length in front. writeFields hands back the same writer, so
      // ldelim closes this very fork.
      writeFields(writer.fork(), value as MessageInstance).ldelim();
  }
}

/**
 * A packed list shares one key and one length: 5 and 300 in field 1 become the bytes 10, 3, 5,
 * 172, 2. An empty list ends early, or a packed one would still write a key and a length of 0.
 */
function writeItems(writer: Writer, { key, kind, isPacked }: PreparedField, items: unknown[]): void {
  if (items.length === 0) return;
  if (isPacked) writer.uint32(key).fork();
  for (const item of items) {
    if (!isPacked) writer.uint32(key);
    writeValue(writer, kind, item);
  }
  if (isPacked) writer.ldelim();
}

const ENTRY_KEY = keyOf(1, "string");

function writeEntries(writer: Writer, { key, kind }: PreparedField, entries: object): void {
  for (const [name, value] of Object.entries(entries)) {
    writer.uint32(key).fork().uint32(ENTRY_KEY).string(name).uint32(keyOf(2, kind));
    writeValue(writer, kind, value);
    writer.ldelim();
  }
}

export function writeFields(writer: Writer, message: MessageInstance): Writer {
  for (let set = message._first; set; set = set.next) {
    const { field, value } = set;
    // Just null and undefined count as unset: a 0, false or empty text that was set is written.
    if (value === undefined || value === null) continue;
    if (field.label === "list") {
      writeItems(writer, field, value as unknown[]);
    } else if (field.label === "map") {
      writeEntries(writer, field, value);
    } else {
      writer.uint32(field.key);
      writeValue(writer, field.kind, value);
    }
  }
  return writer;
}

function readValue(reader: Reader, { kind, format }: PreparedField): unknown {
  switch (kind) {
    case "double":
      return reader.double();
    case "int32":
      return reader.int32();
    case "uint32":
      return reader.uint32();
    case "int64":
      return reader.int64();
    case "bool":
      return reader.bool();
    case "string":
      return reader.string();
    case "message":
      return readMessage(reader, format as Format, reader.size());
  }
}

/** Keeps the reader within the next bytes, and gives the end that it had before. */
function enterBlock(reader: Reader, length: number): number {
  const outerEnd = reader.len;
  const end = reader.pos + length;
  if (end > outerEnd) throw new RangeError("A message runs past the end of the data");
  reader.len = end;
  return outerEnd;
}

/** Lists of whole numbers are read in both forms. */
function readItems(reader: Reader, field: PreparedField, key: number, items: unknown[] = []): unknown[] {
  // The field number has already matched, so a different key means another wire type: one number
  // standing alone, as senders that don't pack write it.
  if (!field.isPacked || key !== field.key) {
    items.push(readValue(reader, field));
    return items;
  }
  const outerEnd = enterBlock(reader, reader.size());
  while (reader.pos < reader.len) items.push(readValue(reader, field));
  reader.len = outerEnd;
  return items;
}

// Without a prototype "__proto__" is a key like any other.
function readEntry(reader: Reader, field: PreparedField, entries = Object.create(null)): object {
  const outerEnd = enterBlock(reader, reader.size());
  let name = "";
  let value: unknown;
  while (reader.pos < reader.len) {
    const key = reader.tag();
    if (key >>> 3 === 1) name = reader.string();
    else if (key >>> 3 === 2) value = readValue(reader, field);
    else reader.skipType(key & 7, 0, key >>> 3);
  }
  reader.len = outerEnd;
  // Either half of an entry may be left out: the name is then an empty text, and the value an
  // empty message or the field's unset value. A name that comes twice keeps its last value.
  entries[name] = value ?? (field.format ? new MessageInstance(field.format) : field.unsetValue);
  return entries;
}

/** `before` is what the field holds: a list or map grows, all else is replaced. */
function readField(reader: Reader, field: PreparedField, key: number, before?: unknown): unknown {
  if (!field.label) return readValue(reader, field);
  return field.label === "list"
    ? readItems(reader, field, key, before as unknown[] | undefined)
    : readEntry(reader, field, before as object | undefined);
}

export function readMessage(reader: Reader, format: Format, length: number): MessageInstance {
  const outerEnd = enterBlock(reader, length);
  let first: SetField | undefined;
  let last: SetField | undefined;
  while (reader.pos < reader.len) {
    const key = reader.tag();
    const field = format.byNumber[key >>> 3];
    if (!field) {
      reader.skipType(key & 7, 0, key >>> 3);
    } else if (last && last.field.key >= field.key) {
      // A key that isn't above the last one, as in 10, 18, 10 or with each further item of a list,
      // can't be appended and is set within the chain, along with what the field already holds.
      // The variable last stays at the highest key, and its node must remain in the chain, since
      // the next append hangs on it.
      first = withValue(first, field, readField(reader, field, key, valueIn(first, field)));
    } else {
      const set: SetField = { field, value: readField(reader, field, key), next: undefined };
      if (last) last.next = set;
      else first = set;
      last = set;
    }
  }
  reader.len = outerEnd;
  return new MessageInstance(format, first);
}
