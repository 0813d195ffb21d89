import { type WeeklySchedule, weekOf } from "../weekly";

export type HeatingWeek = WeeklySchedule<{ target?: number }>;
export type HotWaterWeek = WeeklySchedule<{ status?: string }>;

/** The events that a day has room for when the node doesn't say. */
export const MAX_EVENTS = 6;

/** In °C: what heating keeps while it is off. */
export const DEFAULT_FROST_PROTECTION = 7;

export const defaultHeatingWeek: HeatingWeek = weekOf(() => [
  { start: 390, value: { target: 20 } },
  { start: 510, value: { target: 7 } },
  { start: 720, value: { target: 7 } },
  { start: 840, value: { target: 7 } },
  { start: 990, value: { target: 20 } },
  { start: 1320, value: { target: 7 } },
]);

export const defaultHotWaterWeek: HotWaterWeek = weekOf(() => [
  { start: 390, value: { status: "ON" } },
  { start: 510, value: { status: "OFF" } },
  { start: 720, value: { status: "OFF" } },
  { start: 840, value: { status: "OFF" } },
  { start: 960, value: { status: "ON" } },
  { start: 1290, value: { status: "OFF" } },
]);
