import type { DailyLeaks, Flow, Usage, WaterUsage } from "@/api/leak-insights";
import { now } from "@/phone/clock";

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
