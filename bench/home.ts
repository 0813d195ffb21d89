import { type Measure, resultOf } from "./figure.ts";

export const measureHome: Measure = async (browser) => {
  const costs = await resultOf<{ small: number; large: number }>(browser, "attribute-change");
  return [
    {
      name: "One attribute change in a home of 2,000 nodes, against one of 100",
      value: costs.large,
      baseline: costs.small,
      unit: "ms",
      limit: { ratio: 3 },
    },
  ];
};
