/*
 * Checks where the limits for doubtful figures lie and which texts count as numbers.
 */
import { expect, it } from "vitest";
import { findDoubt, type GasFigure, readFigure } from "./gas-figures";

// The limits themselves are ordinary: 1 and 50 raise no question, but 0.5 and 50.01 do.
it.each<[GasFigure, string, string | undefined]>([
  ["unitRate", "0.000", "zero"],
  ["unitRate", "0.5", "low"],
  ["unitRate", "1", undefined],
  ["unitRate", "50", undefined],
  ["unitRate", "50.01", "high"],
  ["standingCharge", "8.99", "low"],
  ["standingCharge", "9", undefined],
  ["standingCharge", "99.5", "high"],
  ["annualConsumption", "3999", "low"],
  ["annualConsumption", "4000", undefined],
  ["annualConsumption", "60001", "high"],
])("asks about a %s of %s: %s", (figure, text, doubt) => {
  expect(findDoubt(figure, readFigure(text) ?? Number.NaN)).toBe(doubt);
});

it("takes only plain numbers", () => {
  // The texts without a leading digit fail at once, the next three in readNumber.
  const texts = [".5", "-3", "1,200", "1 200", "1e3", "", "12.", "007"];
  expect(texts.map(readFigure)).toEqual([...Array(6).fill(undefined), 12, 7]);
});
