import { capabilities, typeNames } from "@/nodes/profile";
import { bulbTypes, heatingTypes, plugTypes } from "@/nodes/vocabulary";
import {
  getDeviceManufacturer,
  getDeviceModel,
  getDeviceName,
  getDeviceType,
  getIsHueDevice,
  getWhetherDeviceHasCapability,
} from "@/state/devices/field-selectors";
import {
  getIsGroupForProduct,
  getModelForProduct,
  getNameForProduct,
  getTypeForProduct,
  getWhetherProductHasCapability,
} from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";

interface ById {
  id: string;
}

/** A device or product that can't be reached. */
export interface OfflineItem extends ById {
  name: string;
  /** Empty text for what is no longer there. */
  type: string;
  model?: string;
  manufacturer?: string;
  isGroup?: boolean;
  /** Of a light bridge, which goes with all of its lights. */
  isHue?: boolean;
  isRemovable: boolean;
}

export const getOfflineDevice = (state: RootState, { id }: ById): OfflineItem => ({
  id,
  name: getDeviceName(state, { id }),
  type: getDeviceType(state, { id }) ?? "",
  model: getDeviceModel(state, { id }),
  manufacturer: getDeviceManufacturer(state, { id }),
  isHue: getIsHueDevice(state, { id }),
  isRemovable: getWhetherDeviceHasCapability(state, { id, capabilityName: capabilities.DELETE }),
});

export const getOfflineProduct = (state: RootState, { id }: ById): OfflineItem => ({
  id,
  name: getNameForProduct(state, { id }) ?? "",
  type: getTypeForProduct(state, { id }) ?? "",
  model: getModelForProduct(state, { id }),
  isGroup: getIsGroupForProduct(state, { id }),
  isHue: getIsHueDevice(state, { id }),
  isRemovable: getWhetherProductHasCapability(state, { id, capability: capabilities.DELETE }),
});

const is = (type: string) => (other: string) => other === type;

/** The first test that holds gives the name under which reports know a type. */
const trackedTypes: readonly [test: (type: string) => boolean, name: string][] = [
  [(type) => bulbTypes.includes(type), "light"],
  [(type) => plugTypes.includes(type), "plug"],
  [is(typeNames.HOT_WATER), "hotWater"],
  [(type) => heatingTypes.includes(type), "heating"],
  [is(typeNames.MOTION_SENSOR), "motionSensor"],
  [is(typeNames.CONTACT_SENSOR), "contactSensor"],
  [is(typeNames.HEAT_SAGE), "heatsage"],
  [is(typeNames.CAD), "cad"],
];
export const mapDeviceTypeToTrackingType = (type = ""): string | null =>
  trackedTypes.find(([test]) => test(type))?.[1] ?? null;

const WITH_OWN_SCREEN = ["heating", "light", "motionSensor", "contactSensor", "plug"];

/** The screen for which reports take the talk with the support about a device. */
export function getOfflineScreenId(type?: string): string {
  const trackedType = mapDeviceTypeToTrackingType(type);
  return trackedType && WITH_OWN_SCREEN.includes(trackedType) ? `${trackedType}.offline` : "offline";
}
