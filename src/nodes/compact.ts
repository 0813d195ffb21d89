import { isPlainObject } from "@reduxjs/toolkit";

type Fields = Record<string, unknown>;

/** The record without the fields that hold nothing. */
export const compactObject = (record: Fields): Fields =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => value !== undefined && value !== null));

/** The same for the records that are fields of the given one. */
export const compactObjectValues = (record: Fields): Fields =>
  Object.fromEntries(
    Object.entries(record).map(([name, value]) => [
      name,
      isPlainObject(value) ? compactObject(value as Fields) : value,
    ]),
  );
