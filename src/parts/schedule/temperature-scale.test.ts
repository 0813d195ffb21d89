import { expect, test } from "vitest";
import { theme } from "@/theme/theme";
import { getTone, WARMTH_SPECTRUM } from "./light-colours";
import { getColourFromTemperature, getCoolingColourFromTemperature } from "./temperature-scale";

const { frost, lime, butter, orange, cranberry, slate } = theme.colors;
const channels = (colour: string) =>
  colour.startsWith("#")
    ? [1, 3, 5].map((start) => Number.parseInt(colour.slice(start, start + 2), 16))
    : colour.match(/\d+/g)?.map(Number);
const mix = (from: string, to: string, share: number) => {
  const ends = channels(to) ?? [];
  return channels(from)?.map((channel, index) =>
    Math.round(channel + share * ((ends[index] ?? 0) - channel)),
  );
};

test.each([
  [1, channels(frost)],
  [7, channels(frost)],
  [7.5, channels(lime)],
  [8, channels(lime)],
  [10, mix(lime, butter, 4 / 13)],
  [14.5, channels(butter)],
  [17, mix(butter, orange, 4 / 9)],
  [19.5, channels(orange)],
  [26, mix(orange, cranberry, 12 / 23)],
  [31.5, channels(cranberry)],
  [32, channels(cranberry)],
  [6.5, channels(slate)],
  [20.25, channels(slate)],
])("%d° has a colour of its own", (temperature, expected) => {
  expect(channels(getColourFromTemperature(temperature))).toEqual(expected);
});

test("cooling has its own scale", () => {
  expect([16, 31.5, 32, 15.5].map((value) => channels(getCoolingColourFromTemperature(value)))).toEqual(
    [frost, lime, lime, slate].map(channels),
  );
});

test("white light has the tone of its temperature, and the warmest beyond the scale", () => {
  expect([2000, 2700, 4600, 6500, 7000].map(getTone)).toEqual(
    [0, 0, 4, 9, 0].map((index) => WARMTH_SPECTRUM[index]),
  );
});
