import type { ScaleLinear } from "d3-scale";
import type { ReactNode } from "react";
import { XAxisLabelLine, YAxis } from "@/components/charts/axes";
import { HorizontalGrid } from "@/components/charts/grids";
import { LineChart } from "@/components/charts/line-chart";
import { TapArea } from "@/components/charts/tap-area";
import { Canvas } from "@/icons/canvas";
import { coloursAtTemperatures } from "@/parts/heating/temperature-colours";
import type { DayDetail, Point } from "@/state/heating-history/readings";
import { height } from "./layout";
import type { getTimeScale, TemperatureScale } from "./scales";
import { denoise } from "./series";

/** Below the last hour. */
const BOTTOM = 40;
const HOUR = 3_600_000;

/** A line down the day, broken where readings are missing. */
const toRows = (points: readonly Point[]) =>
  points.flatMap(({ timestamp: x, value: y }, place) => {
    const before = points[place - 1]?.timestamp ?? x;
    return x - before > HOUR ? [{ x: x - 1 }, { x, y }] : [{ x, y }];
  });

/** Colours a line by how warm it was. */
const Warmth = ({ id, scale }: { id: string; scale: ScaleLinear<number, number> }) => {
  const [from = 0, to = 1] = scale.domain();
  const [x1, x2] = scale.range();
  return (
    <linearGradient id={id} gradientUnits="userSpaceOnUse" x1={x1} x2={x2}>
      {coloursAtTemperatures.map(({ value, colour }) => (
        <stop key={value} offset={(value - from) / (to - from)} stopColor={colour} />
      ))}
    </linearGradient>
  );
};

interface DayFrameProps {
  time: ReturnType<typeof getTimeScale>;
  temperature?: TemperatureScale;
  /** Where the room for the temperatures begins. */
  temperatureStart: number;
  width: number;
  zones: readonly { data: DayDetail; colour?: string }[];
  /** What a screen reader says of the whole chart. */
  label?: string;
  /** For a press on nothing in particular. */
  onPress?: () => void;
  children: ReactNode;
}

/** The hours of a day, and how warm it was in some zones. */
export function DayFrame(props: DayFrameProps) {
  const { time, temperature, temperatureStart, width, zones, label, onPress, children } = props;
  const { getYPos, hours } = time;
  const fullHeight = height + BOTTOM;
  return (
    <Canvas width={width} height={fullHeight} viewBox={`0 0 ${width} ${fullHeight}`} label={label}>
      {onPress && <TapArea width={width} height={fullHeight} onTap={onPress} />}
      <g pointerEvents="none">
        <YAxis ticks={hours} yScale={getYPos} x={0} />
        <HorizontalGrid ticks={hours} start={temperatureStart} end={width} y={getYPos} />
        {temperature && (
          <>
            <XAxisLabelLine ticks={temperature.ticks} xScale={temperature.toX} y={14} height={height} />
            {zones.map(({ data, colour }, place) => (
              <LineChart
                // biome-ignore lint/suspicious/noArrayIndexKey: a zone is known by its place
                key={place}
                data={toRows(denoise(data.temperatures))}
                x={0}
                y={0}
                xScale={temperature.toX}
                yScale={getYPos}
                width={width}
                height={height}
                stroke={colour}
                renderStrokeGradient={(id) => <Warmth id={id} scale={temperature.toX} />}
              />
            ))}
          </>
        )}
      </g>
      {children}
    </Canvas>
  );
}
