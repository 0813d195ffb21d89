import { createIncrementalRange, toFarenheit, writeNumber } from "@/texts/numbers";

export type TemperatureUnit = "C" | "F";

export const formatValueWithSeparator = (value: string | number = "") => writeNumber(value);

/** A temperature as a text; °F comes in whole degrees. Nothing is shown for a missing value. */
export function formatTemperature(
  celsius: number | undefined,
  unit: TemperatureUnit,
  precision = 2,
  showSymbol = true,
  showUnit = false,
): string {
  if (celsius === undefined) return "";
  // What is rounded to 0 has no minus.
  const rounded = Number(celsius.toFixed(precision)) || 0;
  const value = unit === "C" ? rounded.toFixed(precision) : toFarenheit(celsius);
  return `${formatValueWithSeparator(value)}${showSymbol ? "°" : ""}${showUnit ? unit : ""}`;
}

export const numberHasDecimalPlace = (x: number) => x - Math.floor(x) !== 0;

/** Half degrees with their decimal place, whole ones without. */
export const formatCelsius = (celsius: number | undefined) =>
  formatTemperature(celsius, "C", numberHasDecimalPlace(celsius ?? 0) ? 1 : 0);

/** The values of a temperature picker, in half degrees Celsius or whole degrees Fahrenheit. */
export const valueRange = (minCelsius: number, maxCelsius: number, fahrenheit = false) =>
  fahrenheit
    ? createIncrementalRange(toFarenheit(minCelsius), toFarenheit(maxCelsius + 1) - 1, 1)
    : createIncrementalRange(minCelsius, maxCelsius);

interface ValueLimits {
  minCelsius: number;
  maxCelsius: number;
  farenheit?: boolean;
}

/** The highest value stands first. */
export const buildValues = ({ minCelsius, maxCelsius, farenheit = false }: ValueLimits) =>
  valueRange(minCelsius, maxCelsius, farenheit).reverse();

export const temperatureValues = (minCelsius: number, maxCelsius: number) =>
  valueRange(minCelsius, maxCelsius).map(formatCelsius);
