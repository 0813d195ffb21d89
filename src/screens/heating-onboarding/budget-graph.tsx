/*
 * Turns pairs of month and cost into an SVG bar chart with three grid lines, a letter under each
 * month and a box that tells the chosen month's budget. A band scale gives the months their
 * columns and a linear scale turns sums into heights, which leaves room at the top for the box.
 * The current month is chosen at first. Unpainted rectangles, drawn last so that they lie on top,
 * take the presses and carry the spoken names, while the visible parts are hidden from screen
 * readers.
 */
import { scaleBand, scaleLinear } from "d3-scale";
import { DateTime } from "luxon";
import { useContext, useState } from "react";
import type { MonthCost } from "@/api/heating-costs";
import { pressProps, unpainted } from "@/components/charts/press-props";
import { Canvas } from "@/icons/canvas";
import { now } from "@/phone/clock";
import { getConfigJS } from "@/state/config/selectors";
import { useStored } from "@/state/use-stored";
import { formatMonthName } from "@/texts/dates";
import { formatMessage } from "@/texts/format-message";
import { writeNumber } from "@/texts/numbers";
import { fonts, TextSizeOffset } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { monthlyBudgetMessages as messages } from "./budget-messages";

const { slate, evening, graphite, sapphire, white } = theme.colors;

/** The sizes of the texts, which follow the text size that the user has chosen. */
function useFontSizes() {
  // The offset is returned as well, because the box and the left margin grow with it.
  const offset = useContext(TextSizeOffset);
  return { f1: size.fs1 + offset, f2: size.fs2 + offset, offset };
}

interface TooltipProps {
  /** The full name. */
  month: string;
  budget: string;
  /** The middle of the bar's top. */
  x: number;
  y: number;
  /** The width of the graph. */
  xMax: number;
}

/** Two lines of text. */
const getTooltipHeight = (fontSize: number) => 2 * fontSize + 19;

/** Stands above the whole graph, so that it hides neither bars nor scale. */
export function Tooltip({ month, budget, x, y, xMax }: TooltipProps) {
  const { f1, f2, offset } = useFontSizes();
  const width = 100 + 8 * offset;
  const height = getTooltipHeight(f2);
  // Centres the box over the bar but keeps it within the graph. With a width of 100 and an xMax of
  // 300, an x of 20 gives 0 instead of -30, and an x of 290 gives 200 instead of 240.
  const left = Math.min(Math.max(x - width / 2, 0), xMax - width);
  const text = { x: left + 8, fill: slate, fontFamily: fonts.regular };
  return (
    <g aria-hidden pointerEvents="none">
      <line x1={x} x2={x} y1={height} y2={y} stroke={slate} strokeWidth={1.5} />
      <rect
        x={left}
        y={1}
        width={width}
        height={height}
        rx={5}
        fill={white}
        stroke={slate}
        strokeWidth={1.5}
      />
      <text {...text} y={f2 + 7.5} fontSize={f2} fontWeight="bold">
        {month}
      </text>
      <text {...text} y={2 * f2 + 7.5} fontSize={f1} fontWeight="300">
        {formatMessage(messages.monthlyBudgetBudget)}
        <tspan fontSize={f2} fontWeight="bold">
          {budget}
        </tspan>
      </text>
    </g>
  );
}

interface BudgetGraphProps {
  /** The months, such as "2024-11", and what is known of them. */
  forecast: readonly [month: string, value: MonthCost | undefined][];
  width: number;
  height: number;
}

const PENCE = 100;

/** A bar that is shorter than wide doesn't show, so that wide screens would lose the cheaper months. */
const WIDEST_BAR = 16;

