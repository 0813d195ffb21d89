import { type Measure, resultOf } from "./figure.ts";

export const measureTank: Measure = async (browser) => {
  const { dragging, idle } = await resultOf<Record<"dragging" | "idle", number>>(browser, "tank");
  return [
    {
      name: "Longest frame while a tank's slider is dragged, against an idle page",
      value: dragging,
      baseline: idle,
      unit: "ms",
      limit: { value: 50 },
    },
  ];
};
