import { scaleLinear } from "d3-scale";
import range from "lodash/range";
import { DateTime } from "luxon";
import { memo, useContext } from "react";
import { View } from "react-native";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import { ChartText } from "@/components/charts/chart-text";
import { axisText } from "@/components/charts/chart-types";
import { Canvas } from "@/icons/canvas";
import { getActual, getTotal, type MonthOfCosts } from "@/state/heating-costs/month-costs";
import { getIsCurrentMonth, getIsPreviousMonth, getYearFromTimestamp } from "@/state/heating-costs/months";
import { formatMonth, formatShortMonth } from "@/texts/dates";
import { formatMessage } from "@/texts/format-message";
import { fonts, TextSizeOffset } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { yearMessages as messages } from "./messages";

const ROW = 35;
const FIRST_ROW = 38;
const HEIGHT = 12 * ROW + 20;
const GRID_TOP = 30;
const BARS = 80;
const TICKS = 77;
/** What the chart leaves free at its right end. */
const RIGHT = 75;
const NAMES = 35;
const STEP = 20;
/** What the name of a tick takes. */
const LABEL_WIDTH = 38;

const { graphite, slate, emerald, white, sapphire, cranberry } = theme.colors;

interface BarProps {
  from: number;
  to: number;
  y: number;
  colour: string;
  cap?: "round" | "butt";
}
const Bar = ({ from, to, y, colour, cap = "round" }: BarProps) => (
  <line x1={from} x2={to} y1={y} y2={y} stroke={colour} strokeWidth={7} strokeLinecap={cap} />
);

const Tick = ({ y }: { y: number }) => (
  <>
    <circle cx={15} cy={y} r={10} fill={emerald} />
    <polyline
      points={`11,${y + 1} 14,${y + 4} 20,${y - 3}`}
      fill="none"
      stroke={white}
      strokeWidth={3}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </>
);

const DASH = "-";
const Dash = ({ y }: { y: number }) => (
  <ChartText
    {...axisText}
    x={11}
    y={y + 5}
    fontFamily={fonts.bold}
    fontSize={theme.fontSizes.fs4}
    fill={slate}
  >
    {DASH}
  </ChartText>
);

interface Entry {
  timestamp: number;
  month: number;
  budget: number;
  actual: number;
  hasActual: boolean;
}

function listEntries({ data, year, timezone }: SummaryChartProps): Entry[] {
  return data
    .filter(({ timestamp }) => getYearFromTimestamp(timestamp, timezone) === year)
    .sort((a, b) => a.timestamp - b.timestamp)
    .map(({ timestamp, value }) => ({
      timestamp,
      month: DateTime.fromMillis(timestamp, { zone: timezone }).month - 1,
      budget: getTotal(value),
      actual: getActual(value),
      hasActual: value?.actual !== undefined,
    }));
}

function describe({ timestamp, budget, actual, hasActual }: Entry, timezone: string): string {
  if (budget <= 0) return "";
  const date = formatMonth(DateTime.fromMillis(timestamp, { zone: timezone }), "LLLL, yyyy");
  if (!hasActual) return formatMessage(messages.a11yYearSummaryChartNoActual, { date, budget });
  const isNow = getIsCurrentMonth(timestamp, timezone);
  const soFar = isNow ? formatMessage(messages.a11yYearSummaryChartSoFar) : "";
  return formatMessage(messages.a11yYearSummaryChart, { date, budget, actual, soFar });
}

interface SummaryChartProps {
  /** Of whichever years. */
  data: readonly MonthOfCosts[];
  year: number;
  timezone: string;
  screenWidth: number;
  horizontalMargin: number;
}

/** A year's budgets, and what was spent of them, month by month. */
export const SummaryChart = memo(function SummaryChart(props: SummaryChartProps) {
  const { timezone, screenWidth, horizontalMargin } = props;
  const width = screenWidth - 2 * horizontalMargin;
  const end = width - RIGHT;
  const entries = listEntries(props);
  const largest = Math.max(0, ...entries.map(({ budget, actual }) => Math.max(budget, actual)));
  const barScale = scaleLinear([0, largest || 1], [BARS, end]);
  const tickScale = scaleLinear().domain([0, largest]).rangeRound([TICKS, end]);
  const top = Math.max(Math.ceil(Math.round(largest) / STEP) * STEP, STEP);
  const areCrowded = tickScale(top / 4) - tickScale(0) < LABEL_WIDTH + 3 * useContext(TextSizeOffset);
  const ticks = [0, 1, 2, 3, 4].map((quarter) => {
    const value = (quarter * top) / 4;
    return { x: tickScale(value), text: `£${value}`, isNamed: !areCrowded || quarter % 2 === 0 };
  });
  const { key, ...spoken } = getA11yQAProps(
    {
      label: formatMessage(messages.a11yYearSummaryChartPlaceholder, {
        placeholder: entries.map((entry) => describe(entry, timezone)).join(""),
      }),
      role: "image",
    },
    "year-summary-chart",
  );
  return (
    <View key={key} {...spoken}>
      <Canvas width={width} height={HEIGHT} viewBox={`0 0 ${width} ${HEIGHT}`}>
        {ticks.map(({ x, text, isNamed }) => (
          <g key={text}>
            <line
              x1={x}
              x2={x}
              y1={GRID_TOP}
              y2={HEIGHT}
              stroke={graphite}
              strokeWidth={1}
              opacity={0.7}
              strokeLinecap="round"
            />
            {isNamed && (
              <ChartText {...axisText} x={x - 10} y={size.fs2} textAnchor="middle">
                {text}
              </ChartText>
            )}
          </g>
        ))}
        {range(12).map((month) => {
          const y = FIRST_ROW + ROW * month;
          const entry = entries.find((other) => other.month === month);
          const isOver = entry && getIsPreviousMonth(entry.timestamp, timezone);
          const { budget = 0, actual = 0 } = entry ?? {};
          return (
            <g key={month}>
              {isOver && (actual < budget ? <Tick y={y} /> : <Dash y={y} />)}
              <ChartText {...axisText} x={NAMES} y={y + 5}>
                {formatShortMonth(DateTime.utc(props.year, month + 1))}
              </ChartText>
              {entry && <Bar from={barScale(0)} to={barScale(budget)} y={y - 5} colour={graphite} />}
              {actual > 0 && <Bar from={barScale(0)} to={barScale(actual)} y={y + 5} colour={sapphire} />}
              {actual > budget && (
                <>
                  <Bar from={barScale(budget)} to={barScale(actual)} y={y + 5} colour={cranberry} />
                  {/* What goes beyond the budget begins right there. */}
                  <Bar
                    from={barScale(budget) - 4}
                    to={barScale(budget)}
                    y={y + 5}
                    colour={cranberry}
                    cap="butt"
                  />
                </>
              )}
            </g>
          );
        })}
      </Canvas>
    </View>
  );
});
