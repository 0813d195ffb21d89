/*
 * Has the page `event-log` measure itself and turns its two times into one figure with the small
 * log as baseline.
 */
import { type Measure, resultOf } from "./figure.ts";

export const measureEventLog: Measure = async (browser) => {
  const { small, large } = await resultOf<Record<"small" | "large", number>>(browser, "event-log");
  return [
    {
      name: "Opening a log of 1,000 events, against one of 10",
      value: large,
      baseline: small,
      unit: "ms",
      limit: { ratio: 2 },
    },
  ];
};
