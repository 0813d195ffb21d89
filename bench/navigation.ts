/*
 * Makes three figures of one run of the page `navigation`: a size, a number of frames and a number
 * of drawings. Only the frames come as lists and need a median.
 */
import { type Measure, resultOf } from "./figure.ts";
import { median } from "./median.ts";

interface Result {
  tableSize: number;
  screenSize: number;
  opened: number[];
  plain: number[];
  visibleDrawings: number;
  hiddenDrawings: number;
}

export const measureNavigation: Measure = async (browser) => {
  const result = await resultOf<Result>(browser, "navigation");
  // Kept because it serves twice, as baseline and in the limit. With a median of 3 frames, the
  // limit is 5.
  const plain = median(result.plain);
  return [
    {
      name: "Code that the table of all screens loads, against one screen's",
      value: result.tableSize,
      baseline: result.screenSize,
      unit: "kB",
      limit: { ratio: 1 },
    },
    {
      name: "Opening a screen whose code is there, against drawing its content",
      value: median(result.opened),
      baseline: plain,
      unit: "frames",
      limit: { value: plain + 2 },
    },
    {
      name: "Drawings of a hidden screen while the store changes, against a visible one",
      value: result.hiddenDrawings,
      baseline: result.visibleDrawings,
      unit: "drawings",
      limit: { value: 0 },
    },
  ];
};
