import { createSelector } from "@reduxjs/toolkit";
import isEqual from "lodash/isEqual";
import type { AutoBoost } from "@/nodes/heating/auto-boost";
import { typeNames } from "@/nodes/profile";
import type { ProductItem } from "@/nodes/types";
import { createPresentSelector } from "@/state/present-items";
import { getProductItemById, getProductItems } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";

// What a home has to heat with, and what one of these products tells by its id.

interface ById {
  id: string;
}

/** Stays the same list while only the products themselves change. */
const sameIds = { memoizeOptions: { resultEqualityCheck: isEqual } };

const stateOf = (state: RootState, props: ById) => getProductItemById(state, props)?.state;

/** The minutes of the running boost. */
export const getBoostDuration = (state: RootState, props: ById) => Number(stateOf(state, props)?.boost ?? 0);
export const getMode = (state: RootState, props: ById) => stateOf(state, props)?.mode ?? "OFF";
export const getStatus = (state: RootState, props: ById) => String(stateOf(state, props)?.status ?? "OFF");
export const getIsWorking = (state: RootState, props: ById) =>
  getProductItemById(state, props)?.props?.working === true;

const productsOf = (...types: string[]) =>
  createPresentSelector(
    createSelector([getProductItems], (items) => items.filter(({ type }) => types.includes(type))),
    getProductItemById,
  );
const idsOf = (getItems: (state: RootState) => ProductItem[]) =>
  createSelector([getItems], (items) => items.map(({ id }) => id), sameIds);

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

const isOffline = ({ props }: ProductItem) => props.online === false;
export const isAnyZoneOffline = (state: RootState) => getHeatingZones(state).some(isOffline);
/** Also of a home without zones. */
export const getAllZonesOffline = (state: RootState) => getHeatingZones(state).every(isOffline);

const nameOverrides: string[] = [typeNames.HOT_WATER, typeNames.CAD];

/** The type whose name stands in place of the product's own; empty for most products. */
export function getNameOverride(state: RootState, props: ById): string {
  const type = getProductItemById(state, props)?.type ?? "";
  return nameOverrides.includes(type) ? type : "";
}
