import { heating, nodeClass } from "../classes";
import { typeNames } from "../profile";
import { deviceManagementReaders, isPresent, linksReaders } from "../readers";
import { findLinkedTo } from "../relationships";
import type { Node } from "../types";

type Nodes = readonly Node[];

/** Holds target, mode and week for one or more radiator valves. It shares its node class with heating zones. */
export const trvControl = {
  TYPE_NAME: typeNames.TRV_CONTROL,
  TRV_GROUP: "TRV_GROUP",
  isProfile: ({ featureAttributes }: Node) =>
    deviceManagementReaders.productType(featureAttributes) === trvControl.TRV_GROUP,
};

// In the links of a control, these names tell its valves from its zone.
export const VALVES = "trvs";
export const ZONE = "trvbm";

/** The control of a radiator valve. */
export const findThermostatNode = (trvId: string, nodes: Nodes) =>
  findLinkedTo(trvId, nodes).find(
    ({ nodeType, featureAttributes }) =>
      nodeType === heating.NODE_TYPE &&
      linksReaders
        .links(featureAttributes)
        ?.some(({ bindingGroupId, boundNode }) => bindingGroupId === VALVES && boundNode === trvId),
  );

const valveClass = nodeClass("trv", { productType: "TRV", type: typeNames.TRV });

/** A radiator valve. Without a control it shows only when it can't be reached. */
export const trv = {
  ...valveClass,
  isProfile: (node: Node, nodes: Nodes) =>
    valveClass.isProfile(node) &&
    (!isPresent(node.featureAttributes) || findThermostatNode(node.id, nodes) !== undefined),
};

/** Takes the orders to calibrate valves. */
export const trvCalibration = nodeClass("synthetic.trv.calibration.controller.device", {
  productType: "TRV_CALIBRATION",
  type: typeNames.TRV_CALIBRATION,
});

export const heatPump = nodeClass("heatpump", { type: typeNames.HEAT_PUMP });
export const hotWaterTank = nodeClass("hotwatertank", { type: typeNames.MIXERGY });
