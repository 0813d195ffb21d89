import { scaleLinear } from "d3-scale";
import { memo, useContext } from "react";
import { StyleSheet, View, type ViewProps } from "react-native";
import type { OutdoorTemperatures } from "@/api/weather";
import { YAxis } from "@/components/charts/axes";
import { BarChart } from "@/components/charts/bars";
import { barHeight, barPadding, rightLabelWidth } from "@/components/charts/chart-types";
import { getMaxMinTemperatures, WeatherAxis } from "@/components/charts/side-columns";
import { Canvas } from "@/icons/canvas";
import { formatMessage } from "@/texts/format-message";
import { defineMessages } from "@/texts/messages";
import { TextSizeOffset } from "@/theme/text";

const messages = defineMessages({
  outside: { id: "history.outside", defaultMessage: "outside {min}° to {max}°" },
});

export const labelWidth = 52;
export const weatherAxisWidth = 50;

/** Lays its children out in a row. */
export const ChartColumns = (props: ViewProps) => <View {...props} style={[styles.columns, props.style]} />;

export interface HistoryRow {
  /** The beginning of the day or month. */
  timestamp: number;
  /** Not a number where nobody knows. */
  value: number;
  /** The name of the day or month. */
  name: string;
  label: string;
}

/** Of the air outside, by the seconds in which the days or months begin. */
export type Temperatures = Readonly<Record<string, OutdoorTemperatures>>;

const isKnown = (entry: [string, OutdoorTemperatures]): entry is [string, { min: number; max: number }] =>
  entry[1].min !== undefined && entry[1].max !== undefined;
/** Only the days or months of which the lowest and the highest temperature are known. */
export const getKnownTemperatures = (temperatures: Temperatures = {}) =>
  Object.fromEntries(Object.entries(temperatures).filter(isKnown));

/** What a screen reader says of the weather beside a bar. */
export function describeWeather(
  timestamp: number,
  temperatures: Temperatures = {},
  timezone?: string,
): string {
  const found = getMaxMinTemperatures(timestamp, getKnownTemperatures(temperatures), timezone);
  return found ? `, ${formatMessage(messages.outside, { ...found })}` : "";
}

/** More letters than this reach out of the room for labels. */
const FITTING = 7;
const LETTER = 7;

interface HistoryBarsProps {
  /** The first one stands at the top. */
  rows: readonly HistoryRow[];
  screenWidth: number;
  horizontalMargin: number;
  /** What the longest name takes. */
  nameWidth?: number;
  temperatures?: Temperatures;
  timezone: string;
}

/** A bar for each day or month, with the weather beside it. */
export const HistoryBars = memo(function HistoryBars(props: HistoryBarsProps) {
  const { rows, screenWidth, horizontalMargin, nameWidth = labelWidth, temperatures, timezone } = props;
  const offset = useContext(TextSizeOffset);
  const width = screenWidth - 2 * horizontalMargin;
  const rowHeight = barHeight + 2 * barPadding + offset;
  const height = rowHeight * rows.length;
  const places = new Map(rows.map(({ timestamp }, row) => [timestamp, Math.round((row + 0.5) * rowHeight)]));
  const yScale = (timestamp: number) => places.get(timestamp) ?? 0;
  const longest = Math.max(0, ...rows.map(({ value }) => value).filter((value) => value > 0)) || 1;
  const longestLabel = Math.max(0, ...rows.map(({ label, value }) => (value > 0 ? label.length : 0)));
  const labelRoom = rightLabelWidth + 7 + LETTER * Math.max(0, longestLabel - FITTING) + 5 * offset;
  const xScale = scaleLinear(
    [0, longest],
    [nameWidth + 8 + 4 * offset, width - labelRoom - weatherAxisWidth],
  );
  const spoken = rows.map(
    ({ timestamp, name, label }) => `${name}: ${label}${describeWeather(timestamp, temperatures, timezone)}`,
  );
  return (
    <ChartColumns>
      <Canvas width={width} height={height} viewBox={`0 0 ${width} ${height}`} label={spoken.join("; ")}>
        <YAxis
          ticks={rows.map(({ timestamp, name }) => ({ value: timestamp, label: name }))}
          yScale={yScale}
          x={0}
        />
        <BarChart
          data={rows.map(({ timestamp, value, label }) => ({ x: { value, label }, y: timestamp }))}
          xScale={xScale}
          yScale={yScale}
          height={height}
          withAvg
        />
        {temperatures && (
          <WeatherAxis
            data={rows}
            temperatures={getKnownTemperatures(temperatures)}
            yScale={yScale}
            x={width - weatherAxisWidth}
            width={weatherAxisWidth}
            timeZone={timezone}
          />
        )}
      </Canvas>
    </ChartColumns>
  );
});

const styles = StyleSheet.create({ columns: { flexDirection: "row" } });
