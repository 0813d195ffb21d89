/*
 * Makes two figures of one run of the page `dashboard`. The time is limited by a ratio to the
 * small dashboard, the number of drawn cards by a fixed 1.
 */
import { type Measure, resultOf } from "./figure.ts";

type Result = Record<"small" | "large" | "cards" | "drawnCards", number>;

export const measureDashboard: Measure = async (browser) => {
  const { small, large, cards, drawnCards } = await resultOf<Result>(browser, "dashboard");
  return [
    {
      name: "Drawing the dashboard of 200 products, against one of 20",
      value: large,
      baseline: small,
      unit: "ms",
      limit: { ratio: 2 },
    },
    {
      name: "Cards that one device's change draws, against all that are drawn",
      value: drawnCards,
      baseline: cards,
      unit: "cards",
      limit: { value: 1 },
    },
  ];
};
