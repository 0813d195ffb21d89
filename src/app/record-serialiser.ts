import { Map as ImmutableMap, Record as ImmutableRecord, isMap, isRecord } from "immutable";

/** A record type as the snapshot needs it: what makes one, and the name under which it travels. */
export interface RecordType {
  (values?: object): object;
  displayName: string;
}

interface Tagged {
  __serializedType__: "ImmutableRecord" | "ImmutableMap";
  __serializedRef__?: string;
  data: Record<string, unknown>;
}

/** Called with the holder of the value, since JSON has already turned an immutable value into a plain one. */
function tag(this: Record<string, unknown>, key: string, value: unknown): unknown {
  const original = this[key];
  if (isRecord(original)) {
    return {
      __serializedType__: "ImmutableRecord",
      __serializedRef__: ImmutableRecord.getDescriptiveName(original),
      data: original.toObject(),
    } satisfies Tagged;
  }
  if (isMap(original)) {
    return { __serializedType__: "ImmutableMap", data: original.toObject() } satisfies Tagged;
  }
  return value;
}

const isTagged = (value: unknown): value is Tagged =>
  typeof value === "object" && value !== null && "__serializedType__" in value;

export const serialise = (value: unknown): string => JSON.stringify(value, tag);

/** Records come back as records of their type, with the defaults of fields that are new since. */
export function deserialise(text: string, types: readonly RecordType[]): unknown {
  return JSON.parse(text, (_, value: unknown) => {
    if (!isTagged(value)) return value;
    if (value.__serializedType__ === "ImmutableMap") return ImmutableMap(value.data);
    return types.find(({ displayName }) => displayName === value.__serializedRef__)?.(value.data) ?? value;
  });
}
