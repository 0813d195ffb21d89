import { screenIds } from "./screen-ids";
import type { PlainScreen } from "./screen-props";
import type { ScreenOptions } from "./stack-host";

/** What a screen draws doesn't matter here: to ask for it would go in a circle, as screens open each other. */
// biome-ignore lint/suspicious/noExplicitAny: each screen has props of its own
export type Screen<Props = any> = ((props: Props) => any) & { options?: ScreenOptions };
export type ScreenLoader<Shown extends Screen = Screen> = () => Promise<Shown>;

interface ScreenEntry {
  isOpenToLinks: boolean;
  /** Fetches the code of the screen, when it is first shown. */
  load: ScreenLoader;
}

type ScreenName = keyof typeof screenIds;

/** The screens of one feature, by the names of their ids. */
export type ScreenList = { [Name in ScreenName]?: ScreenEntry };

/** What `screens.ts` in a feature's folder exports. */
export const defineScreens = <List extends ScreenList>(
  list: List & { [Name in Exclude<keyof List, ScreenName>]: never },
): List => list;

/** A link from outside may open the screen. It can't say anything besides. */
export const openToLinks = <Shown extends Screen<object>>(load: ScreenLoader<Shown>) => ({
  isOpenToLinks: true,
  load,
});

/** For a screen that would lead round a sign-in or the lock, or that only shows what it is given. */
export const closedToLinks = <Shown extends Screen>(load: ScreenLoader<Shown>) => ({
  isOpenToLinks: false,
  load,
});

/** Every screen of the app by its id. The features' own lists fill it when the app starts. */
export const screens = new Map<string, ScreenLoader>();

const linkable = new Set<string>();
export const isOpenToLinks = (id: string): id is PlainScreen => linkable.has(id);

/** Takes the screens of each feature. */
export function registerScreens(lists: readonly ScreenList[]): void {
  const built = new Set<string>();
  for (const list of lists) {
    for (const [name, entry] of Object.entries(list) as [ScreenName, ScreenEntry][]) {
      if (built.has(name)) throw new Error(`Two features bring the screen ${name}`);
      built.add(name);
      const id = screenIds[name];
      screens.set(id, entry.load);
      if (entry.isOpenToLinks) linkable.add(id);
    }
  }
}
