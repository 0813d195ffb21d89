import { createSelector } from "@reduxjs/toolkit";
import type { AutoBoost } from "@/nodes/heating/auto-boost";
import { typeNames } from "@/nodes/profile";
import type { ProductItem } from "@/nodes/types";
import { getProductItems } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { getLiveProduct } from "./live-products";

// What a home has to heat with, and what one of these products tells by its id.

interface ById {
  id: string;
}

const stateOf = (state: RootState, props: ById) => getLiveProduct(state, props)?.state;

/** The minutes of the running boost. */
export const getBoostDuration = (state: RootState, props: ById) => Number(stateOf(state, props)?.boost ?? 0);
export const getMode = (state: RootState, props: ById) => stateOf(state, props)?.mode ?? "OFF";
export const getStatus = (state: RootState, props: ById) => String(stateOf(state, props)?.status ?? "OFF");
export const getIsWorking = (state: RootState, props: ById) =>
  getLiveProduct(state, props)?.props?.working === true;

const productsOf = (...types: string[]) =>
  createSelector([getProductItems], (items) => items.filter(({ type }) => types.includes(type)));
const idsOf = (getItems: (state: RootState) => ProductItem[]) =>
  createSelector([getItems], (items) => items.map(({ id }) => id));

export const getHeatingProducts = productsOf(typeNames.HEATING);
export const getHeatingProductIds = idsOf(getHeatingProducts);
export const getHotWaterProducts = productsOf(typeNames.HOT_WATER);
export const getHotWaterProductIds = idsOf(getHotWaterProducts);
export const getTRVProducts = productsOf(typeNames.TRV_CONTROL);
export const getTRVProductIds = idsOf(getTRVProducts);
/** The zones that radiator valves can turn up. */
export const getTrvCompatibleHeatingZones = createSelector([getHeatingProducts], (zones) =>
  zones.filter(({ props }) => props.zone && (props.autoBoost as Partial<AutoBoost> | undefined)?.status),
);
/** Everything that the receivers of the home switch. */
export const getHeatingZones = productsOf(typeNames.HEATING, typeNames.HOT_WATER);

/** Whoever acts on this can't wait until the list of products has followed the nodes. */
const isOffline = (state: RootState, { id }: ProductItem) =>
  getLiveProduct(state, { id })?.props.online === false;
export const isAnyZoneOffline = (state: RootState) =>
  getHeatingZones(state).some((zone) => isOffline(state, zone));
/** Also of a home without zones. */
export const getAllZonesOffline = (state: RootState) =>
  getHeatingZones(state).every((zone) => isOffline(state, zone));

const nameOverrides: string[] = [typeNames.HOT_WATER, typeNames.CAD];

/** The type whose name stands in place of the product's own; empty for most products. */
export function getNameOverride(state: RootState, props: ById): string {
  const type = getLiveProduct(state, props)?.type ?? "";
  return nameOverrides.includes(type) ? type : "";
}
