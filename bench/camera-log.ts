/*
 * Has the page `camera-log` measure itself once and makes two figures of its four numbers. Opening
 * is limited by a ratio to the small log, scrolling by a fixed 50 ms.
 */
import { type Measure, resultOf } from "./figure.ts";

type Result = Record<"small" | "large" | "still" | "scrolling", number>;

export const measureCameraLog: Measure = async (browser) => {
  const { small, large, still, scrolling } = await resultOf<Result>(browser, "camera-log");
  return [
    {
      name: "Opening a camera's log of 1,000 events, against one of 100",
      value: large,
      baseline: small,
      unit: "ms",
      limit: { ratio: 2 },
    },
    {
      name: "Longest frame while a camera's log scrolls beside a live picture, against one at rest",
      value: scrolling,
      baseline: still,
      unit: "ms",
      limit: { value: 50 },
    },
  ];
};
