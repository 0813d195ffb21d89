import { DateTime } from "luxon";
import { memo, type ReactNode } from "react";
import { writeNumber } from "@/texts/numbers";
import { theme } from "@/theme/theme";
import { columnText, type Scale } from "./chart-types";
import { shapeTestId } from "./press-props";

interface Temperatures {
  min: number;
  max: number;
}
/** By the Unix time in seconds, written as text. */
type TemperaturesByTime = Readonly<Record<string, Temperatures>>;

/** The lowest and the highest temperature of a day, in whole degrees. Without a zone the phone's day counts. */
export function getMaxMinTemperatures(
  time: number,
  temperatures: TemperaturesByTime,
  zone?: string,
): Temperatures | null {
  const dayOf = (moment: number) => DateTime.fromMillis(moment, { zone }).startOf("day").toMillis();
  const day = dayOf(time);
  const keys = Object.keys(temperatures).sort((a, b) => Number(a) - Number(b));
  const key = keys.find((seconds) => dayOf(Number.parseInt(seconds, 10) * 1000) === day);
  const found = key === undefined ? undefined : temperatures[key];
  return found ? { min: Math.round(found.min), max: Math.round(found.max) } : null;
}

interface BoxProps {
  x: number;
  y: number;
  width: number;
  children: ReactNode;
}

/** A text in a round box, in the middle of its row. */
const Box = ({ x, y, width, children }: BoxProps) => (
  <>
    <rect x={x} y={y - 13.5} width={width} height={27} rx={8} ry={8} fill={theme.colors.chalk} />
    <text {...columnText} x={x + width / 2} y={y} dy=".3em" textAnchor="middle">
      {children}
    </text>
  </>
);

const Figure = ({ name, text, dx }: { name: string; text: string; dx?: number }) => (
  <tspan {...shapeTestId(name)} dx={dx}>
    {text}
  </tspan>
);

const COLUMN = "max-min-temperatures-column";

interface WeatherAxisProps {
  data: readonly { timestamp: number }[];
  temperatures: TemperaturesByTime;
  yScale: Scale;
  x: number;
  width: number;
  /** The home's. */
  timeZone?: string;
}

export const WeatherAxis = memo(function WeatherAxis(props: WeatherAxisProps) {
  const { data, temperatures, yScale, x, width, timeZone } = props;
  return (
    <g {...shapeTestId(COLUMN)}>
      {data.map(({ timestamp }, row) => {
        const found = getMaxMinTemperatures(timestamp, temperatures, timeZone);
        if (!found) return null;
        return (
          <Box key={timestamp} x={x} y={yScale(timestamp)} width={width}>
            <Figure name={`temperatures-row-${row}-min`} text={`${found.min}°`} />
            <Figure name={`temperatures-row-${row}-max`} text={`${found.max}°`} dx={8} />
          </Box>
        );
      })}
    </g>
  );
});

interface ValueAxisProps {
  data: readonly { timestamp: number; text: string }[];
  yScale: Scale;
  x: number;
}

/** A short text for each row. */
export const ValueAxis = memo(function ValueAxis({ data, yScale, x }: ValueAxisProps) {
  return data.map(({ timestamp, text }) => (
    <Box key={timestamp} x={x} y={yScale(timestamp)} width={40}>
      {text}
    </Box>
  ));
});

interface EnergyRow {
  timestamp: number;
  energyProduced?: number;
  energyUsed?: number;
}

/** How much a heat pump gives for what it takes, with one decimal. */
const efficiencyOf = ({ energyProduced = 0, energyUsed = 0 }: EnergyRow) =>
  energyUsed > 0 ? Math.round((energyProduced / energyUsed) * 10) / 10 : 0;

interface EfficiencyAxisProps {
  data: readonly EnergyRow[];
  yScale: Scale;
  x: number;
}

export const EfficiencyAxis = memo(function EfficiencyAxis({ data, yScale, x }: EfficiencyAxisProps) {
  return (
    <g {...shapeTestId(COLUMN)}>
      {data.map((row, place) => (
        <Box key={row.timestamp} x={x} y={yScale(row.timestamp)} width={40}>
          <Figure name={`temperatures-row-${place}-max`} text={`${writeNumber(efficiencyOf(row))}x`} />
        </Box>
      ))}
    </g>
  );
});
