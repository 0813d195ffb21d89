import type { ScheduleConfig } from "./config";
import {
  actionModes,
  cameraModes,
  cameraNotification,
  type EditedEvent,
  type EventValues,
  type ScheduleVariation,
  scheduleVariations,
} from "./variations";

const NOON = 720;

const newValues: { [V in ScheduleVariation]: (config: NewEventConfig) => EventValues[V] } = {
  HEATING: ({ defaultTemp }) => ({ target: defaultTemp }),
  TRV_CONTROL: ({ defaultTemp }) => ({ target: defaultTemp }),
  HOT_WATER: () => ({ status: "ON" }),
  ACTIVE_PLUG: () => ({ status: "ON" }),
  WARM_WHITE_LIGHT: () => ({ status: "ON", brightness: 100 }),
  TUNEABLE_LIGHT: () => ({ status: "ON", brightness: 100, colourTemperature: 2700 }),
  COLOUR_TUNEABLE_LIGHT: () => ({
    status: "ON",
    colourMode: "COLOUR",
    hue: 0,
    saturation: 99,
    value: 100,
  }),
  COLOUR_LIGHT: () => ({ status: "ON", hue: 180, saturation: 99, value: 100 }),
  CORVEL_CAMERA: () => ({ mode: cameraModes.ARMED }),
  CORVEL_CAMERA_NOTIFICATION: () => ({ state: cameraNotification.ENABLE }),
  ACTION: () => ({ state: actionModes.ARM }),
};

type NewEventConfig = Partial<Pick<ScheduleConfig, "variation" | "defaultTemp">>;

/** What is added to a day when the user chooses nothing else. */
export function newScheduleEvent(config: NewEventConfig): EditedEvent {
  const { variation = "" } = config;
  const known = Object.hasOwn(scheduleVariations, variation)
    ? (variation as ScheduleVariation)
    : "ACTIVE_PLUG";
  return { start: NOON, value: newValues[known](config), variation: known } as EditedEvent;
}
