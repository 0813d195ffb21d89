import { ChartText } from "@/components/charts/chart-text";
import { barText } from "@/components/charts/chart-types";
import { theme } from "@/theme/theme";

const WIDTH = 64;
const HEIGHT = 28;
/** From the point to the nearer side of the box. */
const GAP = { left: 27, right: 15 };
const MARKER = [
  { radius: 8, colour: theme.colors.stone },
  { radius: 6, colour: theme.colors.white },
  { radius: 4, colour: theme.colors.sapphire },
];

interface TooltipProps {
  tooltip: {
    x: number;
    y: number;
    value?: string | number;
    direction?: "left" | "right";
    isActive?: boolean;
  };
}

/** Tells the value of a point in a chart, beside it. */
export function Tooltip({ tooltip: { x, y, value, direction = "right", isActive = false } }: TooltipProps) {
  const isLeft = direction === "left";
  const start = isLeft ? x - GAP.left - WIDTH : x + GAP.right;
  return (
    <g pointerEvents="none">
      <line
        x1={x}
        x2={isLeft ? x - GAP.left : x + GAP.right}
        y1={y}
        y2={y}
        stroke={theme.colors.slate}
        strokeWidth={1}
      />
      <rect x={start} y={y - HEIGHT / 2} width={WIDTH} height={HEIGHT} rx={5} fill={theme.colors.slate} />
      <ChartText
        {...barText}
        x={start + WIDTH / 2}
        y={y}
        dy=".35em"
        textAnchor="middle"
        fill={theme.colors.white}
      >
        {value || "-"}
      </ChartText>
      {!isLeft &&
        isActive &&
        MARKER.map(({ radius, colour }) => (
          <circle key={radius} cx={x + 80} cy={y - 15} r={radius} fill={colour} />
        ))}
    </g>
  );
}
