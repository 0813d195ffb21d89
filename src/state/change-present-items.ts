import { isAnyOf, type UnknownAction } from "@reduxjs/toolkit";
import { disableSecurityLiteForDevice, modifyDeviceState } from "./devices/actions";
import { getDeviceById } from "./devices/selectors";
import { getCurrentHomeId } from "./homes/selectors";
import {
  modifyProductState,
  requestChangeProductMode,
  setBoostHeatingTakeEvery,
  stopBoostHeatingTakeEvery,
} from "./products/actions";
import { getProductItemById } from "./products/selectors";
import type { RootState } from "./root-reducer";

type RootReducer = (state: RootState | undefined, action: UnknownAction) => RootState;

const isProductChange = isAnyOf(
  modifyProductState,
  requestChangeProductMode,
  setBoostHeatingTakeEvery,
  stopBoostHeatingTakeEvery,
);

const put = <Item extends { id: string }>(items: Item[], present: Item | undefined) =>
  present ? items.map((item) => (item.id === present.id ? present : item)) : items;

function bringProduct(state: RootState, id: string): RootState {
  const homeId = getCurrentHomeId(state);
  const home = state.homes.state[homeId];
  if (!home) return state;
  const productItems = put(home.products.productItems, getProductItemById(state, { id }));
  const changed = { ...home, products: { ...home.products, productItems } };
  return { ...state, homes: { ...state.homes, state: { ...state.homes.state, [homeId]: changed } } };
}

function bringDevice(state: RootState, id: string): RootState {
  const deviceItems = put(state.devices.deviceItems, getDeviceById(state, { id }));
  return { ...state, devices: { ...state.devices, deviceItems } };
}

function bringChangedItem(state: RootState, action: UnknownAction): RootState {
  if (isProductChange(action)) return bringProduct(state, action.payload.productId);
  if (modifyDeviceState.match(action)) return bringDevice(state, action.payload.deviceId);
  return disableSecurityLiteForDevice.match(action) ? bringDevice(state, action.payload.id) : state;
}

/**
 * The user changes what the home holds now. The lists, which keep the change while it is under way, may not have heard
 * of that yet.
 */
export const changePresentItems =
  (reduce: RootReducer): RootReducer =>
  (before, action) =>
    reduce(before && bringChangedItem(before, action), action);
