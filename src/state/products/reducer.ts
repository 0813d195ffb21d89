import { createReducer, isAnyOf } from "@reduxjs/toolkit";
import type { Node, ProductItem } from "@/nodes/types";
import { pollEVChargerStatusReceived } from "@/state/ev-charger/actions";
import { isOutOfReach } from "@/state/ev-charger/statuses";
import { receiveNodesData, receiveNodesFailure, receiveNodesSuccess } from "@/state/hub/actions";
import * as actions from "./actions";

/**
 * A product as it was read apart from its node. It shows for as long as the node is what it was when the read began. The
 * platform's own list also knows products that have no node yet.
 */
export interface ProductRead {
  product: ProductItem;
  node?: Node;
  listedAt?: number;
}

export interface ProductsState {
  reads: Record<string, ProductRead>;
  isFetching: boolean;
  /** Whether the last read has failed. */
  hasError: boolean;
  /** Whether the products have been read at least once. */
  isLoaded: boolean;
  /** When they were read last over HTTP. */
  loadedAt?: number;
  /** The products that are being saved, and those that are being switched. */
  saving: string[];
  toggling: string[];
}

export const initialState: ProductsState = {
  reads: {},
  isFetching: false,
  hasError: false,
  isLoaded: false,
  saving: [],
  toggling: [],
};

/** What the last run left, without what it was doing. */
export const settleProducts = ({ loadedAt }: ProductsState): ProductsState => ({ ...initialState, loadedAt });

const without = (ids: readonly string[], id: string) => ids.filter((other) => other !== id);

export const products = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.setBoostHeatingTakeEvery, (state, { payload }) => {
      state.loadedAt = payload.loadedAt ?? state.loadedAt;
    })
    .addCase(actions.startProductSaving, (state, { payload: { productId } }) => {
      state.saving = [...without(state.saving, productId), productId];
    })
    .addCase(actions.finishProductSaving, (state, { payload: { productId } }) => {
      state.saving = without(state.saving, productId);
    })
    .addCase(actions.startProductToggling, (state, { payload: { productId } }) => {
      state.toggling = [...without(state.toggling, productId), productId];
    })
    .addCase(actions.finishProductToggling, (state, { payload: { productId } }) => {
      state.toggling = without(state.toggling, productId);
    })
    .addCase(actions.getProducts, (state) => {
      state.isFetching = true;
    })
    .addCase(receiveNodesSuccess, (state, { payload: { products: listed, loadedAt: listedAt } }) => {
      if (!listed) return;
      const ofNodes = Object.entries(state.reads).filter(([, { node }]) => node);
      state.reads = Object.fromEntries([
        ...listed.map((product) => [product.id, { product, listedAt }]),
        ...ofNodes,
      ]);
    })
    .addCase(receiveNodesData, (state, { payload: { products: told, readAt = 0 } }) => {
      const ids = new Set(told?.map(({ id }) => id));
      for (const [id, { node, listedAt = 0 }] of Object.entries(state.reads))
        if (!node && (ids.has(id) || listedAt < readAt)) delete state.reads[id];
    })
    .addCase(receiveNodesFailure, (state) => {
      state.isFetching = false;
      state.hasError = true;
    })
    .addMatcher(
      isAnyOf(actions.getProductSuccess, pollEVChargerStatusReceived),
      (state, { payload, meta }) => {
        // The app's own word for a charger that can't be asked isn't what the home holds.
        if (isOutOfReach(payload.props.status)) return;
        state.reads[payload.id] = { product: payload, node: meta.node };
      },
    )
    .addMatcher(isAnyOf(receiveNodesData, receiveNodesSuccess), (state, { payload }) => {
      if (!payload.products) return;
      state.isFetching = false;
      state.hasError = false;
      state.isLoaded = true;
      state.loadedAt = payload.loadedAt ?? state.loadedAt;
    });
});
