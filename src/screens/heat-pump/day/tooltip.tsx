import type { ScaleLinear } from "d3-scale";
import { DateTime } from "luxon";
import { useContext } from "react";
import { useSelector } from "react-redux";
import { ChartText } from "@/components/charts/chart-text";
import { barText } from "@/components/charts/chart-types";
import { chartFontSize, chartTopAxisHeight } from "@/parts/history/chart-geometry";
import { getHourStart, type Measurement } from "@/state/heat-pump/records";
import { getHomeZone } from "@/state/hub/selectors";
import { formatTime } from "@/texts/dates";
import { formatMessage } from "@/texts/format-message";
import { fonts, TextSizeOffset } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { dayMessages as messages } from "../messages";

export const LAST_HOUR = 23;

/** The nearest hour to a place on the chart. The last one has begun at 23:00. */
export const findHour = (xScale: ScaleLinear<number, number>, x: number) =>
  Math.min(Math.max(Math.round(xScale.invert(x)), 0), LAST_HOUR);

export interface TooltipLine {
  text: string;
  /** A filled dot, or a hollow one for what has a dotted line. */
  dot?: string;
  isHollow?: boolean;
}

/** What there is to tell of an hour. One without a record has no values. */
export type DescribeHour = (
  record: Partial<Measurement>,
  day: { data: readonly Measurement[]; hour: number; zone: string },
) => TooltipLine[];

interface HourProps {
  /** The hours of the day. */
  data: readonly Measurement[];
  currentPeriod: number;
  describe: DescribeHour;
}

export function readHour({ data, currentPeriod, describe }: HourProps, hour: number, zone: string) {
  const time = getHourStart(DateTime.fromMillis(currentPeriod, { zone }), hour);
  const record = data.find(({ timestamp }) => timestamp === time) ?? {};
  return {
    title:
      time === undefined ? formatMessage(messages.none) : formatTime(DateTime.fromMillis(time, { zone })),
    lines: describe(record, { data: time === undefined ? [] : data, hour, zone }),
  };
}

const BOX = { width: 155, height: 120 };
const GAP = 20;
const TEXT_START = 22;
const DOT = { x: 12, radius: 5 };

interface TooltipProps extends HourProps {
  /** Where the finger is. */
  xPos: number;
  /** Of the chart. */
  width: number;
  xScale: ScaleLinear<number, number>;
}

/** Reads out the hour under the finger, on the side where there is more room. */
export function Tooltip({ xPos, width, xScale, ...day }: TooltipProps) {
  const zone = useSelector(getHomeZone);
  const offset = useContext(TextSizeOffset);
  const { title, lines } = readHour(day, findHour(xScale, xPos), zone);
  // Larger texts need a larger box.
  const box = { width: BOX.width + 9 * offset, height: BOX.height + 5 * offset };
  const wanted = xPos <= width / 2 ? xPos + GAP : xPos - GAP - box.width;
  const left = Math.min(Math.max(wanted, 0), width - box.width);
  const top = chartTopAxisHeight + 10;
  const lineHeight = size.lh2 + offset;
  const baseline = top + chartFontSize + offset + 9;
  return (
    <g pointerEvents="none">
      <rect
        x={left}
        y={top}
        width={box.width}
        height={box.height}
        rx={5}
        fill={theme.colors.chalk}
        opacity={0.85}
      />
      <ChartText
        {...barText}
        fontFamily={`${fonts.bold}, sans-serif`}
        fontWeight={700}
        x={left + TEXT_START}
        y={baseline}
      >
        {title}
      </ChartText>
      {lines.map(({ text, dot, isHollow }, place) => {
        const y = baseline + (place + 1) * lineHeight;
        return (
          <g key={text}>
            {dot && (
              <circle
                cx={left + DOT.x}
                cy={y - chartFontSize / 3}
                r={DOT.radius - (isHollow ? 1 : 0)}
                {...(isHollow
                  ? { fill: "none", stroke: dot, strokeWidth: 1.5, strokeDasharray: "1.5" }
                  : { fill: dot })}
              />
            )}
            <ChartText {...barText} x={left + TEXT_START} y={y}>
              {text}
            </ChartText>
          </g>
        );
      })}
    </g>
  );
}
