import { typeNames } from "@/nodes/profile";
import type { IconType } from "./glyphs";

const { ACTIVE_PLUG, CAD, CONTACT_SENSOR, CORVEL_CAMERA, HUB, MOTION_SENSOR, SMART_PLUG } = typeNames;

type Icons = Readonly<Partial<Record<string, IconType>>>;

/** The icon of each plug by the shape of the region's sockets. */
const plugRegions: Icons = { UK: "PLUG_UK", EU: "PLUG_EU" };
const plugTypes: string[] = [ACTIVE_PLUG, SMART_PLUG];

type TypeName = (typeof typeNames)[keyof typeof typeNames];
type TypeWithIcon = Exclude<TypeName, typeof ACTIVE_PLUG | typeof SMART_PLUG>;

/** Products and devices whose icon depends on nothing else. A new type of the home needs its row here. */
const types: Icons = {
  [typeNames.BOILER_MODULE]: "BOILER_MODULE_ZDW2",
  [typeNames.BULB]: "LIGHT",
  [typeNames.CAD]: "CAD",
  [typeNames.COLOR_LIGHT]: "LIGHT",
  [typeNames.COLOR_TUNEABLE_LIGHT]: "LIGHT",
  [typeNames.CONTACT_SENSOR]: "DOOR_SENSOR",
  [typeNames.CONTROL_SCHEDULER]: "SCHEDULE",
  [typeNames.CORVEL_BUTTON]: "ACTIONS",
  [typeNames.CORVEL_CAMERA]: "CAMERA",
  [typeNames.EV_CHARGER]: "EV_CHARGER",
  [typeNames.HEATING]: "HEATING",
  [typeNames.HEAT_PUMP]: "HVAC",
  [typeNames.HEAT_SAGE]: "HEAT_SAGE",
  [typeNames.HOT_WATER]: "HOT_WATER",
  [typeNames.HUB]: "HUB_TAVIK2",
  [typeNames.HUE_BRIDGE]: "PHILIPS_HUE_BRIDGE",
  // The picture is a panel with buttons.
  [typeNames.KEYPAD]: "UNION",
  [typeNames.LEAK_SENSOR]: "LEAK_SENSOR",
  [typeNames.MIMIC_MODE]: "MIMIC",
  [typeNames.MIXERGY]: "HOT_WATER",
  [typeNames.MOTION_SENSOR]: "MOTION_SENSOR",
  [typeNames.PRODUCT_GROUP]: "GROUP_CONTROL",
  [typeNames.QUENTA]: "QUENTA",
  [typeNames.SIGNAL_BOOSTER]: "SIGNAL_BOOST",
  [typeNames.SIREN]: "SIREN",
  [typeNames.SMART_METER_ELECTRICITY]: "SMART_METER",
  [typeNames.SMART_METER_GAS]: "SMART_METER",
  [typeNames.THERMOSTAT]: "THERMOSTAT_QPX3",
  [typeNames.THERMOSTAT_UI]: "THERMOSTAT_QPX3",
  [typeNames.TRV]: "TRV",
  [typeNames.TRV_CALIBRATION]: "TRV",
  [typeNames.TRV_CONTROL]: "TRV",
  [typeNames.TUNEABLE_LIGHT]: "LIGHT",
  [typeNames.WARM_WHITE_LIGHT]: "LIGHT",
} satisfies Record<TypeWithIcon, IconType>;

const deviceModels: Readonly<Record<string, Icons>> = {
  [CORVEL_CAMERA]: { KTR001: "CAMERA_KESTRANE" },
  [HUB]: { QUENTA: "QUENTA" },
};

interface Kind {
  type?: string;
  model?: string;
  /** The region whose sockets plugs fit. */
  localeSuffix?: string;
}

interface ProductKind extends Kind {
  /** Whether sensors show as parts of the alarm. */
  isKeepward?: boolean;
  /** Whether a contact sensor is on a door. */
  isDoor?: boolean;
}

/** The icon of a product, wherever it shows: on the dashboard, in lists, on the tiles of the alarm. */
export function productTypeToIcon(product: ProductKind): IconType {
  const { type = "", model, localeSuffix = "UK", isKeepward = false, isDoor = false } = product;
  if (isKeepward && type === MOTION_SENSOR) return "SECURITY_MOTION_SENSOR";
  if (isKeepward && type === CONTACT_SENSOR) return isDoor ? "DOOR_FRONT" : "SECURITY_CONTACT_SENSOR_WINDOW";
  if (type === MOTION_SENSOR && model === "PFMVX001") return "MOTION_SENSOR_PET_FRIENDLY";
  return types[type] ?? (plugTypes.includes(type) ? plugRegions[localeSuffix] : undefined) ?? "LINK";
}

export function deviceTypeToIcon({ type = "", model = "", localeSuffix = "UK" }: Kind): IconType {
  const icon = deviceModels[type]?.[model];
  if (icon) return icon;
  if (type === CAD) return "SMART_METER";
  return productTypeToIcon({ type, model, localeSuffix });
}

const logTypes: Icons = {
  NODE_LOW_BATTERY: "BATTERY_LOW",
  Unmute: "MICROPHONE_ON",
  Mute: "MICROPHONE_OFF",
  Closed: "DOOR_SENSOR",
  Opened: "DOOR_SENSOR",
  Motion: "MOTION_SENSOR",
  MOTION_PET: "MOTION_SENSOR_PET_FRIENDLY",
  LEAK_DETECTED: "DROP_SINGLE",
  LEAK_FIXED: "DROP_SINGLE",
  LOW_LEAK_FIXED: "DROP_SINGLE",
  USER_INTENDED_USAGE: "DROP_SINGLE",
  FLOW_DETECTED: "DROP_DOUBLE",
  HIGH_LEAK_FIXED: "DROP_DOUBLE",
};

/** What an audio hub tells apart by ear. */
const sounds: Icons = { SMOKE_CO: "SMOKE_CO", GLASS_BREAK: "GLASS_BREAK", DOG_BARK: "DOG_BARK" };

/** The icon of a row in a sensor's log. Only sounds have a `sensorType`. */
export const sensorLogTypeToIcon = (logType: string, sensorType = ""): IconType =>
  (logType === "Sound" ? sounds[sensorType] : logTypes[logType]) ?? "LINK";
