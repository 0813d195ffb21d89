import { createSelector } from "@reduxjs/toolkit";
import type { PropsReader, Registry } from "@/nodes/decoder";
import { readDeviceProps } from "@/nodes/device-props";
import { createHomeDecoder } from "@/nodes/home-decoder";
import { deviceRegistry, productRegistry } from "@/nodes/registries";
import type { DeviceItem, ProductItem } from "@/nodes/types";
import type { RootState } from "@/state/root-reducer";
import { selectAllNodes } from "./selectors";

/** The minutes that are left of a boost follow the clock, not the nodes. */
const isBoosting = ({ state }: ProductItem | DeviceItem) => state.boost !== undefined;

function createDecodingSelector<Item extends ProductItem | DeviceItem>(
  registry: Registry,
  readProps?: PropsReader,
) {
  const decode = createHomeDecoder<Item>(registry, readProps);
  let lastTick: number | undefined;
  return createSelector([selectAllNodes, ({ hub }: RootState) => hub.currentTime], (nodes, tick) => {
    const isDue = tick === lastTick ? undefined : isBoosting;
    lastTick = tick;
    return decode(nodes, isDue);
  });
}

/**
 * What the current home's nodes tell of its products. An unchanged product stays the same object. Everybody else asks for
 * `getProductItems`, in which the user's changes show, too.
 */
export const getProductsOfNodes = createDecodingSelector<ProductItem>(productRegistry);
/** The same for its devices, which `getDeviceItems` gives. */
export const getDevicesOfNodes = createDecodingSelector<DeviceItem>(deviceRegistry, readDeviceProps);
