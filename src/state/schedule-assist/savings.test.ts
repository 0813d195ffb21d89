import { expect, it } from "vitest";
import type { ScheduleCosts } from "@/api/schedule-costs";
import { readScheduleCosts, switchTip } from "./savings";
import { readVariation } from "./variation";

const costs = {
  referenceSize: 3,
  costs: { "000": { gbpp: 1000 }, "100": { gbpp: 800 }, "110": { gbpp: 700 }, "001": { gbpp: 1200 } },
} as unknown as ScheduleCosts;

it.each([
  { before: "000", reference: 1, on: true, after: "100", cost: 800, saving: 200 },
  { before: "100", reference: 2, on: true, after: "110", cost: 700, saving: 300 },
  // The service knows no cost for this one.
  { before: "110", reference: 1, on: false, after: "010", cost: 0, saving: 0 },
  { before: "100", reference: 1, on: false, after: "000", cost: 0, saving: 0 },
  { before: "000", reference: 3, on: true, after: "001", cost: 1200, saving: 0 },
  { before: "100", reference: 4, on: true, after: "100", cost: 800, saving: 200 },
])("$before with tip $reference on: $on is $after and saves $saving", (row) => {
  const { startingCostPence } = readScheduleCosts(costs);
  const summary = { startingCostPence, tipCombinationReference: row.before } as never;
  expect(switchTip(costs, summary, row)).toEqual({
    revisedCostPence: row.cost,
    savingsBelowStartingPence: row.saving,
    tipCombinationReference: row.after,
  });
});

it("puts tips into their order, and starts without any", () => {
  const tips = [3, 1, 2, 1].map((order, place) => ({ order, reference: place + 1 }));
  const { scheduleCosts, startingReference } = readScheduleCosts({ ...costs, tips } as never);
  expect(scheduleCosts.tips.map(({ reference }) => reference)).toEqual([2, 4, 3, 1]);
  expect(startingReference).toBe("000");
  expect(readScheduleCosts({} as never)).toMatchObject({ startingReference: "", startingCostPence: 0 });
});

const event = (start: unknown, target: unknown = 20) => ({ start, value: { target } });
const weekWith = (monday: unknown) => ({
  ...Object.fromEntries(
    ["tuesday", "wednesday", "thursday", "friday", "saturday", "sunday"].map((day) => [day, [event(0)]]),
  ),
  monday,
});

it.each<[what: string, monday: unknown, isUsable: boolean]>([
  ["an ordinary day", [event(0), event(390, 7.5)], true],
  ["frost protection", [event(0, 1)], true],
  ["a missing day", undefined, false],
  ["an empty day", [], false],
  ["more events than the zone takes", [event(0), event(60), event(120)], false],
  ["events out of order", [event(60), event(0)], false],
  ["a time of the next day", [event(1440)], false],
  ["too high a target", [event(0, 40)], false],
  ["an event without a target", [event(0, null)], false],
])("a week with %s can be used: %s", (_, monday, isUsable) => {
  expect(readVariation(weekWith(monday), 2) !== undefined).toBe(isUsable);
});
