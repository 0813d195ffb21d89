import { nodeClassType, waterHeater } from "./features";
import { type Attributes, deviceManagementReaders, physicalDeviceReaders } from "./readers";
import type { Node } from "./types";

const { productType, supportedFeatures } = deviceManagementReaders;

/** A kind of node: how one is told, and the type of the items made of it. */
export interface NodeClass {
  NODE_TYPE: string;
  TYPE_NAME: string;
  isProfile(node: Node): boolean;
}

/** A node names the features that it supports. One that names none supports those that it reports. */
export function isSupported(feature: { featureName: string; featureType: string }, attributes: Attributes) {
  const names = supportedFeatures(attributes);
  if (names) return names.includes(feature.featureName) || names.includes(feature.featureType);
  return attributes?.some(({ featureType }) => featureType === feature.featureType) ?? false;
}

/** The family of a thermostat's model; nothing for other devices. */
export function thermostatUIModel(attributes: Attributes): string | undefined {
  const model = physicalDeviceReaders.model(attributes) ?? "";
  if (model.startsWith("VRKO001Tstat")) return "QPX2";
  return model.startsWith("QPX") ? model.replace(/^(QPX3)[bcd]$|^(QPX6)b$/, "$1$2") : undefined;
}

export const hub: NodeClass = {
  NODE_TYPE: nodeClassType("hub"),
  TYPE_NAME: "hub",
  isProfile: ({ nodeType, featureAttributes }) =>
    productType(featureAttributes) === "HUB" || nodeType === hub.NODE_TYPE,
};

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
    (nodeType === hotWater.NODE_TYPE && isSupported(waterHeater, featureAttributes)),
};

export const camera: NodeClass = {
  NODE_TYPE: nodeClassType("camera"),
  TYPE_NAME: "corvelcamera",
  isProfile: ({ nodeType, featureAttributes }) =>
    productType(featureAttributes) === "CORVEL_CAMERA" || nodeType === camera.NODE_TYPE,
};
