import { nodeClassType } from "@/nodes/features";
import { filterMessages } from "./messages";

/** How often cards read the nodes of which the home tells nothing by itself. */
export const DEFAULT_POLLING_INTERVAL = 60_000;
/** A weaker signal counts as poor. */
export const POOR_CONNECTION_THRESHOLD = 25;
/** The energy display's battery counts as low below this. */
export const CAD_LOW_BATTERY_THRESHOLD = 40;

export const DASHBOARD_QA_SCREEN_NAME = "dashboard-evolution";
export const DASHBOARD_QA_HOME_SELECTOR = "dashboard-evolution.home-selector";

/** The node classes by which the cards tell devices apart. Zones, hot water and valve controls share one. */
export const nodeTypes = {
  HEATING: nodeClassType("thermostat"),
  HOT_WATER: nodeClassType("thermostat"),
  TRV: nodeClassType("trv"),
  HEAT_SAGE: nodeClassType("connected.boiler"),
  HEAT_PUMP: nodeClassType("heatpump"),
  MIXERGY: nodeClassType("hotwatertank"),
  CORVEL_CAMERA: nodeClassType("camera"),
  QUENTA: nodeClassType("audio.quenta"),
  ACTIVE_PLUG: nodeClassType("smartplug"),
  PRODUCT_GROUP: nodeClassType("synthetic.group"),
  WARM_WHITE_LIGHT: nodeClassType("light"),
  TUNABLE_LIGHT: nodeClassType("tunable.light"),
  COLOUR_TUNABLE_LIGHT: nodeClassType("colour.tunable.light"),
  COLOUR_LIGHT: nodeClassType("colour.light"),
  PHILIPS_HUE_LIGHT: nodeClassType("philips.hue.light"),
  PHILIPS_HUE_TUNEABLE_LIGHT: nodeClassType("philips.hue.tunable.light"),
  PHILIPS_HUE_COLOUR_LIGHT: nodeClassType("philips.hue.colour.light"),
  PHILIPS_HUE_COLOUR_TUNEABLE_LIGHT: nodeClassType("philips.hue.colour.tunable.light"),
  SIREN: nodeClassType("siren"),
  MOTION_SENSOR: nodeClassType("motion.sensor"),
  CONTACT_SENSOR: nodeClassType("contact.sensor"),
  LEAK_DETECTOR: nodeClassType("water.leak.detector"),
  EV_CHARGER: nodeClassType("ev.charger"),
  CAD: nodeClassType("cad"),
} as const;

export const LIGHT_TYPES: readonly string[] = [
  nodeTypes.WARM_WHITE_LIGHT,
  nodeTypes.TUNABLE_LIGHT,
  nodeTypes.COLOUR_TUNABLE_LIGHT,
  nodeTypes.COLOUR_LIGHT,
  nodeTypes.PHILIPS_HUE_LIGHT,
  nodeTypes.PHILIPS_HUE_TUNEABLE_LIGHT,
  nodeTypes.PHILIPS_HUE_COLOUR_LIGHT,
  nodeTypes.PHILIPS_HUE_COLOUR_TUNEABLE_LIGHT,
];

/** Valves show through their control, sirens through their light. */
const SHOWN_THROUGH_ANOTHER_NODE: readonly string[] = [nodeTypes.TRV, nodeTypes.SIREN];

/** What gets a card, the first cards first. */
export const SUPPORTED_DEVICE_TYPES = [...new Set<string>(Object.values(nodeTypes))].filter(
  (type) => !SHOWN_THROUGH_ANOTHER_NODE.includes(type),
);
export const NODES_SORT_ORDER: Readonly<Record<string, number>> = Object.fromEntries(
  SUPPORTED_DEVICE_TYPES.map((type, rank) => [type, rank]),
);

/** The sections of the cards. */
export const GroupType = { PRODUCTS: "PRODUCTS" } as const;
export const GROUPS = { [GroupType.PRODUCTS]: { order: 0 } } as const;

export const FilterType = {
  ALL: "ALL",
  HEATING: "HEATING",
  LIGHTS: "LIGHTS",
  PLUGS: "PLUGS",
  EV_CHARGER: "EV_CHARGER",
  SECURITY: "SECURITY",
  MONITORING: "MONITORING",
} as const;

export const NODE_FILTERS = {
  [FilterType.ALL]: {
    order: 0,
    title: filterMessages.all,
    icon: undefined,
    deviceTypes: [...SUPPORTED_DEVICE_TYPES],
  },
  [FilterType.HEATING]: {
    order: 1,
    title: filterMessages.heating,
    icon: "HEATING",
    deviceTypes: [
      nodeTypes.HEATING,
      nodeTypes.MIXERGY,
      nodeTypes.HEAT_PUMP,
      nodeTypes.HOT_WATER,
      nodeTypes.TRV,
    ],
  },
  [FilterType.LIGHTS]: {
    order: 2,
    title: filterMessages.lights,
    icon: "LIGHT",
    deviceTypes: [...LIGHT_TYPES, nodeTypes.PRODUCT_GROUP, nodeTypes.SIREN],
  },
  [FilterType.PLUGS]: {
    order: 3,
    title: filterMessages.plugs,
    icon: "PLUG_UK",
    deviceTypes: [nodeTypes.ACTIVE_PLUG],
  },
  [FilterType.EV_CHARGER]: {
    order: 4,
    title: filterMessages.evCharger,
    icon: "EV_CHARGER",
    deviceTypes: [nodeTypes.EV_CHARGER],
  },
  [FilterType.SECURITY]: {
    order: 5,
    title: filterMessages.security,
    icon: "SHIELD",
    deviceTypes: [nodeTypes.CORVEL_CAMERA, nodeTypes.MOTION_SENSOR, nodeTypes.CONTACT_SENSOR],
  },
  [FilterType.MONITORING]: {
    order: 6,
    title: filterMessages.monitoring,
    icon: "GRAPHS",
    deviceTypes: [nodeTypes.CAD, nodeTypes.LEAK_DETECTOR, nodeTypes.HEAT_SAGE],
  },
} as const;
