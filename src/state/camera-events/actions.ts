import { createAction } from "@reduxjs/toolkit";
import type { DateTime } from "luxon";
import type { EventLogClass, ScrollRequest } from "./records";
import type { EventLogSelectors } from "./selectors";

interface ById {
  /** The product of the camera. */
  id: string;
}
interface OfClass {
  eventLogClass: EventLogClass;
}
export interface Stretch extends ById {
  from: DateTime;
  to: DateTime;
  /** Whether the oldest events come first. */
  isAscending: boolean;
}

const PREFIX = "corvel/event-log";

export const loadEvents = createAction<Stretch & OfClass>(`${PREFIX}/LOAD_EVENTS`);
/** Ends each load, whether it has worked or not. */
export const receivedEvents = createAction<
  Stretch & {
    /** The stretch holds more events than have come. */
    hasMore: boolean;
    /** When the last of those that have come began. */
    lastEventStart?: DateTime;
    error?: Error | null;
    /** The error says that nothing has happened. */
    isQuiet?: boolean;
    /** False replaces what is known. */
    mergeIn: boolean;
  }
>(`${PREFIX}/RECEIVED_EVENTS`);
/** The log reaches up to this moment from now on. */
export const updateTime = createAction<ById & OfClass & { currentTime: DateTime }>(`${PREFIX}/UPDATE_TIME`);

/** The user has scrolled to another day. */
export const changeEventsCurrentDay = createAction<ById & { day: string | null }>(
  `${PREFIX}/CHANGE_EVENTS_CURRENT_DAY`,
);
/** The user has picked a day. */
export const changeEventsSelectedDay = createAction<
  ById & OfClass & { day: string; selectors: EventLogSelectors }
>(`${PREFIX}/CHANGE_EVENTS_SELECTED_DAY`);

/** Reads the log afresh. `eventsRefreshed` follows in every case. */
export const refreshEvents = createAction<
  ById & {
    currentTime: DateTime;
    /** The key of the day that the user looks at, whose events are read first. Without it that is the picked one. */
    day?: string | null;
  }
>(`${PREFIX}/REFRESH_EVENTS`);
export const eventsRefreshed = createAction<ById>(`${PREFIX}/EVENTS_REFRESHED`);

export const scrollToIndex = createAction<ScrollRequest>(`${PREFIX}/SCROLL_TO_INDEX`);
export const resetScrollToIndex = createAction<ById>(`${PREFIX}/RESET_SCROLL_TO_INDEX`);
