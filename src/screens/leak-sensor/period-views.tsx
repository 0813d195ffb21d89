import { DateTime, type DurationLikeObject } from "luxon";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { LoadingActivity } from "@/components/status/loading-activity";
import { MonthHistoryChart, WeekHistoryChart } from "@/parts/history/month-history-chart";
import type { DayInsights, UsageItem } from "@/state/leak-sensor/insights";
import { listWhole } from "@/state/whole-periods";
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
  /** The end of the newest period. */
  currentTs: number;
  timezone: string;
  /** The end of the period on view. */
  period: number;
  onChangePeriod: (period: number) => void;
  isLoading: boolean;
  /** Stands in place of what couldn't be read. */
  failure?: ReactNode;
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

/** A day hour by hour. */
export function DayHistory({ insights, ...props }: ViewProps & { insights: DayInsights }) {
  const { currentTs, timezone, period, onChangePeriod, screenWidth } = props;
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
          onChangePeriod={onChangePeriod}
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
  const { currentTs, timezone, period, onChangePeriod, screenWidth } = props;
  const { step, part, type, avgLabel, Chart } = scales[scale];
  const whole = listWhole(insights, { unit: part, timezone, since: createdTs });
  return (
    <Frame
      {...props}
      header={
        <PeriodHeader
          periods={stepBack(countPeriods(createdTs, currentTs, timezone, step), currentTs, timezone, step)}
          currentPeriod={period}
          timezone={timezone}
          type={type}
          onChangePeriod={onChangePeriod}
        />
      }
    >
      <SummaryBox {...{ insights, avgLabel, whole }} />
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
