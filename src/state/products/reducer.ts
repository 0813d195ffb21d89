import { createReducer, isAnyOf } from "@reduxjs/toolkit";
import type { ProductItem } from "@/nodes/types";
import { receiveNodesData, receiveNodesSuccess } from "@/state/hub/actions";

export interface ProductsState {
  productItems: ProductItem[];
  /** Whether the products have been read at least once. */
  isLoaded: boolean;
  /** When they were read last. */
  loadedAt?: number;
}

export const initialState: ProductsState = { productItems: [], isLoaded: false };

export const products = createReducer(initialState, (builder) => {
  builder.addMatcher(isAnyOf(receiveNodesData, receiveNodesSuccess), (state, { payload }) => {
    if (!payload.products) return;
    state.productItems = payload.products;
    state.isLoaded = true;
    state.loadedAt = payload.loadedAt ?? state.loadedAt;
  });
});
