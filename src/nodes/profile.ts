import type { ItemProps, ItemState, Node } from "./types";

/** How a kind of node becomes a product or a device. Everything here is a function of the home's nodes alone. */
export interface Profile {
  typeName(node: Node): string;
  sortOrder: number;
  /** The fields that this kind has beside those of every item. What is left unset keeps the common value. */
  decode(node: Node, nodes: readonly Node[]): { props?: ItemProps; state?: ItemState };
  /** The other nodes whose values the item shows. When one of them changes, the item is made again. */
  relevantNodes?(node: Node, nodes: readonly Node[]): (Node | undefined)[];
}

/** What stands first in lists of products and devices. */
export const sortOrders = { HUBS: 0, HEATING: 1, HOTWATER: 2 };
