/*
 * Turns attribute settings into a weekly plan's actions and back, and places the plan's events
 * around a given moment. Both directions go through toReport, so they agree on how a name splits
 * into feature type and attribute. The time arithmetic relies on the shape that isWeek tests.
 */
import type { DateTime } from "luxon";
import { asAction } from "@/nodes/encoders";
import type { DeviceAction } from "@/nodes/types";
import type { PlatformWeek } from "@/nodes/weekly";
import { type Attributes, toReport } from "../attributes";

const MINUTES_A_WEEK = 7 * 24 * 60;

export const toActions = (settings: Attributes) => toReport(settings).map(asAction);

/** What actions set, under the same names. */
export function readActions(actions: readonly DeviceAction[], names: readonly string[]): Attributes {
  const settings = names.map((name) => {
    const [wanted] = toReport({ [name]: undefined });
    const action = actions.find(
      ({ featureType, attribute }) => featureType === wanted?.featureType && attribute === wanted.attribute,
    );
    // A name without a matching action stays in the result, as undefined.
    return [name, action?.value];
  });
  return Object.fromEntries(settings);
}

/** The events of a week with their starts: the one in force, then those to come until it comes round again. */
export function eventsFrom({ setpoints }: PlatformWeek, now: DateTime) {
  const minuteOfWeek = (day: number, hour = 0, minute = 0) => ((day - 1) * 24 + hour) * 60 + minute;
  const thisMinute = minuteOfWeek(now.weekday, now.hour, now.minute);
  const events = setpoints
    .map(({ dayIndex, time, actions }) => {
      const start = minuteOfWeek(dayIndex, ...time.split(":").map(Number));
      return { age: (thisMinute - start + MINUTES_A_WEEK) % MINUTES_A_WEEK, actions };
    })
    .sort((a, b) => b.age - a.age);
  // The smallest age comes last and is in force. On Monday at 08:00, events of Monday 06:30 and
  // 22:00 have ages 90 and 9240. Less a week, 22:00 gets -840, which is 14 hours ahead, and 06:30
  // comes round again at -9990.
  const inForce = events.at(-1);
  return [
    ...(inForce ? [inForce] : []),
    ...events.map(({ age, actions }) => ({ age: age - MINUTES_A_WEEK, actions })),
  ].map(({ age, actions }) => ({ actions, start: now.startOf("minute").minus({ minutes: age }) }));
}

export function isWeek(value: unknown): boolean {
  const { setpoints } = (value ?? {}) as Partial<PlatformWeek>;
  const isPossible = ({ dayIndex, time, actions }: PlatformWeek["setpoints"][number]) =>
    dayIndex >= 1 && dayIndex <= 7 && /^\d\d:\d\d$/.test(time) && Array.isArray(actions);
  // An empty list passes; a null entry fails before it is taken apart.
  return Array.isArray(setpoints) && setpoints.every((setpoint) => setpoint && isPossible(setpoint));
}
