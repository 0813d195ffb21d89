import { DateTime, type DurationLikeObject } from "luxon";
import { type ReactNode, useEffect, useEffectEvent, useState } from "react";
import { StyleSheet, View } from "react-native";
import { LoadingActivity } from "@/components/status/loading-activity";
import { MonthHistoryChart, WeekHistoryChart } from "@/parts/history/month-history-chart";
import type { InsightsPeriod } from "@/state/leak-sensor/actions";
import type { DayInsights, UsageItem } from "@/state/leak-sensor/insights";
import { formatMessage } from "@/texts/format-message";
import { size } from "@/theme/theme";
import { ChartHeader, columns, Legend } from "./chart-parts";
import { HourlyChart } from "./hourly-chart";
import { usageMessages as messages } from "./messages";
import { headerTypes, PeriodHeader } from "./period-header";
import { DailySummaryBox, SummaryBox } from "./summary";

export const horizontalMargin = size.ss8;

interface ViewProps {
  screenWidth: number;
  /** Changes when the newest period does, and not before. */
  currentTs: number;
  timezone: string;
  /** Asks for what was in a period. It must stay the same, as a new one is asked again. */
  onChangePeriod: (period: InsightsPeriod) => void;
  isLoading: boolean;
  /** Stands in place of what couldn't be read. */
  failure?: ReactNode;
}

type ToSpan = (period: DateTime) => [start: DateTime, end: DateTime];

/** The period on view: the newest one at first, and again when that changes. */
function usePeriod({ currentTs, timezone, onChangePeriod }: ViewProps, toSpan: ToSpan) {
  const [period, setPeriod] = useState(currentTs);
  const select = (next: number) => {
    setPeriod(next);
    const [start, end] = toSpan(DateTime.fromMillis(next, { zone: timezone }));
    onChangePeriod({ startTs: start.toMillis(), endTs: end.toMillis() });
  };
  const selectNewest = useEffectEvent(() => select(currentTs));
  // biome-ignore lint/correctness/useExhaustiveDependencies: each of them makes another newest period
  useEffect(() => selectNewest(), [currentTs, timezone, onChangePeriod]);
  return { period, select };
}

/** So many times, each one step before the last. */
const stepBack = (count: number, from: number, timezone: string, step: keyof DurationLikeObject) =>
  Array.from({ length: count }, (_, steps) =>
    DateTime.fromMillis(from, { zone: timezone })
      .minus({ [step]: steps })
      .toMillis(),
  );

interface FrameProps extends Pick<ViewProps, "isLoading" | "failure"> {
  header: ReactNode;
  children: ReactNode;
}

const Frame = ({ header, isLoading, failure, children }: FrameProps) => (
  <>
    {header}
    {failure ?? (isLoading ? <LoadingActivity isOverlay={false} /> : children)}
  </>
);

const DAYS = 7;
const wholeDay: ToSpan = (day) => [day.startOf("day"), day.endOf("day")];

/** A day hour by hour. */
export function DayHistory({ insights, ...props }: ViewProps & { insights: DayInsights }) {
  const { currentTs, timezone, screenWidth } = props;
  const { period, select } = usePeriod(props, wholeDay);
  const { usages, lowFlows, highFlows } = insights;
  return (
    <Frame
      {...props}
      header={
        <PeriodHeader
          periods={stepBack(DAYS, currentTs, timezone, "days")}
          currentPeriod={period}
          timezone={timezone}
          type={headerTypes.days}
          onChangePeriod={select}
        />
      }
    >
      <DailySummaryBox insights={insights} />
      <ChartHeader />
      <HourlyChart
        data={[usages, lowFlows, highFlows]}
        columns={columns.map(({ message, colour }) => ({ name: formatMessage(message), colour }))}
        day={period}
        timezone={timezone}
        {...{ screenWidth, horizontalMargin }}
      />
      <Legend />
    </Frame>
  );
}

interface LongViewProps extends ViewProps {
  /** A sum for each day or month, in milliseconds. */
  insights?: readonly UsageItem[];
  /** When the sensor came into the home. */
  createdTs: number;
}

const scales = {
  week: {
    step: "weeks",
    part: "day",
    parts: 7,
    type: headerTypes.weeks,
    avgLabel: messages.avgDay,
    Chart: WeekHistoryChart,
  },
  year: {
    step: "years",
    part: "month",
    parts: 12,
    type: headerTypes.monthsYear,
    avgLabel: messages.avgMonth,
    Chart: MonthHistoryChart,
  },
} as const;

/** How many periods there are since the sensor came. */
export function countPeriods(
  createdTs: number,
  currentTs: number,
  timezone: string,
  step: "weeks" | "years",
): number {
  const [created, now] = [createdTs, currentTs].map((time) => DateTime.fromMillis(time, { zone: timezone }));
  return created && now ? Math.max(1, Math.ceil(now.diff(created, step).as(step))) : 1;
}

/** The days or months that end with a time. Of those that aren't among the items, nothing is known but that none was used. */
export function fillParts(
  items: readonly UsageItem[],
  period: number,
  timezone: string,
  { part, parts }: (typeof scales)[keyof typeof scales],
): UsageItem[] {
  const at = (time: number) => DateTime.fromMillis(time, { zone: timezone });
  return stepBack(parts, period, timezone, `${part}s`).map((timestamp) => {
    const value = items.find((item) => at(item.timestamp).hasSame(at(timestamp), part))?.value;
    return { timestamp, value: value || 0 };
  });
}

function LongHistory({
  scale,
  insights = [],
  createdTs,
  ...props
}: LongViewProps & { scale: keyof typeof scales }) {
  const { currentTs, timezone, screenWidth } = props;
  const { step, type, avgLabel, Chart } = scales[scale];
  const { period, select } = usePeriod(props, (end) => [end.minus({ [step]: 1 }), end]);
  return (
    <Frame
      {...props}
      header={
        <PeriodHeader
          periods={stepBack(countPeriods(createdTs, currentTs, timezone, step), currentTs, timezone, step)}
          currentPeriod={period}
          timezone={timezone}
          type={type}
          onChangePeriod={select}
        />
      }
    >
      <SummaryBox insights={insights} avgLabel={avgLabel} />
      <View style={styles.chart}>
        <Chart
          data={fillParts(insights, period, timezone, scales[scale])}
          noUsageMessage={messages.noUsage}
          noDataMessage={messages.noUsage}
          timezone={timezone}
          {...{ screenWidth, horizontalMargin }}
        />
      </View>
    </Frame>
  );
}

/** A week day by day. */
export const WeekHistory = (props: LongViewProps) => <LongHistory {...props} scale="week" />;
/** A year month by month. */
export const YearHistory = (props: LongViewProps) => <LongHistory {...props} scale="year" />;

const styles = StyleSheet.create({ chart: { flexDirection: "row", paddingTop: size.ss6 } });
