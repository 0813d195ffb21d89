import { createSelector } from "@reduxjs/toolkit";
import isEqual from "lodash/isEqual";
import { typeNames } from "@/nodes/profile";
import type { ProductItem } from "@/nodes/types";
import { createItemsSelector } from "@/state/items-selector";
import { getProductItemById, getProductItems } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";

// The heating, hot water and valves of a home as lists, and values of one of them by its id.

interface ById {
  id: string;
}

/** Keeps the same array as long as the ids are the same, so that screens aren't drawn again. */
const sameIds = { memoizeOptions: { resultEqualityCheck: isEqual } };

const stateOf = (state: RootState, props: ById) => getProductItemById(state, props)?.state;

/** The minutes of the running boost. */
export const getBoostDuration = (state: RootState, props: ById) => Number(stateOf(state, props)?.boost ?? 0);
export const getMode = (state: RootState, props: ById) => stateOf(state, props)?.mode ?? "OFF";
export const getStatus = (state: RootState, props: ById) => String(stateOf(state, props)?.status ?? "OFF");
export const getIsWorking = (state: RootState, props: ById) =>
  getProductItemById(state, props)?.props?.working === true;

const productsOf = (...types: string[]) =>
  createItemsSelector([getProductItems], (items) => items.filter(({ type }) => types.includes(type)));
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
  zones.filter(({ props }) => props.zone && props.autoBoost?.status),
);
/** Heating and hot water together: all that the receivers at the boiler switch. */
export const getHeatingZones = productsOf(typeNames.HEATING, typeNames.HOT_WATER);

const isOffline = ({ props }: ProductItem) => props.online === false;
export const isAnyZoneOffline = (state: RootState) => getHeatingZones(state).some(isOffline);
/** Also true for a home without zones. */
export const getAllZonesOffline = (state: RootState) => getHeatingZones(state).every(isOffline);

const nameOverrides: string[] = [typeNames.HOT_WATER, typeNames.CAD];

/** Hot water and energy displays go by the name of their type: gives that type, and empty text for all others. */
export function getNameOverride(state: RootState, props: ById): string {
  const type = getProductItemById(state, props)?.type ?? "";
  return nameOverrides.includes(type) ? type : "";
}
