export type Bytes = Uint8Array<ArrayBuffer>;

export const toBytes = (text: string): Bytes => new TextEncoder().encode(text);

const withoutPadding = (bytes: Uint8Array) =>
  bytes.subarray(0, bytes.findLastIndex((byte) => byte !== 0) + 1);

/** The text without the zero bytes at its end. */
export const toText = (bytes: Uint8Array): string => new TextDecoder().decode(withoutPadding(bytes));

/** Each byte in two hexadecimal digits. */
export const toHex = (bytes: Iterable<number>, separator = ","): string =>
  Array.from(bytes, (byte) => byte.toString(16).padStart(2, "0")).join(separator);

export const join = (...parts: Iterable<number>[]): Bytes =>
  Uint8Array.from(parts.flatMap((part) => [...part]));
