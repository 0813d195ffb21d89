/*
 * Checks the functions that prepare a day's series, using small numbers as times so that the
 * results can be worked out by hand.
 */
import { expect, it } from "vitest";
import { closest, denoise, getClosestTimestamp, getHourFormat, getSegments } from "./series";

/**
 * Times are ten apart and start at 0, so the third value is at 20.
 */
const pointsOf = (...values: number[]) => values.map((value, place) => ({ timestamp: 10 * place, value }));

it("halves and smoothes a series", () => {
  // The ends have one neighbour, so 15 is the mean of 10 and 20; the middle has two, so 30 is that
  // of 20, 30 and 40.
  expect(denoise(pointsOf(10, 20, 30, 40, 50))).toEqual([
    { timestamp: 0, value: 15 },
    { timestamp: 20, value: 30 },
    { timestamp: 40, value: 45 },
  ]);
  expect(denoise(pointsOf(7))).toEqual(pointsOf(7));
  expect(denoise([])).toEqual([]);
});

it.each([
  [[0, 10, 20], 5, 10],
  [[0, 10, 20], 4, 0],
  [[0, 10, 20], -3, 0],
  [[0, 10, 20], 25, 20],
  [[0, 10, 20, 40], 10, 10],
  [[7], 100, 7],
  [[], 100, undefined],
])("of the times %j, the nearest to %i is %j", (times, time, expected) => {
  // The binary search and the linear one must agree, also on ties: 5 lies between 0 and 10 and
  // goes to 10.
  expect(getClosestTimestamp(times, time)).toBe(expected);
  expect(
    closest(
      time,
      times.map((timestamp) => ({ timestamp })),
    )?.timestamp,
  ).toBe(expected);
});

it.each([
  [0, "00"],
  [8, "08"],
  [10, "10"],
  [24, "00"],
])("hour %i is %s", (hour, text) => expect(getHourFormat(hour)).toBe(text));

it.each([
  ["heating all day", [1, 1], [[-5, 99]]],
  ["heating once", [0, 1, 1, 0, 0], [[10, 30]]],
  ["heating in the end", [0, 0, 1], [[20, 99]]],
  ["a single reading", [1], [[-5, 99]]],
  ["no heating", [0, 0], []],
  ["no readings", [], []],
])("fills the track where a zone heats: %s", (_, values, expected) => {
  // Lists of the store can't be sorted in place.
  const points = Object.freeze(pointsOf(...values).toReversed());
  // Places equal times here, so -5 shows a bar open from the first point and 99 one that was not
  // closed.
  const segments = getSegments(points, { getYPos: (time) => time, top: -5, bottom: 99 });
  expect(segments.map(({ start, end }) => [start, end])).toEqual(expected);
});
