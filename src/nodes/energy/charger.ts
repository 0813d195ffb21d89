/*
 * Tells how an EV charger becomes a device item and a product item. Both profiles share type,
 * order, capabilities and sources, and differ in their props: the device tells its power supply,
 * the product what the charger's own readers give.
 */
import { nodeClass } from "../classes";
import { nodeAndBoundNodes } from "../lookups";
import { type Capability, type Profile, sortOrders, typeNames } from "../profile";
import { readAll } from "../read-all";
import { physicalDeviceReaders } from "../readers";
import { chargerReaders } from "./readers";

export const charger = nodeClass("ev.charger", { productType: "EV_CHARGER", type: typeNames.EV_CHARGER });

const common = {
  typeName: () => charger.TYPE_NAME,
  sortOrder: () => sortOrders.EV_CHARGER,
  capabilities: (): Capability[] => ["DELETE", "INFORMATION", "RENAME"],
  relevantNodes: nodeAndBoundNodes,
};

export const chargerDevice: Profile = {
  ...common,
  // An undefined version doesn't hide the fallback 00000000 that the decoder has already laid
  // below.
  decode: ({ featureAttributes }) => ({
    props: {
      version: physicalDeviceReaders.softwareVersion(featureAttributes),
      power: physicalDeviceReaders.powerSupply(featureAttributes),
    },
  }),
};

export const chargerProduct: Profile = {
  ...common,
  decode: ({ featureAttributes }) => ({
    props: {
      version: physicalDeviceReaders.softwareVersion(featureAttributes),
      ...readAll(chargerReaders, featureAttributes),
    },
  }),
};
