import type { ActionEvent } from "@/api/actions-service";
import { typeNames } from "@/nodes/profile";
import { bulbTypes } from "@/nodes/vocabulary";

/** The kinds of events. Those that act on products are named after the types of these. */
export const actionTypes = {
  CONTACT_SENSOR: typeNames.CONTACT_SENSOR,
  MOTION_SENSOR: typeNames.MOTION_SENSOR,
  CORVEL_CAMERA_SENSOR: "corvelcamerasensor",
  TEMPERATURE: "temperature",
  SUNRISE_SUNSET: "sunrisesunset",
  QUICK_ACTION: "quick-action",
  LIGHT_DARK: "lightdark",
  SCHEDULE: "schedule",
  LIGHT: "light",
  PLUG: typeNames.ACTIVE_PLUG,
  CORVEL_CAMERA: typeNames.CORVEL_CAMERA,
  NOTIFICATION: "notification",
  HEATING: typeNames.HEATING,
  TRV: typeNames.TRV_CONTROL,
  HOT_WATER: typeNames.HOT_WATER,
  /** How older automations name a group of lights. */
  PRODUCT_GROUP: typeNames.PRODUCT_GROUP,
} as const;
export type ActionType = (typeof actionTypes)[keyof typeof actionTypes];

/** One setting of an event. */
export interface KindSetting {
  /** The name under which an event keeps its value. */
  property: string;
  /** What tells it apart from another setting of the same property. */
  id?: string;
  defaultValue: string | number | boolean;
  /** All that it can be, unless that is a scale. */
  values?: readonly (string | boolean)[];
  /** The further settings that some of its values ask for. */
  opens?: Readonly<Record<string, readonly KindSetting[]>>;
}

export interface Kind {
  group: ActionEvent["group"];
  /** The types of what it can concern; absent for what concerns no device. */
  devices?: readonly string[];
  settings?: readonly KindSetting[];
}

/** The first of the values is the default. */
const oneOf = (
  property: string,
  values: readonly [string, ...string[]],
  opens?: KindSetting["opens"],
): KindSetting => ({ property, values, defaultValue: values[0], opens });

const onScale = (property: string, defaultValue: number, id?: string): KindSetting => ({
  property,
  defaultValue,
  id,
});
const isOn = (property: string, defaultValue: boolean): KindSetting => ({
  property,
  defaultValue,
  values: [true, false],
});

const LIGHTS = [...bulbTypes, typeNames.PRODUCT_GROUP];

/** Leaves a light as bright as it is. */
export const SAME_BRIGHTNESS = -1;
const lightSettings = [oneOf("status", ["ON", "OFF"], { ON: [onScale("brightness", SAME_BRIGHTNESS)] })];

const target = onScale("target", 22);
/** In seconds. */
const duration = onScale("duration", 3600);
const heatingSettings = [
  oneOf("mode", ["BOOST", "SCHEDULE", "MANUAL", "OFF"], { BOOST: [target, duration], MANUAL: [target] }),
];

export const kinds: Readonly<Record<ActionType, Kind>> = {
  [actionTypes.CONTACT_SENSOR]: {
    group: "when",
    devices: [typeNames.CONTACT_SENSOR],
    settings: [oneOf("event", ["OPEN", "CLOSED"])],
  },
  [actionTypes.MOTION_SENSOR]: { group: "when", devices: [typeNames.MOTION_SENSOR] },
  [actionTypes.CORVEL_CAMERA_SENSOR]: { group: "when", devices: [typeNames.CORVEL_CAMERA] },
  [actionTypes.TEMPERATURE]: {
    group: "when",
    devices: [typeNames.HEATING, typeNames.TRV_CONTROL],
    settings: [oneOf("condition", ["BELOW", "ABOVE"]), onScale("temperature", 20)],
  },
  [actionTypes.SUNRISE_SUNSET]: {
    group: "when",
    settings: [
      oneOf("event", ["SUNSET", "SUNRISE"], {
        SUNSET: [onScale("offset", 0, "sunsetOffset")],
        SUNRISE: [onScale("offset", 0, "sunriseOffset")],
      }),
    ],
  },
  [actionTypes.QUICK_ACTION]: { group: "when" },
  [actionTypes.LIGHT_DARK]: {
    group: "while",
    settings: [oneOf("condition", ["DARK", "LIGHT"]), onScale("sunset", 0), onScale("sunrise", 0)],
  },
  [actionTypes.SCHEDULE]: { group: "while" },
  [actionTypes.LIGHT]: { group: "then", devices: LIGHTS, settings: lightSettings },
  [actionTypes.PRODUCT_GROUP]: {
    group: "then",
    devices: LIGHTS,
    settings: lightSettings,
  },
  [actionTypes.PLUG]: {
    group: "then",
    devices: [typeNames.ACTIVE_PLUG],
    settings: [oneOf("status", ["ON", "OFF"])],
  },
  [actionTypes.CORVEL_CAMERA]: {
    group: "then",
    devices: [typeNames.CORVEL_CAMERA],
    settings: [oneOf("status", ["ARMED", "PRIVACY"])],
  },
  [actionTypes.NOTIFICATION]: {
    group: "then",
    settings: [isOn("push", true), isOn("email", false), isOn("sms", false)],
  },
  [actionTypes.HEATING]: { group: "then", devices: [typeNames.HEATING], settings: heatingSettings },
  [actionTypes.TRV]: { group: "then", devices: [typeNames.TRV_CONTROL], settings: heatingSettings },
  [actionTypes.HOT_WATER]: {
    group: "then",
    devices: [typeNames.HOT_WATER],
    settings: [oneOf("mode", ["BOOST", "SCHEDULE", "MANUAL", "OFF"], { BOOST: [duration] })],
  },
};

export const findKind = (type: string): Kind | undefined =>
  Object.hasOwn(kinds, type) ? kinds[type as ActionType] : undefined;

/** What templates are for. Each category has a tag of its name. */
export const templateCategories = ["comfort", "saving", "security"].map((id) => ({
  id,
  tagsAssociated: [id],
}));

/** The template of automations that don't name theirs. */
export const DEFAULT_TEMPLATE = "canvas.1";
