/*
 * Defines how a hub and a daylight sensor behave in the simulated home. For the hub, take applies
 * a request and notes when a restart or search will end, and live later compares those notes with
 * the clock and finishes what is due. The notes are kept among the attributes, so no timers are
 * needed. The daylight sensor is worked out from the time alone.
 */
import { DateTime } from "luxon";
import { findHub } from "@/nodes/lookups";
import { type Attributes, PRESENCE } from "../attributes";
import { type Behaviour, still } from "../behaviour";
import { isFlag, isOneOf } from "../possible-values";
import { finishHomeKit, HOMEKIT, HOMEKIT_PAIRED, switchHomeKit } from "./homekit";

const POWER = "physical_device_v1.powerSupply";
/** The hub's own note of when it is back from a restart. */
const RESTARTED = "physical_device_v1.restarted";
const TIME = "corvel_hub_v1.currentTime";
const UPTIME = "corvel_hub_v1.uptime";

const RESTART_SECONDS = 10;

const STATE = "corvel_hub_v1.devicesState";
/** The hub's own note of when its search ends, unless it is asked for again. */
const SEARCH_END = "corvel_hub_v1.searchEnd";
const SEARCH_SECONDS = 60;

export const hub: Behaviour = {
  accepts: {
    [POWER]: isOneOf("REBOOT"),
    [STATE]: isOneOf("DISCOVERING", "UP"),
    [HOMEKIT]: isFlag,
    [HOMEKIT_PAIRED]: isFlag,
  },
  // Returns new attributes and leaves the held ones as they are.
  take(held, given, now) {
    const next: Attributes = { ...held, ...given };
    if (HOMEKIT in given) Object.assign(next, switchHomeKit(held, Boolean(given[HOMEKIT]), now));
    if (given[STATE]) {
      const isSearching = given[STATE] === "DISCOVERING";
      // Asking again during a search restarts its 60 seconds. "UP" ends it at once by clearing the
      // note.
      next[SEARCH_END] = isSearching ? now.plus({ seconds: SEARCH_SECONDS }).toISO() : null;
    }
    if (given[POWER] !== "REBOOT") return next;
    // REBOOT is a command, not a state, so the held power supply is put back over it.
    return {
      ...next,
      [POWER]: held[POWER],
      [PRESENCE]: "ABSENT",
      [RESTARTED]: now.plus({ seconds: RESTART_SECONDS }).toISO(),
      [UPTIME]: 0,
    };
  },
  live(held, { now, minutes, nodes }) {
    // A restart at 12:00:00 is over at the first call from 12:00:10 on.
    const isBack = Boolean(held[RESTARTED]) && now >= DateTime.fromISO(String(held[RESTARTED]));
    const isSearchOver = Boolean(held[SEARCH_END]) && now >= DateTime.fromISO(String(held[SEARCH_END]));
    return {
      ...held,
      ...(isSearchOver && { [STATE]: "UP", [SEARCH_END]: null }),
      ...(isBack && { [PRESENCE]: "PRESENT", [RESTARTED]: null }),
      ...finishHomeKit(held, now, () => findHub(nodes())?.id ?? ""),
      [TIME]: now.startOf("minute").toISO(),
      [UPTIME]: Number(held[UPTIME]) + minutes * 60,
    };
  },
};

/** When each part of the day begins, on every day of the year. */
const DAY = [
  { state: "SUNRISE", next: "nextSunrise", start: { hour: 6, minute: 0 } },
  { state: "LIGHT", next: "nextLight", start: { hour: 6, minute: 30 } },
  { state: "SUNSET", next: "nextSunset", start: { hour: 20, minute: 0 } },
  { state: "DARK", next: "nextDark", start: { hour: 20, minute: 30 } },
];

export const daylight: Behaviour = {
  ...still,
  live(held, { now }) {
    const midnight = now.startOf("day");
    // DAY must stay in order of time, as the last part begun is the current one: SUNSET at 20:10.
    // At 05:00 none has begun, hence DARK.
    const begun = DAY.filter(({ start }) => midnight.set(start) <= now);
    const next = DAY.map(({ next: name, start }) => {
      const today = midnight.set(start);
      // At 07:00 the next sunrise is tomorrow's and the next sunset today's. A part that begins
      // right now counts as past.
      return [
        `synthetic_device_daylight_state_v1.${name}`,
        (today > now ? today : today.plus({ days: 1 })).toISO(),
      ];
    });
    return {
      ...held,
      "synthetic_device_daylight_state_v1.daylightState": begun.at(-1)?.state ?? "DARK",
      ...Object.fromEntries(next),
    };
  },
};