/** What each month may cost. A month that is pressed tells it exactly. */
export function BudgetGraph({ forecast, width, height }: BudgetGraphProps) {
  const { f1, f2, offset } = useFontSizes();
  // Read once, on the first render. If the forecast lacks this month, no box shows until a month
  // is pressed.
  const [selected, select] = useState(() => DateTime.fromMillis(now()).toFormat("yyyy-MM"));
  const currency = useStored(getConfigJS, "currencySymbol");
  // The page pads its content by ss8 on both sides, and the width it hands over still includes
  // that.
  const graphWidth = width - 2 * size.ss8;
  // The width is 0 until the page has been laid out. Without months there would be no highest
  // budget to scale by. The hooks have to stay above this return.
  if (forecast.length === 0 || graphWidth <= size.ss9) return null;

  const months = forecast.map(([key, value]) => {
    // A month without a cost or a budget counts as 0: it gets no bar, but keeps its letter and can
    // be pressed.
    const pence = value?.budgetPence ?? 0;
    const name = formatMonthName(DateTime.fromFormat(key, "yyyy-MM"));
    return { key, name, pence, budget: `${currency}${writeNumber(pence / PENCE)}` };
  });
  // Rounds the highest budget up to a multiple of 10 in whole currency: 12345 pence give 13 steps,
  // so 130. Half of it, the middle label, is then a whole number too.
  const most = Math.ceil(Math.max(...months.map(({ pence }) => pence)) / 1000) * 10;
  // Steps are rounded down to whole pixels, and what is left over is shared between both sides.
  // That is why the grid lines begin at the first bar and not at the start of the range.
  const band = scaleBand()
    .domain(months.map(({ key }) => key))
    // Larger sums before them need more room.
    .rangeRound([size.ss9 + 2 * Math.max(offset, 0), graphWidth])
    .paddingInner(0.4)
    .paddingOuter(0);
  // SVG counts y downwards, so 0 gets the larger y. If all budgets are 0, d3 puts every value in
  // the middle of the range, and the three grid lines fall together.
  const yScale = scaleLinear([0, most], [height - f2 - size.ss5, getTooltipHeight(f2) + size.ss6]);
  const barWidth = Math.min(band.bandwidth(), WIDEST_BAR);
  // Large letters would run into each other.
  const letterSize = Math.min(f2, 0.85 * band.step());
  const bars = months.map((month) => {
    const left = band(month.key) ?? 0;
    return { ...month, left, middle: left + band.bandwidth() / 2, top: yScale(month.pence / PENCE) };
  });
  const chosen = bars.find(({ key }) => key === selected);
  // Round ends add half the bar's width at both ends of a line, so it is drawn shorter by as much.
  // With a width of 16, a bar from 180 up to 100 is a line from 172 to 108.
  const bottom = yScale(0);
  const grid = [0, most / 2, most].map((value) => ({ value, label: `${currency}${value}` }));
  return (
    <Canvas width={graphWidth} height={height} viewBox={`0 0 ${graphWidth} ${height}`}>
      {grid.map(({ value, label }, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: without budgets all three are 0
        <g key={place} aria-hidden>
          <line
            x1={bars[0]?.left}
            x2={graphWidth}
            y1={yScale(value)}
            y2={yScale(value)}
            stroke={graphite}
            strokeWidth={0.5}
          />
          <text x={0} y={yScale(value) + f2 / 3} fontSize={f1} fontFamily={fonts.regular} fill={evening}>
            {label}
          </text>
        </g>
      ))}
      {bars.map(({ key, name, middle, top }) => (
        <g key={key} aria-hidden>
          {top + barWidth <= bottom && (
            <line
              x1={middle}
              x2={middle}
              y1={bottom - barWidth / 2}
              y2={top + barWidth / 2}
              stroke={sapphire}
              strokeWidth={barWidth}
              strokeLinecap="round"
            />
          )}
          <text
            x={middle - letterSize / 4}
            y={height - 2}
            fontSize={letterSize}
            fontFamily={fonts.bold}
            fontWeight="bold"
            fill={slate}
          >
            {name.charAt(0).toUpperCase()}
          </text>
        </g>
      ))}
      {chosen && (
        <Tooltip
          month={chosen.name}
          budget={chosen.budget}
          x={chosen.middle}
          y={chosen.top}
          xMax={graphWidth}
        />
      )}
      {bars.map(({ key, name, left, top, budget }) => (
        <rect
          key={key}
          x={left}
          y={top}
          width={band.step()}
          height={height - top}
          {...unpainted}
          {...pressProps(() => select(key), `${name}: ${budget}`)}
        />
      ))}
    </Canvas>
  );
}
