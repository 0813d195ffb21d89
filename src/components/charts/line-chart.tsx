import { type CurveFactory, curveBasis, line } from "d3-shape";
import { memo, type ReactNode, useId } from "react";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { formatMessage } from "@/texts/format-message";
import { theme } from "@/theme/theme";
import type { Scale } from "./chart-types";
import { pressProps, unpainted } from "./press-props";

/** The measured value runs up the chart, the key across it. A row without one of them is a gap. */
interface LineRow {
  x?: number;
  y?: number;
}

const isPresent = (row: LineRow): row is Required<LineRow> =>
  Number.isFinite(row.x) && Number.isFinite(row.y);

interface LineChartProps {
  data: readonly LineRow[];
  x: number;
  y: number;
  xScale: Scale;
  yScale: Scale;
  width: number;
  height: number;
  stroke?: string;
  /** Draws the definition of the line's gradient, under the id that it gets. */
  renderStrokeGradient?: (id: string) => ReactNode;
  renderTooltip?: () => ReactNode;
  onShowTooltip?: () => void;
  curveType?: CurveFactory;
  dashed?: boolean;
  strokeGradientId?: string;
}

const DOTS = "1.5";
const path = { fill: "none", strokeWidth: 1.5, strokeLinejoin: "round" } as const;

export const LineChart = memo(function LineChart(props: LineChartProps) {
  const { data, x, y, xScale, yScale, width, height, stroke, renderStrokeGradient } = props;
  const { renderTooltip, onShowTooltip, curveType = curveBasis, dashed = false } = props;
  const { strokeGradientId = "line-chart-stroke-gradient" } = props;
  // A browser looks for an id in the whole page, covered screens included.
  const id = strokeGradientId + useId();

  const draw = line<LineRow>()
    .defined(isPresent)
    .x((row) => xScale(row.y ?? 0))
    .y((row) => yScale(row.x ?? 0))
    .curve(curveType);
  const present = data.filter(isPresent);
  const paint = stroke ?? (renderStrokeGradient ? `url(#${id})` : theme.colors.sapphire);
  const [only] = present;
  return (
    <>
      {renderStrokeGradient && <defs>{renderStrokeGradient(id)}</defs>}
      <g {...pressProps(onShowTooltip, formatMessage(a11yMessages.a11yMoreInfo))}>
        {onShowTooltip && <rect x={x} y={y} width={width - x} height={height - y} {...unpainted} />}
        {data.length === 1 && only && <circle cx={xScale(only.y)} cy={yScale(only.x)} r={1.5} fill={paint} />}
        {present.length > 1 && (
          <path {...path} d={draw(present) ?? ""} stroke={theme.colors.graphite} strokeDasharray={DOTS} />
        )}
        {data.length > 1 && (
          <path {...path} d={draw(data) ?? ""} stroke={paint} strokeDasharray={dashed ? DOTS : undefined} />
        )}
        {renderTooltip?.()}
      </g>
    </>
  );
});
