import { expect, it } from "vitest";
import * as features from "@/nodes/features";
import type { Node } from "@/nodes/types";
import { extractBudget, extractRAGStatus } from "./readings";
import { costBarChartLabel, toBarFormat } from "./series";

const NOW = Date.UTC(2026, 5, 1, 12);
const MINUTE = 60_000;

const meter = (attribute?: string, value?: unknown): Node => ({
  id: "meter",
  nodeType: "smart.meter.gas",
  featureAttributes: attribute
    ? [{ featureType: features.smartMeter.featureType, featureName: "smart_meter_v1", attribute, value }]
    : [],
});

const cases: [name: string, budget: object, amount: number][] = [
  ["asked for a minute ago", { budgetTargetToC: NOW - MINUTE, costAmountGBPTarget: 900 }, 900],
  ["asked for two minutes ago", { budgetTargetToC: NOW - 2 * MINUTE, costAmountGBPTarget: 0 }, 0],
  ["asked for three minutes ago", { budgetTargetToC: NOW - 3 * MINUTE, costAmountGBPTarget: 900 }, 600],
  ["asked for by a phone whose clock is fast", { budgetTargetToC: NOW + 1, costAmountGBPTarget: 900 }, 900],
  ["asked for at a time in words", { budgetTargetToC: "2026-06-01T13:59:00", costAmountGBPTarget: 900 }, 900],
  ["that is no number", { budgetTargetToC: NOW, costAmountGBPTarget: "900" }, 600],
  ["never asked for", { costAmountGBPTarget: 900 }, 600],
];
it.each(cases)("has a budget %s", (_, budget, amount) => {
  const node = meter("yearlyBudget", { costAmountGBP: 600, elementValidity: "VALID", ...budget });
  expect(extractBudget(node, NOW, "Europe/Rome").costAmountGBP).toBe(amount);
});

it("reads a meter that tells nothing, and the lack of one", () => {
  const nothing = { budgetToC: 0, costAmountGBP: 0, elementValidity: "MISSING", lastUpdated: 0 };
  expect(extractBudget(meter(), NOW, "UTC")).toEqual({ id: "meter", ...nothing });
  expect(extractBudget(undefined, NOW, "UTC")).toEqual(nothing);
  expect(extractRAGStatus(meter())).toMatchObject({ currDay: "", thisYear: "", elementValidity: "MISSING" });
  expect(extractRAGStatus(meter("ragStatus", { currWeek: "RED", currDay: "BLUE" }))).toMatchObject({
    currWeek: "RED",
    currDay: "",
  });
});

it("lists a series by time, and tells costs in pounds", () => {
  expect(toBarFormat({ "1800000000": 1, "900000000": 2 })).toEqual([
    { timestamp: 900_000_000_000, value: 2 },
    { timestamp: 1_800_000_000_000, value: 1 },
  ]);
  expect(costBarChartLabel(1234.5, "£")).toBe("£12.35");
});
