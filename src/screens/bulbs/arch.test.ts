import { expect, it } from "vitest";
import * as geometry from "./arch-geometry";
import * as conversions from "./picker-conversions";

const { ARCH_SPAN, MAX_ANGLE, MIN_ANGLE, archRadius, cartesianToAngle, polarToCartesian } = geometry;
const SIDE = 300;
const RADIUS = 120;

it.each([
  ["extra-small", 119],
  ["small", 139],
  ["iphone-x", 139],
  ["medium", 163],
  ["large", 170.5],
  ["any other", 139],
])("is as large as its path is long: %s", (breakpoint, radius) => {
  expect(archRadius(breakpoint)).toBeCloseTo(radius, 1);
});

it("finds the angle of a touch, and the nearer end for one in the opening", () => {
  for (const share of [0, 0.2, 0.5, 0.9, 1]) {
    const angle = MIN_ANGLE + share * ARCH_SPAN;
    expect(cartesianToAngle(polarToCartesian(angle, SIDE, RADIUS), SIDE)).toBeCloseTo(angle);
  }
  const below = (x: number) => cartesianToAngle({ x, y: SIDE }, SIDE);
  expect([below(SIDE / 2 - 5), below(SIDE / 2 + 5)]).toEqual([MIN_ANGLE, MAX_ANGLE]);
});

it("keeps the handle at the end by which a finger has left the arch", () => {
  const drag = (...degrees: number[]) =>
    degrees
      .map((angle) => Math.min(Math.max((angle * Math.PI) / 180, MIN_ANGLE), MAX_ANGLE))
      .reduce((handle, angle) => geometry.followFinger(angle, handle));
  expect([drag(120, 70, 30, 350, 290), drag(250, 292, 330, 10, 60)]).toEqual([MIN_ANGLE, MAX_ANGLE]);
  expect(drag(70, 350, 90)).toBeCloseTo(Math.PI / 2);
});

it("draws the whole arch as one large arc from its left end to its right one", () => {
  const path = geometry.createArchPathFillDescription(RADIUS, SIDE, MAX_ANGLE, MIN_ANGLE);
  const [x1, y1, , , , large, clockwise, x2, y2] = path.match(/-?[\d.]+/g)?.map(Number) ?? [];
  expect([large, clockwise]).toEqual([1, 1]);
  expect(x1).toBeLessThan(SIDE / 2);
  expect(x2).toBeCloseTo(SIDE - (x1 ?? 0));
  expect(y2).toBeCloseTo(y1 ?? 0);
});

it.each([
  ["brightness", 1, 100, conversions.convertBulbBrightnessToAngle, conversions.convertAngleToBulbBrightness],
  ["hue", 0, 359, conversions.convertBulbHueToAngle, conversions.convertAngleToBulbHue],
  [
    "tone",
    2700,
    6500,
    conversions.convertBulbTemperatureToAngle(2700, 6500),
    conversions.convertAngleToBulbTemperature(2700, 6500),
  ],
])("gives back every %s that it has put on the arch", (_, min, max, toAngle, toValue) => {
  expect([toValue(MIN_ANGLE), toValue(MAX_ANGLE)]).toEqual([min, max]);
  const values = Array.from({ length: max - min + 1 }, (_, place) => min + place);
  expect(values.map((value) => toValue(toAngle(value)))).toEqual(values);
});

it("gives each name of a white an equal share", () => {
  const kelvins = [2000, 2700, 3459, 3461, 4219, 4221, 4979, 4981, 5739, 5741, 6500];
  expect(kelvins.map((kelvin) => conversions.temperatureDescription(kelvin))).toEqual([
    "warmest",
    "warmest",
    "warmest",
    "warm",
    "warm",
    "mid",
    "mid",
    "cool",
    "cool",
    "coolest",
    "coolest",
  ]);
});
