/*
 * Finds the words for a kind of device from its type, maker and model. Two tables are built once
 * as the module loads, one keyed by type or by type and maker, the other by model alone.
 * findDeviceTypeMessage tries them from the most particular key to the plainest and takes the
 * first hit, so a Hue light keeps its maker's name even if its model is also listed as a candle. A
 * type in neither table gives undefined, and the caller has to show something else.
 */
import { typeNames } from "@/nodes/profile";
import {
  candlelightDimmableModelTypes,
  candlelightTuneableModelTypes,
  gu10DimmableModelTypes,
  gu10TuneableModelTypes,
  thermostatModelTypes,
} from "@/nodes/vocabulary";
import { defineMessages, type MessageDescriptor } from "@/texts/messages";

/**
 * Each message chooses between its two forms by `amount`, so whoever formats it must pass that
 * value: 1 gives "Plug", 2 gives "Plugs". The number itself is not part of the text, and a page
 * that wants to show it has to write it separately.
 */
const names = defineMessages({
  bulb: { id: "device-type.bulb", defaultMessage: "{amount, plural, one {Light} other {Lights}}" },
  tuneable: {
    id: "device-type.tuneable-light",
    defaultMessage: "{amount, plural, one {Cool to warm white light} other {Cool to warm white lights}}",
  },
  colour: {
    id: "device-type.colour-light",
    defaultMessage: "{amount, plural, one {Colour light} other {Colour lights}}",
  },
  candle: {
    id: "device-type.candle",
    defaultMessage: "{amount, plural, one {Candle light} other {Candle lights}}",
  },
  spotlight: {
    id: "device-type.spotlight",
    defaultMessage: "{amount, plural, one {Spotlight} other {Spotlights}}",
  },
  hueLight: {
    id: "device-type.hue-light",
    defaultMessage: "{amount, plural, one {Hue light} other {Hue lights}}",
  },
  plug: { id: "device-type.plug", defaultMessage: "{amount, plural, one {Plug} other {Plugs}}" },
  signalBooster: {
    id: "device-type.signal-booster",
    defaultMessage: "{amount, plural, one {Signal booster} other {Signal boosters}}",
  },
  contactSensor: {
    id: "device-type.contact-sensor",
    defaultMessage: "{amount, plural, one {Window or door sensor} other {Window or door sensors}}",
  },
  motionSensor: {
    id: "device-type.motion-sensor",
    defaultMessage: "{amount, plural, one {Motion sensor} other {Motion sensors}}",
  },
  siren: { id: "device-type.siren", defaultMessage: "{amount, plural, one {Siren} other {Sirens}}" },
  keypad: { id: "device-type.keypad", defaultMessage: "{amount, plural, one {Keypad} other {Keypads}}" },
  button: { id: "device-type.button", defaultMessage: "{amount, plural, one {Button} other {Buttons}}" },
  thermostat: {
    id: "device-type.thermostat",
    defaultMessage: "{amount, plural, one {Thermostat} other {Thermostats}}",
  },
  receiver: {
    id: "device-type.receiver",
    defaultMessage: "{amount, plural, one {Receiver} other {Receivers}}",
  },
  valve: {
    id: "device-type.valve",
    defaultMessage: "{amount, plural, one {Radiator valve} other {Radiator valves}}",
  },
  hub: { id: "device-type.hub", defaultMessage: "{amount, plural, one {Hub} other {Hubs}}" },
  camera: { id: "device-type.camera", defaultMessage: "{amount, plural, one {Camera} other {Cameras}}" },
  leakSensor: {
    id: "device-type.leak-sensor",
    defaultMessage: "{amount, plural, one {Leak sensor} other {Leak sensors}}",
  },
  boilerMonitor: {
    id: "device-type.boiler-monitor",
    defaultMessage: "{amount, plural, one {Boiler monitor} other {Boiler monitors}}",
  },
});

/**
 * Partial makes a lookup by any string yield a message or undefined. That keeps the compiler
 * asking for a fallback wherever a type or model may be unknown.
 */
type Names = Readonly<Partial<Record<string, MessageDescriptor>>>;

const { WARM_WHITE_LIGHT, TUNEABLE_LIGHT, COLOR_TUNEABLE_LIGHT, COLOR_LIGHT } = typeNames;
/**
 * The types that get a second entry for one maker. Each is joined with "-PHILIPS", as in
 * "warmwhitelight-PHILIPS", which is the very key findDeviceTypeMessage builds first from type and
 * manufacturer. The spelling must match exactly, capitals included. A light type left out here
 * would fall through to the name of its model or its type.
 */
const LIGHTS = [typeNames.BULB, WARM_WHITE_LIGHT, TUNEABLE_LIGHT, COLOR_TUNEABLE_LIGHT, COLOR_LIGHT];

/** What devices are called, by type, or by type and maker or model. Each takes how many there are. */
export const deviceTypeMessages: Names = {
  [typeNames.BULB]: names.bulb,
  [WARM_WHITE_LIGHT]: names.bulb,
  [TUNEABLE_LIGHT]: names.tuneable,
  [COLOR_TUNEABLE_LIGHT]: names.colour,
  [COLOR_LIGHT]: names.colour,
  ...Object.fromEntries(LIGHTS.map((type) => [`${type}-PHILIPS`, names.hueLight])),
  [typeNames.ACTIVE_PLUG]: names.plug,
  [typeNames.SMART_PLUG]: names.plug,
  [typeNames.SIGNAL_BOOSTER]: names.signalBooster,
  [typeNames.CONTACT_SENSOR]: names.contactSensor,
  [typeNames.MOTION_SENSOR]: names.motionSensor,
  [typeNames.SIREN]: names.siren,
  [typeNames.KEYPAD]: names.keypad,
  [typeNames.CORVEL_BUTTON]: names.button,
  [typeNames.THERMOSTAT_UI]: names.thermostat,
  [typeNames.BOILER_MODULE]: names.receiver,
  [typeNames.TRV]: names.valve,
  [typeNames.TRV_CONTROL]: names.valve,
  [typeNames.HUB]: names.hub,
  [typeNames.QUENTA]: names.hub,
  [typeNames.CORVEL_CAMERA]: names.camera,
  [typeNames.LEAK_SENSOR]: names.leakSensor,
  [typeNames.HEAT_SAGE]: names.boilerMonitor,
};

/**
 * Gives every model of a list the same message: two models "a" and "b" become { a: name, b: name
 * }. The results are spread one after another into one table, so a model that stood in two lists
 * would get the name of the later one. The model table is asked before the plain type, which is
 * how a "boilermodule" of model QPX5 comes to be called a thermostat and not a receiver.
 */
const namedAlike = (models: readonly string[], name: MessageDescriptor) =>
  Object.fromEntries(models.map((model) => [model, name]));

/** By model. */
export const deviceModelTypeMessages: Names = {
  ...namedAlike([...candlelightTuneableModelTypes, ...candlelightDimmableModelTypes], names.candle),
  ...namedAlike([...gu10TuneableModelTypes, ...gu10DimmableModelTypes], names.spotlight),
  ...namedAlike(thermostatModelTypes, names.thermostat),
};

/** The kind of a device, by its maker or variant, by its model, or by its type alone. */
export const findDeviceTypeMessage = (
  type: string,
  manufacturer = "",
  model = "",
): MessageDescriptor | undefined =>
  deviceTypeMessages[`${type}-${manufacturer}`] ??
  deviceModelTypeMessages[model] ??
  deviceTypeMessages[`${type}-${model}`] ??
  deviceTypeMessages[type];
