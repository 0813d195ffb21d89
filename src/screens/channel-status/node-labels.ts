/*
 * Turns the technical names of products, features and nodes into icons and short labels for the
 * channel status screen.
 */
import type { IconType } from "@/icons/glyphs";
import { schemaType } from "@/nodes/features";

const icons: Record<string, IconType> = {
  ACTIONS: "ACTIONS",
  ACTIVE_PLUG: "PLUG_EU",
  HEAT_SAGE: "HEAT_SAGE",
  BOILER_MODULE: "BOILER_MODULE_ZDW2",
  CONTACT_SENSOR: "DOOR_SENSOR",
  DAYLIGHT_SD: "SUNRISE",
  GROUP: "GROUP_CONTROL",
  HEATING: "HEATING",
  CORVEL_CAMERA: "CAMERA",
  HOT_WATER: "HOT_WATER",
  HUB: "HUB_TAVIK2",
  LEAK_DETECTOR: "LEAK_SENSOR",
  LIGHT: "LIGHT",
  MIMIC_MODE: "MIMIC",
  MOTION_SENSOR: "MOTION_SENSOR",
  PHILIPS_HUE_BRIDGE: "PHILIPS_HUE_BRIDGE",
  PHILIPS_LIGHTS: "LIGHT",
  SCHEDULE: "SCHEDULE",
  QUENTA: "QUENTA",
  QUENTA_SENSOR: "QUENTA",
  SIGNAL_BOOSTER: "SIGNAL_BOOST",
  HVAC_THERMOSTAT: "HVAC",
  TEMPERATURE_SENSOR: "GENERIC_TEMP",
  THERMOSTAT_UI: "THERMOSTAT_QPX3",
  UNKNOWN: "QUESTION",
};

/**
 * A product type that the table lacks gets the question mark, and so does the "-" that stands for
 * a node without one.
 */
export const productIcon = (productType: string): IconType => icons[productType] ?? "QUESTION";

/** The word in the feature's schema path. */
export const featureAsKey = (featureType: string) =>
  /node\.feature\.(.+)\.v1/.exec(featureType)?.[1] ?? featureType;

/**
 * Cuts the schema prefix and the ".json#" ending, which leaves for example "philips.hue.bridge". A
 * type without these parts, such as an empty one, comes back unchanged.
 */
export const shortNodeType = (nodeType: string) =>
  nodeType.replace(schemaType("node.class."), "").replace(".json#", "");
