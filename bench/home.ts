/*
 * Makes three figures from two pages, `attribute-change` and `home-decoding`. The second page
 * gives both times and counts, so its result has the keys of both types.
 */
import { type Measure, resultOf } from "./figure.ts";

type Costs = Record<"small" | "large", number>;
type Counts = Record<"remadeInSmall" | "remadeInLarge", number>;

const IN_A_LARGE_HOME = "in a home of 2,000 nodes, against one of 100";

export const measureHome: Measure = async (browser) => {
  // The pages run one after the other, so that neither takes processor time from the other while
  // it measures.
  const change = await resultOf<Costs>(browser, "attribute-change");
  const decoding = await resultOf<Costs & Counts>(browser, "home-decoding");
  return [
    {
      name: `One attribute change ${IN_A_LARGE_HOME}`,
      value: change.large,
      baseline: change.small,
      unit: "ms",
      limit: { ratio: 3 },
    },
    {
      name: `Decoding a node ${IN_A_LARGE_HOME}`,
      value: decoding.large,
      baseline: decoding.small,
      unit: "µs",
      limit: { ratio: 1.5 },
    },
    {
      name: `Products and devices that one change makes anew ${IN_A_LARGE_HOME}`,
      value: decoding.remadeInLarge,
      baseline: decoding.remadeInSmall,
      unit: "items",
      limit: { ratio: 1 },
    },
  ];
};
