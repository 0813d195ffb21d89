/*
 * Has the page `lights` measure itself and compares its two frame times in one figure with a fixed
 * limit of 50 ms.
 */
import { type Measure, resultOf } from "./figure.ts";

export const measureLights: Measure = async (browser) => {
  const { dragging, idle } = await resultOf<Record<"dragging" | "idle", number>>(browser, "lights");
  return [
    {
      name: "Longest frame while a light's arch is dragged, against an idle page",
      value: dragging,
      baseline: idle,
      unit: "ms",
      limit: { value: 50 },
    },
  ];
};
