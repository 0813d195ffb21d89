import { createSelector } from "@reduxjs/toolkit";
import { getHomeZone, getTodayAsString } from "@/state/hub/selectors";
import type { RootState } from "@/state/root-reducer";
import { dayOfKey, daysBefore, defaultEventDays, midDayTimestamp } from "./days";
import {
  type EventsByDay,
  groupByDay,
  retrieveEvents,
  retrieveHasLoadedEvents,
  retrieveHasMoreEvents,
} from "./event-pages";

// What is known of the events of a device. The logs of all kinds of sensors read the same way.

interface ById {
  id: string;
}

const getLog = (state: RootState, { id }: ById) => state.eventLogs[id];
const getEvents = (state: RootState, { id }: ById) => retrieveEvents(state.eventLogs, id);

/** Whether a page shows the log. */
export const getIsOpen = (state: RootState, props: ById) => getLog(state, props)?.isOpen ?? false;
/** The day of the last read; nothing for a log that was never read. */
const getReadOn = (state: RootState, props: ById) => getLog(state, props)?.readOn || undefined;
/** Whether there may be events that were never read: older ones, or those of the days since the last read. */
export const getHasMoreEvents = (state: RootState, props: ById) =>
  retrieveHasMoreEvents(state.eventLogs, props.id) ||
  (getReadOn(state, props) ?? "") < getTodayAsString(state);
export const getHasLoadedEvents = (state: RootState, { id }: ById) =>
  retrieveHasLoadedEvents(state.eventLogs, id);
/** Whether the last read has failed. */
export const getHasLoadFailed = (state: RootState, props: ById) => getLog(state, props)?.hasFailed ?? false;

/**
 * The events of each day, newest first. It has only days that were read. As long as there may be older events, the day of
 * the oldest one may lack some, and the days before it were never read.
 */
export const getAllEvents = createSelector(
  [
    getEvents,
    (state: RootState, { id }: ById) => retrieveHasMoreEvents(state.eventLogs, id),
    getReadOn,
    getTodayAsString,
    getHomeZone,
  ],
  (events, hasOlder, readOn = "", today, zone): EventsByDay => {
    const days = [...groupByDay(events, { today, zone })];
    const oldest = days.findLast(([, { length }]) => length > 0)?.[0] ?? readOn;
    return new Map(days.filter(([day]) => day <= readOn && !(hasOlder && day <= oldest)));
  },
);

/** The days that a log can show, today first. */
const getLogDays = createSelector([getTodayAsString, getHomeZone], (today, zone) =>
  daysBefore(defaultEventDays - 1, dayOfKey(today, zone)),
);
/** What was picked a while ago may have fallen out of the log. */
const ifInReach = (state: RootState, day = "") => (getLogDays(state).includes(day) ? day : "");

/** Back to which day events are wanted; empty for today. */
export const getSelectedDay = (state: RootState, props: ById) =>
  ifInReach(state, getLog(state, props)?.selectedDay);

/** Whether the events of that day are known, or could not be read. */
export const getHasDayDataLoaded = (state: RootState, props: ById) =>
  (getLog(state, props)?.hasLoadedDayData ?? false) ||
  getAllEvents(state, props).has(getSelectedDay(state, props) || getTodayAsString(state));

/** The middle of the day that the user looks at, by the home's time. */
export const getEventsCurrentDayAsMoment = createSelector(
  [
    (state: RootState, props: ById) =>
      ifInReach(state, getLog(state, props)?.eventsCurrentDay) || getTodayAsString(state),
    getHomeZone,
  ],
  (day, zone) => midDayTimestamp(dayOfKey(day, zone)),
);
