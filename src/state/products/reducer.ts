import { createReducer, isAnyOf } from "@reduxjs/toolkit";
import get from "lodash/get";
import { pollEVChargerStatusReceived } from "@/state/ev-charger/actions";
import { isOutOfReach } from "@/state/ev-charger/statuses";
import {
  type ProductRead,
  receiveNodesData,
  receiveNodesFailure,
  receiveNodesSuccess,
} from "@/state/hub/actions";
import * as actions from "./actions";

export interface ProductsState {
  /** What was read of products apart from their nodes. Each shows as long as the nodes tell the same of it. */
  reads: Record<string, ProductRead & { listedAt?: number }>;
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

const isNothing = (value: unknown) => value === undefined || value === null;

/** Whether a value is of the same kind as the one that the nodes tell. */
function isLike(value: unknown, known: unknown): boolean {
  if (isNothing(value) || isNothing(known)) return true;
  if (typeof value !== typeof known || Array.isArray(value) !== Array.isArray(known)) return false;
  if (Array.isArray(value)) {
    const [first] = known as unknown[];
    return value.every((item) => !isNothing(item) && isLike(item, first));
  }
  if (typeof value !== "object") return true;
  return Object.entries(value as object).every(([name, part]) => isLike(part, get(known, [name])));
}

/** What the nodes tell and the platform calls nothing is missing, as it is where the nodes don't tell it. */
function takeLike<Values extends object>(values: Values, known: Values): Values {
  const taken = Object.entries(values).flatMap(([name, value]) => {
    const told = get(known, [name]);
    if (value === null && !isNothing(told)) return [];
    return [[name, isLike(value, told) ? value : told]];
  });
  return Object.fromEntries(taken);
}

/** The read without what no page could show. There, the nodes' own word stays. */
const toRead = ({ product, ...read }: ProductRead): ProductRead => {
  const { told } = read;
  if (!told) return { product, ...read };
  const [props, state] = [takeLike(product.props, told.props), takeLike(product.state, told.state)];
  return { product: { ...takeLike(product, told), props, state }, ...read };
};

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
    .addCase(receiveNodesSuccess, (state, { payload }) => {
      const { products: listed, loadedAt: listedAt = 0 } = payload;
      if (!listed) return;
      const news: ProductRead[] = payload.news ?? listed.map((product) => ({ product }));
      const single = Object.entries(state.reads).filter(([, read]) => read.listedAt === undefined);
      const fresh = news.map((read) => [read.product.id, { ...toRead(read), listedAt }]);
      state.reads = Object.fromEntries([...single, ...fresh]);
    })
    .addCase(receiveNodesData, (state, { payload: { readAt } }) => {
      if (!readAt) return;
      // What the home's nodes lack is gone, unless it has been listed since.
      for (const [id, { listedAt, node }] of Object.entries(state.reads))
        if (listedAt === undefined ? !node : listedAt < readAt) delete state.reads[id];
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
        state.reads[payload.id] = toRead({ product: payload, node: meta.node, told: meta.told });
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
