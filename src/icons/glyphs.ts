import type { ReactElement } from "react";
import { firstScreens } from "./artwork/first-screens";
import { type Artwork, drawGlyph, type GlyphProps } from "./glyph";

const TYPES = [
  "ACTIONS",
  "ALARM",
  "ARROW_DOWN",
  "ARROW_LEFT",
  "ARROW_LONG_UP",
  "ARROW_RIGHT",
  "ARROW_RIGHT_DOUBLE",
  "ARROW_UP",
  "AWAY",
  "BACK",
  "BATHROOM",
  "BATTERY_EMPTY",
  "BATTERY_FULL",
  "BATTERY_LOW",
  "BATTERY_NORMAL",
  "BATTERY_THREE_QUARTERS",
  "BEDROOMS",
  "BLUETOOTH",
  "BOILER_MODULE_ZDW2",
  "BOOST",
  "BOX",
  "CAD",
  "CALL",
  "CAMERA",
  "CAMERA_KESTRANE",
  "CHARGING",
  "CIRCLE_FILLED",
  "CLEAR",
  "CLOCK",
  "CLOSE",
  "COMBINED",
  "CONNECTED",
  "CONNECTED2",
  "CONSTRUCTION",
  "COOK",
  "COPY",
  "CORVEL_ICON",
  "CUPBOARD",
  "CUTTLERY_DRAWER",
  "DASHBOARD",
  "DEVICE_PAGE",
  "DISCONNECTED",
  "DOG_BARK",
  "DOOR_BACK",
  "DOOR_FRONT",
  "DOOR_SENSOR",
  "DOWNLOAD",
  "DROP_DOUBLE",
  "DROP_SINGLE",
  "EDIT",
  "ENERGY",
  "EV_CHARGER",
  "EV_CHARGER2",
  "EXCLAMATION",
  "EXTERNAL_LINK",
  "FORGOTTEN_PASSWORD",
  "FORWARD",
  "FRIDGE",
  "FROST_PROTECTION",
  "FULL_ACCESS",
  "GENERIC_TEMP",
  "GLASS_BREAK",
  "GRAPHS",
  "GREEN_PLANT",
  "GROUP_CONTROL",
  "GUIDE",
  "HALLWAY",
  "HEATING",
  "HEAT_SAGE",
  "HELP",
  "HOME",
  "HOME_V2",
  "HOT_WATER",
  "HUB_TAVIK2",
  "HVAC",
  "IDEA",
  "INCORRECT_SOUND",
  "INFO",
  "KETTLE",
  "KITCHEN",
  "LEAK_SENSOR",
  "LIFE_RING",
  "LIGHT",
  "LIGHT_GROUP",
  "LINK",
  "LINK_BROKEN",
  "LIST_DEVICE_MENU",
  "LIVING_ROOM",
  "LOCK_CLOSED",
  "LOCK_CLOSED_RED_DOT",
  "MICROPHONE_OFF",
  "MICROPHONE_ON",
  "MICROWAVE",
  "MIMIC",
  "MINUS",
  "MONITORING_OFF",
  "MONITORING_ON",
  "MOTION_SENSOR",
  "MOTION_SENSOR_PET_FRIENDLY",
  "MULTI_CHOICE_OFF",
  "MULTI_CHOICE_ON",
  "MULTI_PROFILE",
  "NIGHT_VISION",
  "NOTIFICATIONS",
  "NOTIFICATIONS_OFF",
  "NOTIFICATIONS_SETTINGS",
  "ON_OFF",
  "OPEN_LETTER",
  "OVERFLOW",
  "PASSWORD_HIDE",
  "PASSWORD_SHOW",
  "PAUSE",
  "PAYMENT",
  "PHILIPS_HUE_BRIDGE",
  "PHONE",
  "PHOTO",
  "PIN",
  "PLACEMARK",
  "PLAY",
  "PLUG_EU",
  "PLUG_UK",
  "PLUS",
  "PUSH",
  "QUENTA",
  "QUESTION",
  "REFER_A_FRIEND",
  "RESET_RELOAD",
  "SALES",
  "SAVINGS",
  "SCHEDULE",
  "SEARCH",
  "SECURITY_AWAY",
  "SECURITY_CONTACT_SENSOR_WINDOW",
  "SECURITY_MOTION_SENSOR",
  "SEND",
  "SERVICE",
  "SETTINGS",
  "SHIELD",
  "SIGNAL_1_BARS",
  "SIGNAL_2_BARS",
  "SIGNAL_3_BARS",
  "SIGNAL_4_BARS",
  "SIGNAL_BOOST",
  "SINGLE_CHOICE_OFF",
  "SINGLE_CHOICE_ON",
  "SIREN",
  "SMART_METER",
  "SMOKE_CO",
  "SNOW_FLAKE",
  "SPLIT",
  "SUNRISE",
  "TELEVISION",
  "TEXT",
  "THERMOMETER",
  "THERMOSTAT_QPX3",
  "THUMB_DOWN",
  "THUMB_UP",
  "TICK_GREEN",
  "TICK_SIMPLE",
  "TOASTER",
  "TRASH",
  "TRV",
  "TRV_GROUP",
  "UNAVAILABLE",
  "UNION",
  "USER_PROFILE",
  "USER_PROFILE_RED_DOT",
  "WARM_WISE",
  "WATER_FLOWING",
  "WEATHER",
  "WIFI_1_BARS",
  "WIFI_2_BARS",
  "WIFI_3_BARS",
  "WIFI_OFF",
  "WORK",
  "WORKS_WITH",
] as const;

export type IconType = (typeof TYPES)[number];

/** Each type under its own name. Some are texts of the platform: the sounds that an audio hub listens for. */
export const IconType = Object.fromEntries(TYPES.map((type) => [type, type])) as {
  readonly [T in IconType]: T;
};

/** Either shapes or a small layout of several drawings. */
export type Glyph = Artwork | (() => ReactElement);

const glyphs = new Map<string, Glyph>();

const UPPER_CASE = ["EV", "EU", "UK"];

/** The glyph HOT_WATER is named HotWater, and PLUG_UK PlugUK. */
const glyphName = (type: IconType) =>
  type
    .split("_")
    .map((word) => (UPPER_CASE.includes(word) ? word : word.charAt(0) + word.slice(1).toLowerCase()))
    .join("");

/** Gives the types their glyphs, by the names of these. */
export function addGlyphs(named: Record<string, Glyph>): void {
  for (const type of TYPES) {
    const glyph = named[glyphName(type)];
    if (glyph) glyphs.set(type, glyph);
  }
}

addGlyphs(firstScreens);

/** Whether the glyph has loaded. */
export const hasGlyph = (type: IconType) => glyphs.has(type);

/** Nothing for a text that is no icon type. */
export function getIconComponent(type: IconType, props: GlyphProps): ReactElement | null {
  const glyph = glyphs.get(type);
  if (!glyph) return null;
  return typeof glyph === "function" ? glyph() : drawGlyph(glyph, props);
}
