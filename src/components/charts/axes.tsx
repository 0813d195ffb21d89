/*
 * Draws the axes of a chart in SVG: ticks along x as labels, lines or both, and rows along y with
 * one label or two. A scale turns the value of a tick into its coordinate. The x axes and the
 * plain y axis share one helper that decides what is drawn for a tick, while the other two y axes
 * go through their ticks themselves. The exported components are memoized, so passing the same
 * ticks and scale objects again spares a new drawing.
 */
import { Fragment, memo, type ReactNode } from "react";
import { ChartText } from "./chart-text";
import {
  axisText,
  gridLine,
  type Scale,
  shouldSkipLabel,
  smallAxisText,
  type Tick,
  tickLine,
} from "./chart-types";
import { pressProps, unpainted } from "./press-props";

/** Draws each tick: a text label where there is room for it, and whatever a function draws always. */
function drawTicks(
  ticks: readonly Tick[],
  draw: (label: string, value: number) => ReactNode,
  xScale?: Scale,
): ReactNode[] {
  // The value serves as the React key, so no two ticks of an axis may have the same one.
  return ticks.map(({ value, label }, place) => {
    // This comes before the check for room, so such a tick is never skipped. The function gets no
    // coordinates and has to place what it draws itself.
    if (typeof label === "function") return <Fragment key={value}>{label()}</Fragment>;
    // Only the x axes pass a scale here. On the y axis it is undefined, and every label is drawn.
    if (xScale && shouldSkipLabel(ticks, place, xScale)) return null;
    return <Fragment key={value}>{draw(label, value)}</Fragment>;
  });
}

interface XAxisProps {
  ticks: readonly Tick[];
  xScale: Scale;
}

export const XAxis = memo(function XAxis({ ticks, xScale, y }: XAxisProps & { y: number }) {
  const draw = (label: string, value: number) => (
    <ChartText {...axisText} x={xScale(value)} y={y} textAnchor="middle">
      {label}
    </ChartText>
  );
  return drawTicks(ticks, draw, xScale);
});

/** Keeps the lines under a header of the chart. */
const LINE_START = 25;

const VerticalLine = ({ x, height }: { x: number; height: number }) => (
  <line {...tickLine} x1={x} x2={x} y1={LINE_START} y2={height} />
);

interface XAxisLineProps extends XAxisProps {
  height: number;
  /**
   * Where the labels stand. XAxisLine has no labels and doesn't read it.
   */
  y?: number;
}

export const XAxisLine = memo(function XAxisLine({ ticks, xScale, height }: XAxisLineProps) {
  // The label isn't drawn, but the check for room still looks at it, so lines are missing at the
  // same ticks where XAxis leaves out its labels for the same scale.
  return drawTicks(ticks, (_, value) => <VerticalLine x={xScale(value)} height={height} />, xScale);
});

export const XAxisLabelLine = memo(function XAxisLabelLine({ ticks, xScale, y, height }: XAxisLineProps) {
  const draw = (label: string, value: number) => (
    <>
      <ChartText {...smallAxisText} x={xScale(value)} y={y} textAnchor="middle">
        {label}
      </ChartText>
      <VerticalLine x={xScale(value)} height={height} />
    </>
  );
  return drawTicks(ticks, draw, xScale);
});

interface YAxisProps {
  ticks: readonly Tick[];
  yScale: Scale;
  x: number;
}

export const YAxis = memo(function YAxis({ ticks, yScale, x }: YAxisProps) {
  return drawTicks(ticks, (label, value) => (
    <ChartText {...axisText} x={x} y={yScale(value)} dy=".3em">
      {label}
    </ChartText>
  ));
});

/**
 * The room for a label before its grid line: with x at 10, the line starts at 75.
 */
const LABEL_WIDTH = 65;

export const YAxisLabelLine = memo(function YAxisLabelLine(props: YAxisProps & { width: number }) {
  const { ticks, yScale, x, width } = props;
  return ticks.map(({ value, label }) => {
    // Unlike in drawTicks, a tick with a function for a label is left out here, together with its
    // line.
    if (typeof label === "function") return null;
    const y = yScale(value);
    return (
      <Fragment key={value}>
        <ChartText {...axisText} x={x} y={y} dy=".25em">
          {label}
        </ChartText>
        <line {...gridLine} x1={x + LABEL_WIDTH} x2={width} y1={y} y2={y} />
      </Fragment>
    );
  });
});

interface YAxisPairProps extends Omit<YAxisProps, "ticks"> {
  ticks: readonly { value: number; label: readonly [string, string?] }[];
  /**
   * Both the x at which the second label ends and the width of the area that can be pressed.
   */
  labelWidth: number;
  /** Gets the value of the row. */
  onPress?: (value: number) => void;
}

/** Rows with a label at each end, which can be pressed. */
export const YAxisPair = memo(function YAxisPair({ ticks, yScale, x, labelWidth, onPress }: YAxisPairProps) {
  return ticks.map(({ value, label: [first, second] }) => {
    // The middle of the row. The area for presses starts 12 above it and is 25 high, so at 100 it
    // reaches from 88 to 113. It comes after the labels and so lies over them.
    const y = yScale(value);
    return (
      <Fragment key={value}>
        <ChartText {...axisText} x={x} y={y} dy=".3em">
          {first}
        </ChartText>
        {second && (
          <ChartText {...axisText} x={labelWidth} y={y} dy=".3em" textAnchor="end">
            {second}
          </ChartText>
        )}
        {onPress && (
          <rect
            {...pressProps(() => onPress(value), second ? `${first}. ${second}` : first)}
            x={x}
            y={y - 12}
            width={labelWidth}
            height={25}
            {...unpainted}
          />
        )}
      </Fragment>
    );
  });
});
