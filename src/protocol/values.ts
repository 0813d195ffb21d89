import type {
  AnyMessageClass,
  Conversions,
  Enumeration,
  Field,
  Fields,
  MessageClass,
  ObjectOptions,
  OneofOf,
  PlainObject,
} from "./message-types";
import type { RuleAction, RuleTrigger, RuleValue } from "./rules";
import type { Timestamp } from "./shared-types";

type KindValue<K> = K extends typeof Timestamp
  ? number
  : K extends typeof RuleValue | typeof RuleAction | typeof RuleTrigger | (() => AnyMessageClass)
    ? unknown
    : K extends MessageClass<infer F>
      ? MessageValues<F>
      : K extends Enumeration<infer Name>
        ? Name
        : K extends "string"
          ? string
          : K extends "bool"
            ? boolean
            : number;
type FieldValue<D extends Field> = D[2] extends "list"
  ? KindValue<D[1]>[]
  : D[2] extends "map"
    ? Record<string, KindValue<D[1]>>
    : D[1] extends AnyMessageClass
      ? KindValue<D[1]> | null
      : KindValue<D[1]>;
type OneofMember<F extends Fields> = {
  [N in keyof F]: F[N][2] extends { oneof: string } ? N : never;
}[keyof F];

/** A message as the app reads it: names for enumerations, milliseconds for times. */
export type MessageValues<F extends Fields> = {
  [N in Exclude<keyof F, OneofMember<F>>]: FieldValue<F[N]>;
} & { [N in OneofMember<F>]?: FieldValue<F[N]> } & { [O in OneofOf<F[keyof F]>]?: OneofMember<F> };

const unchanged = (object: object) => object;

/** A value of any kind travels as JSON; an empty text stands for none. */
const withJsonValue = {
  fromMessage: ({ value, ...rest }: PlainObject) => ({
    ...rest,
    value: value ? JSON.parse(String(value)) : undefined,
  }),
  toMessage: ({ value, ...rest }: PlainObject) => ({ ...rest, value: JSON.stringify(value) }),
};

/** The member of a rule's value that holds a text, a flag or a number. */
function scalarMemberOf(value: unknown): string {
  if (typeof value !== "number") return typeof value === "boolean" ? "boolValue" : "stringValue";
  return (value | 0) === value ? "intValue" : "doubleValue";
}

const conversions: Conversions = {
  Timestamp: {
    fromMessage: ({ seconds, nanos }) => Number(seconds) * 1000 + Math.floor(Number(nanos) / 1e6),
    toMessage(time: string | number) {
      const milliseconds = new Date(time).getTime();
      const seconds = Math.floor(milliseconds / 1000);
      return { seconds, nanos: (milliseconds - seconds * 1000) * 1e6 };
    },
  },
  Configuration_device_action_generic_v1: withJsonValue,
  FeatureAttributeUpdate: {
    toMessage: withJsonValue.toMessage,
    /** Without its value when that can't be read. */
    fromMessage({ value, ...update }) {
      try {
        return withJsonValue.fromMessage({ value, ...update });
      } catch {
        return update;
      }
    },
  },
  // No limit is given as 0.
  Configuration_device_schedule_weekly_v1: {
    fromMessage: ({ maxNumSetpointsPerDay, ...schedule }) =>
      maxNumSetpointsPerDay ? { ...schedule, maxNumSetpointsPerDay } : schedule,
    toMessage: unchanged,
  },
  // An action or trigger keeps its member under that member's name.
  Action: { fromMessage: ({ actionOneof, ...action }) => action, toMessage: unchanged },
  Trigger: { fromMessage: ({ triggerOneof, ...trigger }) => trigger, toMessage: unchanged },
  Synthetic_configuration_value: {
    fromMessage: ({ value, actions, ...members }) =>
      (actions as unknown[]).length > 0 ? actions : members[String(value)],
    toMessage: (value: unknown) =>
      Array.isArray(value) ? { actions: value } : { [scalarMemberOf(value)]: value },
  },
  Synthetic_configuration_rule_action_modify_change: {
    fromMessage: ({ value, ...change }) => ({
      ...change,
      [Array.isArray(value) ? "actions" : "value"]: value,
    }),
    toMessage: ({ actions, ...change }: PlainObject) => (actions ? { ...change, value: actions } : change),
  },
};

// Senders leave out what equals a default. An attribute that can't be read costs itself, not all that came with it.
const OPTIONS: ObjectOptions = {
  defaults: true,
  oneofs: true,
  enums: String,
  longs: Number,
  conversions,
  canLack: (type) => type.startsWith("Node_feature_"),
};

/** Reads a message, with each value in the form that the same attribute has over HTTP. */
export function readMessage<F extends Fields>(type: MessageClass<F>, bytes: Uint8Array) {
  return type._toObject(type.decode(bytes), OPTIONS) as MessageValues<F>;
}

/** Writes a message from such values; times may be texts. */
export function writeMessage<F extends Fields>(
  type: MessageClass<F>,
  values: { readonly [N in keyof F]?: unknown },
): Uint8Array {
  return type.encode(type.fromObject(values, conversions)).finish();
}
