import { createSelector } from "@reduxjs/toolkit";
import { createHomeDecoder } from "@/nodes/home-decoder";
import { productRegistry } from "@/nodes/registries";
import type { ProductItem } from "@/nodes/types";
import { selectAllNodes } from "@/state/nodes/selectors";
import { getProductItemById } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";

const decodeProducts = createHomeDecoder<ProductItem>(productRegistry);

/** The products by their ids, as the nodes stand. */
export const getLiveProducts = createSelector(
  [selectAllNodes],
  (nodes) => new Map(decodeProducts(nodes).map((item) => [item.id, item])),
);

/**
 * A product as its nodes stand. The list of products follows them only after a pause, which is too late for who looks
 * at the controls of this one.
 */
export const getLiveProduct = (state: RootState, props: { id: string }): ProductItem | undefined =>
  getLiveProducts(state).get(props.id) ?? getProductItemById(state, props);
