/*
 * Simulates a heating zone: take answers a change of settings, and live moves the zone on to the
 * present moment. Both pass through the override helpers first, so a boost can set aside power,
 * mode and target and hand them back when it ends. After that live takes the target from the week
 * if the zone follows it, settles on a goal with a reason, and lets the room drift towards it. The
 * state lies in the attributes passed in, and both return the next ones.
 */
import type { DateTime } from "luxon";
import { heatingThermostatReaders } from "@/nodes/readers";
import type { PlatformWeek } from "@/nodes/weekly";
import { type Attributes, POWER } from "../attributes";
import type { Behaviour, Moment } from "../behaviour";
import { isFlag, isOneOf } from "../possible-values";
import { boostAccepts, endOverride, isOverridden, type Overridable, takeOverride } from "./override";
import { eventsFrom, isWeek } from "./week";

export const MODE = "heating_thermostat_v1.operatingMode";
const OVERRIDE = "heating_thermostat_v1.temporaryOperatingModeOverride";
export const TARGET = "heating_thermostat_v1.targetHeatTemperature";
const LOWEST_TARGET = "heating_thermostat_v1.minHeatTargetTemperature";
const HIGHEST_TARGET = "heating_thermostat_v1.maxHeatTargetTemperature";
export const WEEK = "heating_thermostat_v1.heatSchedule";
export const STATE = "heating_thermostat_v1.operatingState";
export const REASON = "heating_thermostat_v1.operatingStateReason";
const PREVIOUS = "heating_thermostat_v1.previousConfiguration";
export const FROST_PROTECTION = "frost_protect_v1.frostProtectTemperature";
export const ROOM = "temperature_sensor_v1.temperature";
const HEAT_ON_DEMAND = "boilermodule_interlock_v1.enableControlState";
const COLD_VALVES = "boilermodule_interlock_v1.callingForHeatUUIDs";
const READY_BY = "heating_temperature_control_v1.optimumStartEnabled";
const VALVE_LIMIT = "autoboost_v1.autoBoostTargetHeatTemperature";

/** A target that stands for "off, but protected against frost". */
const OFF_TARGET = 1;
/**
 * One rate serves for warming, for cooling and for the lead time of an early start, so these have
 * to change together.
 */
const DEGREES_A_MINUTE = 0.1;

/**
 * The week is not among the settings that are kept, so a week changed during a boost outlasts it.
 */
const channel: Overridable = { override: OVERRIDE, previous: PREVIOUS, settings: [POWER, MODE, TARGET] };

const weekOf = (held: Attributes) => held[WEEK] as PlatformWeek;

/** The last event that has begun. */
function eventInForce(held: Attributes, now: DateTime) {
  const [event] = eventsFrom(weekOf(held), now);
  return { start: event?.start, target: heatingThermostatReaders.targetHeatTemperature(event?.actions) };
}

function take(held: Attributes, given: Attributes, now: DateTime): Attributes {
  const next = takeOverride(channel, held, given, now);
  const concernsWeek = [MODE, TARGET, WEEK].some((name) => name in given);
  if (concernsWeek && next[MODE] === "SCHEDULE" && !isOverridden(channel, next)) {
    const isMarked = WEEK in given && weekOf(given).setpointOverridden;
    // A target other than that of the event in force marks the week as overridden, and live then
    // leaves the target alone. With 20 °C scheduled, 22 sets the mark and 20 clears it. Without a
    // target only a newly given week can bring the mark, so a mere switch to SCHEDULE clears it.
    const setpointOverridden = TARGET in given ? given[TARGET] !== eventInForce(next, now).target : isMarked;
    next[WEEK] = { ...weekOf(next), setpointOverridden };
  }
  return next;
}

