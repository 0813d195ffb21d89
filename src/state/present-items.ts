import { lruMemoize } from "@reduxjs/toolkit";
import { shallowEqual } from "react-redux";
import type { RootState } from "./root-reducer";

/**
 * The items that a selector picks from a list, each as the home holds it now: the lists of products and devices follow
 * the home only after a pause. The result stays the same as long as none of the items has changed.
 */
export function createPresentSelector<Item extends { id: string }, Args extends unknown[]>(
  pick: (state: RootState, ...args: Args) => readonly Item[],
  getById: (state: RootState, props: { id: string }) => Item | undefined,
) {
  const keep = lruMemoize((items: Item[]) => items, { equalityCheck: shallowEqual });
  return (state: RootState, ...args: Args): Item[] =>
    keep(pick(state, ...args).map((item) => getById(state, item) ?? item));
}
