import { type Measure, resultOf } from "./figure.ts";
import { median } from "./median.ts";

export const measureSnapshot: Measure = async (browser) => {
  const { writing, idle, reporting } = await resultOf<Record<"writing" | "idle" | "reporting", number[]>>(
    browser,
    "snapshot",
  );
  return [
    {
      name: "Longest work while the snapshot of 200 devices is written, against an idle page",
      value: median(writing),
      baseline: median(idle),
      unit: "ms",
      limit: { value: 50 },
    },
    {
      name: "Longest work after each report of a device, with 2,000 nodes, against an idle page",
      value: median(reporting),
      baseline: median(idle),
      unit: "ms",
      limit: { value: 50 },
    },
  ];
};