/** How warm it is to get, and why. Valves that are too cold have their zone heat more, up to a limit. */
function goalOf(held: Attributes): { goal: number; reason: string } {
  const frostProtection = Number(held[FROST_PROTECTION]);
  // Frost protection is also a floor while the power is on: a target of 1 with protection at 7
  // gives 7.
  const own = held[POWER] === "OFF" ? frostProtection : Math.max(Number(held[TARGET]), frostProtection);
  const coldValves = (held[COLD_VALVES] ?? []) as string[];
  const isAsked = held[HEAT_ON_DEMAND] === "ENABLED" && coldValves.length > 0;
  const limit = Number(held[VALVE_LIMIT]);
  // The valves raise the goal only once the room has reached its own, so until then the zone's own
  // reason is reported.
  if (isAsked && limit > own && Number(held[ROOM]) >= own) return { goal: limit, reason: "BM_INTERLOCK" };
  if (held[OVERRIDE] === "TRANSIENT") return { goal: own, reason: "BOOST" };
  return { goal: own, reason: held[MODE] === "SCHEDULE" ? "SCHEDULE" : "NORMAL" };
}

/** The target of the next event, once the room has to be heated for it so as to be warm in time. */
function comingTarget(held: Attributes, now: DateTime): number | undefined {
  const [, event] = eventsFrom(weekOf(held), now);
  const target = Number(heatingThermostatReaders.targetHeatTemperature(event?.actions));
  const minutesNeeded = (target - Number(held[ROOM])) / DEGREES_A_MINUTE;
  // With the room at 19 °C and 21 to come, this holds from 20 minutes before the event. Without a
  // next event nothing is heated early.
  const isTime = event && event.start.diff(now).as("minutes") <= minutesNeeded;
  return isTime ? target : undefined;
}

function live(held: Attributes, { now, before, minutes }: Moment): Attributes {
  // endOverride may return the held object itself, so it is copied before anything is written to
  // it.
  const next = { ...endOverride(channel, held, now) };
  const { start, target } = eventInForce(next, now);
  // An event that has begun since the last moment lifts a target set by hand. This must come
  // before followsWeek is worked out, or the new target would not apply in this call.
  if (start && start.toMillis() > before) next[WEEK] = { ...weekOf(next), setpointOverridden: false };
  const followsWeek =
    next[MODE] === "SCHEDULE" && !isOverridden(channel, next) && !weekOf(next).setpointOverridden;
  if (followsWeek) next[TARGET] = target ?? next[TARGET];

  const own = goalOf(next);
  const coming = followsWeek && next[READY_BY] === true ? (comingTarget(next, now) ?? 0) : 0;
  const { goal, reason } = coming > own.goal ? { goal: coming, reason: "OPTIMUM_START" } : own;
  const room = Number(next[ROOM]);
  // The step is cut to what is left, so the room can't overshoot: from 19 towards 20, 5 minutes
  // give 19.5 and 30 give 20.
  const change = Math.min(Math.abs(goal - room), minutes * DEGREES_A_MINUTE);
  next[ROOM] = Math.round((room + Math.sign(goal - room) * change) * 10) / 10;
  // Judged after the room has moved, so a zone that has just reached its goal reports OFF and
  // NORMAL in the same call.
  const isHeating = Number(next[ROOM]) < goal;
  next[STATE] = isHeating ? "HEAT" : "OFF";
  next[REASON] = isHeating ? reason : "NORMAL";
  return next;
}

const isWithinLimits = (value: unknown, held: Attributes) =>
  typeof value === "number" && value >= Number(held[LOWEST_TARGET]) && value <= Number(held[HIGHEST_TARGET]);

/** The heating of a zone, and what controls radiator valves. */
export const heating: Behaviour = {
  accepts: {
    ...boostAccepts,
    [MODE]: isOneOf("SCHEDULE", "MANUAL"),
    [OVERRIDE]: isOneOf("NONE", "TRANSIENT"),
    [POWER]: isOneOf("ON", "OFF"),
    [TARGET]: (value, held) => value === OFF_TARGET || isWithinLimits(value, held),
    [WEEK]: isWeek,
    [FROST_PROTECTION]: isWithinLimits,
    [HEAT_ON_DEMAND]: isOneOf("ENABLED", "DISABLED_TEMPORARILY", "DISABLED_PERMANENTLY"),
    [VALVE_LIMIT]: isWithinLimits,
    [READY_BY]: isFlag,
    "failure_alert_v1.failureStatus": isOneOf("NORMAL", "FAILURE", "ACKNOWLEDGED"),
    "reset_v1.reset": isFlag,
  },
  take,
  live,
};
