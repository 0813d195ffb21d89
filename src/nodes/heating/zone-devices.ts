import { boilerModule, thermostatUI } from "../classes";
import { idsOf } from "../lookups";
import { type Profile, sortOrders } from "../profile";
import { deviceManagementReaders } from "../readers";
import type { Node } from "../types";
import { findBoilerModule } from "./heating-zones";

const describeZone = (zone: Node | undefined) => ({
  props: { zone: zone?.id },
  state: { zoneName: deviceManagementReaders.deviceName(zone?.featureAttributes) },
});

/** The receiver at the boiler. It stands for its zone. */
export const boilerModuleProfile: Profile = {
  typeName: () => boilerModule.TYPE_NAME,
  sortOrder: () => sortOrders.HEATING,
  decode: (node) => describeZone(node),
};

/** The thermostat on the wall. */
export const thermostatUIProfile: Profile = {
  typeName: () => thermostatUI.TYPE_NAME,
  sortOrder: () => sortOrders.HEATING,
  decode: (node, nodes) => describeZone(findBoilerModule(node, nodes)),
  relevantNodes: (node, nodes) => idsOf(node, findBoilerModule(node, nodes)),
};
