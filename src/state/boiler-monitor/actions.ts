import { createAction } from "@reduxjs/toolkit";
import type { Insights } from "@/api/boiler-monitor";
import type { Fault } from "./faults";
import type { UsageByTime } from "./usage-data";

const PREFIX = "corvel/boilerMonitor";

interface OfDevice {
  /** Of the boiler monitor. */
  id: string;
}

/** What is left of a failed request. */
interface Failure extends OfDevice {
  /** The HTTP status, if the service has answered. */
  code?: number;
}

// The faults that the full edition has found.

export const getFaults = createAction<OfDevice>(`${PREFIX}/GET_FAULTS`);
export const getFaultsSuccess = createAction<OfDevice & { faults: Fault[] }>(`${PREFIX}/GET_FAULTS_SUCCESS`);
export const getFaultsError = createAction<OfDevice>(`${PREFIX}/GET_FAULTS_ERROR`);

/** The user has seen to a fault. The monitor watches the boiler for some minutes. */
export const setToSystemsCheck = createAction<{ deviceId: string; alertId: string }>(
  `${PREFIX}/SET_TO_SYSTEMS_CHECK`,
);

/** In this run of the app the user has been led to the onboarding of the full edition. */
export const onboardingOffered = createAction(`${PREFIX}/ONBOARDING_OFFERED`);

// For how long the boiler has burned.

export const GET_INSIGHTS = `${PREFIX}/GET_INSIGHTS`;
/** A quiet one tells of no failure. */
export const getInsights = createAction<OfDevice & { isQuiet?: boolean }>(GET_INSIGHTS);
export const receiveInsights = createAction<
  OfDevice & { insightsData: Insights; insightsDataTimestamp: number }
>(`${PREFIX}/RECEIVE_INSIGHTS`);
export const receiveInsightsError = createAction<OfDevice & { error: Error }>(
  `${PREFIX}/RECEIVE_INSIGHTS_ERROR`,
);

// For how long it was on, as the full edition charts it.

interface Wanted extends OfDevice {
  /** Lies in the last day or month that is wanted. Without it that is the present one. */
  until?: number;
}
interface WantedSeries extends Wanted {
  /** Leaves out what the boiler was on for. */
  combined?: boolean;
}

export const getDayUsage = createAction<Wanted & { days?: number }>(`${PREFIX}/GET_DAY_USAGE`);
export const getWeekUsage = createAction<WantedSeries & { weeks?: number }>(`${PREFIX}/GET_WEEK_USAGE`);
export const getYearUsage = createAction<WantedSeries & { years?: number }>(`${PREFIX}/GET_YEAR_USAGE`);

/** With the means of the last days, in seconds. */
export const getDayUsageSuccess = createAction<OfDevice & { hours: UsageByTime; avgDays: number }>(
  `${PREFIX}/GET_DAY_USAGE_SUCCESS`,
);
export const getWeekUsageSuccess = createAction<OfDevice & { days: UsageByTime; avgWeeks: number }>(
  `${PREFIX}/GET_WEEK_USAGE_SUCCESS`,
);
export const getYearUsageSuccess = createAction<OfDevice & { months: UsageByTime; avgMonths: number }>(
  `${PREFIX}/GET_YEAR_USAGE_SUCCESS`,
);
/** The service knows nothing of a period that has ended then. */
export const setOldestTimestamp = createAction<OfDevice & { oldest: number }>(
  `${PREFIX}/SET_OLDEST_TIMESTAMP`,
);
export const requestUsageError = createAction<Failure>(`${PREFIX}/REQUEST_USAGE_ERROR`);
