import { scaleLinear } from "d3-scale";
import { DateTime } from "luxon";
import { type ReactNode, useContext } from "react";
import { XAxis, YAxis } from "@/components/charts/axes";
import { BarChart, DoubleBar } from "@/components/charts/bars";
import { barHeight, barPadding, rightLabelWidth, type Tick } from "@/components/charts/chart-types";
import { HorizontalGrid } from "@/components/charts/grids";
import { pressProps, unpainted } from "@/components/charts/press-props";
import { WeatherAxis } from "@/components/charts/side-columns";
import { Canvas } from "@/icons/canvas";
import { getKnownTemperatures, type Temperatures, weatherAxisWidth } from "@/parts/history/history-bars";
import { formatDayOfWeek, formatShortMonth, formatTime } from "@/texts/dates";
import { formatMessage } from "@/texts/format-message";
import { TextSizeOffset } from "@/theme/text";
import { theme } from "@/theme/theme";
import { getLabelFormat, mapDataToTimestampValue, PERIOD } from "./chart-helpers";
import { combinedBarChartLabel, type UsageItem } from "./figures";
import { usageMessages as messages } from "./messages";
import { seriesColours } from "./small-parts";

const { sapphire, midnight } = theme.colors;
const HOUR = 3600;

/** What a bar tells of itself. */
export function describe(seconds?: number): string {
  if (seconds === undefined) return formatMessage(messages.noDataAvailable);
  return seconds === 0 ? formatMessage(messages.noUsage) : combinedBarChartLabel(seconds);
}

export interface ChartProps {
  /** The home's, in which the hours, days and months begin, and the weather has its own. */
  timeZone: string;
  items: readonly UsageItem[];
  width: number;
  /** The beginning of the bar that was pressed last. */
  selected?: number;
  onSelect: (timestamp: number) => void;
  /** What a screen reader says of a bar. */
  describeItem: (item: UsageItem) => string;
}

interface RowsProps extends ChartProps {
  period: keyof typeof PERIOD;
  /** Stands beside the bars. */
  temperatures?: Temperatures;
}

/** What the weather takes at the right, with a gap before it. */
const WEATHER_ROOM = weatherAxisWidth + 8;

interface WeatherProps extends Pick<RowsProps, "items" | "width" | "temperatures" | "timeZone"> {
  yScale: (time: number) => number;
}
const Weather = ({ items, width, temperatures, timeZone, yScale }: WeatherProps) => (
  <g aria-hidden>
    <WeatherAxis
      data={items}
      temperatures={getKnownTemperatures(temperatures)}
      yScale={yScale}
      x={width - weatherAxisWidth}
      width={weatherAxisWidth}
      timeZone={timeZone}
    />
  </g>
);

/** The room that the days or months take at the left, and each row in height. */
function useRows({ items, period, timeZone }: RowsProps) {
  const offset = useContext(TextSizeOffset);
  const rowHeight = barHeight + 2 * barPadding + offset;
  const height = rowHeight * items.length;
  const places = new Map(items.map(({ timestamp }, place) => [timestamp, (place + 0.5) * rowHeight]));
  const isWeek = period === PERIOD.WEEK;
  const format = isWeek ? formatDayOfWeek : formatShortMonth;
  const ticks: Tick[] = items.map(({ timestamp }) => ({
    value: timestamp,
    label: format(DateTime.fromMillis(timestamp, { zone: timeZone }), getLabelFormat(period)),
  }));
  return {
    rowHeight,
    height,
    ticks,
    labelWidth: (isWeek ? 56 : 40) + 4 * offset,
    // A month has more hours to tell.
    valueWidth: rightLabelWidth + (isWeek ? 0 : 16) + 5 * offset,
    yScale: (time: number) => places.get(time) ?? 0,
  };
}

/** Marks the row that was pressed. */
const Selection = ({ y, width, height }: { y: number; width: number; height: number }) => (
  <rect x={0} y={y - height / 2} width={width} height={height} rx={8} fill={theme.colors.chalk} />
);

const longest = (items: readonly UsageItem[], ...fields: (keyof UsageItem)[]) =>
  Math.max(HOUR, ...items.flatMap((item) => fields.map((field) => item[field] ?? 0)));

/** For how long the boiler was on in all, one row for each day or month. */
export function CombinedChart(props: RowsProps) {
  const { items, width, selected, onSelect } = props;
  const { rowHeight, height, ticks, labelWidth, valueWidth, yScale } = useRows(props);
  const xScale = scaleLinear()
    .domain([0, longest(items, "combinedUsageRelay")])
    .range([labelWidth + barHeight, width - WEATHER_ROOM - valueWidth]);
  const rows = mapDataToTimestampValue(items, "combinedUsageRelay").map(({ timestamp, value }) => ({
    x: { value: value ?? Number.NaN, label: describe(value) },
    y: timestamp,
  }));
  return (
    <Canvas width={width} height={height} viewBox={`0 0 ${width} ${height}`}>
      {selected !== undefined && <Selection y={yScale(selected)} width={width} height={rowHeight} />}
      <YAxis ticks={ticks} yScale={yScale} x={0} />
      <g aria-hidden>
        <BarChart data={rows} xScale={xScale} yScale={yScale} height={height} />
      </g>
      <Weather {...{ items, width, yScale }} temperatures={props.temperatures} timeZone={props.timeZone} />
      <PressRows {...{ items, width, onSelect, rowHeight, yScale }} describeItem={props.describeItem} />
    </Canvas>
  );
}

