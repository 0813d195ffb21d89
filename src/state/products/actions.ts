import { createAction } from "@reduxjs/toolkit";
import type { HeatingMode } from "@/nodes/heating/heating";
import type { ProductItem } from "@/nodes/types";
import type { ToldBefore } from "@/state/hub/actions";

interface OfProduct {
  productId: string;
}

/** A mode that the user can choose. Boosts are started by themselves. */
export type ChosenMode = Exclude<HeatingMode, "BOOST">;

// Changes that show at once, and can be undone when the home refuses them.

export const setBoostHeatingTakeEvery = createAction<
  OfProduct & { duration: number; target?: number; loadedAt?: number }
>("corvel/products/SET_BOOST_HEATING");

export const stopBoostHeatingTakeEvery = createAction<OfProduct & { currentScheduledStatus?: string }>(
  "corvel/products/STOP_BOOST_HEATING",
);

/** Changes the mode of heating, hot water or a valve. What goes with the mode is looked up. */
export const changeProductMode = createAction<OfProduct & { mode: ChosenMode }>(
  "corvel/products/CHANGE_PRODUCT_MODE",
);

export interface ModeChange extends OfProduct {
  mode: ChosenMode;
  productType: string;
  /** What the user set last by hand. */
  cookieTarget?: number | string;
  defaultTargetTemperature: number;
  /** The event in force. */
  currentSchedule?: { value: Record<string, unknown> };
  isScheduleOverride?: boolean;
}
export const requestChangeProductMode = createAction<ModeChange>(
  "corvel/products/REQUEST_CHANGE_PRODUCT_MODE",
);

export const modifyProductState = createAction<
  OfProduct & { productStateChanges: Partial<ProductItem["state"]> }
>("corvel/products/MODIFY_PRODUCT_STATE");

/** Takes the last change of a kind back: that of the given product, else the last of all. */
export const undoProductChange = createAction(
  "corvel/products/UNDO_PRODUCT_CHANGE",
  (actionType: string, productId?: string) => ({ payload: { actionType, productId } }),
);

export const startProductSaving = createAction<OfProduct>("corvel/products/START_PRODUCT_SAVING");
export const finishProductSaving = createAction<OfProduct>("corvel/products/FINISH_PRODUCT_SAVING");
export const startProductToggling = createAction<OfProduct>("corvel/products/START_PRODUCT_TOGGLING");
export const finishProductToggling = createAction<OfProduct>("corvel/products/FINISH_PRODUCT_TOGGLING");

/** Asks for the products to be read; `getProductsSuccess` follows. */
export const getProducts = createAction("corvel/products/GET_PRODUCTS");
export const getProductsSuccess = createAction("corvel/products/GET_PRODUCTS_SUCCESS");
/** Asks for one product to be read by itself; one of the two others follows. */
export const getProduct = createAction<{ id: string }>("corvel/products/GET_PRODUCT");
export const getProductSuccess = createAction(
  "corvel/products/GET_PRODUCT_SUCCESS",
  (product: ProductItem, before: ToldBefore = {}) => ({ payload: product, meta: before }),
);
export const getProductFail = createAction<string>("corvel/products/GET_PRODUCT_FAIL");
