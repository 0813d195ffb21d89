import { createReducer, isAnyOf } from "@reduxjs/toolkit";
import type { ProductItem } from "@/nodes/types";
import { pollEVChargerStatusReceived } from "@/state/ev-charger/actions";
import { isOutOfReach } from "@/state/ev-charger/statuses";
import { receiveNodesData, receiveNodesFailure, receiveNodesSuccess } from "@/state/hub/actions";
import * as actions from "./actions";
import { changeMode, modifyState, startBoost, stopBoost } from "./changes";

export interface ProductsState {
  productItems: ProductItem[];
  /** Products that were read by themselves, with what their nodes told before. They hold until the nodes tell more. */
  singleReads: Record<string, { product: ProductItem; before?: ProductItem }>;
  isFetching: boolean;
  /** Whether the last read has failed. */
  hasError: boolean;
  /** Whether the products have been read at least once. */
  isLoaded: boolean;
  /** When they were read last over HTTP. */
  loadedAt?: number;
  /** Products as they were before their last change, to undo it. Kept by kind of change, and by kind and product. */
  previous: Record<string, [productId: string, product: ProductItem]>;
  /** The products that are being saved, and those that are being switched. */
  saving: string[];
  toggling: string[];
}

export const initialState: ProductsState = {
  productItems: [],
  singleReads: {},
  isFetching: false,
  hasError: false,
  isLoaded: false,
  previous: {},
  saving: [],
  toggling: [],
};

/** What the last run left, without what it was doing. */
export const settleProducts = ({ productItems, isLoaded, loadedAt }: ProductsState): ProductsState => ({
  ...initialState,
  productItems,
  isLoaded,
  loadedAt,
});

const findPlace = ({ productItems }: ProductsState, id: string) =>
  productItems.findIndex((product) => product.id === id);

/** Changes a product for as long as the home hasn't told what it holds now. */
const undoable =
  <Payload extends { productId: string }>(change: (product: ProductItem, payload: Payload) => ProductItem) =>
  (state: ProductsState, { type, payload }: { type: string; payload: Payload }) => {
    const { productId } = payload;
    const place = findPlace(state, productId);
    const product = state.productItems[place];
    if (!product) return;
    for (const key of [type, `${type} ${productId}`]) state.previous[key] = [productId, product];
    state.productItems[place] = { ...change(product, payload), isUpdating: true };
  };

const without = (ids: readonly string[], id: string) => ids.filter((other) => other !== id);

export const products = createReducer(initialState, (builder) => {
  const startBoostOf = undoable(startBoost);
  builder
    .addCase(actions.setBoostHeatingTakeEvery, (state, action) => {
      if (findPlace(state, action.payload.productId) < 0) return;
      startBoostOf(state, action);
      state.loadedAt = action.payload.loadedAt ?? state.loadedAt;
    })
    .addCase(actions.stopBoostHeatingTakeEvery, undoable(stopBoost))
    .addCase(actions.requestChangeProductMode, undoable(changeMode))
    .addCase(actions.modifyProductState, undoable(modifyState))
    .addCase(actions.undoProductChange, (state, { payload: { actionType, productId } }) => {
      const [id = "", product] = state.previous[productId ? `${actionType} ${productId}` : actionType] ?? [];
      const place = findPlace(state, id);
      // What the home has told since is newer than what was before the change.
      if (product && state.productItems[place]?.isUpdating) state.productItems[place] = product;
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
    .addCase(receiveNodesFailure, (state) => {
      state.isFetching = false;
      state.hasError = true;
    })
    .addMatcher(
      isAnyOf(actions.getProductSuccess, pollEVChargerStatusReceived),
      (state, { payload, meta }) => {
        // The app's own word for a charger that can't be asked isn't what the home holds.
        if (isOutOfReach(payload.props.status)) return;
        state.singleReads[payload.id] = { product: payload, before: meta.before };
        const place = findPlace(state, payload.id);
        if (place < 0) state.productItems.push(payload);
        else state.productItems[place] = payload;
      },
    )
    .addMatcher(isAnyOf(receiveNodesData, receiveNodesSuccess), (state, { payload }) => {
      if (!payload.products) return;
      state.productItems = payload.products;
      state.isFetching = false;
      state.hasError = false;
      state.isLoaded = true;
      state.loadedAt = payload.loadedAt ?? state.loadedAt;
    });
});
