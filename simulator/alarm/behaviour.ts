/*
 * Lets a siren stop by itself and come out of its tamper pause: take notes the end of each as an
 * attribute, and live compares those notes with the present time.
 */
import { DateTime } from "luxon";
import type { Behaviour } from "../behaviour";
import { isFlag, isList, isOneOf, isText, isWholeUpTo, keeping } from "../possible-values";

const ACTIVE = "siren_v1.alarmActive";
const SECONDS = "siren_v1.warningDuration";
/** The siren's own note of when it stops. */
const END = "siren_v1.alarmEnd";
const SUPPRESS = "siren_v1.suppressTamperAlarm";
const TAMPER = "siren_v1.tamperDetectionState";
/** The siren's own note of when it watches over its backplate again. */
const TAMPER_PAUSE_END = "siren_v1.tamperPauseEnd";
const TAMPER_PAUSE = { minutes: 15 };
const IDENTIFY = "identify_device_v1.identifyModeActive";

const watching = { [SUPPRESS]: false, [TAMPER]: "TAMPER_DETECTION_ENABLED" };

export const siren: Behaviour = {
  accepts: {
    [ACTIVE]: isFlag,
    // The upper limit is the siren's own maxDuration, so with 600 a longer warning is refused.
    [SECONDS]: (value, held) => isWholeUpTo(Number(held["siren_v1.maxDuration"]))(value),
    [IDENTIFY]: isFlag,
    [SUPPRESS]: isFlag,
    "siren_v1.sirenLevel": isOneOf("LOW", "MEDIUM", "HIGH", "VERY_HIGH"),
    "strobe_light_v1.enabled": isFlag,
    "strobe_light_v1.strobeDutyCycle": isWholeUpTo(100),
    "strobe_light_v1.strobeLevel": isText,
    "descriptor_v1.labels": isList,
  },
  take(held, given, now) {
    const next = { ...held, ...given };
    // Reads the duration after merging, so one that is given in the same change already counts.
    // With 60 seconds, a siren switched on at 12:00:00 stops at 12:01:00.
    if (given[ACTIVE]) next[END] = now.plus({ seconds: Number(next[SECONDS]) }).toISO();
    // False is a wish of its own here, to end the pause early, so only undefined means that
    // nothing was asked.
    if (given[SUPPRESS] === undefined) return next;
    return given[SUPPRESS]
      ? { ...next, [TAMPER]: "TAMPER_DETECTION_SNOOZED", [TAMPER_PAUSE_END]: now.plus(TAMPER_PAUSE).toISO() }
      : { ...next, ...watching };
  },
  live(held, { now }) {
    const isOver = (end: string) => now >= DateTime.fromISO(String(held[end]));
    return {
      ...held,
      ...(Boolean(held[ACTIVE]) && isOver(END) && { [ACTIVE]: false }),
      ...(Boolean(held[SUPPRESS]) && isOver(TAMPER_PAUSE_END) && watching),
    };
  },
};

/** It shows what the alarm does, and keeps where it hangs. */
export const keypad = keeping({ "descriptor_v1.labels": isList });
