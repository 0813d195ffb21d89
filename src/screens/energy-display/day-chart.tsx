/*
 * Draws the hours of one day as a line over a dashed line of the usual values, with axes, a legend
 * and a text for screen readers. Both lines share one pair of scales, built from the day's bounds
 * in the home's time zone and from the highest value of either series. The hour that is still
 * running is kept out of the day's own line.
 */
import { scaleLinear } from "d3-scale";
import { curveMonotoneX } from "d3-shape";
import { DateTime } from "luxon";
import { useContext } from "react";
import { StyleSheet, View } from "react-native";
import { XAxis, YAxisLabelLine } from "@/components/charts/axes";
import { LineChart } from "@/components/charts/line-chart";
import { Canvas } from "@/icons/canvas";
import {
  chartAxisPadding,
  chartHorizontalPadding,
  chartStartX,
  chartTopAxisHeight,
  HOURS_LONG,
  HOURS_SHORT,
} from "@/parts/history/chart-geometry";
import { now } from "@/phone/clock";
import type { MeasuredDay } from "@/state/energy-display/actions";
import type { Unit } from "@/state/energy-display/constants";
import type { Point } from "@/state/energy-display/series";
import { formatTime } from "@/texts/dates";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { TextRegular1, TextSizeOffset } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { formatFigure, formatMark } from "./figures";
import { pageMessages as messages } from "./messages";

const { sapphire, evening } = theme.colors;
const HOUR = 60 * 60_000;
/**
 * A wish rather than a fixed count: d3 picks round steps that come near it.
 */
const ROWS = 4;
const initialChartHeight = 300;
/** Charts that are wider have a mark for every second hour. */
const WIDE = 560;

interface LegendItem {
  message: MessageDescriptor;
  colour: string;
  isDotted: boolean;
}

export const getDayLegendItems = (isCost: boolean): LegendItem[] => [
  { message: isCost ? messages.cost : messages.usage, colour: sapphire, isDotted: false },
  { message: isCost ? messages.normalCost : messages.normalUsage, colour: evening, isDotted: true },
];

/**
 * Hidden from screen readers, which get the figures from the canvas label.
 */
const Legend = ({ isCost }: { isCost: boolean }) => (
  <View aria-hidden style={styles.legend}>
    {getDayLegendItems(isCost).map(({ message, colour, isDotted }) => (
      <View key={message.id} style={styles.entry}>
        <View style={[styles.line, isDotted && styles.dotted, { borderColor: colour }]} />
        <TextRegular1>{message}</TextRegular1>
      </View>
    ))}
  </View>
);

/** Each stands in the middle of its hour. */
const toRows = (points: readonly Point[]) =>
  points.map(({ timestamp, value }) => ({ x: value, y: timestamp + HOUR / 2 }));
/** An hour that isn't over yet would always look like a fall. */
const isOver = ({ timestamp }: Point) => timestamp + HOUR <= now();

interface MeterDayChartProps {
  day: MeasuredDay;
  unit: Unit;
  width: number;
  timezone: string;
}

/** The hours of a day, before the line of what is usual. */
export function MeterDayChart({ day, unit, width, timezone }: MeterDayChartProps) {
  const textOffset = useContext(TextSizeOffset);
  const start = DateTime.fromMillis(day.from, { zone: timezone });
  // A calendar day and not 24 hours, as the days on which the clocks change have 23 or 25.
  const end = start.plus({ days: 1 });
  const bottom = initialChartHeight - chartTopAxisHeight;
  // The 0 keeps the maximum of two empty series from being minus infinity. The 1 stands in when
  // all values are 0, as an axis from 0 to 0 would have no height to scale to.
  const most = Math.max(...[...day[unit], ...day.normal[unit]].map(({ value }) => value), 0) || 1;
  // The range runs from the bottom up, because y grows downwards in the drawing. `nice` widens the
  // axis to round steps: a highest value of 3.7 gives an axis from 0 to 4.
  const yScale = scaleLinear([0, most], [bottom, chartAxisPadding]).nice(ROWS);
  // The left edge moves in by 3 for each step of the text offset, which leaves room for larger
  // marks beside the axis.
  const xScale = scaleLinear(
    [day.from, end.toMillis()],
    [chartStartX + chartHorizontalPadding + 3 * textOffset, width - 2 * chartHorizontalPadding],
  );
  // Set by the clock of the home, so the marks stay right when the clocks change. Hour 24 belongs
  // to the next day and is therefore taken from `end`.
  const hours = (width > WIDE ? HOURS_LONG : HOURS_SHORT).map((hour) => ({
    value: (hour < 24 ? start.set({ hour }) : end).toMillis(),
    label: `${hour}`,
  }));
  // The same count as for `nice`, so that the marks fall on the ends of the axis. With an axis
  // from 0 to 4 they are 0, 1, 2, 3 and 4.
  const rows = yScale.ticks(ROWS).map((value) => ({ value, label: formatMark(value, unit) }));
  // Every measured hour is spoken, including the running one that the line leaves out.
  const spoken = day[unit].map(
    ({ timestamp, value }) =>
      `${formatTime(DateTime.fromMillis(timestamp, { zone: timezone }))}: ${formatFigure(value, unit)}`,
  );
  // Shared by both lines, which could not be compared if their scales differed.
  const frame = { x: chartStartX, y: 0, xScale, yScale, width, height: bottom, curveType: curveMonotoneX };
  return (
    <View>
      <Canvas
        width={width}
        height={initialChartHeight}
        viewBox={`0 0 ${width} ${initialChartHeight}`}
        label={[formatMessage(unit === "GBP" ? messages.cost : messages.usage), ...spoken].join("; ")}
      >
        <YAxisLabelLine ticks={rows} yScale={yScale} x={0} width={width} />
        <XAxis ticks={hours} xScale={xScale} y={bottom + chartAxisPadding} />
        <LineChart {...frame} data={toRows(day.normal[unit])} stroke={evening} dashed />
        <LineChart {...frame} data={toRows(day[unit].filter(isOver))} stroke={sapphire} />
      </Canvas>
      <Legend isCost={unit === "GBP"} />
    </View>
  );
}

const styles = StyleSheet.create({
  legend: { flexDirection: "row", flexWrap: "wrap", justifyContent: "center", gap: size.ss8 },
  entry: { flexDirection: "row", alignItems: "center", gap: size.ss4 },
  line: { width: 20, borderTopWidth: 2 },
  dotted: { borderStyle: "dotted" },
});
