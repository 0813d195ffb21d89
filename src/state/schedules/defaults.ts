import { defaultHeatingWeek, defaultHotWaterWeek } from "@/nodes/heating/weeks";
import {
  DEFAULT_MAX_COLOUR_TEMPERATURE,
  DEFAULT_MIN_COLOUR_TEMPERATURE,
  TYPE_CONFIGS,
} from "@/nodes/lights/light-types";
import { DEFAULT_SCHEDULE } from "@/nodes/plugs/plugs";
import { typeNames } from "@/nodes/profile";
import type { ScheduleEvent } from "@/nodes/weekly";
import { actionModes, cameraModes, cameraNotification, type ScheduleVariation } from "./variations";

/** In kelvin: the tones between which white light is chosen. */
export const WARMEST_WHITE = DEFAULT_MIN_COLOUR_TEMPERATURE;
export const COOLEST_WHITE = DEFAULT_MAX_COLOUR_TEMPERATURE;

/** What the light of an event turns to when its mode is switched. */
export const lightDefaults = {
  COLOUR_TUNEABLE_LIGHT: {
    defaultBrightness: 100,
    defaultTemperature: WARMEST_WHITE,
    defaultHue: 0,
    defaultSaturation: 99,
  },
  COLOUR_LIGHT: { defaultHue: 180, defaultSaturation: 99, offWhiteHue: 40, offWhiteSaturation: 10 },
};

const dayOfLight = (typeName: string) =>
  TYPE_CONFIGS.find((config) => config.typeName === typeName)?.defaultSchedule.monday ?? [];

/** The events of a day that is reset. */
export const defaultDays: Record<ScheduleVariation, readonly ScheduleEvent<object>[]> = {
  HEATING: defaultHeatingWeek.monday,
  TRV_CONTROL: defaultHeatingWeek.monday,
  HOT_WATER: defaultHotWaterWeek.monday,
  ACTIVE_PLUG: DEFAULT_SCHEDULE.monday,
  WARM_WHITE_LIGHT: dayOfLight(typeNames.WARM_WHITE_LIGHT),
  TUNEABLE_LIGHT: dayOfLight(typeNames.TUNEABLE_LIGHT),
  COLOUR_TUNEABLE_LIGHT: dayOfLight(typeNames.COLOR_TUNEABLE_LIGHT),
  COLOUR_LIGHT: dayOfLight(typeNames.COLOR_LIGHT),
  CORVEL_CAMERA: [{ start: 0, value: { mode: cameraModes.ARMED } }],
  CORVEL_CAMERA_NOTIFICATION: [{ start: 0, value: { state: cameraNotification.ENABLE } }],
  ACTION: [{ start: 0, value: { state: actionModes.ARM } }],
};
