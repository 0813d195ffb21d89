/*
 * Simulates a hot water channel that is on or off by its mode, its week, a boost or an advance to
 * the next event. take stores what an override needs, and live first ends one that has run out and
 * then works out anew whether the water is on.
 */
import type { DateTime } from "luxon";
import { onOffReaders } from "@/nodes/readers";
import type { PlatformWeek } from "@/nodes/weekly";
import { type Attributes, POWER } from "../attributes";
import type { Behaviour } from "../behaviour";
import { isOneOf } from "../possible-values";
import { boostAccepts, endingAt, endOverride, type Overridable, takeOverride } from "./override";
import { eventsFrom, isWeek } from "./week";

const MODE = "water_heater_v1.operatingMode";
const OVERRIDE = "water_heater_v1.temporaryOperatingModeOverride";
const WEEK = "water_heater_v1.schedule";
const IS_ON = "water_heater_v1.isOn";

const channel: Overridable = {
  override: OVERRIDE,
  previous: "water_heater_v1.previousConfiguration",
  settings: [POWER, MODE],
};

const isOnBy = (event: ReturnType<typeof eventsFrom>[number] | undefined) =>
  onOffReaders.mode(event?.actions) === "ON";

function take(held: Attributes, given: Attributes, now: DateTime): Attributes {
  const next = takeOverride(channel, held, given, now);
  // takeOverride notes the times of a boost only, so those of an advance are added here.
  if (given[OVERRIDE] !== "ADVANCE") return next;
  // The next event begins at once and ends when it would have.
  const [, advanced, following] = eventsFrom(next[WEEK] as PlatformWeek, now);
  // At 10:00, with ON due at 12:00 and OFF at 14:00, the water is on from now until 14:00. The
  // outcome is stored because isOnNow reads it back for as long as the advance lasts.
  return { ...next, ...endingAt(now, following?.start ?? now), [IS_ON]: isOnBy(advanced) };
}

function isOnNow(held: Attributes, now: DateTime): boolean {
  if (held[OVERRIDE] === "ADVANCE") return held[IS_ON] === true;
  // Overrides are dealt with before the power, so a boost heats even when the channel is off.
  if (held[OVERRIDE] !== "NONE") return held[OVERRIDE] === "TRANSIENT";
  if (held[POWER] === "OFF") return false;
  return held[MODE] === "ON" || isOnBy(eventsFrom(held[WEEK] as PlatformWeek, now)[0]);
}

export const hotWater: Behaviour = {
  accepts: {
    ...boostAccepts,
    [MODE]: isOneOf("ON", "SCHEDULE"),
    [OVERRIDE]: isOneOf("NONE", "TRANSIENT", "ADVANCE"),
    [POWER]: isOneOf("ON", "OFF"),
    [WEEK]: isWeek,
  },
  take,
  live(held, { now }) {
    const next = endOverride(channel, held, now);
    return { ...next, [IS_ON]: isOnNow(next, now) };
  },
};
