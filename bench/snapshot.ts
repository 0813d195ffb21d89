import { type Measure, median, resultOf } from "./figure.ts";

export const measureSnapshot: Measure = async (browser) => {
  const { writing, idle } = await resultOf<{ writing: number[]; idle: number[] }>(browser, "snapshot");
  return [
    {
      name: "Longest work while the snapshot of 200 devices is written, against an idle page",
      value: median(writing),
      baseline: median(idle),
      unit: "ms",
      limit: { value: 50 },
    },
  ];
};
