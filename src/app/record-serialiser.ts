import {
  Map as ImmutableMap,
  Record as ImmutableRecord,
  Set as ImmutableSet,
  isList,
  isMap,
  isRecord,
  isSet,
  List,
} from "immutable";
import type { ValueForm } from "./snapshot-text";

/** A record type as the snapshot needs it: what makes one, and the name under which it travels. */
export interface RecordType {
  (values?: object): object;
  displayName: string;
}

interface Tagged {
  __serializedType__: "ImmutableRecord" | keyof typeof collections;
  __serializedRef__?: string;
  data: object;
}

const collections = {
  ImmutableMap: { is: isMap, revive: (data: object) => ImmutableMap(data) },
  ImmutableList: { is: isList, revive: (data: object) => List(data as unknown[]) },
  ImmutableSet: { is: isSet, revive: (data: object) => ImmutableSet(data as unknown[]) },
};
const kinds = Object.keys(collections) as (keyof typeof collections)[];

function tag(original: unknown, value: unknown): unknown {
  if (isRecord(original)) {
    return {
      __serializedType__: "ImmutableRecord",
      __serializedRef__: ImmutableRecord.getDescriptiveName(original),
      data: original.toObject(),
    } satisfies Tagged;
  }
  const kind = kinds.find((name) => collections[name].is(original));
  return kind ? ({ __serializedType__: kind, data: value as object } satisfies Tagged) : value;
}

const isTagged = (value: unknown): value is Tagged =>
  typeof value === "object" && value !== null && "__serializedType__" in value;

/** Records come back as records of their type, with the defaults of fields that are new since. */
function revive(value: unknown, types: readonly RecordType[]): unknown {
  if (!isTagged(value)) return value;
  const { __serializedType__: kind, data } = value;
  if (kind !== "ImmutableRecord") return collections[kind].revive(data);
  const create = types.find(({ displayName }) => displayName === value.__serializedRef__);
  // Nothing else in the app could take the place of the record.
  if (!create) throw new Error(`No record is named ${value.__serializedRef__}`);
  return create(data);
}

/** How records and other immutable values travel. */
export const immutableForm = (types: readonly RecordType[]): ValueForm => ({
  write: tag,
  read: (value) => revive(value, types),
});
