import { createSelector } from "@reduxjs/toolkit";
import groupBy from "lodash/groupBy";
import { typeNames } from "@/nodes/profile";
import type { DeviceItem, ProductItem } from "@/nodes/types";
import { getDeviceItems } from "@/state/devices/selectors";
import { getProductItems } from "@/state/products/selectors";
import { getSecurityState } from "@/state/security/selectors";
import { compareNames } from "@/texts/compare-names";
import type { MessageDescriptor } from "@/texts/messages";
import { messages } from "./messages";

/** The home holds it as the place of each camera that belongs to the alarm. */
const CAMERAS = "Cameras";
const NOWHERE = "";

interface DeviceSection {
  /** The place that the devices guard. */
  zone: string;
  products: ProductItem[];
}

const isCamera = ({ type }: ProductItem) => type === typeNames.CORVEL_CAMERA;

function findZone(product: ProductItem, devices: readonly DeviceItem[]): string {
  if (isCamera(product)) return CAMERAS;
  const parent = devices.find(({ id }) => id === product.parent);
  return String(product.state.securityZone || parent?.state.securityZone || NOWHERE);
}

/** Cameras come first, and last what guards no place of its own. */
const placeOf = ({ zone }: DeviceSection) => (zone === CAMERAS ? 0 : zone === NOWHERE ? 2 : 1);

/** The alarm's devices and all cameras. A siren shows as its light, where it has one. */
export const getDeviceSections = createSelector(
  [getProductItems, getDeviceItems, getSecurityState],
  (products, devices, alarm): DeviceSection[] => {
    const enlisted = new Set(alarm?.devices);
    const shown = products.filter(
      (product) => isCamera(product) || enlisted.has(product.id) || enlisted.has(product.parent ?? ""),
    );
    const covered = new Set(shown.flatMap(({ id, parent }) => [id, parent]));
    const others = devices.filter(({ id }) => enlisted.has(id) && !covered.has(id));
    const byZone = groupBy([...shown, ...others], (product) => findZone(product, devices));
    return Object.entries(byZone)
      .map(([zone, items]) => ({ zone, products: items }))
      .sort((a, b) => placeOf(a) - placeOf(b) || compareNames(a.zone, b.zone));
  },
);

const zoneMessages: Record<string, MessageDescriptor | undefined> = {
  [CAMERAS]: messages.cameras,
  [NOWHERE]: messages.noZone,
};
/** The user's own name of a place, or ours. */
export const getZoneTitle = (zone: string) => zoneMessages[zone] ?? zone;
