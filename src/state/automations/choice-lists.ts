import { SAME_BRIGHTNESS } from "@/nodes/automations/kinds";
import { typeNames } from "@/nodes/profile";
import { bulbTypes } from "@/nodes/vocabulary";
import { temperatureValues } from "@/state/heating-control/constants";
import type { MessageDescriptor, MessageValues } from "@/texts/messages";
import { writeNumber } from "@/texts/numbers";
import { actionDescriptionMessages as messages } from "./description-messages";
import type { Choice, EventIcon } from "./form-types";

const MINUTE = 60;
const HOUR = 60 * MINUTE;
const choice = (value: number, label: MessageDescriptor, values?: MessageValues): Choice => ({
  value,
  label: values ? { ...label, values } : label,
});

/** How long a boost can last, in seconds. */
export const listBoostDurations: readonly Choice[] = [
  choice(15 * MINUTE, messages.duration15Minutes),
  choice(30 * MINUTE, messages.duration30Minutes),
  choice(HOUR, messages.duration1Hour),
  choice(2 * HOUR, messages.duration2Hours),
  choice(3 * HOUR, messages.duration3Hours),
  choice(4 * HOUR, messages.duration4Hours),
  choice(5 * HOUR, messages.duration5Hours),
  choice(6 * HOUR, messages.duration6Hours),
];

/** How long something stays on, or off, before it goes back; 0 for good. */
export const getDurationList = (mode?: unknown): Choice[] => [
  choice(0, mode === "ON" ? messages.durationStayOn : messages.durationStayOff),
  choice(30, messages.duration30Seconds),
  choice(MINUTE, messages.duration1Minute),
  choice(3 * MINUTE, messages.duration3Minutes),
  choice(5 * MINUTE, messages.duration5Minutes),
  choice(10 * MINUTE, messages.duration10Minutes),
  ...listBoostDurations,
];

/** How long before or after the sun sets, or rises. */
export const listSunriseSunsetOffsets = (isSunset: boolean): Choice[] => [
  choice(-HOUR, messages.offset1HourBefore),
  choice(-50 * MINUTE, messages.offset50MinutesBefore),
  choice(-40 * MINUTE, messages.offset40MinutesBefore),
  choice(-30 * MINUTE, messages.offset30MinutesBefore),
  choice(-20 * MINUTE, messages.offset20MinutesBefore),
  choice(-10 * MINUTE, messages.offset10MinutesBefore),
  choice(0, isSunset ? messages.atSunset : messages.atSunrise),
  choice(10 * MINUTE, messages.offset10MinutesAfter),
  choice(20 * MINUTE, messages.offset20MinutesAfter),
  choice(30 * MINUTE, messages.offset30MinutesAfter),
  choice(40 * MINUTE, messages.offset40MinutesAfter),
  choice(50 * MINUTE, messages.offset50MinutesAfter),
  choice(HOUR, messages.offset1HourAfter),
];

const sunset = {
  hourBefore: messages.offset1HourBeforeSunset,
  minutesBefore: messages.offsetMinutesBeforeSunset,
  now: messages.sunset,
  minutesAfter: messages.offsetMinutesAfterSunset,
  hourAfter: messages.offset1HourAfterSunset,
};
const sunrise: typeof sunset = {
  hourBefore: messages.offset1HourBeforeSunrise,
  minutesBefore: messages.offsetMinutesBeforeSunrise,
  now: messages.sunrise,
  minutesAfter: messages.offsetMinutesAfterSunrise,
  hourAfter: messages.offset1HourAfterSunrise,
};

/** When it begins to be dark, or light, in words that stand alone. */
export function listDarkOutsideOffset(isSunset: boolean): Choice[] {
  const words = isSunset ? sunset : sunrise;
  const minutes = [10, 20, 30, 40, 50];
  const before = minutes.map((n) => choice(-n * MINUTE, words.minutesBefore, { numMinutes: n }));
  const after = minutes.map((n) => choice(n * MINUTE, words.minutesAfter, { numMinutes: n }));
  return [
    choice(-HOUR, words.hourBefore),
    ...before.reverse(),
    choice(0, words.now),
    ...after,
    choice(HOUR, words.hourAfter),
  ];
}

