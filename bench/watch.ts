import { type Measure, resultOf } from "./figure.ts";
import { median } from "./median.ts";

export const measureWatch: Measure = async (browser) => {
  const { withWatch, without } = await resultOf<Record<"withWatch" | "without", number[]>>(browser, "watch");
  return [
    {
      name: "A burst of reports on an iPhone with a watch, against one without",
      value: median(withWatch),
      baseline: median(without),
      unit: "ms",
      limit: { ratio: 1.1 },
    },
  ];
};
