import { DateTime } from "luxon";
import { platformFetch } from "./home-service";
import { pathOf } from "./platform";
import { handleApi } from "./request";
import { decimal, listOf, oneOf, record, time, withDefault } from "./shapes";

// What a leak sensor has seen of the household's water. The service knows a sensor by the id of its maker.

/** For so many seconds water has flowed since then. */
const usage = record({ timestamp: time, value: decimal });
export type Usage = NonNullable<ReturnType<typeof usage>>;
const usages = withDefault(listOf(usage), []);

/** A flow that goes on. */
const flow = record({ type: oneOf("HIGH", "LOW"), start: time });
export type Flow = NonNullable<ReturnType<typeof flow>>;

const waterUsage = record({ month: usages, day: usages }, { lastDay: record({}, { syncTime: time }) });
export type WaterUsage = NonNullable<ReturnType<typeof waterUsage>>;
const dailyLeaks = record({
  usages,
  highFlows: usages,
  lowFlows: usages,
  ongoing: withDefault(listOf(flow), []),
});
export type DailyLeaks = NonNullable<ReturnType<typeof dailyLeaks>>;

interface InsightsRequest {
  id: string;
  /** In milliseconds. */
  startTs?: number;
  endTs: number;
}

const monthOf = (timestamp: number) => DateTime.fromMillis(timestamp).toFormat("yyyyMM");

/** For how long water has flowed in each month from the first to the last one, and on each of their days. */
export const getInsights = handleApi<[InsightsRequest & { startTs: number }], WaterUsage>(
  ({ id, startTs, endTs }) =>
    platformFetch(
      `${pathOf("corvelleak", "insights", "waterusage", id)}?start=${monthOf(startTs)}&end=${monthOf(endTs)}`,
    ),
  { read: waterUsage },
);

/** Each flow of a few days, sorted by what it was. */
export const getDailyInsights = handleApi<[InsightsRequest], DailyLeaks>(
  ({ id, startTs = "", endTs }) =>
    platformFetch(`${pathOf("corvelleak", "insights", "leak", id)}?startTs=${startTs}&endTs=${endTs}`),
  { read: dailyLeaks },
);
