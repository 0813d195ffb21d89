import { DEFAULT_LOCALE } from "./locale";

/** The number with at least two digits before its fraction. */
export const padNumber = (n: number) => {
  const size = Math.abs(n);
  return `${n < 0 ? "-" : ""}${size < 10 ? "0" : ""}${size}`;
};

export const minimumTwoDigits = (n: number, locale = DEFAULT_LOCALE) =>
  n.toLocaleString(locale, { minimumIntegerDigits: 2, useGrouping: false });

/** All values from the first to the last one, both included. */
export function createIncrementalRange(from: number, to: number, step = 0.5): number[] {
  const values: number[] = [];
  for (let value = from; value <= to; value += step) values.push(value);
  return values;
}

/** In whole degrees; 0 for a missing value. */
export const toFarenheit = (celsius?: number | null) =>
  typeof celsius === "number" && !Number.isNaN(celsius) ? Math.round(celsius * 1.8 + 32) : 0;

/** To the nearest half degree. */
export const toCelsius = (fahrenheit: number) => Math.round(((fahrenheit - 32) / 1.8) * 2) / 2;
