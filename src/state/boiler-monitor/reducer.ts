import { createReducer } from "@reduxjs/toolkit";
import type { Insights } from "@/api/boiler-monitor";
import * as actions from "./actions";
import type { Fault } from "./faults";
import type { UsageByTime, UsageRecord } from "./usage-data";

/** How long the boiler was on. What a period lacks was never asked for, or nobody knows it. */
export interface UsageState {
  hours: UsageByTime;
  days: UsageByTime;
  months: UsageByTime;
  /** Means in seconds. That of weeks is still one of days. */
  avgDays: number;
  avgWeeks: number;
  avgMonths: number;
  /** The service knows nothing of the time up to then. */
  oldest?: number;
  /** What was asked for last and hasn't come yet. */
  awaited?: "hours" | "days" | "months";
  /** Why the last request has failed. */
  error?: { code?: number };
}

export interface MonitorState {
  /** Nothing as long as they haven't been read. */
  faults?: Fault[];
  isLoadingFaults: boolean;
  /** Of the last read of them, if it has failed. Each failure is a new one. */
  faultsFailure?: object;
  usage: UsageState;
  insights?: { insightsData?: Insights; insightsDataTimestamp?: number; error?: Error };
}

export interface BoilerMonitorState {
  /** The user has been led to the onboarding of the full edition. */
  isOnboardingOffered: boolean;
  byDevice: Record<string, MonitorState | undefined>;
}

export const initialState: BoilerMonitorState = { isOnboardingOffered: false, byDevice: {} };
export const initialMonitorState: MonitorState = {
  isLoadingFaults: false,
  usage: { hours: {}, days: {}, months: {}, avgDays: 0, avgWeeks: 0, avgMonths: 0 },
};

const monitorOf = ({ byDevice }: BoilerMonitorState, id: string): MonitorState => {
  byDevice[id] ??= structuredClone(initialMonitorState);
  return byDevice[id];
};

/** A reading takes the place of the one before. Where the answer has none, the one before stays. */
function mergeUsage(before: UsageByTime, after: UsageByTime): UsageByTime {
  const names = ["heatingRelay", "waterRelay", "combinedUsageRelay"] as const;
  const merged = Object.entries(after).map(([time, record]) => {
    const last = before[time];
    const values = names.map((name) => [
      name,
      Number.isNaN(record[name]) && last ? last[name] : record[name],
    ]);
    return [time, Object.fromEntries(values) as UsageRecord];
  });
  return { ...before, ...Object.fromEntries(merged) };
}

type Kind = NonNullable<UsageState["awaited"]>;

/** A new request forgets how the last one has ended. */
function awaitUsage(state: BoilerMonitorState, id: string, kind: Kind): void {
  Object.assign(monitorOf(state, id).usage, { awaited: kind, error: undefined });
}

function receiveUsage(state: BoilerMonitorState, id: string, kind: Kind, received: UsageByTime): UsageState {
  const { usage } = monitorOf(state, id);
  usage[kind] = mergeUsage(usage[kind], received);
  if (usage.awaited === kind) usage.awaited = undefined;
  return usage;
}

export const boilerMonitor = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.onboardingOffered, (state) => {
      state.isOnboardingOffered = true;
    })
    .addCase(actions.getFaults, (state, { payload }) => {
      monitorOf(state, payload.id).isLoadingFaults = true;
    })
    .addCase(actions.getFaultsSuccess, (state, { payload }) => {
      const { id, faults } = payload;
      Object.assign(monitorOf(state, id), { faults, isLoadingFaults: false, faultsFailure: undefined });
    })
    .addCase(actions.getFaultsError, (state, { payload }) => {
      Object.assign(monitorOf(state, payload.id), { isLoadingFaults: false, faultsFailure: {} });
    })
    .addCase(actions.receiveInsights, (state, { payload: { id, ...insights } }) => {
      monitorOf(state, id).insights = insights;
    })
    .addCase(actions.receiveInsightsError, (state, { payload: { id, error } }) => {
      const monitor = monitorOf(state, id);
      monitor.insights = { ...monitor.insights, error };
    })
    .addCase(actions.getDayUsage, (state, { payload }) => awaitUsage(state, payload.id, "hours"))
    .addCase(actions.getWeekUsage, (state, { payload }) => awaitUsage(state, payload.id, "days"))
    .addCase(actions.getYearUsage, (state, { payload }) => awaitUsage(state, payload.id, "months"))
    .addCase(actions.getDayUsageSuccess, (state, { payload: { id, hours, avgDays } }) => {
      receiveUsage(state, id, "hours", hours).avgDays = avgDays;
    })
    .addCase(actions.getWeekUsageSuccess, (state, { payload: { id, days, avgWeeks } }) => {
      receiveUsage(state, id, "days", days).avgWeeks = avgWeeks;
    })
    .addCase(actions.getYearUsageSuccess, (state, { payload: { id, months, avgMonths } }) => {
      receiveUsage(state, id, "months", months).avgMonths = avgMonths;
    })
    .addCase(actions.setOldestTimestamp, (state, { payload: { id, oldest } }) => {
      const { usage } = monitorOf(state, id);
      usage.oldest = Math.max(usage.oldest ?? oldest, oldest);
    })
    .addCase(actions.requestUsageError, (state, { payload: { id, code } }) => {
      Object.assign(monitorOf(state, id).usage, { error: { code }, awaited: undefined });
    });
});
