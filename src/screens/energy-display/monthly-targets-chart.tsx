import { scaleBand, scaleLinear } from "d3-scale";
import { DateTime } from "luxon";
import { useState, useSyncExternalStore } from "react";
import { StyleSheet, View } from "react-native";
import { ChartText } from "@/components/charts/chart-text";
import { barText, smallAxisText } from "@/components/charts/chart-types";
import { pressProps, unpainted } from "@/components/charts/press-props";
import { MAX_WIDTH } from "@/components/screen/width-container";
import { Canvas } from "@/icons/canvas";
import { windowSize } from "@/phone/window";
import { formatMonthName } from "@/texts/dates";
import { formatMessage } from "@/texts/format-message";
import { size, theme } from "@/theme/theme";
import { CURRENCY } from "./figures";
import { findMonthlyTargets, getPresentYear, SeasonalAdjustments } from "./monthly-targets";
import { budgetMessages as messages } from "./settings-messages";

const MARGIN = 10;
const EDGE = 30;
const BAR = 12;
const AXIS = 25;
const MONTHS: readonly number[] = SeasonalAdjustments.map(({ month }) => month);

const inPounds = (target = 0) => `${CURRENCY}${target}`;

interface MonthlyTargetsProps {
  isGas: boolean;
  /** In pounds. */
  yearBudget: number;
}

/** What each month may cost. A tap on a month tells its sum. */
export function MonthlyTargets({ isGas, yearBudget }: MonthlyTargetsProps) {
  const [shown, setShown] = useState<number>();
  const window = useSyncExternalStore(windowSize.subscribe, windowSize.get);
  const [year] = useState(getPresentYear);
  const width = Math.min(window.width, MAX_WIDTH) - MARGIN;
  const height = Math.max(window.height / 4, 4 * EDGE);
  const targets = findMonthlyTargets(yearBudget, isGas, year);
  const yScale = scaleLinear([0, Math.max(...targets, 1)], [height - EDGE, EDGE]);
  const xScale = scaleBand(MONTHS, [AXIS, width - MARGIN]).round(true);
  const nameOf = (month: number) => formatMonthName(DateTime.utc(year, month + 1));
  return (
    <View style={styles.chart}>
      <Canvas width={width} height={height} viewBox={`0 0 ${width} ${height}`}>
        <title>{formatMessage(messages.chart)}</title>
        {SeasonalAdjustments.map(({ month }) => {
          const target = targets[month] ?? 0;
          const x = xScale(month) ?? 0;
          const [bottom, top] = [yScale(0), yScale(target)];
          return (
            <g key={month} {...pressProps(() => setShown(month), `${nameOf(month)}: ${inPounds(target)}`)}>
              <rect {...unpainted} x={x} y={0} width={xScale.bandwidth()} height={height} />
              <ChartText {...smallAxisText} x={x} y={bottom + AXIS}>
                {nameOf(month).charAt(0)}
              </ChartText>
              {target > 0 && (
                <line
                  x1={x + BAR / 2}
                  x2={x + BAR / 2}
                  y1={bottom}
                  y2={top}
                  stroke={theme.colors.sapphire}
                  strokeWidth={BAR}
                  strokeLinecap="round"
                />
              )}
            </g>
          );
        })}
        {shown !== undefined && (
          <ChartText
            {...barText}
            x={(xScale(shown) ?? 0) + 5}
            y={yScale(targets[shown] ?? 0) - 17}
            textAnchor="middle"
          >
            {inPounds(targets[shown])}
          </ChartText>
        )}
      </Canvas>
    </View>
  );
}

const styles = StyleSheet.create({ chart: { alignItems: "center", marginVertical: size.ss6 } });
