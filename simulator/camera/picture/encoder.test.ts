/*
 * Checks the encoder by what it puts out: whole or changed frames by their size, and units by
 * their bytes. seeAt draws the same scene for the same moment, so equal times give equal pictures.
 */
import { expect, it } from "vitest";
import { joinUnits, PictureEncoder } from "./encoder";
import { drawScene } from "./scene";

const NOON = Date.parse("2026-07-06T12:00:00Z");
const seeAt = (time: number) => drawScene({ model: "KTR001", time, zone: "Europe/London" });
const UNIT_START = "00000001";

it("sends a picture whole to begin with and when asked, and of the others only what has changed", () => {
  const encoder = new PictureEncoder();
  const frames = [
    encoder.encode(seeAt(NOON)),
    encoder.encode(seeAt(NOON)),
    encoder.encode(seeAt(NOON + 1000)),
    encoder.encode(seeAt(NOON + 1000), true),
  ];
  expect(frames.map(({ isKey }) => isKey)).toEqual([true, false, false, true]);
  const [whole = 0, nothing = 0, little = 0, again] = frames.map((frame) => joinUnits(frame).length);
  expect(again).toBe(whole);
  // All 240 blocks are passed over, which takes one number after the slice's head.
  expect(nothing).toBeLessThan(20);
  expect(little).toBeLessThan(whole / 10);
});

it("has no unit that seems to begin within another", () => {
  const { units } = new PictureEncoder().encode(seeAt(NOON).map((block) => block.map(() => 0)));
  for (const unit of units) expect(Buffer.from(unit).indexOf(Buffer.from([0, 0, 0]))).toBe(-1);
  // Three units, each after its start, split into four parts, the first of them empty.
  expect(
    Buffer.from(joinUnits({ units, isKey: true }))
      .toString("hex")
      .split(UNIT_START),
  ).toHaveLength(4);
});
