import groupBy from "lodash/groupBy";
import isEqual from "lodash/isEqual";
import isPlainObject from "lodash/isPlainObject";
import * as features from "./features";
import { ZONE } from "./heating/classes";
import type { FeatureUpdate } from "./types";

// Some values hold what several people may change: a week, links, the alarm's lists. They are written whole, so each
// change is made again on what the home holds when it is sent.

const { heatingThermostat, linksFeature, pinSchedules, schedule, standby, waterHeater } = features;
const modes = [
  features.homeModeConfiguration,
  features.awayModeConfiguration,
  features.asleepModeConfiguration,
  features.sosModeConfiguration,
];

const named = ({ featureName }: { featureName: string }, attribute: string) => `${featureName}.${attribute}`;

/** The ids of what the alarm listens to, has act, and has watch in each mode. */
const ALARM_LISTS = new Set(
  modes.flatMap((mode) =>
    ["triggeringDevices", "alarmingDevices", "monitoringCameras"].map((list) => named(mode, list)),
  ),
);

const WHOLE_VALUES = new Set([
  named(linksFeature, linksFeature.LINKS),
  named(linksFeature, linksFeature.REVERSE_LINKS),
  named(heatingThermostat, heatingThermostat.HEAT_SCHEDULE),
  named(waterHeater, waterHeater.SCHEDULE),
  named(schedule, schedule.SCHEDULE),
  named(standby, standby.SCHEDULE),
  named(pinSchedules, pinSchedules.SCHEDULES),
  ...ALARM_LISTS,
]);

export const isAlarmList = (update: FeatureUpdate) => ALARM_LISTS.has(named(update, update.attribute));
export const isWholeValue = (update: FeatureUpdate) => WHOLE_VALUES.has(named(update, update.attribute));

/** What takes the same place in a list: the events of one day, the zone of a valve control, else only the same entry. */
function placeOf(entry: unknown): string {
  const { dayIndex, bindingGroupId } = (entry ?? {}) as { dayIndex?: number; bindingGroupId?: string };
  if (dayIndex !== undefined || bindingGroupId === ZONE) return String(dayIndex ?? bindingGroupId);
  // The home may list the fields of a link in another order than the app.
  return JSON.stringify(isPlainObject(entry) ? Object.entries(entry as object).sort() : entry);
}

type Parts = Record<string, unknown>;

/** Repeats a change on another value than it was made on. Where two changes meet, the repeated one counts. */
export function repeatChange(from: unknown, to: unknown, present: unknown): unknown {
  if (isEqual(to, from)) return present;
  if (isEqual(present, from)) return to;
  const areLists = Array.isArray(to) && Array.isArray(present);
  if (!areLists && !(isPlainObject(to) && isPlainObject(present))) return to;
  const toParts = (value: unknown) =>
    (areLists ? groupBy(value as unknown[], placeOf) : (value ?? {})) as Parts;
  const [before, after, now] = [from, to, present].map(toParts) as [Parts, Parts, Parts];
  const parts = Object.keys({ ...now, ...after }).flatMap((key) => {
    const isKept = areLists && !isEqual(after[key], before[key]);
    const part = isKept ? after[key] : repeatChange(before[key], after[key], now[key]);
    return part === undefined ? [] : [[key, part] as const];
  });
  // The days of a week are in order by themselves: an object lists its numbers first, and sorted.
  return areLists ? Object.values(Object.fromEntries(parts)).flat() : Object.fromEntries(parts);
}
