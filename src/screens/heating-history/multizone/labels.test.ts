import { expect, it } from "vitest";
import { barCharLabelText } from "./labels";

const MINUTE = 60_000;

it.each([
  [120 * MINUTE, false, "2h"],
  [30 * MINUTE, false, "30m"],
  [89.5 * MINUTE, false, "1h 30m"],
  [119.6 * MINUTE, false, "2h"],
  [Number.NaN, false, "no data available"],
  [0, false, "not available"],
  [-1, false, ""],
  [1250, true, "£12.50"],
])("labels the bar of %d (as money: %j) with %j", (value, showCost, label) => {
  expect(barCharLabelText(value, showCost, "£")).toBe(label);
});
