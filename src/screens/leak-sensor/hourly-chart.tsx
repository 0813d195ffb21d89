import { DateTime } from "luxon";
import { useContext, useState } from "react";
import { YAxis } from "@/components/charts/axes";
import { HorizontalGrid } from "@/components/charts/grids";
import { pressProps, unpainted } from "@/components/charts/press-props";
import { TapArea } from "@/components/charts/tap-area";
import { Canvas } from "@/icons/canvas";
import { formatDuration } from "@/state/heating-history/figures";
import { formatTime } from "@/texts/dates";
import { TextSizeOffset } from "@/theme/text";
import { Tooltip } from "./tooltip";

export const ylabelWidth = 40;
export const labelPadding = 8;

const ROW = 24;
const BAR = 12;
/** Between the longest bar of a column and the next column. */
const COLUMN_GAP = 16;
const SECOND = 1000;
const HOUR = 60 * 60 * SECOND;

/** Something that lasts for so many seconds. */
interface Lasting {
  timestamp: number;
  value: number;
}

export interface HourColumn {
  /** What a screen reader says of its bars. */
  name: string;
  colour: string;
}

/** For how many milliseconds of each hour of the day something has lasted. */
export function fillHours(items: readonly Lasting[], hours: readonly number[]): number[] {
  return hours.map((hour) =>
    items.reduce((sum, { timestamp, value }) => {
      const shared = Math.min(timestamp + value * SECOND, hour + HOUR) - Math.max(timestamp, hour);
      return sum + Math.max(0, shared);
    }, 0),
  );
}

/** The beginnings of the hours of a day. When the clocks change, there are more or fewer than usual. */
export function listHours(day: number, timezone: string): number[] {
  const start = DateTime.fromMillis(day, { zone: timezone }).startOf("day");
  const count = Math.round(start.plus({ days: 1 }).diff(start, "hours").hours);
  return Array.from({ length: count }, (_, hour) => start.toMillis() + hour * HOUR);
}

interface HourlyChartProps {
  /** A list for each column, in seconds. */
  data: readonly (readonly Lasting[])[];
  columns: readonly HourColumn[];
  /** Lies in the day on view. */
  day: number;
  timezone: string;
  screenWidth: number;
  horizontalMargin: number;
}

/** A day with a row for each hour. A press on a bar tells how long it lasted. */
export function HourlyChart(props: HourlyChartProps) {
  const { data, columns, day, timezone, screenWidth, horizontalMargin } = props;
  const offset = useContext(TextSizeOffset);
  const [shown, setShown] = useState<{ row: number; column: number }>();
  const hours = listHours(day, timezone);
  const width = screenWidth - 2 * horizontalMargin;
  const rowHeight = ROW + offset;
  const height = rowHeight * hours.length;
  const start = ylabelWidth + labelPadding + 2 * offset;
  const columnWidth = (width - start) / columns.length;
  const lengths = data.map((items) => fillHours(items, hours));
  const places = new Map(hours.map((hour, row) => [hour, (row + 0.5) * rowHeight]));
  const yOf = (hour: number) => places.get(hour) ?? 0;
  const xOf = (column: number) => start + column * columnWidth;
  const nameOf = (hour: number) => formatTime(DateTime.fromMillis(hour, { zone: timezone }));
  const ticks = hours.map((hour) => ({ value: hour, label: nameOf(hour) }));
  const shownLength = shown && lengths[shown.column]?.[shown.row];
  const shownHour = shown && hours[shown.row];
  const isLast = shown?.column === columns.length - 1;
  const endOf = (column: number, length: number) =>
    xOf(column) + (length / HOUR) * (columnWidth - COLUMN_GAP);
  return (
    <Canvas width={width} height={height} viewBox={`0 0 ${width} ${height}`}>
      <HorizontalGrid ticks={ticks} start={start} end={width} y={yOf} />
      <YAxis ticks={ticks} yScale={yOf} x={0} />
      {columns.map(({ name, colour }, column) =>
        hours.map((hour, row) => {
          const length = lengths[column]?.[row] ?? 0;
          const y = yOf(hour);
          const toggle = () =>
            setShown(shown?.row === row && shown.column === column ? undefined : { row, column });
          const area = { x: xOf(column), y: y - rowHeight / 2, width: columnWidth, height: rowHeight };
          // Keys and screen readers have no need for hours in which nothing was.
          if (length === 0) return <TapArea key={`${name}${hour}`} {...area} onTap={toggle} />;
          return (
            <g
              key={`${name}${hour}`}
              {...pressProps(toggle, `${nameOf(hour)}, ${name}: ${formatDuration(length)}`)}
            >
              <rect {...area} {...unpainted} />
              <rect
                x={xOf(column)}
                y={y - BAR / 2}
                width={Math.max(BAR / 2, (length / HOUR) * (columnWidth - COLUMN_GAP))}
                height={BAR}
                rx={BAR / 4}
                fill={colour}
              />
            </g>
          );
        }),
      )}
      {shown && shownHour !== undefined && (
        <Tooltip
          tooltip={{
            // To the left, the box begins before the bar, which stays in view.
            x: isLast ? xOf(shown.column) : endOf(shown.column, shownLength ?? 0),
            y: yOf(shownHour),
            value: shownLength ? formatDuration(shownLength) : undefined,
            direction: isLast ? "left" : "right",
          }}
        />
      )}
    </Canvas>
  );
}
