import { getDeviceLocale } from "./locale";
import { defaultTable } from "./messages";

type Table = Record<string, string>;

/** Texts in other languages than British English. A phone loads only its own. */
const loaders: Record<string, () => Promise<{ default: Table }>> = {
  "en-ie": () => import("./en-ie"),
  "it-it": () => import("./it-it"),
};
const loaded: Record<string, Table> = {};

/** Fetches the texts for the phone's language, where it needs any. */
export async function loadTranslations(locale = getDeviceLocale()): Promise<void> {
  // Screen readers choose their voice by it, and browsers offer no translation.
  document.documentElement.lang = locale;
  const load = loaders[locale];
  if (load && !loaded[locale]) loaded[locale] = (await load()).default;
}

/** The texts for a locale by their ids. */
export const mapTranslations = (locale: string): Table => loaded[locale] ?? defaultTable;

/** The text of an id in the phone's language, else in British English. */
export const getTranslation = (id: string): string =>
  mapTranslations(getDeviceLocale())[id] || defaultTable[id] || "";
