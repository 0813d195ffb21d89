/*
 * Converts between the camera service's flat list of events and a week grouped by day. The two
 * converters mirror each other, and callers supply the function that maps an event's own fields to
 * a value or back.
 */
import { listOf, record, wholeNumber } from "@/api/shapes";
import { clockTime } from "../node-shapes";
import { listDays, toMinutes, toTime, type WeeklySchedule, weekOf } from "../weekly";

type Fields = Record<string, unknown>;

/** An event of a week as the camera service holds it, with the event's own fields beside its time. Monday is day 1. */
export type CameraEvent = Fields & { dayIndex: number; time: string };
const ofEvent = record({ dayIndex: wholeNumber, time: clockTime });
export const cameraEvents = listOf<CameraEvent>((value) => {
  // Checks just the day and the time. The checked values are spread last, so they replace the raw
  // ones, and the other fields pass unchecked.
  const event = ofEvent(value);
  return event && { ...(value as Fields), ...event };
});

export const decodeMordell64Schedule =
  <Value>(toValue: (fields: Fields) => Value) =>
  (events: readonly CameraEvent[]): WeeklySchedule<Value> =>
    weekOf((day) =>
      events
        .filter(({ dayIndex }) => dayIndex === day)
        .map(({ dayIndex: _, time, ...fields }) => ({ start: toMinutes(time), value: toValue(fields) }))
        .sort((a, b) => a.start - b.start),
    );

/**
 * The place in listDays counts from 0, so the first day is sent as 1. Events keep the order they
 * have within their day.
 */
export const encodeMordell64Schedule =
  <Value>(toFields: (value: Value) => Fields) =>
  (week: WeeklySchedule<Value>): CameraEvent[] =>
    listDays.flatMap((day, place) =>
      week[day].map(({ start, value }) => ({
        dayIndex: place + 1,
        time: toTime(start),
        ...toFields(value),
      })),
    );
