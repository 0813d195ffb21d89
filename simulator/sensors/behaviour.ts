import { DateTime } from "luxon";
import type { Attributes } from "../attributes";
import { type Behaviour, still } from "../behaviour";
import { isFlag, isList, isText, isWholeUpTo, keeping } from "../possible-values";

const LABELS = "descriptor_v1.labels";

const IN_MOTION = "motion_v1.inMotion";
const IN_MOTION_HYSTERESIS = "motion_hysteresis_v1.inMotionHysteresis";
const MOTION_STARTED = "motion_v1.motionStarted";
const MOTION_ENDED = "motion_v1.motionEnded";

/** Only after so long without a movement does a sensor report that nothing moves. */
const QUIET_MINUTES = 5;

export const contactSensor = keeping({
  [LABELS]: isList,
  "contact_sensor_device_classifier_v1.customDeviceClass": isText,
});

const withMotion = (held: Attributes, isInMotion: boolean): Attributes => ({
  ...held,
  [IN_MOTION]: isInMotion,
  ...(IN_MOTION_HYSTERESIS in held && { [IN_MOTION_HYSTERESIS]: isInMotion }),
});

export const motionSensor: Behaviour = {
  accepts: { [LABELS]: isList, "sensor_led_v1.enabled": isFlag },
  take(held, given, now) {
    const next = { ...held, ...given };
    const isMoving = given[IN_MOTION] ?? given[IN_MOTION_HYSTERESIS];
    if (isMoving === undefined) return next;
    return {
      ...withMotion(next, Boolean(isMoving)),
      [isMoving ? MOTION_STARTED : MOTION_ENDED]: now.toISO(),
    };
  },
  live(held, { now }) {
    const quiet = DateTime.fromISO(String(held[MOTION_STARTED])).plus({ minutes: QUIET_MINUTES });
    if (!held[IN_MOTION] || now < quiet) return held;
    return { ...withMotion(held, false), [MOTION_ENDED]: now.toISO() };
  },
};

/** What the user may answer to an alert, by the time that the answer is written to. */
const ANSWERS = {
  "liquid_leak_detector_v1.userOverrideHighAt": "USER_OVERRIDE_HIGH",
  "liquid_leak_detector_v1.userOverrideLowAt": "USER_OVERRIDE_LOW",
  "liquid_leak_detector_v1.userFixedAt": "LEAK_FIXED",
  "liquid_leak_detector_v1.userFixedLowAt": "LOW_LEAK_FIXED",
  "liquid_leak_detector_v1.userFixedHighAt": "HIGH_LEAK_FIXED",
  "liquid_leak_detector_v1.intendedUsageAt": "USER_INTENDED_USAGE",
};
const IS_LEAKING = "liquid_leak_detector_v1.isLeaking";
export const LEAK_SINCE = "liquid_leak_detector_v1.leakTimestamp";
/** What the water really does, whatever the user has answered, and since when. */
export const WATER = "liquid_leak_detector_v1.water";
const WATER_SINCE = "liquid_leak_detector_v1.waterSince";
/** For how many minutes water flows before it is reported; for a drip it is how many hours. */
const HIGH_DURATION = "liquid_leak_detector_configuration_v1.minimumLeakDuration";
const LOW_DURATION = "liquid_leak_detector_configuration_v1.lowLeakSuppressionDuration";
const FIXED = ["LEAK_FIXED", "LOW_LEAK_FIXED", "HIGH_LEAK_FIXED"];
const isLeak = (value: unknown) => value === "LOW" || value === "HIGH";
const isTime = (value: unknown) => typeof value === "number" && value > 0;
/** For how long the water may do what it does. */
const patienceOf = (held: Attributes) =>
  held[WATER] === "HIGH" ? { minutes: Number(held[HIGH_DURATION]) } : { hours: Number(held[LOW_DURATION]) };

export const leakSensor: Behaviour = {
  ...still,
  accepts: {
    ...Object.fromEntries(Object.keys(ANSWERS).map((name) => [name, isTime])),
    [HIGH_DURATION]: isWholeUpTo(10_000),
    [LOW_DURATION]: isWholeUpTo(10_000),
  },
  take(held, given, now) {
    const [answeredAt, answer] = Object.entries(ANSWERS).find(([name]) => name in given) ?? [];
    const reported = given[IS_LEAKING];
    return {
      ...held,
      ...given,
      ...(answeredAt && { [answeredAt]: now.toISO(), [IS_LEAKING]: answer }),
      ...((isLeak(reported) || reported === "NONE") && { [WATER]: reported }),
      ...(isLeak(reported) && { [LEAK_SINCE]: now.toISO() }),
      ...(isLeak(given[WATER]) && { [WATER_SINCE]: now.toISO() }),
      ...(given[WATER] === "NONE" && { [IS_LEAKING]: "NONE" }),
    };
  },
  /** A flow is reported once it has lasted for as long as the user allows. One that is said to be fixed and goes on is reported anew. */
  live(held, { now }) {
    if (!isLeak(held[WATER])) return held;
    if (held[IS_LEAKING] === "NONE") {
      const since = DateTime.fromISO(String(held[WATER_SINCE]));
      if (now < since.plus(patienceOf(held))) return held;
      return { ...held, [IS_LEAKING]: held[WATER], [LEAK_SINCE]: held[WATER_SINCE] };
    }
    if (!FIXED.includes(String(held[IS_LEAKING]))) return held;
    const [fixedAt = ""] = Object.entries(ANSWERS).find(([, answer]) => answer === held[IS_LEAKING]) ?? [];
    if (now < DateTime.fromISO(String(held[fixedAt])).plus(patienceOf(held))) return held;
    return { ...held, [IS_LEAKING]: held[WATER], [LEAK_SINCE]: now.toISO() };
  },
};
