import { DateTime } from "luxon";
import { asAction } from "@/nodes/encoders";
import { heatingThermostatReaders, onOffReaders } from "@/nodes/readers";
import type { DeviceAction } from "@/nodes/types";
import type { PlatformWeek } from "@/nodes/weekly";
import { type Attributes, toReport } from "../attributes";
import type { Behaviour, Moment } from "../behaviour";

const MODE = "heating_thermostat_v1.operatingMode";
const OVERRIDE = "heating_thermostat_v1.temporaryOperatingModeOverride";
const TARGET = "heating_thermostat_v1.targetHeatTemperature";
const LOWEST_TARGET = "heating_thermostat_v1.minHeatTargetTemperature";
const HIGHEST_TARGET = "heating_thermostat_v1.maxHeatTargetTemperature";
const WEEK = "heating_thermostat_v1.heatSchedule";
const STATE = "heating_thermostat_v1.operatingState";
const PREVIOUS = "heating_thermostat_v1.previousConfiguration";
const POWER = "on_off_device_v1.mode";
const FROST_PROTECTION = "frost_protect_v1.frostProtectTemperature";
const ROOM = "temperature_sensor_v1.temperature";
const BOOST_ENABLED = "transient_mode_v1.isEnabled";
const BOOST_SECONDS = "transient_mode_v1.duration";
const BOOST_START = "transient_mode_v1.startDatetime";
const BOOST_END = "transient_mode_v1.endDatetime";

/** A target that stands for "off, but protected against frost". */
const OFF_TARGET = 1;
const DEGREES_A_MINUTE = 0.1;
const MINUTES_A_WEEK = 7 * 24 * 60;

const { operatingMode, targetHeatTemperature } = heatingThermostatReaders;

const isBoosting = (held: Attributes) => held[OVERRIDE] === "TRANSIENT";
const weekOf = (held: Attributes) => held[WEEK] as PlatformWeek;

export const toActions = (settings: Attributes) => toReport(settings).map(asAction);

/** The settings that a boost replaces for a while. */
const remember = ({ [POWER]: power, [MODE]: mode, [TARGET]: target }: Attributes) =>
  toActions({ [POWER]: power, [MODE]: mode, [TARGET]: target });

/** What holds again after a boost. */
function restored(held: Attributes): Attributes {
  const previous = held[PREVIOUS] as DeviceAction[];
  return {
    [OVERRIDE]: "NONE",
    [BOOST_ENABLED]: false,
    [POWER]: onOffReaders.mode(previous),
    [MODE]: operatingMode(previous),
    [TARGET]: targetHeatTemperature(previous),
  };
}

/** The last event that has begun. */
function eventInForce({ setpoints }: PlatformWeek, now: DateTime) {
  const minuteOfWeek = (day: number, hour = 0, minute = 0) => ((day - 1) * 24 + hour) * 60 + minute;
  const thisMinute = minuteOfWeek(now.weekday, now.hour, now.minute);
  const ages = setpoints.map(({ dayIndex, time }) => {
    const start = minuteOfWeek(dayIndex, ...time.split(":").map(Number));
    return (thisMinute - start + MINUTES_A_WEEK) % MINUTES_A_WEEK;
  });
  const age = Math.min(...ages);
  const target = targetHeatTemperature(setpoints[ages.indexOf(age)]?.actions);
  return { target, start: now.startOf("minute").minus({ minutes: age }) };
}

function take(held: Attributes, given: Attributes, now: DateTime): Attributes {
  const endsBoost = isBoosting(held) && given[OVERRIDE] === "NONE";
  const next = { ...held, ...(endsBoost && restored(held)), ...given };
  if (given[OVERRIDE] === "TRANSIENT") {
    next[BOOST_START] = now.toISO();
    next[BOOST_END] = now.plus({ seconds: Number(next[BOOST_SECONDS]) }).toISO();
    if (!isBoosting(held)) next[PREVIOUS] = remember(held);
  }
  const concernsWeek = [MODE, TARGET, WEEK].some((name) => name in given);
  if (concernsWeek && next[MODE] === "SCHEDULE" && !isBoosting(next)) {
    const { target } = eventInForce(weekOf(next), now);
    const isMarked = WEEK in given && weekOf(given).setpointOverridden;
    const setpointOverridden = TARGET in given ? given[TARGET] !== target : isMarked;
    next[WEEK] = { ...weekOf(next), setpointOverridden };
  }
  return next;
}

function live(held: Attributes, { now, before, minutes }: Moment): Attributes {
  const isBoostOver = isBoosting(held) && now >= DateTime.fromISO(String(held[BOOST_END]));
  const next = { ...held, ...(isBoostOver && restored(held)) };

  const event = eventInForce(weekOf(next), now);
  if (event.start.toMillis() > before) next[WEEK] = { ...weekOf(next), setpointOverridden: false };
  const followsWeek = next[MODE] === "SCHEDULE" && !isBoosting(next) && !weekOf(next).setpointOverridden;
  if (followsWeek) next[TARGET] = event.target ?? next[TARGET];

  const frostProtection = Number(next[FROST_PROTECTION]);
  const goal = next[POWER] === "OFF" ? frostProtection : Math.max(Number(next[TARGET]), frostProtection);
  const room = Number(next[ROOM]);
  const change = Math.min(Math.abs(goal - room), minutes * DEGREES_A_MINUTE);
  next[ROOM] = Math.round((room + Math.sign(goal - room) * change) * 10) / 10;
  next[STATE] = Number(next[ROOM]) < goal ? "HEAT" : "OFF";
  return next;
}

const isOneOf =
  (...values: unknown[]) =>
  (value: unknown) =>
    values.includes(value);

const isWithinLimits = (value: unknown, held: Attributes) =>
  typeof value === "number" && value >= Number(held[LOWEST_TARGET]) && value <= Number(held[HIGHEST_TARGET]);

function isWeek(value: unknown): boolean {
  const { setpoints } = (value ?? {}) as Partial<PlatformWeek>;
  const isPossible = ({ dayIndex, time, actions }: PlatformWeek["setpoints"][number]) =>
    dayIndex >= 1 && dayIndex <= 7 && /^\d\d:\d\d$/.test(time) && Array.isArray(actions);
  return Array.isArray(setpoints) && setpoints.every((setpoint) => setpoint && isPossible(setpoint));
}

export const heating: Behaviour = {
  accepts: {
    [MODE]: isOneOf("SCHEDULE", "MANUAL"),
    [OVERRIDE]: isOneOf("NONE", "TRANSIENT"),
    [POWER]: isOneOf("ON", "OFF"),
    [TARGET]: (value, held) => value === OFF_TARGET || isWithinLimits(value, held),
    [WEEK]: isWeek,
    [FROST_PROTECTION]: isWithinLimits,
    [BOOST_ENABLED]: isOneOf(true, false),
    [BOOST_SECONDS]: (value) => Number(value) > 0,
  },
  take,
  live,
};
