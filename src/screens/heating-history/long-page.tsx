import type { ReactElement } from "react";
import { View } from "react-native";
import { Nothing } from "@/parts/history/figure";
import { HistorySummary } from "@/parts/history/history-summary";
import { Trend } from "@/parts/history/trend";
import { meanOfWhole, sumWholeInBoth } from "@/state/whole-periods";
import { CostCalcCard } from "./cards";
import { GreenPlantFeedback, PreviousComparison } from "./comparison";
import { historyMessages, trendMessages } from "./messages";
import { multizoneMessages } from "./multizone/messages";
import { NoData } from "./no-data";
import { type PartsChartProps, WeekChart, YearChart } from "./parts-chart";
import type { Part, PeriodData } from "./periods";
import { Cost, Total } from "./summary-values";
import { WeatherToggle } from "./weather-glyph";

interface LongPageProps extends Omit<PartsChartProps, "parts"> {
  /** Whether its times are those of several zones, added up. */
  isSum: boolean;
  /** Of a heating product. */
  id: string;
  scale: "week" | "year";
  data: PeriodData;
  /** Of the page before; the oldest has none. */
  previous?: PeriodData;
  isCurrent: boolean;
  status?: ReactElement;
}

const isKnown = ({ value }: Part) => !Number.isNaN(value);
const sumOf = (parts: readonly Part[]) => parts.reduce((sum, { value }) => sum + value, 0);

const kindOf = ({ scale, limits }: Pick<LongPageProps, "scale" | "limits">) =>
  ({
    unit: scale === "week" ? "day" : "month",
    timezone: limits.timezone,
    since: limits.historyStart,
  }) as const;

/** How the period was day by day or month by month, and beside the one before. */
function ChartSection(props: Omit<LongPageProps, "status">) {
  const { scale, data, previous, isCurrent, showCostData } = props;
  const { parts, isRead } = data;
  // A single month is no chart.
  if (parts.length <= (scale === "week" ? 0 : 1)) return <NoData isRead={isRead} />;
  const isUnused = isRead && parts.every(({ value }) => value === 0);
  const sums =
    isRead && previous?.isRead
      ? sumWholeInBoth(parts, previous.parts, { ...kindOf(props), span: scale })
      : undefined;
  const Chart = scale === "week" ? WeekChart : YearChart;
  return (
    <View>
      {!showCostData && isUnused && <Trend message={trendMessages[scale].none} />}
      {!showCostData && !isUnused && sums && <PreviousComparison scale={scale} {...sums} />}
      <WeatherToggle />
      <Chart {...props} parts={parts} />
      {sums && <GreenPlantFeedback {...sums} isToday={isCurrent} />}
    </View>
  );
}

function getLabels({ scale, showCostData, isMultizone, isSum }: LongPageProps) {
  const { total, avgDay, avgMonth } = historyMessages;
  const { totalTime, totalTimeOfZones, totalCost, avgTime, avgTimeMonth } = multizoneMessages;
  const isWeek = scale === "week";
  if (!isMultizone) return { total, average: isWeek ? avgDay : avgMonth };
  const time = isSum ? totalTimeOfZones : totalTime;
  return { total: showCostData ? totalCost : time, average: isWeek ? avgTime : avgTimeMonth };
}

/** A week or a year: its sum and mean, its days or months, and the way to what it costs. */
export function LongPage(props: LongPageProps) {
  const { status, ...section } = props;
  const { id, scale, period, data, isCurrent, showCostData } = section;
  const known = data.parts.filter(isKnown);
  const draw = (value: number | undefined, name: string) => {
    // The sum of some days is none of the week.
    if (known.length === 0 || value === undefined || !data.isRead) return <Nothing />;
    const qaName = `${scale}-${name}-${showCostData ? "cost" : "time"}`;
    return showCostData ? <Cost pence={value} qaName={qaName} /> : <Total duration={value} qaName={qaName} />;
  };
  const labels = getLabels(props);
  return (
    <>
      <HistorySummary
        id={id}
        leftLabel={labels.total}
        leftMessage={draw(sumOf(known), "total")}
        rightLabel={labels.average}
        rightMessage={draw(meanOfWhole(data.parts, kindOf(props)), "average")}
        isCurrentPeriod={isCurrent}
        status={status}
      />
      <ChartSection {...section} />
      <CostCalcCard id={id} currentPeriod={period} />
    </>
  );
}
