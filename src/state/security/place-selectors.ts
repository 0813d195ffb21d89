import { createSelector } from "@reduxjs/toolkit";
import { typeNames } from "@/nodes/profile";
import type { ItemState } from "@/nodes/types";
import { getDeviceType } from "@/state/devices/field-selectors";
import { createDeviceStateSelector, getDeviceItems } from "@/state/devices/selectors";
import { getProductItems, getProductParentId, productState } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";

interface ById {
  id: string;
}

/** The place that a product guards; empty text for none. */
export const getSecurityZone = productState("securityZone", "");
/** The same of a device without a product. */
export const getDeviceSecurityZone = createDeviceStateSelector("securityZone", "");

const namesOf = (items: readonly { state: ItemState }[]) => [
  ...new Set(items.flatMap(({ state }) => (state.securityZone ? [String(state.securityZone)] : []))),
];
/** The places that the home's products guard. */
export const getLocations = createSelector([getProductItems], namesOf);
/** The places of its sirens, which are no products. */
export const getDeviceLocations = createSelector([getDeviceItems], (items) =>
  namesOf(items.filter(({ type }) => type === typeNames.SIREN)),
);

/** Whether a light is part of a siren. */
export const getIsSirenLight = (state: RootState, props: ById) =>
  getDeviceType(state, { id: getProductParentId(state, props) ?? "" }) === typeNames.SIREN;
/** The product that a siren's light is; nothing for a siren without one. */
export const getSirenLightId = (state: RootState, { id }: ById) =>
  getProductItems(state).find(
    ({ parent }) => parent === id && getDeviceType(state, { id }) === typeNames.SIREN,
  )?.id;
