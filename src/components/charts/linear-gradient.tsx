import { scaleLinear } from "d3-scale";
import { memo } from "react";
import type { Tick } from "./chart-types";

interface LinearGradientProps {
  ticks: readonly Pick<Tick, "value">[];
  colourMap: readonly { value: number; colour: string }[];
  id: string;
  /** Whether each colour is a horizontal band, in place of a vertical one. */
  horizontal?: boolean;
}

/** Colours a shape by its place in the drawing. */
export const LinearGradient = memo(function LinearGradient(props: LinearGradientProps) {
  const { ticks, colourMap, id, horizontal = false } = props;
  const colourOf = scaleLinear<string>()
    .domain(colourMap.map(({ value }) => value))
    .range(colourMap.map(({ colour }) => colour));
  return (
    <linearGradient
      id={id}
      gradientUnits="userSpaceOnUse"
      x1={0}
      y1={0}
      x2={horizontal ? 0 : "100%"}
      y2={horizontal ? "100%" : 0}
    >
      {ticks.map(({ value }, place) => (
        <stop key={value} offset={place / ticks.length} stopColor={colourOf(value)} stopOpacity={1} />
      ))}
    </linearGradient>
  );
});
