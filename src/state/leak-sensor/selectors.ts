import { createSelector } from "@reduxjs/toolkit";
import maxBy from "lodash/maxBy";
import { isLeaking } from "@/nodes/sensors/leak-sensor";
import { LEAK_STATUS_HIGH, LEAK_STATUS_LOW, LEAK_STATUS_NONE } from "@/nodes/sensors/leak-statuses";
import type { Node } from "@/nodes/types";
import { type EventsByDay, groupByDay, retrieveEvents } from "@/state/event-logs/event-pages";
import { getHomeZone, getTodayAsString } from "@/state/hub/selectors";
import { productProp } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { LeakSensorRecord } from "./reducer";

interface ById {
  id: string;
}

/** What the node of a sensor tells of the water. */
export const status = ({ featureAttributes }: Node) => isLeaking(featureAttributes);

export const getStatus = productProp("leaking", LEAK_STATUS_NONE);
export const getLeakStatus = getStatus;

/** Whether water leaks, and the user has said nothing to that. */
export const getIsLeakAlertActive = (state: RootState, props: ById) =>
  [LEAK_STATUS_LOW, LEAK_STATUS_HIGH].includes(getStatus(state, props));

export const getEntry = (state: RootState, { id }: ById) => state.leakSensor[id] ?? LeakSensorRecord;

/** When the sensor has last told of the water, in milliseconds. */
export const getSyncTime = (state: RootState, props: ById) => getEntry(state, props).insights?.syncTime;

const getEvents = (state: RootState, { id }: ById) => retrieveEvents(state.leakSensor, id);

/** The events of each day, newest first. */
export const getAllEvents = createSelector(
  [getEvents, getTodayAsString, getHomeZone],
  (events, today, zone): EventsByDay => groupByDay(events, { today, zone }),
);

/** Whether the log has never been read. */
export const getIsLoading = (state: RootState, props: ById) => !getEntry(state, props).hasAnswer;
/** Whether its last read has failed. */
export const getHasLoadFailed = (state: RootState, props: ById) => getEntry(state, props).hasFailed;

/** The newest event of all; empty text for a log without any. */
export const getLatestEventId = createSelector(
  [getEvents],
  (events) => maxBy(Object.values(events), "timestamp")?.id ?? "",
);
