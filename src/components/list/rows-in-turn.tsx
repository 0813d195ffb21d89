import type { ReactNode } from "react";
import { View } from "react-native";
import { useDrawnInTurn } from "./use-drawn-in-turn";

/** As many as fill the tallest phone. */
const FIRST = 14;

interface RowsInTurnProps<Item> {
  items: readonly Item[];
  /** About as high as a row is. What stands below the list is in its place from the beginning. */
  rowHeight: number;
  /** Draws a row. */
  children: (item: Item) => ReactNode;
}

/** A long list on a page that scrolls as a whole: its first rows are there at once, all others soon after. */
export function RowsInTurn<Item>({ items, rowHeight, children }: RowsInTurnProps<Item>) {
  const drawn = useDrawnInTurn(items.length, FIRST);
  return (
    <>
      {items.slice(0, drawn).map(children)}
      {drawn < items.length && <View style={{ height: (items.length - drawn) * rowHeight }} />}
    </>
  );
}
