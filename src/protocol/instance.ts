import type { Format, PreparedField } from "./fields";

/** A field that is set. Those of one message form a chain in the order of their numbers. */
export interface SetField {
  readonly field: PreparedField;
  value: unknown;
  next: SetField | undefined;
}

export function valueIn(chain: SetField | undefined, field: PreparedField): unknown {
  let set = chain;
  while (set && set.field !== field) set = set.next;
  return set?.value;
}

/** Gives the chain with a value in its place. */
export function withValue(chain: SetField | undefined, field: PreparedField, value: unknown): SetField {
  if (!chain || chain.field.key > field.key) return { field, value, next: chain };
  if (chain.field === field) chain.value = value;
  else chain.next = withValue(chain.next, field, value);
  return chain;
}

/**
 * A message of any class. Making an object of a class of its own for each would take a quarter longer to read, so the
 * names of all fields are properties here; one that a message's class doesn't have reads as nothing.
 */
export class MessageInstance {
  declare readonly _format: Format;
  declare _first: SetField | undefined;

  constructor(format: Format, first?: SetField) {
    this._format = format;
    this._first = first;
  }

  get type(): unknown {
    return getProperty(this, "type") ?? this._format.type.type;
  }

  set type(value: unknown) {
    setProperty(this, "type", value);
  }

  fieldByNumber(number: number): string | undefined {
    return this._format.type.fieldByNumber(number);
  }

  toObject(): object {
    return this._format.type.toObject(this, { longs: String, enums: String, json: true });
  }
}

const membersOf = ({ _format }: MessageInstance, oneof: string) =>
  _format.fields.filter((field) => field.oneof === oneof);

/** A oneof reads as the name of its member that is set. */
function getProperty(message: MessageInstance, name: string): unknown {
  const field = message._format.byName.get(name);
  if (field) return valueIn(message._first, field) ?? field.unset;
  return membersOf(message, name).find((member) => (valueIn(message._first, member) ?? null) !== null)?.name;
}

/** Given a name, a oneof clears its other members. */
function setProperty(message: MessageInstance, name: string, value: unknown): void {
  const field = message._format.byName.get(name);
  const cleared = field ? [] : membersOf(message, name).filter((member) => member.name !== value);
  if (field) message._first = withValue(message._first, field, value);
  for (const member of cleared) message._first = withValue(message._first, member, undefined);
}

/** Makes the name of a field or oneof a property of messages. */
export function addProperty(name: string): void {
  if (name in MessageInstance.prototype) return;
  Object.defineProperty(MessageInstance.prototype, name, {
    get(this: MessageInstance) {
      return getProperty(this, name);
    },
    set(this: MessageInstance, value: unknown) {
      setProperty(this, name, value);
    },
  });
}

/** Clears what equals a default in a message and in all that it holds, since ordinary senders leave it out. */
export function leaveOutDefaults(message: unknown): void {
  if (!(message instanceof MessageInstance)) return;
  for (let set = message._first; set; set = set.next) {
    const { field, value } = set;
    if (!field.label && !field.oneof && String(value) === String(field.unset)) set.value = undefined;
    for (const inner of field.label ? Object.values(value ?? {}) : [value]) leaveOutDefaults(inner);
  }
}
