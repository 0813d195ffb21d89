/*
 * Has the page `icons` measure itself and turns its two times into one figure, limited by a ratio
 * of 1.3.
 */
import { type Measure, resultOf } from "./figure.ts";

export const measureIcons: Measure = async (browser) => {
  const { icons, bare } = await resultOf<{ icons: number; bare: number }>(browser, "icons");
  return [
    {
      name: "Drawing 200 icons, against bare svg elements with the same paths",
      value: icons,
      baseline: bare,
      unit: "ms",
      limit: { ratio: 1.3 },
    },
  ];
};