export const getTemperatureList = (): Choice[] =>
  temperatureValues.map((value) => ({ value, label: `${writeNumber(value)}°` }));

export const listBrightness = (): Choice[] => [
  choice(SAME_BRIGHTNESS, messages.sameBrightness),
  ...[10, 20, 30, 40, 50, 60, 70, 80, 90, 100].map((value) => ({ value, label: `${value}%` })),
];

/** A way to find templates by what they are about. */
export interface DeviceFilter {
  id: string;
  text: MessageDescriptor;
  icon: EventIcon;
  /** It concerns no device of the home. */
  isUniversal: boolean;
  /** The home has a device for it. */
  canBeUsed: boolean;
  hidden: boolean;
  tagsAssociated: readonly string[];
}

interface FilterRow {
  id: string;
  text: MessageDescriptor;
  icon: EventIcon;
  isUniversal?: boolean;
  types: readonly string[];
  /** Only homes with all of the types see it. */
  areAllRequired?: boolean;
  regions?: readonly string[];
  tags: readonly string[];
}

/** The plug that fits the region's sockets. */
export const plugIcon = (region: string): EventIcon => (region === "EU" ? "PLUG_EU" : "PLUG_UK");

const listFilterRows = (region: string): FilterRow[] => [
  {
    id: "heating",
    text: messages.heating,
    icon: "HEATING",
    types: [typeNames.BOILER_MODULE, typeNames.HEATING, typeNames.THERMOSTAT_UI, typeNames.THERMOSTAT],
    regions: ["EU", "UK"],
    tags: ["heating"],
  },
  {
    id: "trvcontrol",
    text: messages.trvAttribute,
    icon: "TRV",
    types: [typeNames.TRV_CONTROL],
    areAllRequired: true,
    regions: ["EU", "UK"],
    tags: ["trvcontrol"],
  },
  {
    id: "corvel-camera-sensor",
    text: messages.cameraAttribute,
    icon: "CAMERA_KESTRANE",
    types: [typeNames.CORVEL_CAMERA],
    tags: ["corvel-camera", "corvel-camera-sensor"],
  },
  {
    id: "plug",
    text: messages.plug,
    icon: plugIcon(region),
    types: [typeNames.ACTIVE_PLUG],
    tags: ["plug"],
  },
  { id: "light", text: messages.light, icon: "LIGHT", types: bulbTypes, tags: ["light"] },
  {
    id: "motion-sensor",
    text: messages.motion,
    icon: "MOTION_SENSOR",
    types: [typeNames.MOTION_SENSOR],
    tags: ["motion-sensor"],
  },
  {
    id: "contact-sensor",
    text: messages.contact,
    icon: "DOOR_SENSOR",
    types: [typeNames.CONTACT_SENSOR],
    tags: ["contact-sensor"],
  },
  {
    id: "quick-action",
    text: messages.quickAction,
    icon: "DASHBOARD",
    isUniversal: true,
    types: [],
    tags: ["quick-action"],
  },
  {
    id: "hotwater",
    text: messages.hotwaterAttribute,
    icon: "HOT_WATER",
    types: [typeNames.HOT_WATER],
    areAllRequired: true,
    tags: ["hotwater"],
  },
];

const actionFiltersByProductType =
  (ownedTypes: readonly string[]) =>
  ({
    id,
    text,
    icon,
    isUniversal = false,
    types,
    areAllRequired = false,
    tags,
  }: FilterRow): DeviceFilter => ({
    id,
    text,
    icon,
    isUniversal,
    canBeUsed: types.some((type) => ownedTypes.includes(type)),
    hidden: areAllRequired && !types.every((type) => ownedTypes.includes(type)),
    tagsAssociated: tags,
  });

/** What the home can use stands first. */
export const getFilterDevicesList = (region: string, ownedTypes: readonly string[]): DeviceFilter[] =>
  listFilterRows(region)
    .filter(({ regions }) => !regions || regions.includes(region))
    .map(actionFiltersByProductType(ownedTypes))
    .sort((a, b) => Number(b.canBeUsed) - Number(a.canBeUsed));
