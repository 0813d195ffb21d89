import type { Node, ProductItem } from "./types";

type Nodes = readonly Node[];

/** What a profile tells of a node beside what every item has. A field that is left unset keeps the common value. */
export type Decoded = Partial<Omit<ProductItem, "id" | "type" | "sortOrder">>;

/** How a kind of node becomes a product or a device. Everything here is a function of the home's nodes alone. */
export interface Profile {
  typeName(node: Node): string;
  sortOrder(node: Node, nodes: Nodes): number;
  /** What the item offers, and what settings lists and screens ask it for. */
  capabilities?(node: Node, nodes: Nodes): Capability[];
  /** Returns `undefined` for a node that becomes no item. */
  decode(node: Node, nodes: Nodes): Decoded | undefined;
  /** The ids of the nodes whose values the item shows. When one of them changes, the item is made again. */
  relevantNodes?(node: Node, nodes: Nodes): string[];
  /** What the item tells of the home as a whole. When it becomes another text, the item is made again. */
  homeStatus?(nodes: Nodes): string | undefined;
}

/** What stands first in lists of products and devices. */
export const sortOrders = {
  HUBS: 0,
  HEATING: 1,
  HOTWATER: 2,
  HEAT_SAGE: 3,
  CORVEL_CAMERA: 4,
  ACTIVE_PLUGS: 5,
  PRODUCT_GROUPS: 6,
  WARM_WHITE_LIGHT: 7,
  TUNEABLE_LIGHT: 8,
  COLOUR_TUNEABLE_LIGHT: 9,
  COLOUR_LIGHT: 10,
  MOTION_SENSORS: 11,
  CONTACT_SENSORS: 12,
  SIGNAL_BOOSTER: 13,
  LEAK_DETECTOR: 14,
  KEYPAD: 15,
  SIREN: 16,
  EV_CHARGER: 17,
  OTHER: 18,
  PHILIPS_HUE_BRIDGE: 19,
  PHILIPS_HUE_LIGHTS: 20,
  HEAT_PUMP: 21,
  CAD: 22,
  SMART_METER_GAS: 23,
  SMART_METER_ELECTRICITY: 24,
} as const;

/** The types of products and devices. */
export const typeNames = {
  ACTIVE_PLUG: "activeplug",
  HEAT_SAGE: "heatsage",
  BOILER_MODULE: "boilermodule",
  BULB: "bulb",
  COLOR_TUNEABLE_LIGHT: "colourtuneablelight",
  COLOR_LIGHT: "colourlight",
  CONTACT_SENSOR: "contactsensor",
  HEATING: "heating",
  CORVEL_BUTTON: "corvelbutton",
  CORVEL_CAMERA: "corvelcamera",
  HOT_WATER: "hotwater",
  HUB: "hub",
  HUE_BRIDGE: "philipshuebridge",
  LEAK_SENSOR: "leakdetector",
  MIXERGY: "mixergy",
  MOTION_SENSOR: "motionsensor",
  PRODUCT_GROUP: "productgroup",
  QUENTA: "quenta",
  SIGNAL_BOOSTER: "signalbooster",
  SMART_PLUG: "smartplug",
  THERMOSTAT_UI: "thermostatui",
  TUNEABLE_LIGHT: "tuneablelight",
  WARM_WHITE_LIGHT: "warmwhitelight",
  THERMOSTAT: "thermostat",
  TRV: "trv",
  TRV_CONTROL: "trvcontrol",
  CAD: "cad",
  EV_CHARGER: "evcharger",
  HEAT_PUMP: "heatpump",
  KEYPAD: "keypad",
  SIREN: "siren",
  SMART_METER_ELECTRICITY: "smartmeterelectricity",
  SMART_METER_GAS: "smartmetergas",
  TRV_CALIBRATION: "trv_calibration",
  MIMIC_MODE: "mimic-mode",
  CONTROL_SCHEDULER: "control-scheduler",
} as const;

const CAPABILITIES = [
  "ACTIONS_1",
  "ACTIONS_2",
  "ACTIONS_DAYLIGHT",
  "ACTIONS_MULTI_OUTPUT",
  "BLUE_STATUS_LIGHT",
  "BOOST",
  "CAMERA_DETECTION",
  "CAMERA_DEVICE",
  "CAMERA_SIREN",
  "CAMERA_VIDEO",
  "CHANGE_WIFI",
  "CONTACT_SENSOR",
  "CORVEL2_UPGRADE",
  "DATA_SHARING",
  "DELETE",
  "DELETE_GROUP",
  "DELETE_HUE",
  "EDIT_GROUP",
  "FAST_HEAT",
  "GEOLOCATION",
  "GROUPABLE",
  "HEATING_ALERTS",
  "HEAT_SAGE_FULL",
  "HEAT_SAGE_LITE",
  "HEAT_SAGE_WIFI",
  "HIGH_WATER_USAGE",
  "HOLIDAY_MODE",
  "HOMEKIT",
  "IDENTIFY_DEVICE",
  "INFORMATION",
  "INSTALL_PHILIPS_HUE",
  "MIGRATE_TAVIK1",
  "MIMIC_MODE",
  "MOTION_SENSOR",
  "NOTIFICATIONS",
  "OPTIMUM_START",
  "PARTNER_INFO",
  "PMZ",
  "PRODUCT_GROUP",
  "QPX3B_REPLACEMENT",
  "QPX5_INSTALL",
  "QPX_REPLACEMENT",
  "REBOOT_HUB",
  "RENAME",
  "SCHEDULE",
  "SECURITY_ACTION",
  "SECURITY_DASHBOARD",
  "SECURITY_DEVICE",
  "SECURITY_LITE",
  "SECURITY_LITE_INSTALLED",
  "SECURITY_SOS_ACTION",
  "SECURITY_TOGGLE",
  "SECURITY_TRIGGER",
  "SECURITY_ZONE",
  "TAMPER_DETECTION",
  "TRV_CALIBRATION",
] as const;
export type Capability = (typeof CAPABILITIES)[number];

/** Each capability under its own name. */
export const capabilities = Object.fromEntries(CAPABILITIES.map((name) => [name, name])) as {
  readonly [C in Capability]: C;
};
