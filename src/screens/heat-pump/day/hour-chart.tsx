/*
 * Draws the grid, axes and values of one day and reads out single hours. HourChart turns its size
 * and domain into two scales, which the axes, the children and HourReader share, so that all of
 * them agree on where an hour lies. HourReader comes last, over the drawing, and acts as a slider
 * for pointer and keys. Its only state is a horizontal position, from which the hour is worked out
 * anew on each render. The drawing itself is hidden from screen readers, which get the slider's
 * texts instead.
 */
import { type ScaleLinear, scaleLinear } from "d3-scale";
import { DateTime } from "luxon";
import { type KeyboardEvent, type PointerEvent, type ReactNode, useContext, useMemo, useState } from "react";
import { useSelector } from "react-redux";
import { XAxis, YAxis } from "@/components/charts/axes";
import { HorizontalGrid } from "@/components/charts/grids";
import { unpainted } from "@/components/charts/press-props";
import { Canvas } from "@/icons/canvas";
import {
  chartAxisPadding,
  chartFontSize,
  chartHorizontalPadding,
  chartTopAxisHeight,
  HOURS_LONG,
  HOURS_SHORT,
} from "@/parts/history/chart-geometry";
import type { Measurement } from "@/state/heat-pump/records";
import { getHomeZone } from "@/state/hub/selectors";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { TextSizeOffset } from "@/theme/text";
import { theme } from "@/theme/theme";
import { initialChartHeight } from "../use-layout";
import { type DescribeHour, findHour, LAST_HOUR, readHour, Tooltip } from "./tooltip";

type Scale = ScaleLinear<number, number>;

/**
 * A wish rather than a fixed number: d3 picks round steps near it. A domain from 0 to 7 becomes 0
 * to 8, with marks at 0, 2, 4, 6 and 8. The same number goes to nice() and ticks(), so that the
 * outer marks fall on the ends of the scale.
 */
const ROWS = 4;
const chartStartY = chartTopAxisHeight + chartFontSize;
/** Charts that are wider have a mark for every second hour. */
const WIDE = 560;

/**
 * The results may leave the day, such as -1 or 24. The key handler brings them back into range.
 */
const HOURS_BY_KEY: Record<string, (hour: number) => number> = {
  ArrowRight: (hour) => hour + 1,
  ArrowUp: (hour) => hour + 1,
  ArrowLeft: (hour) => hour - 1,
  ArrowDown: (hour) => hour - 1,
  Home: () => 0,
  End: () => LAST_HOUR,
};

interface ReaderProps {
  name: MessageDescriptor;
  data: readonly Measurement[];
  currentPeriod: number;
  width: number;
  height: number;
  xScale: Scale;
  describe: DescribeHour;
}

