import { getDeviceLocale } from "@/texts/locale";

export type TemperatureUnit = "C" | "F";

const decimalSeparator = (1.5).toLocaleString(getDeviceLocale()).charAt(1);

const toFarenheit = (celsius: number) => Math.round(celsius * 1.8 + 32);

/** A temperature with its degree sign; °F comes in whole degrees. Nothing is shown for a missing value or 0. */
export function formatTemperature(celsius: number | undefined, unit: TemperatureUnit, precision = 2): string {
  if (!celsius) return "";
  const value = unit === "C" ? celsius.toFixed(precision) : String(toFarenheit(celsius));
  return `${value.replace(".", decimalSeparator)}°`;
}

/** Half degrees with their decimal place, whole ones without. */
export const formatCelsius = (celsius: number | undefined) =>
  formatTemperature(celsius, "C", Number.isInteger(celsius) ? 0 : 1);
