/*
 * Makes two figures of one run of the page `heating`. The frames come as single numbers and are
 * passed on as they are, while the opening times come as lists and are reduced to medians here.
 */
import { type Measure, resultOf } from "./figure.ts";
import { median } from "./median.ts";

interface Result {
  full: number[];
  empty: number[];
  turning: number;
  idle: number;
}

export const measureHeating: Measure = async (browser) => {
  const { full, empty, turning, idle } = await resultOf<Result>(browser, "heating");
  return [
    {
      name: "Longest frame while the heating dial turns, against an idle page",
      value: turning,
      baseline: idle,
      unit: "ms",
      limit: { value: 50 },
    },
    {
      name: "Opening the schedule editor of a full week, against an empty one",
      value: median(full),
      baseline: median(empty),
      unit: "ms",
      limit: { ratio: 1.5 },
    },
  ];
};
