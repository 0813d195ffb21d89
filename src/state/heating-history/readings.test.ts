import { expect, it } from "vitest";
import { getDayData } from "./readings";

const MINUTE = 60;
const DAY = 1_767_225_600;

it("tells when a zone was heating, and begins anew where the reason is another one", () => {
  const minutes = <Value>(...values: Value[]) =>
    Object.fromEntries(values.map((value, place) => [DAY + place * MINUTE, value]));
  const reply = {
    heating_relay: minutes(0, 40_000, 60_000, 60_000, 60_000, 0, 0),
    heat_target: minutes(20, 20, 20, 22, 22, 20, 20),
    operating_state_reason: minutes("NORMAL", "SCHEDULE", "SCHEDULE", "BOOST", "BOOST", "NORMAL", "NORMAL"),
  };
  const from = DAY * 1000;
  const detail = getDayData(reply, from, from + 86_399_999, "Europe/London", from + 1)[from];
  const toMinute = ({ timestamp, value }: { timestamp: number; value: unknown }) => [
    (timestamp - from) / 60_000,
    value,
  ];
  expect(detail?.heating.map(toMinute)).toEqual([
    [0, 0],
    [1, 1],
    [3, 0],
    [3, 1],
    [5, 0],
    [6, 0],
  ]);
  expect(detail?.reasons.map(toMinute).slice(0, 3)).toEqual([
    [0, "NORMAL"],
    [1, "SCHEDULE"],
    [3, "BOOST"],
  ]);
  expect(detail?.isFinal).toBe(false);
});
