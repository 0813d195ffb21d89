/*
 * Turns the two lists of times that the page `heating-history` leaves into one figure. The medians
 * are taken here, not in the page.
 */
import { type Measure, resultOf } from "./figure.ts";
import { median } from "./median.ts";

export const measureHeatingHistory: Measure = async (browser) => {
  const { long, short } = await resultOf<Record<"long" | "short", number[]>>(browser, "heating-history");
  return [
    {
      name: "Turning a page of a heating history of 800 days, against one of 10",
      value: median(long),
      baseline: median(short),
      unit: "ms",
      limit: { ratio: 1.5 },
    },
  ];
};
