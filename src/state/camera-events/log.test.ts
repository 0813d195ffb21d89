import { DateTime } from "luxon";
import { expect, it } from "vitest";
import { makeCameraEvent } from "@/state/cameras/records";
import { addDateRangeAndReduce, daysInRange, subtract, toMomentRange } from "./ranges";
import { createGapMarker, type GapMarker, type LogItem, type LogSection } from "./records";
import { indexPath, listSections, trimTrailingEmptySectionsAfterDays } from "./sections";

const zone = "Europe/London";
const at = (text: string) => DateTime.fromISO(text, { zone });
const range = (from: string, to: string) => toMomentRange([at(`2024-07-04T${from}`), at(`2024-07-04T${to}`)]);
const hours = (ranges: { start: DateTime; end: DateTime }[]) =>
  ranges.map(({ start, end }) => `${start.toFormat("HH")}-${end.toFormat("HH")}`);

it.each([
  ["2024-07-01T10:00", "2024-07-03T09:00", ["2024-07-01", "2024-07-02", "2024-07-03"]],
  ["2024-07-01T10:00", "2024-07-01T10:00", ["2024-07-01"]],
  ["2024-07-02T10:00", "2024-07-01T10:00", []],
])("lists the days from %s to %s", (start, end, days) => {
  expect(daysInRange(at(start), at(end))).toEqual(days);
});

it("makes one stretch of those that touch, and finds what lies between others", () => {
  const known = [range("08:00", "10:00"), range("12:00", "14:00")];
  expect(hours(subtract(range("07:00", "15:00"), known))).toEqual(["07-08", "10-12", "14-15"]);
  expect(hours(addDateRangeAndReduce(range("10:00", "12:00"), known))).toEqual(["08-14"]);
  expect(subtract(range("09:00", "10:00"), known)).toEqual([]);
});

it("names a gap by its ends, to the second and with their offset", () => {
  const gap = createGapMarker(false)(range("00:00", "23:59:59.999"));
  expect(gap?.key).toBe("GAP_MARKER_2024-07-04T00:00:00+01:00_2024-07-04T23:59:59+01:00");
  expect(createGapMarker(true)(undefined)).toBeNull();
});

const event = (start: string) =>
  makeCameraEvent({ eventId: start, startTimestamp: at(`2024-07-${start}`).toSeconds() });
const gap = (from: string, to: string, isAscending: boolean) =>
  createGapMarker(isAscending)(toMomentRange([at(`2024-07-${from}`), at(`2024-07-${to}`)])) as GapMarker;
const nameOf = (item: LogItem) => ("eventId" in item ? item.eventId : item.type);
const describeLog = (sections: readonly LogSection[]) =>
  sections.map(({ key, data }) => [key.slice(-2), ...data.map(nameOf)]);
const whole = { start: at("2024-07-01T00:00"), end: at("2024-07-06T12:00") };

it("puts each gap where its events will appear first, and says which days had none", () => {
  const events = ["05T09:00", "05T08:00", "02T23:30", "02T20:00"].map(event);
  // Read back from the 5th, and for the 2nd alone.
  const gaps = [gap("01T00:00", "02T20:00", false), gap("03T00:00", "05T08:00", true)];
  expect(describeLog(listSections({ range: whole, events, gaps }))).toEqual([
    ["06", "EMPTY_SECTION"],
    ["05", "05T09:00", "05T08:00"],
    ["03", "GAP_MARKER"],
    ["02", "02T23:30", "02T20:00", "GAP_MARKER"],
  ]);
});

it("keeps the order within a day that is known in parts", () => {
  const events = ["05T20:00", "05T15:00", "05T10:00", "05T05:00"].map(event);
  const gaps = [gap("01T00:00", "05T05:00", false), gap("05T10:00", "05T15:00", true)];
  const [, day] = describeLog(listSections({ range: whole, events, gaps }));
  expect(day).toEqual(["05", "05T20:00", "05T15:00", "GAP_MARKER", "05T10:00", "05T05:00", "GAP_MARKER"]);
});

it("ends with a day on which something has happened, unless all of the first ones are quiet", () => {
  const days = (...words: string[]) =>
    words.map((word, place) => ({
      key: String(place),
      data: [word === "-" ? { type: "EMPTY_SECTION" as const, key: "" } : event("05T09:00")],
    }));
  const trim = (...words: string[]) => trimTrailingEmptySectionsAfterDays(days(...words), 2).length;
  expect([trim("-", "-", "x", "-", "-"), trim("-", "-", "-", "-", "-"), trim("x", "x", "x")]).toEqual([
    3, 2, 3,
  ]);
});

it("finds an item by its key", () => {
  const sections = listSections({ range: whole, events: ["05T09:00", "02T20:00"].map(event), gaps: [] });
  expect(indexPath("02T20:00", sections)).toEqual({ sectionIndex: 4, itemIndex: 0 });
  expect(indexPath("nothing", sections)).toBeNull();
});
