import { expect, it, test } from "vitest";
import { editDays, type ScheduleEdit } from "./editing";
import { formatSchedule } from "./events";
import type { EditedEvent } from "./variations";

const event = (start: number, target = start): EditedEvent => ({
  start,
  value: { target },
  variation: "HEATING",
});
const week = formatSchedule("HEATING", {
  monday: [event(0), event(390), event(1320)],
  tuesday: [event(480)],
  friday: [390, 510, 720, 840, 990, 1320].map((start) => event(start)),
});

/** The starts of the day that has changed, and what its events are in their order. */
function edit(change: ScheduleEdit) {
  const [events] = Object.values(editDays(week, change));
  return events?.map(({ start, value }) => [start, "target" in value && value.target]);
}
const move = (eventIndex: number, newStartTime: number): ScheduleEdit => ({
  type: "UPDATE_EVENT_START",
  day: "monday",
  eventIndex,
  newStartTime,
});
const add = (start: number, day: "monday" | "friday" = "monday"): ScheduleEdit => ({
  type: "ADD_EVENT",
  day,
  newEvent: event(start, 99),
  maxEvents: 6,
});

it.each([
  ["moves an event into free time", move(1, 600), [0, 600, 1320]],
  ["keeps the first event in its day", move(0, -30), [0, 390, 1320]],
  ["leaves room for the events before", move(1, 0), [0, 15, 1320]],
  ["leaves room for the events after", move(0, 1439), [1395, 1410, 1425]],
  ["keeps the last event in its day", move(2, 1440), [0, 390, 1425]],
  ["pushes the events on that it crosses", move(0, 1310), [1310, 1325, 1340]],
  ["pushes the events back that it crosses", move(2, 5), [0, 15, 30]],
  ["leaves alone what is just far enough away", move(1, 1305), [0, 1305, 1320]],
])("%s", (_, change, starts) => {
  const inOrder = [0, 390, 1320];
  expect(edit(change)).toEqual(starts.map((start, index) => [start, inOrder[index]]));
});

it.each([
  [
    "between others",
    add(600),
    [
      [0, 0],
      [390, 390],
      [600, 99],
      [1320, 1320],
    ],
  ],
  [
    "before one with the same start",
    add(390),
    [
      [0, 0],
      [390, 99],
      [405, 390],
      [1320, 1320],
    ],
  ],
  [
    "after all others",
    add(1439),
    [
      [0, 0],
      [390, 390],
      [1320, 1320],
      [1425, 99],
    ],
  ],
  ["not to a full day", add(600, "friday"), undefined],
])("adds an event %s", (_, change, events) => {
  expect(edit(change)).toEqual(events);
});

test("deletes an event, but not the last one of a day", () => {
  expect(edit({ type: "DELETE_EVENT", day: "monday", eventIndex: 1 })).toEqual([
    [0, 0],
    [1320, 1320],
  ]);
  expect(edit({ type: "DELETE_EVENT", day: "tuesday", eventIndex: 0 })).toBeUndefined();
});

test("changes nothing by moving the first event of an empty day", () => {
  expect(editDays(week, { ...move(0, 60), day: "sunday" } as ScheduleEdit)).toEqual({});
});

test("copies a day to others and not to itself", () => {
  const copied = editDays(week, { type: "COPY_DAY", copyFrom: "monday", copyTo: ["monday", "friday"] });
  expect(copied).toEqual({ friday: week.monday });
});

test("replaces the value of an event whole", () => {
  const light = formatSchedule("WARM_WHITE_LIGHT", {
    monday: [{ start: 0, value: { status: "ON", brightness: 40 } }],
  });
  const newValue = { status: "OFF" };
  const changed = editDays(light, { type: "UPDATE_EVENT_VALUE", day: "monday", eventIndex: 0, newValue });
  expect(changed.monday?.[0]?.value).toEqual(newValue);
});
