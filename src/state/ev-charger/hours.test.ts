import { DateTime } from "luxon";
import { expect, it } from "vitest";
import { EMPTY_READY_BY } from "./constants";
import { getEndTime, getNextReadyBy, getStartTime } from "./hours";

const smart = { isSmart: true, readyBySeconds: 25_200 };
const plain = { isSmart: false, readyBySeconds: 25_200 };
const period = (startSeconds?: number, endSeconds?: number) => ({
  schedule: "MANUAL",
  schedulePeriod: { startSeconds, endSeconds },
});

it.each<[hours: Parameters<typeof getStartTime>[0], start?: string, end?: string]>([
  [{ ...plain, ...period(900, 30_600) }, "12:15 am", "8:30 am"],
  [{ ...plain, ...period(44_100, 86_400) }, "12:15 pm", "12:00 am"],
  [{ ...plain, ...period(0, 0) }, "12:00 am", "8:00 am"],
  [{ ...plain, ...period(79_200, 0) }, "10:00 pm", "12:00 am"],
  [{ ...plain, schedule: "ECO" }, "12:00 am", "8:00 am"],
  [{ ...plain, schedule: "ECO", cheapHours: {} }, "12:00 am", "8:00 am"],
  [
    { ...plain, schedule: "ECO", cheapHours: { startTime: "1:00 am", endTime: "5:00 am" } },
    "1:00 am",
    "5:00 am",
  ],
  [{ ...smart, schedule: "OPTIMISATION" }, "", "7:00 am"],
  [{ ...plain, schedule: "OPTIMISATION" }, undefined, undefined],
  [{ ...plain, schedule: "OFF" }, "", ""],
])("tells the hours of %o", (hours, start, end) => {
  expect([getStartTime(hours), getEndTime(hours)]).toEqual([start, end]);
});

it("knows by when the car is ready next", () => {
  const times = { ...EMPTY_READY_BY, sundaySeconds: 36_000, mondaySeconds: 21_600, readyBySeconds: 900 };
  const sunday = DateTime.fromISO("2024-07-07T09:00", { zone: "Europe/London" });
  expect(getNextReadyBy(times, sunday)).toBe(36_000);
  expect(getNextReadyBy(times, sunday.plus({ hours: 2 }))).toBe(21_600);
  expect(getNextReadyBy({ ...times, everyDay: true }, sunday)).toBe(900);
});
