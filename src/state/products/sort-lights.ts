import partition from "lodash/partition";
import type { ProductItem } from "@/nodes/types";
import { bulbTypes } from "@/nodes/vocabulary";
import { compareNames } from "@/texts/compare-names";

interface Shown {
  name?: string;
  /** What only goes by lights, such as groups of them, stands behind them, kind by kind. */
  kind?: string;
}

/**
 * The home parts lights by their bulbs. Users look for a name, so all lights stand in one alphabet, in the place of the first.
 */
export function sortLights<Item extends { type: string }>(
  items: readonly Item[],
  read: (item: Item) => Shown,
): Item[] {
  const isLight = ({ type }: Item) => bulbTypes.includes(type);
  const [lights, others] = partition(items, isLight);
  const shown = new Map(lights.map((light) => [light, read(light)]));
  const compare = (key: keyof Shown, a: Item, b: Item) =>
    compareNames(shown.get(a)?.[key] ?? "", shown.get(b)?.[key] ?? "");
  lights.sort((a, b) => compare("kind", a, b) || compare("name", a, b));
  return others.toSpliced(items.findIndex(isLight), 0, ...lights);
}

/** Products in their order, with all lights in one alphabet and groups of them behind it. */
export const withLightsByName = (products: readonly ProductItem[]) =>
  sortLights(products, ({ state, isGroup }) => ({ name: state.name, kind: isGroup ? "group" : "" }));
