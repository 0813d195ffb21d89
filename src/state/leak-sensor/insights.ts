import type { DailyLeaks, Flow, Usage, WaterUsage } from "@/api/leak-insights";
import { now } from "@/phone/clock";
import type { InsightsPeriod } from "./actions";

const SECOND = 1000;

/** Water that has flowed since the time, in milliseconds. */
export interface UsageItem {
  timestamp: number;
  value: number;
}

/** In seconds, each flow by itself. */
export interface DayInsights {
  usages: readonly UsageItem[];
  highFlows: readonly UsageItem[];
  lowFlows: readonly UsageItem[];
}

/** What a sensor has seen of the household's water. */
export interface Insights {
  /** In milliseconds, a sum for each month, and for each day. */
  month: readonly UsageItem[];
  week: readonly UsageItem[];
  /** When the sensor has last told of itself. */
  syncTime?: number;
  day: DayInsights;
  /** What goes on. */
  ongoing: Omit<DayInsights, "usages">;
}

const decodeUsage = ({ timestamp, value }: Usage): UsageItem => ({ timestamp, value });
const decodeSum = ({ timestamp, value }: Usage): UsageItem => ({ timestamp, value: value * SECOND });
/** A flow that goes on lasts until now. */
const decodeFlow = ({ start }: Flow): UsageItem => ({
  timestamp: start,
  value: Math.max(0, now() - start) / SECOND,
});

export function decodeInsights(waterUsage: WaterUsage, daily: DailyLeaks): Insights {
  const ongoing = (type: Flow["type"]) => daily.ongoing.filter((flow) => flow.type === type).map(decodeFlow);
  const [highFlows, lowFlows] = [ongoing("HIGH"), ongoing("LOW")];
  return {
    month: waterUsage.month.map(decodeSum),
    week: waterUsage.day.map(decodeSum),
    syncTime: waterUsage.lastDay?.syncTime,
    day: {
      usages: daily.usages.map(decodeUsage),
      highFlows: [...daily.highFlows.map(decodeUsage), ...highFlows],
      lowFlows: [...daily.lowFlows.map(decodeUsage), ...lowFlows],
    },
    ongoing: { highFlows, lowFlows },
  };
}

type Span = Pick<InsightsPeriod, "startTs" | "endTs">;

/** The part of each flow that lies in the span. */
export const cutFlows = (flows: readonly UsageItem[], { startTs, endTs }: Span): UsageItem[] =>
  flows.flatMap(({ timestamp, value }) => {
    const start = Math.max(timestamp, startTs);
    const end = Math.min(timestamp + value * SECOND, endTs + 1);
    return end > start ? [{ timestamp: start, value: (end - start) / SECOND }] : [];
  });

/** What belongs to a period: of the flows their part in it, and the sums of the days or months that begin in it. */
export const takePeriod = ({ day, week, month }: Insights, span: Span) => {
  const isInside = ({ timestamp }: UsageItem) => timestamp > span.startTs && timestamp <= span.endTs;
  return {
    day: {
      usages: cutFlows(day.usages, span),
      highFlows: cutFlows(day.highFlows, span),
      lowFlows: cutFlows(day.lowFlows, span),
    },
    week: week.filter(isInside),
    month: month.filter(isInside),
  };
};