/** Tells of each hour by itself: the one under the finger, or the one that keys have led to. */
function HourReader({ name, width, height, xScale, ...day }: ReaderProps) {
  const zone = useSelector(getHomeZone);
  // In chart units from the left edge. While it is undefined, neither line nor tooltip shows.
  const [x, setX] = useState<number>();
  // Until a place is chosen, the slider stands at the hour of the last record, which relies on the
  // records being in order of time. Without records it takes the hour at which the period starts.
  const last = day.data.at(-1)?.timestamp ?? day.currentPeriod;
  const hour = x === undefined ? DateTime.fromMillis(last, { zone }).hour : findHour(xScale, x);
  const { title, lines } = readHour(day, hour, zone);
  // The position is kept within the chart, because a captured pointer can move past its edges.
  // With the left edge at 30, a touch at 130 gives 100 and one at 10 gives 0.
  const follow = ({ clientX, currentTarget }: PointerEvent<SVGRectElement>) =>
    setX(Math.min(Math.max(clientX - currentTarget.getBoundingClientRect().left, 0), width));
  const move = (event: KeyboardEvent) => {
    if (event.key === "Escape") setX(undefined);
    // Keys that aren't in the table, Tab and Escape among them, end here and keep what the browser
    // does with them.
    const next = HOURS_BY_KEY[event.key]?.(hour);
    if (next === undefined) return;
    event.preventDefault();
    // Keys store a position, just as the pointer does. It is the exact place of the hour, so
    // findHour gets the same hour back from it.
    setX(xScale(Math.min(Math.max(next, 0), LAST_HOUR)));
  };
  return (
    <>
      {x !== undefined && (
        <>
          <line
            x1={xScale(hour)}
            x2={xScale(hour)}
            y1={chartTopAxisHeight}
            y2={height - chartAxisPadding}
            stroke={theme.colors.graphite}
            strokeDasharray="2"
          />
          <Tooltip {...day} width={width} xScale={xScale} xPos={x} />
        </>
      )}
      <rect
        {...unpainted}
        width={width}
        height={height}
        role="slider"
        tabIndex={0}
        aria-label={formatMessage(name)}
        aria-valuemin={0}
        aria-valuemax={LAST_HOUR}
        aria-valuenow={hour}
        aria-valuetext={[title, ...lines.map(({ text }) => text)].join(", ")}
        onPointerDown={(event) => {
          // Keeps the moves coming to this element when the finger slides off it during a drag.
          event.currentTarget.setPointerCapture(event.pointerId);
          follow(event);
        }}
        onPointerMove={(event) => event.buttons > 0 && follow(event)}
        // The finger only scrolls the page.
        onPointerCancel={() => setX(undefined)}
        onFocus={() => setX((shown) => shown ?? xScale(hour))}
        onBlur={() => setX(undefined)}
        onKeyDown={move}
        style={readerStyle}
      />
    </>
  );
}

/**
 * With "pan-y" the browser scrolls the page on vertical drags and cancels the pointer when it does
 * so, which hides the tooltip. Sideways drags still arrive as moves.
 */
const readerStyle = {
  touchAction: "pan-y",
  cursor: "pointer",
  outlineColor: theme.colors.sapphire,
  outlineOffset: -2,
} as const;

interface HourChartProps extends Omit<ReaderProps, "xScale"> {
  /** Between the left edge and midnight, for the labels of the values. */
  labelRoom: number;
  /**
   * Lowest and highest value. The scale may widen both to round numbers.
   */
  domain: readonly [number, number];
  formatMark: (value: number) => string;
  /** Draws the values. */
  children: (xScale: Scale, yScale: Scale) => ReactNode;
}

/** The hours of a day side by side. A finger or keys have them read out one by one. */
export function HourChart({ labelRoom, domain, formatMark, children, ...reader }: HourChartProps) {
  const { width, height } = reader;
  const offset = useContext(TextSizeOffset);
  const [low, high] = domain;
  const { xScale, yScale } = useMemo(() => {
    // Larger texts have wider labels, so midnight moves to the right with the text size.
    const start = chartHorizontalPadding + labelRoom + 4 * offset;
    return {
      xScale: scaleLinear([0, 24], [start, width - 2 * chartHorizontalPadding]),
      // A low screen has no room to spare.
      yScale: scaleLinear(
        [low, high],
        [height - chartAxisPadding, height < initialChartHeight ? chartFontSize : chartStartY],
      ).nice(ROWS),
    };
  }, [labelRoom, offset, width, height, low, high]);
  // The grid and the value axis share these marks, so each line meets its label.
  const marks = yScale.ticks(ROWS).map((value) => ({ value, label: formatMark(value) }));
  const hours = (width > WIDE ? HOURS_LONG : HOURS_SHORT).map((hour) => ({ value: hour, label: `${hour}` }));
  return (
    <Canvas width={width} height={height} viewBox={`0 0 ${width} ${height}`}>
      <g aria-hidden>
        <HorizontalGrid ticks={marks} start={xScale(0) - chartHorizontalPadding} end={width} y={yScale} />
        <YAxis ticks={marks} yScale={yScale} x={0} />
        <XAxis ticks={hours} xScale={xScale} y={height - 4} />
        {children(xScale, yScale)}
      </g>
      <HourReader {...reader} xScale={xScale} />
    </Canvas>
  );
}
