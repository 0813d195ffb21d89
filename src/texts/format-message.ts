import { IntlMessageFormat } from "intl-messageformat";
import { captureException } from "@/log/crash-reports";
import { getDeviceLocale } from "./locale";
import type { MessageDescriptor, MessageValues } from "./messages";
import { writeNumber } from "./numbers";
import { getTranslation } from "./translations";

const formattingLocale = getDeviceLocale();
const parsed = new Map<string, IntlMessageFormat>();

function parse(pattern: string): IntlMessageFormat {
  let format = parsed.get(pattern);
  if (!format) {
    format = new IntlMessageFormat(pattern, formattingLocale, undefined, { ignoreTag: true });
    parsed.set(pattern, format);
  }
  return format;
}

const PLACES = /\{(\w+)\}/g;
const isFormatted = (pattern: string) => /''|'\{/.test(pattern) || /[{}]/.test(pattern.replace(PLACES, ""));

const PLURAL = /\{(\w+), plural, one \{([^{}']*)\} other \{([^{}']*)\}\}/g;
let plurals: Intl.PluralRules | undefined;

/** Puts the right one of two forms in their place, as far as their number is written without separators. */
const chooseForms = (pattern: string, fields: MessageValues) =>
  pattern.replace(PLURAL, (whole, name: string, one: string, other: string) => {
    const count = fields[name];
    if (!Number.isInteger(count) || Math.abs(Number(count)) > 999) return whole;
    plurals ??= new Intl.PluralRules(formattingLocale);
    return (plurals.select(Number(count)) === "one" ? one : other).replaceAll("#", String(count));
  });

/**
 * Most texts hold nothing but places for names and numbers, and two forms for one and several. The first formatter of a
 * run takes long to make, also when the app starts.
 */
function fillIn(text: string, fields: MessageValues = {}): string | undefined {
  const pattern = chooseForms(text, fields);
  if (isFormatted(pattern)) return undefined;
  let isComplete = true;
  const filled = pattern.replace(PLACES, (_, name: string) => {
    const value = fields[name];
    isComplete &&= typeof value === "string" || typeof value === "number";
    return typeof value === "number" ? writeNumber(value) : String(value);
  });
  return isComplete ? filled : undefined;
}

const isRecord = (value: unknown): value is MessageValues => typeof value === "object" && value !== null;

/** The finished text of a message. A text that can't be formatted is empty and leaves one crash report. */
export function formatMessage(descriptor?: Partial<MessageDescriptor>, values?: MessageValues): string {
  const pattern = getTranslation(descriptor?.id ?? "") || descriptor?.defaultMessage || "";
  const given = descriptor?.values ?? values;
  const fields = isRecord(given?.values) ? given.values : given;
  const filled = fillIn(pattern, fields);
  if (filled !== undefined) return filled;
  try {
    return String(parse(pattern).format(fields as Record<string, string>));
  } catch (error) {
    captureException(error, {
      tags: { captured_by: "utils/formatMessageWithLocale" },
      // The values may be names, numbers and addresses.
      extras: { device_locale: formattingLocale, intl_value: { ...descriptor, values: undefined } },
    });
    return "";
  }
}
