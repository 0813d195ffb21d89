import { expect, it } from "vitest";
import type { PinSchedule } from "@/nodes/alarm/security-state";
import { listDays } from "@/nodes/weekly";
import { formatMinutes, readTimedAccess, type TimedAccess, writeTimedAccess } from "./timed-access";

const schedule = (time: string, duration: number, dayIndexes = [1, 7]): PinSchedule => ({
  startTimeStamp: "2024-01-08T00:00:00.000Z",
  useSchedule: true,
  disarmSchedule: dayIndexes.map((dayIndex) => ({ dayIndex, time, duration })),
});
const show = ({ start, end, ...rest }: TimedAccess) => ({
  ...rest,
  times: `${formatMinutes(start)} to ${formatMinutes(end)}`,
});

it.each([
  ["nobody's", undefined, { isOn: false, isAllDay: true, days: listDays, times: "00:00 to 23:59" }],
  ["whole days", schedule("00:00", 1440), { isAllDay: true, days: ["monday", "sunday"] }],
  ["all but a minute", schedule("00:00", 1439), { isAllDay: false, times: "00:00 to 23:59" }],
  ["some time", schedule("08:30", 90), { isOn: true, isAllDay: false, times: "08:30 to 10:00" }],
  ["a time without an end", schedule("08:30", 0), { times: "08:30 to 23:59" }],
  ["a night", schedule("22:00", 480), { times: "22:00 to 06:00" }],
  ["no period", schedule("", 0, []), { isAllDay: false, days: listDays, times: "00:00 to 23:59" }],
])("reads a schedule of %s", (_, given, expected) => {
  expect(show(readTimedAccess(given))).toMatchObject(expected);
});

const access: TimedAccess = {
  isOn: true,
  isAllDay: false,
  days: ["sunday", "monday"],
  start: 1320,
  end: 360,
};

it("writes what reads back, by the digits of the home's clock", () => {
  const written = writeTimedAccess({ ...access, endDate: "2024-03-05" }, { today: "2024-03-01" });
  expect(written).toEqual({
    startTimeStamp: "2024-03-01T00:00:00.000Z",
    endTimeStamp: "2024-03-05T23:59:59.999Z",
    useSchedule: true,
    disarmSchedule: [1, 7].map((dayIndex) => ({ dayIndex, time: "22:00", duration: 480 })),
  });
  const read = readTimedAccess(written);
  expect(read).toEqual({ ...access, days: ["monday", "sunday"], endDate: "2024-03-05" });
  expect(writeTimedAccess(read, { ...written, today: "2024-03-04" })).toEqual(written);
});

it("takes an end that is the start for the next day", () => {
  const { disarmSchedule } = writeTimedAccess({ ...access, end: 1320 }, { today: "2024-03-01" });
  expect(disarmSchedule[0]?.duration).toBe(1440);
});
