import type { DateTime } from "luxon";
import { decimal } from "@/api/shapes";
import type { HeatingItem } from "@/nodes/heating/heating";
import type { HeatingWeek, HotWaterWeek } from "@/nodes/heating/weeks";
import { typeNames } from "@/nodes/profile";
import { heatingThermostatReaders, transientModeReaders, waterHeaterReaders } from "@/nodes/readers";
import { findCurrentEvent, type WeeklySchedule } from "@/nodes/weekly";
import { BOOST_DURATION, buildKey } from "@/state/app-settings/keys";
import { getAppSetting } from "@/state/app-settings/selectors";
import { getTimeMoment } from "@/state/hub/node-selectors";
import { selectNodeById } from "@/state/nodes/selectors";
import { getProductItemById } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { getNextScheduleEvent as findNextEvent } from "@/state/schedules/next-event";
import { FROST_PROTECTION_TEMPERATURE, HEATING_OFF_TARGET, type HeatingStatus } from "./constants";

// What a heating zone or a valve control tells, by the id of its product.

interface Heating {
  props: Partial<HeatingItem["props"]>;
  state: Partial<HeatingItem["state"]> & { name?: string };
}

const UNKNOWN: Heating = { props: {}, state: {} };

const getHeating = (state: RootState, id: string) =>
  (getProductItemById(state, { id }) as Heating | undefined) ?? UNKNOWN;

export const getName = (state: RootState, id: string) => getHeating(state, id).state.name ?? "";
export const getOnline = (state: RootState, id: string) => getHeating(state, id).props.online ?? false;
export const getIsHeating = (state: RootState, id: string) =>
  getProductItemById(state, { id })?.type === typeNames.HEATING;

/** The receiver of the zone that the product belongs to; empty text for none. */
export const getZoneId = (state: RootState, id: string) => getHeating(state, id).props.zone ?? "";

export const getMode = (state: RootState, id: string) => getHeating(state, id).state.mode ?? "OFF";
/** The temperature in the room. */
export const getTemperature = (state: RootState, id: string) => getHeating(state, id).props.temperature;
export const getFrostProtection = (state: RootState, id: string) =>
  getHeating(state, id).state.frostProtection ?? FROST_PROTECTION_TEMPERATURE;
/** Whether the zone may heat ahead of the next event. */
export const getOptimumStart = (state: RootState, id: string) =>
  getHeating(state, id).state.optimumStart ?? false;
export const getHolidayModeActive = (state: RootState, id: string) =>
  getHeating(state, id).props.holidayMode?.isActive ?? false;

/** When the running boost ends. */
export const getBoostEnd = (state: RootState, id: string) => getHeating(state, id).state.boostEnd ?? 0;
/** How long the running boost lasts in all, in minutes. */
export function getRunningBoostDuration(state: RootState, id: string): number | undefined {
  const seconds = transientModeReaders.duration(selectNodeById(state, id)?.featureAttributes);
  return seconds && seconds / 60;
}
/** What the running boost returns to. */
export const getPreviousMode = (state: RootState, id: string) => getHeating(state, id).props.previous?.mode;
export const getPreviousTarget = (state: RootState, id: string) =>
  getHeating(state, id).props.previous?.target;
/** The minutes of the last boost, as the account remembers them. */
export const getBoostDurationSetting = (state: RootState, id: string) =>
  decimal(getAppSetting(state, buildKey(BOOST_DURATION, id)));

export const getCurrentScheduleFromParams = (time: DateTime, minutes: number, schedule: HeatingWeek) =>
  findCurrentEvent(schedule, time.weekday - 1, minutes);

export function getCurrentScheduleEvent(state: RootState, id: string) {
  const { schedule } = getHeating(state, id).state;
  const time = getTimeMoment(state);
  return schedule && getCurrentScheduleFromParams(time, time.hour * 60 + time.minute, schedule);
}

function nextEventOf<Value>(state: RootState, schedule: WeeklySchedule<Value> | undefined) {
  const { weekday, hour, minute } = getTimeMoment(state);
  return schedule && findNextEvent(schedule, weekday - 1, hour * 60 + minute);
}
export const getNextScheduleEvent = (state: RootState, id: string) =>
  nextEventOf(state, getHeating(state, id).state.schedule);
