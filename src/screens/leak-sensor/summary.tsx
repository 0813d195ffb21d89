import { Figure, Nothing } from "@/parts/history/figure";
import { HistorySummary } from "@/parts/history/history-summary";
import { type FlowTime, formatAvg, formatTotal, longestFlow } from "@/state/leak-sensor/flow-times";
import type { DayInsights, UsageItem } from "@/state/leak-sensor/insights";
import type { MessageDescriptor } from "@/texts/messages";
import { usageMessages as messages } from "./messages";

interface SummaryValueProps {
  values: FlowTime;
  qaName?: string;
}

/** As "2h 5m". */
export const SummaryValue = ({ values, qaName = "summary-value-leak" }: SummaryValueProps) => (
  <Figure pieces={[String(values.hrs), "h ", String(values.mins), "m"]} qaName={qaName} />
);

const WHOLE_DAY = { hrs: 24, mins: 0 };
/** Taps that run beside each other can make more than a day. */
const withinDay = (time: FlowTime) => (time.hrs >= WHOLE_DAY.hrs ? WHOLE_DAY : time);
const toMilliseconds = (items: readonly UsageItem[]) => items.map(({ value }) => ({ value: value * 1000 }));

/** For how long water has flowed on a day, and the longest time without a break. */
export function DailySummaryBox({ insights }: { insights: DayInsights }) {
  const { usages, highFlows, lowFlows } = insights;
  const all = toMilliseconds([...usages, ...highFlows, ...lowFlows]);
  const draw = (time: FlowTime, side: string) =>
    all.length > 0 ? (
      <SummaryValue values={withinDay(time)} qaName={`leak-daily-summary-${side}`} />
    ) : (
      <Nothing />
    );
  return (
    <HistorySummary
      leftLabel={messages.total}
      leftMessage={draw(formatTotal(toMilliseconds(usages)), "left")}
      rightLabel={messages.longestFlow}
      rightMessage={draw(longestFlow(all), "right")}
    />
  );
}

interface SummaryBoxProps {
  /** In milliseconds. */
  insights?: readonly UsageItem[];
  avgLabel: MessageDescriptor;
  /** The days or months that count for the average. */
  whole: readonly UsageItem[];
}

/** For how long water has flowed in a week or a year, and on average in its days or months. */
export function SummaryBox({ insights = [], avgLabel, whole }: SummaryBoxProps) {
  const draw = (toTime: typeof formatTotal, items: readonly UsageItem[], qaName: string) =>
    items.length > 0 ? <SummaryValue values={toTime(items)} qaName={qaName} /> : <Nothing />;
  return (
    <HistorySummary
      leftLabel={messages.total}
      leftMessage={draw(formatTotal, insights, messages.total.id)}
      rightLabel={avgLabel}
      rightMessage={draw(formatAvg, whole, avgLabel.id)}
    />
  );
}
