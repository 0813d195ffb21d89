import { memo } from "react";
import { gridLine, type Scale, shouldSkipLabel, type Tick } from "./chart-types";

interface GridProps {
  ticks: readonly Tick[];
  start: number;
  end: number;
}

export const VerticalGrid = memo(function VerticalGrid({ ticks, start, end, x }: GridProps & { x: Scale }) {
  return ticks.map(({ value }, place) => {
    if (shouldSkipLabel(ticks, place, x)) return null;
    return <line key={value} {...gridLine} x1={x(value)} x2={x(value)} y1={start} y2={end} />;
  });
});

export const HorizontalGrid = memo(function HorizontalGrid({
  ticks,
  start,
  end,
  y,
}: GridProps & { y: Scale }) {
  return ticks.map(({ value }) => (
    <line key={value} {...gridLine} x1={start} x2={end} y1={y(value)} y2={y(value)} />
  ));
});
