/*
 * Holds the rules by which the alarm node moves between its states. A change comes in through
 * take, which handles a newly chosen mode first and otherwise checks whether fresh events are
 * enough to start the entry delay. As time passes, live ends a grace period: leaving becomes
 * ARMED, and the entry delay becomes ALARMING. Both work on plain attributes and return new ones,
 * with the end of the running grace kept among them as the link between the two.
 */
import { DateTime } from "luxon";
import type { ActivityEvent } from "@/nodes/alarm/alarm-event";
import { SECURITY_MODES, SECURITY_SYSTEM_STATE } from "@/nodes/alarm/security-state";
import type { Attributes } from "../attributes";
import type { Behaviour } from "../behaviour";
import { isFlag, isList, isOneOf, isText, isWholeUpTo } from "../possible-values";

export const MODE = "security_lite_configuration_v1.mode";
export const STATE = "security_lite_configuration_v1.securitySystemState";
const ARMING_PERIOD = "security_lite_configuration_v1.armingGracePeriod";
const ALARMING_PERIOD = "security_lite_configuration_v1.alarmingGracePeriod";
export const CYCLE = "security_lite_configuration_v1.securityCycleId";
export const FLASHING = "security_lite_configuration_v1.enableAlarmingGraceLightFlashing";
/** The alarm's own note of when its grace is over. */
const GRACE_END = "security_lite_configuration_v1.graceEnd";
export const START = "security_alarming_activity_v1.startTime";
export const END = "security_alarming_activity_v1.endTime";
export const EVENTS = "security_alarming_activity_v1.events";

const { ARMED, ARMING_GRACE, ALARMING, ALARMING_GRACE } = SECURITY_SYSTEM_STATE;

/** What a mode is set to. */
export const settingOf = (held: Attributes, name: string) =>
  held[`${String(held[MODE]).toLowerCase()}_mode_configuration_v1.${name}`];
/**
 * Reads from the mode that is held now: with AWAY, triggeringDevices comes from
 * away_mode_configuration_v1.triggeringDevices. A mode without such a setting gives an empty list.
 */
export const listOf = (held: Attributes, name: string) => (settingOf(held, name) ?? []) as string[];
const ofEachMode = (name: string, test: (value: unknown) => boolean) =>
  Object.fromEntries(
    Object.values(SECURITY_MODES).map((mode) => [`${mode}_mode_configuration_v1.${name}`, test]),
  );

const after = (now: DateTime, seconds: unknown) => now.plus({ seconds: Number(seconds) }).toISO();
/**
 * The start time also names the cycle, so each alarm gets an id of its own. A null end marks it as
 * still going on.
 */
const startAlarm = (held: Attributes, now: DateTime): Attributes => ({
  ...held,
  [STATE]: ALARMING,
  [START]: now.toISO(),
  [END]: null,
  [CYCLE]: `cycle-${now.toMillis()}`,
});

/** Leaving takes a moment. Whoever changes the mode while leaving gets no second one. */
function goTo(held: Attributes, now: DateTime): Attributes {
  // The new mode is already merged in here, while the state is still the old one. That is how an
  // alarm that is going off gets its end time.
  const isOver = held[STATE] === ALARMING && { [END]: now.toISO() };
  const calm = { ...held, ...isOver, [EVENTS]: [], [GRACE_END]: null, [STATE]: ARMED };
  // Starts from the calm attributes, so old events and a running grace are gone and the alarm goes
  // off without delay.
  if (held[MODE] === "SOS") return startAlarm(calm, now);
  if (held[MODE] !== "AWAY" && held[MODE] !== "ASLEEP") return calm;
  // Has to follow the test for calm modes, or choosing HOME while leaving would not end the grace.
  // The old end of the grace is kept.
  if (held[STATE] === ARMING_GRACE) return held;
  return { ...calm, [STATE]: ARMING_GRACE, [GRACE_END]: after(now, held[ARMING_PERIOD]) };
}

/** What a device does when it begins to notice something. An end of that raises no alarm. */
export const ALERTS = ["CONTACT_OPEN", "MOTION_STARTED", "MOTION_DETECTED"];
/** So long the alarm waits for a second device. */
const TWO_STEPS = 5 * 60_000;

/** What counts of all that was noticed while nothing has happened. */
const recentOf = (events: ActivityEvent[], now: DateTime) =>
  events.filter(({ timestamp = 0 }) => now.toMillis() - new Date(timestamp).getTime() <= TWO_STEPS);

/** How many devices that the mode listens to have noticed something. */
const countDevices = (held: Attributes, events: ActivityEvent[]) =>
  new Set(
    events.flatMap(({ deviceNodeID, eventType }) =>
      ALERTS.includes(eventType) && listOf(held, "triggeringDevices").includes(deviceNodeID)
        ? [deviceNodeID]
        : [],
    ),
  ).size;

/** The alarm is a node of its own. What its sensors notice reaches it as events. */
export const alarm: Behaviour = {
  accepts: {
    // Looks at the mode that is asked for, not the one held. Only an explicit false refuses it, so
    // a mode without isValid is accepted.
    [MODE]: (value, held) =>
      isOneOf(...Object.values(SECURITY_MODES).map((mode) => mode.toUpperCase()))(value) &&
      held[`${String(value).toLowerCase()}_mode_configuration_v1.isValid`] !== false,
    [ARMING_PERIOD]: isWholeUpTo(600),
    [ALARMING_PERIOD]: isWholeUpTo(600),
    [FLASHING]: isFlag,
    "links_v1.links": isList,
    "schedules.schedules": (value) => typeof value === "object",
    ...ofEachMode("triggeringDevices", isList),
    ...ofEachMode("alarmingDevices", isList),
    ...ofEachMode("monitoringCameras", isList),
    ...ofEachMode("alexaGuardTriggeringEvents", isList),
    ...ofEachMode("numberOfTriggeredDevicesToStartAlarming", isWholeUpTo(10)),
    ...ofEachMode("alarmingGraceChirp", isText),
  },
  take(held, given, now) {
    const next = { ...held, ...given };
    // Choosing the mode that is already held does nothing while ARMED, but in any other state it
    // acts as a fresh choice and can end an alarm.
    const isChosen = given[MODE] !== undefined && (given[MODE] !== held[MODE] || held[STATE] !== ARMED);
    if (isChosen) return goTo(next, now);
    // Events that arrive in another state are stored and start nothing.
    const isTriggered = given[EVENTS] !== undefined && next[STATE] === ARMED;
    if (!isTriggered) return next;
    const needed = Number(settingOf(next, "numberOfTriggeredDevicesToStartAlarming") ?? 1);
    // With two devices needed, events 300 seconds apart still count together, while at 301 seconds
    // the older one is dropped.
    const events = recentOf(next[EVENTS] as ActivityEvent[], now);
    if (countDevices(next, events) < needed) return { ...next, [EVENTS]: events };
    return {
      ...next,
      [EVENTS]: events,
      [STATE]: ALARMING_GRACE,
      [GRACE_END]: after(now, next[ALARMING_PERIOD]),
    };
  },
  live(held, { now }) {
    if (!held[GRACE_END] || now < DateTime.fromISO(String(held[GRACE_END]))) return held;
    // The end must be cleared. Left in place, it would make the next call find ALARMING with a
    // grace that is over, and set it back to ARMED.
    const next = { ...held, [GRACE_END]: null };
    return held[STATE] === ALARMING_GRACE ? startAlarm(next, now) : { ...next, [STATE]: ARMED };
  },
};
