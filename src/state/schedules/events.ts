import type { DateTime } from "luxon";
import { findCurrentEvent, listDays, type WeeklySchedule } from "@/nodes/weekly";
import { defineMessages } from "@/texts/messages";
import type { Day, EditedEvent, EditedWeek, ScheduleVariation } from "./variations";

export const dayNames = defineMessages({
  monday: { id: "days.monday", defaultMessage: "Monday" },
  tuesday: { id: "days.tuesday", defaultMessage: "Tuesday" },
  wednesday: { id: "days.wednesday", defaultMessage: "Wednesday" },
  thursday: { id: "days.thursday", defaultMessage: "Thursday" },
  friday: { id: "days.friday", defaultMessage: "Friday" },
  saturday: { id: "days.saturday", defaultMessage: "Saturday" },
  sunday: { id: "days.sunday", defaultMessage: "Sunday" },
});

/** The names of the days, in the order of the week. */
export const listTranslatedDays = listDays.map((day) => dayNames[day]);

/** The day with that place in the week, which goes round. */
export const dayAt = (index: number): Day => listDays[index % 7] ?? "monday";
export const dayNameAt = (index: number) => dayNames[dayAt(index)];

export const daysBeside = (day: Day) => listDays.filter((other) => other !== day);

const buildWeek = <Events>(eventsOf: (day: Day) => Events) =>
  Object.fromEntries(listDays.map((day) => [day, eventsOf(day)])) as Record<Day, Events>;

/** The stored week with all its days, each event marked with its kind. */
export const formatSchedule = (
  variation: ScheduleVariation,
  schedule: Partial<WeeklySchedule> | undefined,
): EditedWeek =>
  buildWeek((day) => (schedule?.[day] ?? []).map((event) => ({ ...event, variation }) as EditedEvent));

/** Edited days as encoders take them. */
export const cleanSchedule = (days: Partial<EditedWeek>): Partial<WeeklySchedule> =>
  Object.fromEntries(
    Object.entries(days).map(([day, events]) => [
      day,
      events.map(({ start, value }) => ({ start, value: { ...value } })),
    ]),
  );

/** The event in force at a time in the home's zone. */
export const getCurrentScheduleEventFromDate = <Value>(
  schedule: WeeklySchedule<Value> | undefined,
  { weekday, hour, minute }: DateTime,
) => schedule && findCurrentEvent(schedule, weekday - 1, hour * 60 + minute);
