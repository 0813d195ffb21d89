import { phoneProfile } from "@/phone/profile";

export const DEFAULT_LOCALE = "en-GB";

const LOCALE_BY_LANGUAGE: Record<string, string> = { en: "en-gb", it: "it-it" };
const LOCALES_USED_AS_NAMED = new Set(["en-ie", "it-it"]);

/** The catalogue's locale for the phone's preferences: the first that is English or Italian. */
export function getDeviceLocale(): string {
  for (const preferred of phoneProfile.get().locales) {
    const tag = preferred.replace("_", "-").toLowerCase();
    const locale = LOCALE_BY_LANGUAGE[tag.split("-")[0] ?? ""];
    if (locale) return LOCALES_USED_AS_NAMED.has(tag) ? tag : locale;
  }
  return DEFAULT_LOCALE;
}

/** The country that the phone's locale stands for, as a code of two capital letters. */
export const getDeviceCountry = () => getDeviceLocale().slice(-2).toUpperCase();
