import type { DeviceAction } from "./types";

export const listDays = [
  "monday",
  "tuesday",
  "wednesday",
  "thursday",
  "friday",
  "saturday",
  "sunday",
] as const;

export interface ScheduleEvent<Value = Record<string, unknown>> {
  /** In minutes after midnight. The event lasts until the next one starts, also over midnight. */
  start: number;
  value: Value;
}

/** The events of each day in the order of their start. */
export type WeeklySchedule<Value = Record<string, unknown>> = Record<
  (typeof listDays)[number],
  ScheduleEvent<Value>[]
>;

/** A week as the platform holds it. */
export interface PlatformWeek {
  name?: string;
  /** The event in force has given way to a value set by hand. */
  setpointOverridden?: boolean;
  maxNumSetpointsPerDay?: number;
  /** Monday is day 1; times are "HH:mm". */
  setpoints: { dayIndex: number; time: string; actions: DeviceAction[] }[];
}

export const weekOf = <Value>(eventsOf: (dayIndex: number) => ScheduleEvent<Value>[]) =>
  Object.fromEntries(listDays.map((day, place) => [day, eventsOf(place + 1)])) as WeeklySchedule<Value>;

/** The minutes from midnight to a time that is written as "HH:mm". */
export const toMinutes = (time: string) => {
  const [hours = 0, minutes = 0] = time.split(":").map(Number);
  return hours * 60 + minutes;
};
export const toTime = (minutes: number) =>
  [Math.floor(minutes / 60), minutes % 60].map((part) => String(part).padStart(2, "0")).join(":");

export const decodeWeekly = <Value>(
  { setpoints }: PlatformWeek,
  toValue: (actions: DeviceAction[]) => Value,
): WeeklySchedule<Value> =>
  weekOf((day) =>
    setpoints
      .filter(({ dayIndex }) => dayIndex === day)
      .map(({ time, actions }) => ({ start: toMinutes(time), value: toValue(actions) }))
      .sort((a, b) => a.start - b.start),
  );

/** The week with at most the given number of events a day. */
export const encodeWeekly = <Value>(
  schedule: WeeklySchedule<Value>,
  maxNumSetpointsPerDay: number,
  toActions: (value: Value) => DeviceAction[],
): PlatformWeek => ({
  maxNumSetpointsPerDay,
  setpoints: listDays.flatMap((day, place) =>
    schedule[day].slice(0, maxNumSetpointsPerDay).map(({ start, value }) => ({
      dayIndex: place + 1,
      time: toTime(start),
      actions: toActions(value),
    })),
  ),
});

/** The event in force. Until the first one of a day starts, that is the last one of the day before. Monday is day 0. */
export function findCurrentEvent<Value>(schedule: WeeklySchedule<Value>, today: number, minutes: number) {
  const eventsOf = (day: number) => schedule[listDays[day % 7] ?? "monday"];
  return eventsOf(today).findLast(({ start }) => start <= minutes) ?? eventsOf(today + 6).at(-1);
}
