/*
 * Works out which picture stands for a device and returns its name, a string such as
 * "receiver-zdw1b" that findArtwork can look up. The work is one chain of checks in which the
 * first match wins, so the order of the lines is part of the rule. Exact variants come first, then
 * model lists and the maker, then the table by type, and "default" when nothing matches. Nothing
 * is stored, so the same arguments give the same name.
 */
import { HEAT_SAGE_FULL_MODELS, HEAT_SAGE_WIFI_MODELS } from "@/nodes/boiler-monitor/boiler-monitor";
import { typeNames } from "@/nodes/profile";
import {
  cameraModelTypes,
  candlelightDimmableModelTypes,
  candlelightTuneableModelTypes,
  contactSensorPrefixModelTypes,
  extractModelPrefix,
  gu10DimmableModelTypes,
  gu10TuneableModelTypes,
  hubModelTypes,
  motionSensorPrefixModelTypes,
  plugModelTypes,
  receiverModelTypes,
  signalBoosterModelTypes,
  thermostatModelTypes,
} from "@/nodes/vocabulary";

/**
 * Compared as it stands, so a maker spelled in another case doesn't match.
 */
const PHILIPS = "PHILIPS";

/** The pictures of devices that look alike, whatever their model. */
const deviceImages: Readonly<Partial<Record<string, string>>> = {
  [typeNames.ACTIVE_PLUG]: "plug",
  [typeNames.BOILER_MODULE]: "receiver",
  [typeNames.BULB]: "bulb",
  [typeNames.CAD]: "energy-display",
  [typeNames.COLOR_LIGHT]: "bulb",
  [typeNames.COLOR_TUNEABLE_LIGHT]: "bulb",
  [typeNames.CONTACT_SENSOR]: "contact-sensor",
  [typeNames.CORVEL_BUTTON]: "button",
  [typeNames.CORVEL_CAMERA]: "camera",
  [typeNames.EV_CHARGER]: "ev-charger",
  [typeNames.HEAT_PUMP]: "heat-pump",
  [typeNames.HEAT_SAGE]: "heat-sage",
  [typeNames.HUB]: "hub",
  [typeNames.HUE_BRIDGE]: "hue-bridge",
  [typeNames.KEYPAD]: "keypad",
  [typeNames.LEAK_SENSOR]: "leak-sensor",
  [typeNames.MIXERGY]: "hot-water-tank",
  [typeNames.MOTION_SENSOR]: "motion-sensor",
  [typeNames.PRODUCT_GROUP]: "light-group",
  [typeNames.SIGNAL_BOOSTER]: "signal-booster",
  [typeNames.SIREN]: "siren",
  [typeNames.SMART_METER_ELECTRICITY]: "smart-meter",
  [typeNames.SMART_METER_GAS]: "smart-meter",
  [typeNames.SMART_PLUG]: "plug",
  [typeNames.THERMOSTAT_UI]: "thermostat",
  [typeNames.TRV]: "trv",
  [typeNames.TRV_CONTROL]: "trv",
  [typeNames.TUNEABLE_LIGHT]: "bulb",
  [typeNames.WARM_WHITE_LIGHT]: "bulb",
};

/**
 * Looks among the values of the record, not its keys, and wants the whole prefix to be equal. The
 * caller therefore has to cut the prefix out of the model first.
 */
const isPrefix = (prefixes: Record<string, string>, prefix: string) =>
  Object.values(prefixes).includes(prefix);

/** The name of a device's picture: by its variant, else by its maker and model, else by its type. */
export function deviceImageName(
  type: string,
  model = "",
  modelVariant = "",
  countryCode = "",
  manufacturer = "",
): string {
  // Only for building names. The lists below are searched with the model as given, so their
  // matches depend on case.
  const lowerCase = model.toLowerCase();
  // For "PFMVX001" this is "PFMVX", which ends up in "motion-sensor-pfmvx".
  const prefix = extractModelPrefix(model);
  // Has to precede the model checks: model "ZDW2" with variant "ZDW2c" must give "receiver-zdw2c",
  // not a name built from the model.
  if (["ZDW1c", "ZDW1d", "ZDW2c", "ZDW2d"].includes(modelVariant)) {
    return `receiver-${modelVariant.toLowerCase()}`;
  }
  // Both variants share one picture, so "QPX3d" also gives "thermostat-qpx3c".
  if (["QPX3c", "QPX3d"].includes(modelVariant)) return "thermostat-qpx3c";
  if (["QPX6", "QPX6b"].includes(modelVariant)) return "thermostat-qpx6";
  if (HEAT_SAGE_WIFI_MODELS.includes(model)) return "heat-sage-wifi";
  if (HEAT_SAGE_FULL_MODELS.includes(model)) return "heat-sage-full";
  // The maker outranks the type: a "warmwhitelight" by this maker gets the bridge, though the
  // table would say "bulb".
  if (manufacturer === PHILIPS) return "hue-bridge";
  if (candlelightTuneableModelTypes.includes(model)) return "candlelight-tuneable";
  if (candlelightDimmableModelTypes.includes(model)) return "candlelight-dimmable";
  if (gu10TuneableModelTypes.includes(model)) return "gu10-tuneable";
  if (gu10DimmableModelTypes.includes(model)) return "gu10-dimmable";
  if (receiverModelTypes.includes(model)) return `receiver-${lowerCase}`;
  if (isPrefix(contactSensorPrefixModelTypes, prefix)) return `contact-sensor-${prefix.toLowerCase()}`;
  if (isPrefix(motionSensorPrefixModelTypes, prefix)) return `motion-sensor-${prefix.toLowerCase()}`;
  if (hubModelTypes.includes(model)) return `hub-${lowerCase}`;
  if (signalBoosterModelTypes.includes(model)) return `signal-booster-${lowerCase}`;
  if (plugModelTypes.includes(model)) return `plug-${lowerCase}`;
  if (thermostatModelTypes.includes(model)) {
    // The country code keeps its case, as in "thermostat-qpx5-IT". Without a code the name ends in
    // a hyphen, which findArtwork can shorten away when it looks for a drawing.
    return model === "QPX5" ? `thermostat-qpx5-${countryCode}` : `thermostat-${lowerCase}`;
  }
  if (cameraModelTypes.includes(model)) return `camera-${lowerCase}`;
  return deviceImages[type] ?? "default";
}