interface PressRowsProps extends Omit<ChartProps, "selected" | "timeZone"> {
  rowHeight: number;
  yScale: (time: number) => number;
}

/** Whole rows, which are easier to hit than their bars. */
const PressRows = ({ items, width, onSelect, describeItem, rowHeight, yScale }: PressRowsProps) =>
  items.map((item) => (
    <rect
      key={item.timestamp}
      {...pressProps(() => onSelect(item.timestamp), describeItem(item))}
      x={0}
      y={yScale(item.timestamp) - rowHeight / 2}
      width={width}
      height={rowHeight}
      {...unpainted}
    />
  ));

/** The same with heating and hot water apart. */
export function SplitChart(props: RowsProps) {
  const { items, width, selected, onSelect } = props;
  const { rowHeight, height, ticks, labelWidth, yScale } = useRows(props);
  const xScale = scaleLinear()
    .domain([0, longest(items, "heatingRelay", "waterRelay")])
    .range([labelWidth + barHeight, width - WEATHER_ROOM - barHeight]);
  return (
    <Canvas width={width} height={height} viewBox={`0 0 ${width} ${height}`}>
      {selected !== undefined && <Selection y={yScale(selected)} width={width} height={rowHeight} />}
      <YAxis ticks={ticks} yScale={yScale} x={0} />
      {items.map(({ timestamp, heatingRelay = 0, waterRelay = 0 }) => (
        <DoubleBar
          key={timestamp}
          xScale={xScale}
          yVal={yScale(timestamp)}
          x1={heatingRelay}
          x2={waterRelay}
          x1Colour={seriesColours.heating}
          x2Colour={seriesColours.hotWater}
        />
      ))}
      <Weather {...{ items, width, yScale }} temperatures={props.temperatures} timeZone={props.timeZone} />
      <PressRows {...{ items, width, onSelect, rowHeight, yScale }} describeItem={props.describeItem} />
    </Canvas>
  );
}

const DAY_HEIGHT = 180;
const BOTTOM = 24;
const LEFT = 36;
/** What the name of an hour below its bar takes. */
const HOUR_WIDTH = 44;

/** A day, with one bar for each hour or, where heating and hot water are told apart, two. */
export function DayChart({ isSplit, ...props }: ChartProps & { isSplit: boolean }) {
  const { items, width, selected, onSelect, describeItem, timeZone } = props;
  const offset = useContext(TextSizeOffset);
  const left = LEFT + 3 * offset;
  const floor = DAY_HEIGHT - BOTTOM - offset;
  const step = (width - left) / items.length;
  const places = new Map(items.map(({ timestamp }, place) => [timestamp, left + (place + 0.5) * step]));
  const xScale = (time: number) => places.get(time) ?? 0;
  const yScale = scaleLinear().domain([0, HOUR]).range([floor, 8]);
  const namedHours = 6 * step < HOUR_WIDTH + 3 * offset ? 12 : 6;
  const hours: Tick[] = items
    .filter((_, place) => place % namedHours === 0)
    .map(({ timestamp }) => ({
      value: timestamp,
      label: formatTime(DateTime.fromMillis(timestamp, { zone: timeZone })),
    }));
  const lengths: Tick[] = [0, HOUR / 2, HOUR].map((value) => ({
    value,
    label: combinedBarChartLabel(value),
  }));

  const bar = (x: number, thickness: number, seconds = 0, colour: string = sapphire): ReactNode =>
    seconds > 0 && (
      <rect
        x={x - thickness / 2}
        y={yScale(seconds)}
        width={thickness}
        height={floor - yScale(seconds)}
        rx={Math.min(thickness / 2, 3)}
        fill={colour}
      />
    );
  const thickness = step * (isSplit ? 0.36 : 0.7);
  return (
    <Canvas width={width} height={DAY_HEIGHT} viewBox={`0 0 ${width} ${DAY_HEIGHT}`}>
      <HorizontalGrid ticks={lengths} start={left} end={width} y={yScale} />
      <YAxis ticks={lengths} yScale={yScale} x={0} />
      <XAxis ticks={hours} xScale={xScale} y={DAY_HEIGHT - 4} />
      {items.map((item) => {
        const { timestamp, heatingRelay, waterRelay, combinedUsageRelay } = item;
        const x = xScale(timestamp);
        return (
          <g key={timestamp} {...pressProps(() => onSelect(timestamp), describeItem(item))}>
            <rect x={x - step / 2} y={0} width={step} height={floor} {...unpainted} />
            {isSplit ? (
              <>
                {bar(x - thickness / 2, thickness, heatingRelay, seriesColours.heating)}
                {bar(x + thickness / 2, thickness, waterRelay, seriesColours.hotWater)}
              </>
            ) : (
              bar(x, thickness, combinedUsageRelay)
            )}
            {timestamp === selected && (
              <rect x={x - step / 2} y={floor} width={step} height={3} fill={midnight} />
            )}
          </g>
        );
      })}
    </Canvas>
  );
}
