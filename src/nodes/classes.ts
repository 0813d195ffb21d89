import { nodeClassType } from "./features";
import { type Attributes, deviceManagementReaders, physicalDeviceReaders } from "./readers";
import { isWaterHeaterSupported } from "./support";
import type { Node } from "./types";

const { productType } = deviceManagementReaders;

/** A kind of node: how one is told, and the type of the items made of it. */
export interface NodeClass {
  NODE_TYPE: string;
  TYPE_NAME: string;
  isProfile(node: Node): boolean;
}

/**
 * A kind of node that its node class tells, or the product type that names it. What never becomes a product or device
 * has no type.
 */
export function nodeClass(kind: string, names: { productType?: string; type?: string }): NodeClass {
  const NODE_TYPE = nodeClassType(kind);
  return {
    NODE_TYPE,
    TYPE_NAME: names.type ?? "",
    isProfile: ({ nodeType, featureAttributes }) =>
      nodeType === NODE_TYPE ||
      (names.productType !== undefined && productType(featureAttributes) === names.productType),
  };
}

/** The family of a thermostat's model; nothing for other devices. */
export function thermostatUIModel(attributes: Attributes): string | undefined {
  const model = physicalDeviceReaders.model(attributes) ?? "";
  if (model.startsWith("VRKO001Tstat")) return "QPX2";
  return model.startsWith("QPX") ? model.replace(/^(QPX3)[bcd]$|^(QPX6)b$/, "$1$2") : undefined;
}

export const hub = nodeClass("hub", { productType: "HUB", type: "hub" });

/** The thermostat on the wall. */
export const thermostatUI: NodeClass = {
  NODE_TYPE: nodeClassType("thermostatui"),
  TYPE_NAME: "thermostatui",
  isProfile: ({ nodeType, featureAttributes }) =>
    productType(featureAttributes) === "THERMOSTAT_UI" ||
    nodeType === thermostatUI.NODE_TYPE ||
    thermostatUIModel(featureAttributes) === "QPX1",
};

/** Whether a device is receiver and heating channel at once. */
const isAllInOne = (attributes: Attributes) =>
  productType(attributes) === "HEATING_BOILER_MODULE" ||
  (productType(attributes) === "HVAC_THERMOSTAT" && thermostatUIModel(attributes) === "QPX5");

/** The receiver at the boiler: a heating zone. It shares its node type with the channels. */
export const boilerModule: NodeClass = {
  NODE_TYPE: nodeClassType("thermostat"),
  TYPE_NAME: "boilermodule",
  isProfile: ({ featureAttributes }) =>
    isAllInOne(featureAttributes) ||
    (productType(featureAttributes) === "BOILER_MODULE" && thermostatUIModel(featureAttributes) !== "QPX1"),
};

export const heating: NodeClass = {
  NODE_TYPE: nodeClassType("thermostat"),
  TYPE_NAME: "heating",
  isProfile: ({ nodeType, featureAttributes }) =>
    nodeType === heating.NODE_TYPE &&
    (isAllInOne(featureAttributes) ||
      productType(featureAttributes) === "HEATING" ||
      (productType(featureAttributes) === "BOILER_MODULE" &&
        thermostatUIModel(featureAttributes) === "QPX1")),
};

export const hotWater: NodeClass = {
  NODE_TYPE: nodeClassType("thermostat"),
  TYPE_NAME: "hotwater",
  isProfile: ({ nodeType, featureAttributes }) =>
    productType(featureAttributes) === "HOT_WATER" ||
    (nodeType === hotWater.NODE_TYPE && isWaterHeaterSupported(featureAttributes)),
};

export const camera = nodeClass("camera", { productType: "CORVEL_CAMERA", type: "corvelcamera" });
