import {
  type ActionType,
  actionTypes,
  findKind,
  type Kind,
  type KindSetting,
} from "@/nodes/automations/kinds";
import type { MessageDescriptor } from "@/texts/messages";
import * as lists from "./choice-lists";
import { actionDescriptionMessages as messages } from "./description-messages";
import type { Choice, EventDefinition, LogicItem, SettingDefinition, SettingsDefinition } from "./form-types";

interface SettingWords {
  chooseLabel: MessageDescriptor;
  values(): readonly Choice[];
}

interface KindWords extends Pick<EventDefinition, "text" | "chooseLabel" | "description"> {
  icon(region: string): EventDefinition["icon"];
  settings?: Record<string, SettingWords>;
}

/** The words for each value, in the order in which they are offered. */
const named = (chooseLabel: MessageDescriptor, words: Record<string, MessageDescriptor>): SettingWords => ({
  chooseLabel,
  values: () => Object.entries(words).map(([value, label]) => ({ value, label })),
});
const yesOrNo = (chooseLabel: MessageDescriptor): SettingWords => ({
  chooseLabel,
  values: () => [
    { value: true, label: messages.yes },
    { value: false, label: messages.no },
  ],
});

const status = named(messages.setTo, { ON: messages.turnOn, OFF: messages.turnOff });
const target: SettingWords = { chooseLabel: messages.setTargetTo, values: lists.getTemperatureList };
const duration: SettingWords = { chooseLabel: messages.duration, values: () => lists.listBoostDurations };
const heating = {
  mode: named(messages.setTo, {
    BOOST: messages.heatingBoost,
    SCHEDULE: messages.heatingSchedule,
    MANUAL: messages.heatingManual,
    OFF: messages.heatingOff,
  }),
  target,
  duration,
};
const light = {
  status,
  brightness: { chooseLabel: messages.brightness, values: lists.listBrightness },
};

const kindWords: Record<ActionType, KindWords> = {
  [actionTypes.CONTACT_SENSOR]: {
    text: messages.contact,
    chooseLabel: messages.chooseContact,
    icon: () => "DOOR_SENSOR",
    settings: { event: named(messages.whatHappens, { OPEN: messages.opens, CLOSED: messages.closes }) },
  },
  [actionTypes.MOTION_SENSOR]: {
    text: messages.motion,
    chooseLabel: messages.chooseMotion,
    description: messages.whenMotion,
    icon: () => "MOTION_SENSOR",
  },
  [actionTypes.CORVEL_CAMERA_SENSOR]: {
    text: messages.cameraSensor,
    chooseLabel: messages.chooseCamera,
    description: messages.whenCamera,
    icon: () => "CAMERA_KESTRANE",
  },
  [actionTypes.TEMPERATURE]: {
    text: messages.temperatureAttribute,
    chooseLabel: messages.chooseTemperature,
    icon: () => "THERMOMETER",
    settings: {
      condition: named(messages.whatHappens, { BELOW: messages.below, ABOVE: messages.above }),
      temperature: { chooseLabel: messages.temperatureAttribute, values: lists.getTemperatureList },
    },
  },
  [actionTypes.SUNRISE_SUNSET]: {
    text: messages.sunriseSunset,
    icon: () => "SUNRISE",
    settings: {
      event: named(messages.whatHappens, { SUNSET: messages.sunset, SUNRISE: messages.sunrise }),
      sunsetOffset: { chooseLabel: messages.time, values: () => lists.listSunriseSunsetOffsets(true) },
      sunriseOffset: { chooseLabel: messages.time, values: () => lists.listSunriseSunsetOffsets(false) },
    },
  },
  [actionTypes.QUICK_ACTION]: {
    text: messages.quickAction,
    description: messages.whenTapped,
    icon: () => "DASHBOARD",
  },
  [actionTypes.LIGHT_DARK]: {
    text: messages.lightDark,
    icon: () => "NIGHT_VISION",
    settings: {
      condition: named(messages.condition, { DARK: messages.darkAttribute, LIGHT: messages.lightOutside }),
      sunset: { chooseLabel: messages.darkFrom, values: () => lists.listDarkOutsideOffset(true) },
      sunrise: { chooseLabel: messages.lightFrom, values: () => lists.listDarkOutsideOffset(false) },
    },
  },
  [actionTypes.SCHEDULE]: { text: messages.schedule, icon: () => "SCHEDULE" },
  [actionTypes.LIGHT]: {
    text: messages.light,
    chooseLabel: messages.chooseLight,
    icon: () => "LIGHT",
    settings: light,
  },
  [actionTypes.PRODUCT_GROUP]: {
    text: messages.lightGroup,
    chooseLabel: messages.chooseLight,
    icon: () => "GROUP_CONTROL",
    settings: light,
  },
  [actionTypes.PLUG]: {
    text: messages.plug,
    chooseLabel: messages.choosePlug,
    icon: lists.plugIcon,
    settings: { status },
  },
  [actionTypes.CORVEL_CAMERA]: {
    text: messages.cameraAttribute,
    chooseLabel: messages.chooseCamera,
    icon: () => "CAMERA_KESTRANE",
    settings: {
      status: named(messages.setTo, { ARMED: messages.cameraArmed, PRIVACY: messages.cameraPrivacy }),
    },
  },
  [actionTypes.NOTIFICATION]: {
    text: messages.notification,
    icon: () => "NOTIFICATIONS",
    settings: {
      push: yesOrNo(messages.push),
      email: yesOrNo(messages.email),
      sms: yesOrNo(messages.sms),
    },
  },
  [actionTypes.HEATING]: {
    text: messages.heatingAttribute,
    chooseLabel: messages.heating,
    icon: () => "HEATING",
    settings: heating,
  },
  [actionTypes.TRV]: {
    text: messages.trvAttribute,
    chooseLabel: messages.chooseTrv,
    icon: () => "TRV",
    settings: heating,
  },
  [actionTypes.HOT_WATER]: {
    text: messages.hotwaterAttribute,
    chooseLabel: messages.chooseHotwater,
    icon: () => "HOT_WATER",
    settings: {
      mode: named(messages.setTo, {
        BOOST: messages.heatingBoost,
        SCHEDULE: messages.heatingSchedule,
        MANUAL: messages.hotwaterManual,
        OFF: messages.heatingOff,
      }),
      duration,
    },
  },
};

