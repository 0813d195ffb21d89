import { getDeviceLocale } from "./locale";
import { defaultTable } from "./messages";

type Table = Record<string, string>;
type TableLoader = () => Promise<{ default: Table }>;

/** Texts in other languages than British English. A phone loads only its own. */
let loaders: Record<string, TableLoader> = {};
const loaded: Record<string, Table> = {};

/** The app says where the texts of each language are, since they stand with the features that they belong to. */
export function setTranslations(byLocale: Record<string, TableLoader>): void {
  loaders = byLocale;
}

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
