import { memo, type ReactNode, useId } from "react";
import { theme } from "@/theme/theme";
import { ChartText } from "./chart-text";
import { barHeight, barText, type Scale } from "./chart-types";
import { pressProps } from "./press-props";

const { sapphire, graphite } = theme.colors;

interface BarValue {
  /** NaN where there is no data. */
  value: number;
  label: string;
}

/** What a chart makes of a row's key to have the row's press handler. */
type PressHandlerOf = (y: number) => (() => void) | undefined;

interface SingleBarProps {
  start: number;
  end: number;
  y: number;
  bar: BarValue;
  onPress?: () => void;
  /** How strong the label of a row without a value is. */
  emptyOpacity?: number;
}

const LABEL_GAP = 8;
/** Keeps the line of the mean out of a label. */
const halo = {
  stroke: theme.colors.white,
  strokeWidth: 6,
  strokeLinejoin: "round",
  paintOrder: "stroke",
} as const;

export const SingleBar = memo(function SingleBar(props: SingleBarProps) {
  const { start, end, y, bar, onPress, emptyOpacity = 1 } = props;
  const hasValue = bar.value > 0;
  return (
    <g {...pressProps(onPress, bar.label)}>
      {hasValue && (
        <line
          x1={start}
          x2={end}
          y1={y}
          y2={y}
          stroke={sapphire}
          strokeWidth={barHeight}
          strokeLinecap="round"
        />
      )}
      <ChartText
        {...barText}
        x={hasValue ? end + barHeight / 2 + LABEL_GAP : start - barHeight / 2}
        y={y}
        dy=".3em"
        fillOpacity={hasValue ? 1 : emptyOpacity}
        {...halo}
      >
        {bar.label}
      </ChartText>
    </g>
  );
});

/** The value runs across the chart, the key down it. */
interface BarRow {
  x: BarValue;
  y: number;
}

/** Periods without a value don't pull the mean down. */
function meanOf(data: readonly BarRow[]): number {
  const values = data.map(({ x }) => x.value).filter((value) => value > 0);
  return values.length > 0 ? values.reduce((sum, value) => sum + value, 0) / values.length : 0;
}

interface BarChartProps {
  data: readonly BarRow[];
  xScale: Scale;
  yScale: Scale;
  height: number;
  onBarPress?: PressHandlerOf;
  withAvg?: boolean;
}

export const BarChart = memo(function BarChart(props: BarChartProps) {
  const { data, xScale, yScale, height, onBarPress, withAvg = false } = props;
  const mean = xScale(meanOf(data));
  return (
    <>
      {withAvg && (
        <line
          x1={mean}
          x2={mean}
          y1={0}
          y2={height}
          stroke={graphite}
          strokeWidth={1}
          strokeLinecap="round"
          strokeDasharray="1 2"
          opacity={0.7}
        />
      )}
      {data.map(({ x, y }) => (
        <SingleBar
          key={y}
          start={xScale(0)}
          end={xScale(x.value)}
          y={yScale(y)}
          bar={x}
          onPress={onBarPress?.(y)}
          emptyOpacity={0.4}
        />
      ))}
    </>
  );
});

interface StaggeredSingleBarProps {
  data: { x1: BarValue; x2: BarValue; y: number };
  xScale: Scale;
  height?: number;
  onPress?: PressHandlerOf;
  fill?: string;
  /** Draws the definition of the bar's gradient, under the id that it gets. */
  renderFillGradient?: (id: string) => ReactNode;
  fillGradientId?: string;
}

/** One bar between two values. */
export const StaggeredSingleBar = memo(function StaggeredSingleBar(props: StaggeredSingleBarProps) {
  const { data, xScale, height = barHeight, onPress, fill, renderFillGradient } = props;
  const { fillGradientId = "staggered-single-bar-chart-fill-gradient" } = props;
  // A browser looks for an id in the whole page, covered screens included.
  const id = fillGradientId + useId();
  const { x1, x2, y } = data;
  if (!x1.value || !x2.value) return null;
  const start = xScale(x1.value);
  const end = xScale(x2.value);
  return (
    <g {...pressProps(onPress?.(y), `${x1.label}. ${x2.label}`)}>
      {renderFillGradient && <defs>{renderFillGradient(id)}</defs>}
      <ChartText {...barText} x={start - 10} y={y} dy=".3em" textAnchor="end">
        {x1.label}
      </ChartText>
      <rect
        x={start}
        y={y - height / 2}
        width={end - start}
        height={height}
        rx={height / 2}
        fill={fill ?? (renderFillGradient ? `url(#${id})` : sapphire)}
      />
      <ChartText {...barText} x={end + 10} y={y} dy=".3em">
        {x2.label}
      </ChartText>
    </g>
  );
});

interface DoubleBarProps {
  xScale: Scale;
  yVal: number;
  x1: number;
  x2: number;
  x1Colour: string;
  x2Colour: string;
}

/** Two thin bars for one row. */
export const DoubleBar = memo(function DoubleBar(props: DoubleBarProps) {
  const { xScale, yVal, x1, x2, x1Colour, x2Colour } = props;
  const bar = (value: number, y: number, colour: string) =>
    value > 0 && (
      <line
        x1={xScale(0)}
        x2={xScale(value)}
        y1={y}
        y2={y}
        stroke={colour}
        strokeWidth={7}
        strokeLinecap="round"
      />
    );
  return (
    <>
      {bar(x1, yVal - 5, x1Colour)}
      {bar(x2, yVal + 5, x2Colour)}
    </>
  );
});
