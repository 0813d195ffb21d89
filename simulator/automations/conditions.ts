import { DateTime } from "luxon";
import type { ActionEvent } from "@/api/actions-service";
import { actionTypes } from "@/nodes/automations/kinds";
import type { Node } from "@/nodes/types";
import { findCurrentEvent, type WeeklySchedule } from "@/nodes/weekly";
import { type Attributes, attributesOf, TYPE } from "../attributes";
import { NOTICED } from "../camera/events";
import { ROOM } from "../heating/heating";

const IS_OPEN = "contact_sensor_v1.isOpen";
const IN_MOTION = "motion_v1.inMotion";

/** All that a device can report to start an automation. */
export const TRIGGERING = [IS_OPEN, IN_MOTION, NOTICED, ROOM];

type Settings = Record<string, unknown>;
type Trigger = (before: Attributes, after: Attributes, settings: Settings) => boolean;

/** Whether what a device reports is what an automation waits for, by the kind of its event. */
export const triggers: Record<string, Trigger | undefined> = {
  [actionTypes.CONTACT_SENSOR]: (before, after, { event = "OPEN" }) =>
    before[IS_OPEN] !== after[IS_OPEN] && after[IS_OPEN] === (event === "OPEN"),
  [actionTypes.MOTION_SENSOR]: (before, after) => !before[IN_MOTION] && after[IN_MOTION] === true,
  [actionTypes.CORVEL_CAMERA_SENSOR]: (before, after) => before[NOTICED] !== after[NOTICED],
  [actionTypes.TEMPERATURE](before, after, { condition = "BELOW", temperature = 20 }) {
    const sign = condition === "ABOVE" ? 1 : -1;
    const isBeyond = (held: Attributes) => sign * (Number(held[ROOM]) - Number(temperature)) > 0;
    return isBeyond(after) && !isBeyond(before);
  },
};

const SUNSET = "synthetic_device_daylight_state_v1.nextSunset";
const SUNRISE = "synthetic_device_daylight_state_v1.nextSunrise";

/** When the sun set, or rose, the last time before a moment; both can be moved by some seconds. */
function findLast(sun: Attributes, name: string, offset: unknown, at: DateTime): DateTime | undefined {
  const next = DateTime.fromISO(String(sun[name]), { zone: at.zone }).plus({ seconds: Number(offset ?? 0) });
  if (!next.isValid) return undefined;
  const days = Math.ceil(Math.max(0, next.diff(at, "days").days));
  const last = next.minus({ days });
  // The clock may have been moved ahead since the home has reckoned the next time.
  return last.plus({ days: Math.floor(at.diff(last, "days").days) });
}

export const findSun = (nodes: readonly Node[]): Attributes => {
  const daylight = nodes.find((node) => attributesOf(node)[TYPE] === "DAYLIGHT_SD");
  return daylight ? attributesOf(daylight) : {};
};

/** When an automation that waits for the sun was due the last time. */
export const findSunEvent = ({ settings = {} }: ActionEvent, sun: Attributes, at: DateTime) =>
  findLast(sun, settings.event === "SUNRISE" ? SUNRISE : SUNSET, settings.offset, at);

type Condition = (settings: Settings, sun: Attributes, at: DateTime) => boolean;

const conditions: Record<string, Condition | undefined> = {
  [actionTypes.LIGHT_DARK]({ condition = "DARK", sunset, sunrise }, sun, at) {
    const dusk = findLast(sun, SUNSET, sunset, at);
    const dawn = findLast(sun, SUNRISE, sunrise, at);
    return dusk !== undefined && dawn !== undefined && (condition === "DARK") === dusk > dawn;
  },
  [actionTypes.SCHEDULE]({ schedule }, _, at) {
    const current =
      schedule && findCurrentEvent(schedule as WeeklySchedule, at.weekday - 1, at.hour * 60 + at.minute);
    return Boolean(current) && (current as { value: Settings }).value.state === "ARM";
  },
};

/** Whether a condition holds at a moment. */
export const isMet = ({ type, settings = {} }: ActionEvent, sun: Attributes, at: DateTime) =>
  conditions[type]?.(settings, sun, at) ?? false;
