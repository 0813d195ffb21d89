/*
 * Has the page `alarm-report` measure itself and turns its two times into one figure, limited by a
 * ratio of 2.
 */
import { type Measure, resultOf } from "./figure.ts";

export const measureAlarmReport: Measure = async (browser) => {
  const { small, large } = await resultOf<Record<"small" | "large", number>>(browser, "alarm-report");
  return [
    {
      name: "Opening an alarm's report of 500 events, against one of 10",
      value: large,
      baseline: small,
      unit: "ms",
      limit: { ratio: 2 },
    },
  ];
};