export const getNextHotWaterEvent = (state: RootState, id: string) =>
  nextEventOf(state, getProductItemById(state, { id })?.state.schedule as HotWaterWeek | undefined);

/** Whether a target that was set by hand stands in for the event in force. */
export const getIsScheduleOverridden = (state: RootState, id: string) =>
  getHeating(state, id).props.scheduleOverride ?? false;

/** Whether the product does what its week says. A holiday holds a temperature of its own. */
export const getIsBySchedule = (state: RootState, id: string) =>
  getMode(state, id) === "SCHEDULE" &&
  !getIsScheduleOverridden(state, id) &&
  !getHolidayModeActive(state, id);

/** The event whose target applies; none while the mode or the user says otherwise. */
export const getTargetScheduleEvent = (state: RootState, id: string) =>
  getIsBySchedule(state, id) ? getCurrentScheduleEvent(state, id) : undefined;

const getTargetInForce = (state: RootState, id: string, target?: number) =>
  target === HEATING_OFF_TARGET ? getFrostProtection(state, id) : target;

/** The target in force. After a day without events, that of the schedule's last one still holds. */
export function getHeatingTarget(state: RootState, id: string): number | undefined {
  if (getMode(state, id) === "OFF") return getFrostProtection(state, id);
  const { value = getHeating(state, id).state } = getTargetScheduleEvent(state, id) ?? {};
  const { target } = value;
  return getTargetInForce(state, id, target);
}

/** Whether the next event's target holds already. To begin it now would change nothing. */
export function getIsAdvanced(state: RootState, id: string): boolean {
  const next = getNextScheduleEvent(state, id)?.event.value.target;
  return next !== undefined && getHeatingTarget(state, id) === getTargetInForce(state, id, next);
}

/** Whether the next event of hot water was begun by hand. */
export const getIsHotWaterAdvanced = (state: RootState, id: string) =>
  waterHeaterReaders.temporaryOperatingModeOverride(selectNodeById(state, id)?.featureAttributes) ===
  "ADVANCE";

/** Whether the zone does no more than keep the frost away. */
export const getIsFrostProtectEnabled = (state: RootState, id: string) =>
  (getHeatingTarget(state, id) ?? 0) <= getFrostProtection(state, id);

export function getIsUnderTemp(state: RootState, id: string): boolean {
  const target = getHeatingTarget(state, id) ?? 0;
  return (getTemperature(state, id) ?? target) < target;
}

const getReason = (state: RootState, id: string) =>
  heatingThermostatReaders.operatingStateReason(selectNodeById(state, id)?.featureAttributes);

/** Whether the zone heats ahead of the next event. */
export const getReadyBy = (state: RootState, id: string) => getReason(state, id) === "OPTIMUM_START";

/** Valves that are too cold have the zone heat, also beyond its own target and while it is off. */
export const getIsHeatingForValves = (state: RootState, id: string) =>
  getReason(state, id) === "BM_INTERLOCK";

/** Nothing as long as the readings are missing that would tell. */
export function getHeatingStatus(state: RootState, id: string): HeatingStatus | undefined {
  if (getIsHeatingForValves(state, id)) return "HEATING";
  if (getMode(state, id) === "OFF") return "OFF";
  if (getHeatingTarget(state, id) === undefined) return undefined;
  if (getIsFrostProtectEnabled(state, id)) return "FROST";
  if (getReadyBy(state, id)) return "PREHEATING";
  if (getTemperature(state, id) === undefined) return undefined;
  return getIsUnderTemp(state, id) ? "HEATING" : "HEATING_REACHED";
}

/** Heat on demand: whether valves may have the zone heat more, and which of them do now. */
export const getAutoBoost = (state: RootState, id: string) => getHeating(state, id).props.autoBoost;
export const getAutoBoostStatus = (state: RootState, id: string) =>
  getAutoBoost(state, id)?.status ?? "DISABLED";
/** The highest target that valves may set. */
export const getAutoBoostTarget = (state: RootState, id: string) => getAutoBoost(state, id)?.target;
