import { DEFAULT_LOCALE, getDeviceLocale } from "./locale";

/** The number with at least two digits before its fraction. */
export const padNumber = (n: number) => {
  const size = Math.abs(n);
  return `${n < 0 ? "-" : ""}${size < 10 ? "0" : ""}${size}`;
};

export const minimumTwoDigits = (n: number, locale = DEFAULT_LOCALE) =>
  n.toLocaleString(locale, { minimumIntegerDigits: 2, useGrouping: false });

const POINT = ".";
const COMMA = ",";

/** A phone takes long to load its rules for numbers, and those of English are known. */
const isEnglish = () => getDeviceLocale().startsWith("en");

/** What stands before the fraction in the user's language: a point or a comma. */
export const getDecimalSign = () =>
  isEnglish() ? POINT : (1.5).toLocaleString(getDeviceLocale()).charAt(1) || POINT;
/** What parts the thousands. */
export const getThousandsSign = () => (getDecimalSign() === POINT ? COMMA : POINT);

/** As the user reads it, and types it. */
export const writeNumber = (value: number | string) => String(value).replace(POINT, getDecimalSign());
/** The same with so many decimals. */
export const formatNumber = (value: number, decimals: number) => writeNumber(value.toFixed(decimals));

const NUMBER = /^(-?\d*)([.,]?)(\d*)$/;

/**
 * What the user has typed; nothing for a text that is no plain number. Keyboards go by the phone's region, and may lack the
 * sign of the language, so the other one counts, too, unless it may part the thousands.
 */
export function readNumber(text: string): number | undefined {
  const [, whole, sign, fraction = ""] = NUMBER.exec(text) ?? [];
  const mayPartThousands = sign !== getDecimalSign() && fraction.length === 3;
  return /\d/.test(text) && whole !== undefined && !(sign && mayPartThousands)
    ? Number(`${whole}${POINT}${fraction || 0}`)
    : undefined;
}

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
