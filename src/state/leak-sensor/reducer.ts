import { createReducer } from "@reduxjs/toolkit";
import {
  type LoadedEvents,
  noEvents,
  receiveEventsErrorHandler,
  receiveEventsSuccessHandler,
} from "@/state/event-logs/event-pages";
import * as actions from "./actions";
import type { Insights } from "./insights";

/** What is known of a leak sensor besides its node. While insights are read, it is loading. */
export interface LeakSensorEntry extends LoadedEvents {
  /** Those of the period that was last read. */
  insights?: Insights;
  insightsPeriod?: actions.InsightsPeriod;
  /** What was asked for last. */
  wantedPeriod?: actions.InsightsPeriod;
  hasInsightsFailed: boolean;
  /** The log was read, or that has failed, at least once. */
  hasAnswer: boolean;
  /** The last read of the log has failed, and the user knows. */
  hasFailed: boolean;
  /** As "2024-07-01". */
  eventsCurrentDay?: string;
  isSavingHighWaterNotification: boolean;
  isSavingLowWaterNotification: boolean;
  /** As last saved, in minutes and in hours. */
  highWaterNotification?: number;
  lowLeakSuppressionDuration?: number;
}

export const LeakSensorRecord: LeakSensorEntry = {
  ...noEvents,
  hasMore: false,
  hasInsightsFailed: false,
  hasAnswer: false,
  hasFailed: false,
  isSavingHighWaterNotification: false,
  isSavingLowWaterNotification: false,
};

type LeakSensors = Record<string, LeakSensorEntry>;

/** The entry of a sensor. The first action makes it. */
function entryOf(sensors: LeakSensors, id: string): LeakSensorEntry {
  sensors[id] ??= { ...LeakSensorRecord };
  return sensors[id];
}

/** By the ids of the sensors. */
export const leakSensor = createReducer<LeakSensors>({}, (builder) => {
  builder
    .addCase(actions.leakSensorLoadSelectedDayEvents, (sensors, { payload }) => {
      entryOf(sensors, payload.id).hasLoaded = false;
    })
    .addCase(actions.leakSensorReceiveEvents, (sensors, action) => {
      const entry = entryOf(sensors, action.payload.id);
      receiveEventsSuccessHandler(sensors, action);
      Object.assign(entry, { hasAnswer: true, hasFailed: false });
    })
    .addCase(actions.leakSensorReceiveEventsError, (sensors, action) => {
      Object.assign(entryOf(sensors, action.payload.id), { hasAnswer: true, hasFailed: true });
      receiveEventsErrorHandler(sensors, action);
    })
    .addCase(actions.leakSensorPageReady, (sensors, { payload }) => {
      entryOf(sensors, payload.id).hasLoaded = true;
    })
    .addCase(actions.leakSensorSetCurrentDay, (sensors, { payload }) => {
      entryOf(sensors, payload.id).eventsCurrentDay = payload.day;
    })
    .addCase(actions.loadInsights, (sensors, { payload: { id, startTs, endTs } }) => {
      const wantedPeriod = { startTs, endTs };
      Object.assign(entryOf(sensors, id), { isLoading: true, hasInsightsFailed: false, wantedPeriod });
    })
    .addCase(actions.receiveInsights, (sensors, { payload: { id, data } }) => {
      const entry = entryOf(sensors, id);
      Object.assign(entry, { insights: data, insightsPeriod: entry.wantedPeriod, isLoading: false });
    })
    .addCase(actions.receiveInsightsError, (sensors, { payload }) => {
      Object.assign(entryOf(sensors, payload.id), { isLoading: false, hasInsightsFailed: true });
    })
    .addCase(actions.deleteInsights, (sensors, { payload }) => {
      delete sensors[payload.id];
    })
    .addCase(actions.setHighWaterNotification, (sensors, { payload }) => {
      entryOf(sensors, payload.deviceId).isSavingHighWaterNotification = true;
    })
    .addCase(actions.receiveHighWaterNotification, (sensors, { payload: { deviceId, minDuration } }) => {
      const saved = { highWaterNotification: minDuration, isSavingHighWaterNotification: false };
      Object.assign(entryOf(sensors, deviceId), saved);
    })
    .addCase(actions.setLowWaterNotification, (sensors, { payload }) => {
      entryOf(sensors, payload.deviceId).isSavingLowWaterNotification = true;
    })
    .addCase(actions.receiveLowWaterNotification, (sensors, { payload }) => {
      const { deviceId, lowLeakSuppressionDuration } = payload;
      const saved = { lowLeakSuppressionDuration, isSavingLowWaterNotification: false };
      Object.assign(entryOf(sensors, deviceId), saved);
    });
});
