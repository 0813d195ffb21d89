import { createAction } from "@reduxjs/toolkit";
import type { EventPage } from "@/state/event-logs/event-pages";
import * as constants from "./constants";
import type { Insights } from "./insights";

interface ById {
  /** Of the sensor. */
  id: string;
}

const named = (name: string) => `corvel/leak-sensor/${name}`;

/** The log has opened: it is read again and again until the page closes. */
export const loadEvents = createAction<ById>(named("LOAD_EVENTS"));
/** Reads the events back to the limit, in milliseconds. The day is today, as "2024-07-01". */
export const leakSensorLoadSelectedDayEvents = createAction<ById & { day: string; datelimit: number }>(
  named("LOAD_SELECTED_DAY_EVENTS"),
);
export const leakSensorReceiveEvents = createAction<EventPage>(named("RECEIVE_EVENTS"));
export const leakSensorReceiveEventsError = createAction<ById>(named("RECEIVE_EVENTS_ERROR"));
export const leakSensorPageReady = createAction<ById>(named("PAGE_READY"));
export const leakSensorSetCurrentDay = createAction<ById & { day: string }>(named("SET_CURRENT_DAY"));
export const leakSensorUnloadPage = createAction(named("UNLOAD_PAGE"));

export interface InsightsPeriod {
  /** In milliseconds. */
  startTs: number;
  endTs: number;
}
export const loadInsights = createAction<ById & InsightsPeriod>(named("LOAD_INSIGHTS"));
export const receiveInsights = createAction<ById & { data: Insights }>(named("RECEIVE_INSIGHTS"));
export const receiveInsightsError = createAction<ById>(named("RECEIVE_INSIGHTS_ERROR"));
export const deleteInsights = createAction<ById>(named("DELETE_INSIGHTS"));

interface Save {
  deviceId: string;
  /** Called once the duration is saved, or the user has given that up. */
  onEnd?: (isSaved: boolean) => void;
}

/** For how many minutes water may run before there is an alert. */
export const setHighWaterNotification = createAction<Save & { minDuration: number }>(
  named("SET_HIGH_WATER_NOTIFICATION"),
);
/** What the sensor holds once a save has ended, whether it worked or not. */
export const receiveHighWaterNotification = createAction<{ deviceId: string; minDuration?: number }>(
  named("RECEIVE_HIGH_WATER_NOTIFICATION"),
);
/** For how many hours water may drip before there is an alert. Nobody is asked about a save that nobody has asked for. */
export const setLowWaterNotification = createAction<
  Save & { lowLeakSuppressionDuration: number; isUnasked?: boolean }
>(named("SET_LOW_WATER_NOTIFICATION"));
export const receiveLowWaterNotification = createAction<{
  deviceId: string;
  lowLeakSuppressionDuration?: number;
  response?: unknown;
}>(named("RECEIVE_LOW_WATER_NOTIFICATION"));

export const handleLowFlowFeatureNotification = createAction(constants.HANDLE_LOW_FLOW_FEATURE_NOTIFICATION);
export const handleLowFlowFeatureOfflineNotification = createAction(
  constants.HANDLE_LOW_FLOW_FEATURE_OFFLINE_NOTIFICATION,
);
