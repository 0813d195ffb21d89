import type { listDays, ScheduleEvent } from "@/nodes/weekly";

export const cameraModes = { ARMED: "ARMED", PRIVACY: "PRIVACY" } as const;
export const cameraNotification = { ENABLE: "ENABLE", DISABLE: "DISABLE" } as const;
/** An automation that isn't armed is off, whatever else its state says. */
export const actionModes = { ARM: "ARM", DISARM: "DISARM" } as const;

type Switched = { status?: string };

/** What an event of each kind of schedule sets. */
export interface EventValues {
  HEATING: { target?: number };
  TRV_CONTROL: { target?: number };
  HOT_WATER: Switched;
  ACTIVE_PLUG: Switched;
  WARM_WHITE_LIGHT: Switched & { brightness?: number };
  TUNEABLE_LIGHT: Switched & { brightness?: number; colourTemperature?: number };
  /** A colour has hue, saturation and value, which is its brightness; white light has the other two. */
  COLOUR_TUNEABLE_LIGHT: Switched & {
    colourMode?: string;
    hue?: number;
    saturation?: number;
    value?: number;
    brightness?: number;
    colourTemperature?: number;
  };
  COLOUR_LIGHT: Switched & { hue?: number; saturation?: number; value?: number };
  CORVEL_CAMERA: { mode?: string };
  CORVEL_CAMERA_NOTIFICATION: { state?: string };
  /** The times at which an automation is active. */
  ACTION: { state?: string };
}

export type ScheduleVariation = keyof EventValues;

export const scheduleVariations = {
  HEATING: "HEATING",
  TRV_CONTROL: "TRV_CONTROL",
  HOT_WATER: "HOT_WATER",
  ACTIVE_PLUG: "ACTIVE_PLUG",
  WARM_WHITE_LIGHT: "WARM_WHITE_LIGHT",
  TUNEABLE_LIGHT: "TUNEABLE_LIGHT",
  COLOUR_TUNEABLE_LIGHT: "COLOUR_TUNEABLE_LIGHT",
  COLOUR_LIGHT: "COLOUR_LIGHT",
  CORVEL_CAMERA: "CORVEL_CAMERA",
  CORVEL_CAMERA_NOTIFICATION: "CORVEL_CAMERA_NOTIFICATION",
  ACTION: "ACTION",
} as const satisfies { [Variation in ScheduleVariation]: Variation };

export type Day = (typeof listDays)[number];

/** An event that knows its kind, as it is shown and edited. */
export type EditedEvent<Variation extends ScheduleVariation = ScheduleVariation> = {
  [V in Variation]: ScheduleEvent<EventValues[V]> & { variation: V };
}[Variation];

export type EditedWeek = Record<Day, readonly EditedEvent[]>;

export const MINUTES_IN_DAY = 1440;
export const MINIMUM_EVENTS_PER_DAY = 1;
/** For products that don't say how many they take. */
export const MAXIMUM_EVENTS_PER_DAY = 6;
/** The least minutes between the starts of two events. */
export const MINIMUM_EVENT_DURATION = 15;

/** The main week of a product, and the second one of a camera. */
export const SCHEDULE_KEY = "schedule";
export const cameraNotificationScheduleProperty = "notificationSchedule";
export type ScheduleKey = typeof SCHEDULE_KEY | typeof cameraNotificationScheduleProperty;
