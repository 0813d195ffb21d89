/*
 * Makes two figures of one run of the page `cells`. Both limits are fixed values, so the plain
 * rows and the first drawing are given for comparison and set no limit.
 */
import { type Measure, resultOf } from "./figure.ts";

interface Result {
  plainFrame: number;
  cellFrame: number;
  first: number;
  again: number;
}

export const measureCells: Measure = async (browser) => {
  const { plainFrame, cellFrame, first, again } = await resultOf<Result>(browser, "cells");
  return [
    {
      name: "Longest frame while a list of 1,000 cells scrolls, against plain rows",
      value: cellFrame,
      baseline: plainFrame,
      unit: "ms",
      limit: { value: 50 },
    },
    {
      name: "New styles when 1,000 cells are drawn again, against the first time",
      value: again,
      baseline: first,
      unit: "styles",
      limit: { value: 0 },
    },
  ];
};
