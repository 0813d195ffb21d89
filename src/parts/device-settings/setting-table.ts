import type { ComponentType } from "react";
import type { PlainScreen, PropsOf, ScreenFor } from "@/navigation/screen-props";
import { type Screen, type ScreenLoader, screens } from "@/navigation/screen-table";
import type { RootState } from "@/state/root-reducer";
import type { MessageDescriptor } from "@/texts/messages";
import type { selectors } from "@/theme/theme";
import type { SettingType } from "./setting-types";

// biome-ignore lint/suspicious/noExplicitAny: a page may ask for more than every page gets
export type SettingPage = ComponentType<any>;

interface Offer {
  /** For which devices the setting is there. Without this, for all whose lists name it. */
  isOffered?: (state: RootState, props: { id: string }) => boolean;
}

/** A page that is shown in the common frame. */
interface PageEntry extends Offer {
  /** Heads the page. One without a title draws its own header. */
  title?: MessageDescriptor;
  /** Behind the title, in place of white. */
  headerColor?: (typeof selectors)["white"];
  load: () => Promise<SettingPage>;
  screen?: undefined;
}

type SettingScreen = PlainScreen | ScreenFor<{ id: string }>;

/** A screen of its own. */
type ScreenEntry = {
  [Id in SettingScreen]: Offer & {
    screen: Id;
    /** It lies over the settings. */
    isModal?: boolean;
    /** What the screen is opened with, if that is more than the id of the device. */
    getProps?: (state: RootState, props: { id: string }) => PropsOf<Id>;
  };
}[SettingScreen];

export type SettingEntry = PageEntry | ScreenEntry;
export type SettingList = { [Type in SettingType]?: SettingEntry };

/** What `settings.ts` in a feature's folder exports. */
export const defineSettings = (list: SettingList): SettingList => list;

type ListLoader = () => Promise<SettingList>;

let listLoaders: readonly ListLoader[] = [];
const entries = new Map<string, SettingEntry>();

/** Names the features' lists. They are fetched when the first page of settings opens. */
export function registerSettings(loaders: readonly ListLoader[]): void {
  listLoaders = loaders;
}

export async function loadSettings(): Promise<void> {
  const lists = await Promise.all(listLoaders.map((load) => load()));
  const loaded = new Map<string, SettingEntry>();
  for (const [type, entry] of lists.flatMap((list) => Object.entries(list))) {
    if (loaded.has(type)) throw new Error(`Two features bring the setting ${type}`);
    loaded.set(type, entry);
  }
  for (const [type, entry] of loaded) entries.set(type, entry);
}

/** For screens that show settings: they come together with the features' lists. */
export const withSettings =
  <Shown extends Screen>(load: ScreenLoader<Shown>): ScreenLoader<Shown> =>
  async () => {
    const [screen] = await Promise.all([load(), loadSettings()]);
    return screen;
  };

/** What a setting opens; nothing as long as the app doesn't have it. */
export function findSetting(type: string): SettingEntry | undefined {
  const entry = entries.get(type);
  return entry?.screen && !screens.has(entry.screen) ? undefined : entry;
}

/** Whether a device has the setting, and the app what it opens. */
export function isSettingOffered(state: RootState, { id, item }: { id: string; item: SettingType }): boolean {
  const entry = findSetting(item);
  return entry !== undefined && (entry.isOffered?.(state, { id }) ?? true);
}
