import type { ComponentType } from "react";
import { screenIds } from "./screen-ids";
import type { ScreenOptions } from "./stack-host";

// biome-ignore lint/suspicious/noExplicitAny: each screen has props of its own
export type Screen = ComponentType<any> & { options?: ScreenOptions };
export type ScreenLoader = () => Promise<Screen>;

interface ScreenEntry {
  /**
   * Whether a link from outside may open the screen. It may, except where it would lead round a sign-in or the lock, or
   * to a screen that only shows what it is given.
   */
  isOpenToLinks: boolean;
  /** Fetches the code of the screen, when it is first shown. */
  load: ScreenLoader;
}

/** The screens of one feature, by the names of their ids. */
export type ScreenList = { [Name in keyof typeof screenIds]?: ScreenEntry };

/** What `screens.ts` in a feature's folder exports. */
export const defineScreens = (list: ScreenList): ScreenList => list;

/** Every screen of the app by its id. The features' own lists fill it when the app starts. */
export const screens = new Map<string, ScreenLoader>();

const openToLinks = new Set<string>();
export const isOpenToLinks = (id: string): boolean => openToLinks.has(id);

export function registerScreens(lists: readonly ScreenList[]): void {
  const entries = lists.flatMap((list) => Object.entries(list) as [keyof ScreenList, ScreenEntry][]);
  const built = new Set<string>();
  for (const [name, entry] of entries) {
    if (built.has(name)) throw new Error(`Two features bring the screen ${name}`);
    built.add(name);
    const id = screenIds[name];
    screens.set(id, entry.load);
    if (entry.isOpenToLinks) openToLinks.add(id);
  }
}
