/*
 * Has the page `charging-history` measure itself and turns its two times into one figure, limited
 * by a ratio of 1.5.
 */
import { type Measure, resultOf } from "./figure.ts";

export const measureChargingHistory: Measure = async (browser) => {
  const { small, large } = await resultOf<Record<"small" | "large", number>>(browser, "charging-history");
  return [
    {
      name: "Opening the summary of 2,000 charges, against that of 20",
      value: large,
      baseline: small,
      unit: "ms",
      limit: { ratio: 1.5 },
    },
  ];
};
