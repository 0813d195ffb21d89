import { DateTime } from "luxon";
import type { Behaviour } from "../behaviour";
import { isFlag, isList, isOneOf, isText, isWholeUpTo } from "../possible-values";

const ACTIVE = "siren_v1.alarmActive";
const SECONDS = "siren_v1.warningDuration";
/** The siren's own note of when it stops. */
const END = "siren_v1.alarmEnd";
const IDENTIFY = "identify_device_v1.identifyModeActive";

export const siren: Behaviour = {
  accepts: {
    [ACTIVE]: isFlag,
    [SECONDS]: (value, held) => isWholeUpTo(Number(held["siren_v1.maxDuration"]))(value),
    [IDENTIFY]: isFlag,
    "siren_v1.sirenLevel": isOneOf("LOW", "MEDIUM", "HIGH", "VERY_HIGH"),
    "strobe_light_v1.enabled": isFlag,
    "strobe_light_v1.strobeDutyCycle": isWholeUpTo(100),
    "strobe_light_v1.strobeLevel": isText,
    "descriptor_v1.labels": isList,
  },
  take(held, given, now) {
    const next = { ...held, ...given };
    return given[ACTIVE] ? { ...next, [END]: now.plus({ seconds: Number(next[SECONDS]) }).toISO() } : next;
  },
  live(held, { now }) {
    const isOver = held[ACTIVE] && now >= DateTime.fromISO(String(held[END]));
    return isOver ? { ...held, [ACTIVE]: false } : held;
  },
};
