import { createSelector } from "@reduxjs/toolkit";
import { typeNames } from "@/nodes/profile";
import type { DeviceItem } from "@/nodes/types";
import { getDeviceById } from "@/state/devices/selectors";
import { createItemsSelector } from "@/state/items-selector";
import type { RootState } from "@/state/root-reducer";
import { getSchedule } from "./schedule-selectors";
import {
  getNameForProduct,
  getProductItemById,
  getProductItems,
  getProductParentId,
  getPropsForProduct,
} from "./selectors";

interface ById {
  id: string;
}
interface ByZone {
  /** The id of the receiver. */
  zone: string;
}
interface ByType {
  type: string;
}

export const getHeatingZones = createItemsSelector([getProductItems], (items) =>
  items.filter(({ type }) => type === typeNames.HEATING),
);
export const getHeatingZoneIds = createItemsSelector([getHeatingZones], (zones) => zones.map(({ id }) => id));
export const getHasHeating = (state: RootState) => getHeatingZones(state).length > 0;
export const hasMultipleZones = (state: RootState) => getHeatingZones(state).length > 1;
/** The name of a heating product, where there are others. */
export const getNameAmongZones = (state: RootState, id: string) =>
  hasMultipleZones(state) ? getNameForProduct(state, { id }) : undefined;
export const getOnlineHeating = createSelector([getHeatingZones], (zones) =>
  zones.filter(({ props }) => props.online),
);
export const getFirstOnlineHeatingProductId = (state: RootState) => getOnlineHeating(state)[0]?.id;

export const getProductsByZone = createItemsSelector(
  [getProductItems, (_: RootState, { zone }: ByZone) => zone],
  (items, zone) => items.filter(({ props }) => props.zone === zone),
);
const findInZone = (state: RootState, { zone, type }: ByZone & ByType) =>
  getProductsByZone(state, { zone }).find((product) => product.type === type);

export const getHeatingProductItemByZoneId = (state: RootState, { id }: ById) =>
  findInZone(state, { zone: id, type: typeNames.HEATING });
export const getSameZoneProductIdByType = (state: RootState, props: ByZone & ByType) =>
  findInZone(state, props)?.id;
export const getSameZoneScheduleByType = (state: RootState, props: ById & ByZone & ByType) =>
  getSchedule(state, { id: getSameZoneProductIdByType(state, props) ?? "" });

export const getIdFromParentByType = (state: RootState, { parent, type }: { parent: string } & ByType) =>
  getProductItems(state).find((product) => product.parent === parent && product.type === type)?.id;

/** The receiver of a heating product. */
export const getBoilerModuleIdFromProductId = (state: RootState, props: ById) =>
  getPropsForProduct(state, props)?.zone ?? getProductParentId(state, props);

const NO_DEVICE: Partial<DeviceItem> = {};

/** The device that a product is part of. */
export const getParentDevice = (state: RootState, props: ById): Partial<DeviceItem> =>
  getDeviceById(state, { id: getProductItemById(state, props)?.parent ?? "" }) ?? NO_DEVICE;

export const getParentHasCapability = (
  state: RootState,
  { id, capabilityName }: ById & { capabilityName: string },
) => getParentDevice(state, { id }).props?.capabilities?.includes(capabilityName) ?? false;
