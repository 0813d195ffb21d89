/*
 * Models how lights and the bridge behind which some of them hang change, as functions over plain
 * attribute records. `accepts` tells which values may be asked for, `take` merges an order into
 * what is held and notes the moment, and `live` works out from those notes and the current time
 * what is held next. No timer runs here: a stage ends at the first call of `live` that comes late
 * enough. The table at the end picks the behaviour by product type.
 */
import { DateTime } from "luxon";
import { DEFAULT_MAX_COLOUR_TEMPERATURE, DEFAULT_MIN_COLOUR_TEMPERATURE } from "@/nodes/lights/light-types";
import type { Attributes } from "../attributes";
import type { Behaviour } from "../behaviour";
import { isFlag, isList, isOneOf, isWholeUpTo } from "../possible-values";
import { mimicMode } from "./mimic-mode";
import { scheduler } from "./scheduler";

const FLASHING = "identify_device_v1.identifyModeActive";
const FLASH_SECONDS = "identify_device_v1.identifyModeActiveDurationInSeconds";
/** The light's own note of when it stops. */
const FLASH_END = "identify_device_v1.identifyModeEnd";

/**
 * Both limits belong to the range. Text that isn't a number becomes NaN, which fails both
 * comparisons.
 */
const isTone = (value: unknown) =>
  Number(value) >= DEFAULT_MIN_COLOUR_TEMPERATURE && Number(value) <= DEFAULT_MAX_COLOUR_TEMPERATURE;

/** What lights can be asked for, as far as they have it. */
export const lightValues: Record<string, (value: unknown) => boolean> = {
  "on_off_device_v1.mode": isOneOf("ON", "OFF"),
  "dimmable_light_v1.brightness": isWholeUpTo(100),
  "colour_light_v1.hsvHue": isWholeUpTo(360),
  "colour_light_v1.hsvSaturation": isWholeUpTo(100),
  "colour_tunable_light_v1.mode": isOneOf("COLOUR", "TUNABLE"),
  "temperature_tunable_light_v1.colourTemperature": isTone,
  [FLASHING]: isFlag,
  [FLASH_SECONDS]: isWholeUpTo(60),
};

/**
 * A value must be possible and its name already held, so a light without a hue refuses one. Labels
 * are the exception: they may be given to a light that has none yet.
 */
const light: Behaviour = {
  accepts: {
    ...Object.fromEntries(
      Object.entries(lightValues).map(([name, isPossible]) => [
        name,
        (value: unknown, held: Attributes) => name in held && isPossible(value),
      ]),
    ),
    "descriptor_v1.labels": isList,
  },
  // The duration is read from the merged record, so an order may bring it along or rely on the one
  // held. With 2 seconds, an order at 12:00:00 notes 12:00:02 as the end.
  take(held, given, now) {
    const next = { ...held, ...given };
    return given[FLASHING]
      ? { ...next, [FLASH_END]: now.plus({ seconds: Number(next[FLASH_SECONDS]) }).toISO() }
      : next;
  },
  live(held, { now }) {
    const isOver = held[FLASHING] && now >= DateTime.fromISO(String(held[FLASH_END]));
    return isOver ? { ...held, [FLASHING]: false } : held;
  },
};

export const BRIDGE = "philips_hue_bridge_v1.bridgeState";
const AUTHENTICATION = "philips_hue_bridge_v1.authenticationState";
export const LIFE_CYCLE = "lifecycle_state_v1.lifeCycleState";
/** The bridge's own notes: when its last step was, and for how many seconds the hub has been looking for it. */
const SINCE = "philips_hue_bridge_v1.since";
export const SOUGHT_FOR = "philips_hue_bridge_v1.soughtFor";
const STEP_SECONDS = 3;
const SEARCH_SECONDS = 10;
/** So long it waits for somebody to press its button. */
const BUTTON_SECONDS = 30;

/** What a bridge holds next, and after how many seconds. Whether there is one, others have to say. */
const steps: [from: Attributes, to: Attributes, seconds: number][] = [
  [{ [BRIDGE]: "SEARCHING" }, { [BRIDGE]: "NOT_FOUND" }, SEARCH_SECONDS],
  [{ [AUTHENTICATION]: "RETRY" }, { [AUTHENTICATION]: "AUTHENTICATION_REQUIRED" }, STEP_SECONDS],
  [
    { [AUTHENTICATION]: "AUTHENTICATION_REQUIRED" },
    { [AUTHENTICATION]: "NOT_AUTHENTICATED" },
    BUTTON_SECONDS,
  ],
  [
    { [AUTHENTICATION]: "AUTHENTICATED", [LIFE_CYCLE]: "INITIALISING" },
    { [LIFE_CYCLE]: "NORMAL" },
    STEP_SECONDS,
  ],
];

const bridge: Behaviour = {
  accepts: { [BRIDGE]: isOneOf("SEARCHING"), [AUTHENTICATION]: isOneOf("RETRY") },
  take(held, given, now) {
    const next = { ...held, ...given };
    // Other changes, such as new relationships, must not restart the clock of the step that is
    // under way.
    if (!(BRIDGE in given) && !(AUTHENTICATION in given)) return next;
    const isSearching = given[BRIDGE] === "SEARCHING";
    return {
      ...next,
      ...(isSearching && { [AUTHENTICATION]: "NOT_AUTHENTICATED", [SOUGHT_FOR]: 0 }),
      ...((isSearching || given[AUTHENTICATION] === "RETRY") && { [LIFE_CYCLE]: "INITIALISING" }),
      [SINCE]: now.toISO(),
    };
  },
  live(held, { now }) {
    const isAt = (from: Attributes) => Object.entries(from).every(([name, value]) => held[name] === value);
    // The first row that fits wins, so a search goes before any step of the authentication.
    // Without a fitting row nothing is due.
    const [, next, seconds = 0] = steps.find(([from]) => isAt(from)) ?? [];
    if (!next) return held;
    if (!held[SINCE]) return { ...held, [SINCE]: now.toISO() };
    // Whole seconds count: after 9.9 seconds a search has 9 behind it and goes on, and at 10 it
    // becomes NOT_FOUND.
    const passed = Math.floor(now.diff(DateTime.fromISO(String(held[SINCE]))).as("seconds"));
    // One call takes one step at most, and the next is timed from this call. RETRY thus ends after
    // 3 seconds and the wait for the button 30 later, at 33.
    if (passed >= seconds) return { ...held, ...next, [SINCE]: now.toISO() };
    return held[BRIDGE] === "SEARCHING" ? { ...held, [SOUGHT_FOR]: passed } : held;
  },
};

/** How the devices of this family live, by their product type. */
export const lightBehaviours: Record<string, Behaviour> = {
  LIGHT: light,
  PHILIPS_LIGHTS: light,
  GROUP: { ...light, accepts: { ...light.accepts, "links_v1.links": isList } },
  PHILIPS_HUE_BRIDGE: bridge,
  SCHEDULE: scheduler,
  MIMIC_MODE: mimicMode,
};