const idOf = ({ id, property }: KindSetting) => id ?? property;

const toLogic = (settings: readonly KindSetting[]): LogicItem[] =>
  settings.map((setting) => ({
    settingId: idOf(setting),
    ifValue:
      setting.opens &&
      Object.fromEntries(Object.entries(setting.opens).map(([value, opened]) => [value, toLogic(opened)])),
  }));

const withOpened = (settings: readonly KindSetting[]): KindSetting[] =>
  settings.flatMap((setting) => [setting, ...withOpened(Object.values(setting.opens ?? {}).flat())]);

function toSettings({ settings }: Kind, words: KindWords["settings"]): SettingsDefinition | undefined {
  if (!settings || !words) return undefined;
  const definitions = withOpened(settings).flatMap((setting): SettingDefinition[] => {
    const id = idOf(setting);
    const texts = words[id];
    if (!texts) return [];
    const { property: propertyName, defaultValue } = setting;
    return [{ id, propertyName, chooseLabel: texts.chooseLabel, defaultValue, values: texts.values() }];
  });
  return {
    definitions: Object.fromEntries(definitions.map((definition) => [definition.id, definition])),
    logic: toLogic(settings),
  };
}

/** Marks what runs and is kept, but is never offered. */
export const PRODUCT_GROUP_DEFINITION = "product-group";

function define(type: ActionType, kind: Kind, region: string): EventDefinition {
  const { icon, settings, ...texts } = kindWords[type];
  return {
    ...texts,
    type: type === actionTypes.PRODUCT_GROUP ? PRODUCT_GROUP_DEFINITION : type,
    icon: icon(region),
    devices: kind.devices,
    settings: toSettings(kind, settings),
  };
}

const known = new Map<string, EventDefinition>();

/** What events of a kind are about, and what can be set for them. Nothing for a kind that this app doesn't know. */
export function getAttributeDefinition(type: string, region: string): EventDefinition | undefined {
  const kind = findKind(type);
  if (!kind) return undefined;
  const key = `${type} ${region}`;
  const definition = known.get(key) ?? define(type as ActionType, kind, region);
  known.set(key, definition);
  return definition;
}

/** The oldest thermostats take no boost from an automation. */
export const getHeatingDefinitionForQPX1 = (): EventDefinition => ({
  text: messages.heatingAttribute,
  chooseLabel: messages.heating,
  icon: "HEATING",
  devices: findKind(actionTypes.HEATING)?.devices,
  settings: {
    definitions: {
      mode: {
        id: "mode",
        propertyName: "mode",
        chooseLabel: messages.setTo,
        defaultValue: "SCHEDULE",
        values: [
          { value: "SCHEDULE", label: messages.heatingSchedule },
          { value: "MANUAL", label: messages.heatingManual },
          { value: "OFF", label: messages.heatingOff },
        ],
      },
      setTargetTo: {
        id: "setTargetTo",
        propertyName: "target",
        chooseLabel: messages.setTargetTo,
        defaultValue: 16,
        values: lists.getTemperatureList(),
      },
    },
    logic: [{ settingId: "mode", ifValue: { MANUAL: [{ settingId: "setTargetTo" }] } }],
  },
});

/** The types of devices that a definition and an event of a template have in common. */
export const filterDevicesForCompatibility = (
  { devices = [] }: EventDefinition,
  compatible: readonly string[] | undefined,
): readonly string[] => (compatible ? devices.filter((type) => compatible.includes(type)) : devices);
