import { isPlainObject } from "@reduxjs/toolkit";

type Fields = Record<string, unknown>;

/** The record without its fields that are undefined or null. */
export const compactObject = (record: Fields): Fields =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => value !== undefined && value !== null));

/** Does that to each field that is itself a record, and keeps the other fields. */
export const compactObjectValues = (record: Fields): Fields =>
  Object.fromEntries(
    Object.entries(record).map(([name, value]) => [
      name,
      isPlainObject(value) ? compactObject(value as Fields) : value,
    ]),
  );
