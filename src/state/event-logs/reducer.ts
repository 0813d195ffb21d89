import { createReducer } from "@reduxjs/toolkit";
import { deleteQuentaEventComplete, flagQuentaMediaComplete } from "@/state/audio-hub/actions";
import { eventLogActions, quentaLog } from "./actions";
import {
  forgetRemovedEvents,
  type LoadedEvents,
  noEvents,
  receiveEventsErrorHandler,
  receiveEventsSuccessHandler,
} from "./event-pages";

export interface EventLog extends LoadedEvents {
  /** A page shows it. */
  isOpen: boolean;
  /** Back to which day events are read, as "2024-07-01". Empty for today. */
  selectedDay: string;
  /** The day that the user looks at. Empty for today. */
  eventsCurrentDay: string;
  /** The read for the selected day has ended, whether it worked or not. */
  hasLoadedDayData: boolean;
  /** The day of the last read that has worked. Empty before the first one. */
  readOn: string;
  /** The last read has failed, and the user knows. */
  hasFailed: boolean;
}

export const eventLogState = (overrides: Partial<EventLog> = {}): EventLog => ({
  ...noEvents,
  isOpen: false,
  selectedDay: "",
  eventsCurrentDay: "",
  hasLoadedDayData: false,
  readOn: "",
  hasFailed: false,
  ...overrides,
});

type EventLogs = Record<string, EventLog>;

/** The log of a device. The first action makes it. */
function logOf(logs: EventLogs, { id }: { id: string }): EventLog {
  logs[id] ??= eventLogState();
  return logs[id];
}

/** The sound with a recording. */
const findSound = (logs: EventLogs, { id, mediaId }: { id: string; mediaId: string }) =>
  Object.values(logs[id]?.events ?? {}).find(({ media }) => media === mediaId);

/** The logs of all kinds of sensors, by the ids of the devices. */
export const eventLogs = createReducer<EventLogs>({}, (builder) => {
  for (const actions of eventLogActions) {
    builder
      .addCase(actions.loadPage, (logs, { payload }) => {
        logOf(logs, payload).isOpen = true;
      })
      .addCase(actions.unloadPage, (logs, { payload }) => {
        logOf(logs, payload).isOpen = false;
      })
      .addCase(actions.changeSelectedDay, (logs, { payload }) => {
        const log = logOf(logs, payload);
        log.selectedDay = payload.day;
        log.hasLoadedDayData = false;
      })
      .addCase(actions.changeEventsCurrentDay, (logs, { payload }) => {
        logOf(logs, payload).eventsCurrentDay = payload.day;
      })
      .addCase(actions.pageReady, (logs, { payload }) => {
        logOf(logs, payload).hasLoaded = true;
      })
      .addCase(actions.receiveEvents, (logs, action) => {
        const log = logOf(logs, action.payload);
        // People can remove sounds, on this phone or on another one.
        if (actions === quentaLog) forgetRemovedEvents(log, action.payload);
        receiveEventsSuccessHandler(logs, action);
        log.readOn = action.payload.readOn;
        log.hasFailed = false;
        // Another day may have been picked since.
        if ((action.payload.day ?? log.selectedDay) === log.selectedDay) log.hasLoadedDayData = true;
      })
      .addCase(actions.receiveEventsError, (logs, action) => {
        receiveEventsErrorHandler(logs, action);
        const log = logOf(logs, action.payload);
        log.hasFailed = true;
        log.hasLoadedDayData = true;
      });
  }
  builder
    .addCase(flagQuentaMediaComplete, (logs, { payload }) => {
      const sound = findSound(logs, payload);
      if (sound) sound.flagged = true;
    })
    .addCase(deleteQuentaEventComplete, (logs, { payload }) => {
      const sound = findSound(logs, payload);
      if (sound) delete logs[payload.id]?.events[sound.id];
    });
});
