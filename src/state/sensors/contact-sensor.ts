import { createSelector } from "@reduxjs/toolkit";
import type { StreamEvent } from "@/api/event-streams";
import { CLOSED, OPEN } from "@/nodes/sensors/contact-sensor";
import { now } from "@/phone/clock";
import { type EventsByDay, retrieveEvents } from "@/state/event-logs/event-pages";
import { sensorLogTypes } from "@/state/event-logs/event-types";
import { getAllEvents } from "@/state/event-logs/selectors";
import { productProp } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";

interface ById {
  id: string;
}

/** Whether the door or window is open, as `OPEN` or `CLOSED`. */
export const getStatusForContactSensor = productProp("status", CLOSED);
export const getStatusChangedForContactSensor = productProp("statusChanged", undefined);

const isContact = ({ type }: StreamEvent) => type === sensorLogTypes.OPENED || type === sensorLogTypes.CLOSED;

/** The last opening or closing that is known. */
export const getLastEvent = createSelector(
  [(state: RootState, { id }: ById) => retrieveEvents(state.eventLogs, id)],
  (events): StreamEvent | undefined =>
    Object.values(events)
      .filter(isContact)
      .sort((a, b) => b.timestamp - a.timestamp)[0],
);

/** Once that a door or window was open. */
export interface Opening extends StreamEvent {
  /** It still is. */
  isOngoing?: boolean;
}

/** Joins each closing with the opening before it. One without the other on the same day keeps what it has. */
function toOpenings(events: readonly StreamEvent[], current: StreamEvent | undefined): Opening[] {
  const openings: Opening[] = [];
  let closing: StreamEvent | undefined;
  for (const event of events.filter(isContact)) {
    if (event.type === sensorLogTypes.CLOSED) {
      closing = event;
      continue;
    }
    openings.push({ ...event, end: closing?.end, isOngoing: event === current });
    closing = undefined;
  }
  return openings;
}

/** When it was open on each day, newest first. */
export const getOpenings = createSelector(
  [getAllEvents, getLastEvent, getStatusForContactSensor],
  (days, last, status): EventsByDay<Opening> => {
    const current = status === OPEN && last?.type === sensorLogTypes.OPENED ? last : undefined;
    return new Map([...days].map(([day, events]) => [day, toOpenings(events, current)]));
  },
);

const ALL_DAY = 24 * 3_600_000;

/** Whether a door or window that is open now has been so for a day or longer. */
export function getIsOpenAllDay(state: RootState, props: ById): boolean {
  const { start = now(), end } = getLastEvent(state, props) ?? {};
  return getStatusForContactSensor(state, props) === OPEN && start === end && now() - start >= ALL_DAY;
}
