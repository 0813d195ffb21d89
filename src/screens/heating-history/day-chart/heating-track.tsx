import type { ScaleLinear } from "d3-scale";
import { useId } from "react";
import { useSelector } from "react-redux";
import { pressProps, unpainted } from "@/components/charts/press-props";
import type { Point } from "@/state/heating-history/readings";
import { getCurrentTimeWithTimezone } from "@/state/hub/selectors";
import { theme } from "@/theme/theme";
import { barChartWidth, height, TRACK_START, topPadding } from "./layout";
import { getSegments, type Segment } from "./series";
import { HeatingStatusTooltip, type StatusTooltip } from "./tooltips";

export type TimeScale = ScaleLinear<number, number>;

/** A bar is easier to hit when its area reaches beyond it. */
const LEAST_HEIGHT = 24;
const REACH = 12;

interface StatusBarChartProps {
  /** Where the zone began to heat and where it stopped. */
  data: readonly Point[];
  getYPos: TimeScale;
  isToday: boolean;
  x?: number;
  width?: number;
  colour?: string;
  /** Gives what a press on a bar does. */
  onShowTooltip?: (start: number, end: number) => () => void;
  /** What a screen reader says of a bar that can be pressed. */
  describe?: (segment: Segment) => string;
}

/** The day as a narrow track, filled where the zone was heating. */
export function StatusBarChart(props: StatusBarChartProps) {
  const { data, getYPos, isToday, x = TRACK_START, width = barChartWidth, onShowTooltip, describe } = props;
  const { colour = theme.colors.sapphire } = props;
  const clipId = `track${useId()}`;
  const now = useSelector(getCurrentTimeWithTimezone).toMillis();
  const [top = topPadding, end = height] = getYPos.range();
  const segments = getSegments(data, { getYPos, top, bottom: isToday ? getYPos(now) : end });
  return (
    <>
      <clipPath id={clipId}>
        <rect x={x} y={topPadding} width={width} height={height - topPadding} rx={width / 2} />
      </clipPath>
      <g clipPath={`url(#${clipId})`}>
        <rect x={x} y={topPadding} width={width} height={height - topPadding} fill={theme.colors.chalk} />
        {segments.map((segment) => (
          <rect
            key={segment.start}
            x={x}
            y={segment.start}
            width={width}
            height={segment.end - segment.start}
            fill={colour}
          />
        ))}
      </g>
      {onShowTooltip &&
        segments.map((segment) => {
          const missing = Math.max(0, LEAST_HEIGHT - (segment.end - segment.start));
          return (
            <rect
              key={segment.start}
              {...pressProps(onShowTooltip(segment.start, segment.end), describe?.(segment))}
              x={x - REACH}
              y={segment.start - missing / 2}
              width={width + 2 * REACH}
              height={segment.end - segment.start + missing}
              {...unpainted}
            />
          );
        })}
    </>
  );
}

interface HeatingStatusBarChartProps extends StatusBarChartProps {
  timezone: string;
  tooltip?: StatusTooltip;
}

/** The same with what is known of the bar that was pressed last. */
export const HeatingStatusBarChart = ({ timezone, tooltip, ...track }: HeatingStatusBarChartProps) => (
  <>
    <StatusBarChart {...track} />
    {tooltip?.visible && <HeatingStatusTooltip tooltip={tooltip} timezone={timezone} />}
  </>
);
