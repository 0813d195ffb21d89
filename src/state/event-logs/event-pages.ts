import keyBy from "lodash/keyBy";
import pickBy from "lodash/pickBy";
import { DateTime } from "luxon";
import type { StreamEvent } from "@/api/event-streams";
import { dayKeyOf, dayOfKey, daysBefore, defaultEventDays } from "./days";

// How any slice with the events of devices keeps and reads them, by the ids of the devices.

export interface LoadedEvents {
  /** By their ids. From the oldest to the newest one, none is missing. */
  events: Record<string, StreamEvent>;
  /** A read has ended, whether it worked or not. */
  hasLoaded: boolean;
  /** There may be older ones that were never read. */
  hasMore: boolean;
  isLoading: boolean;
}
export const noEvents: LoadedEvents = { events: {}, hasLoaded: false, hasMore: true, isLoading: false };

type Logs = Record<string, LoadedEvents>;
type Listed = Partial<Logs>;

/** What a read has brought that went back from the present. */
export interface EventPage {
  /** Of the device. */
  id: string;
  data?: readonly StreamEvent[];
  /** How many events were asked for. */
  batchSize: number;
  /** In milliseconds. What is older is no longer kept. */
  limit?: number;
}

export function receiveEventsSuccessHandler(logs: Logs, { payload }: { payload: EventPage }): void {
  const { id, data = [], batchSize, limit = 0 } = payload;
  logs[id] ??= { ...noEvents };
  const log = logs[id];
  const isRecent = ({ timestamp }: StreamEvent) => timestamp >= limit;
  const received = data.filter(isRecent);
  const known = Object.values(log.events).filter(isRecent);
  const hasMore = data.length > 0 && data.length >= batchSize && received.length === data.length;

  const oldest = Math.min(...received.map(({ timestamp }) => timestamp));
  const isOlder = ({ timestamp }: StreamEvent) => timestamp < oldest;
  // Whatever lies between what was known and a page that ends after it was never read.
  const isApart = hasMore && known.every(isOlder);
  const reachesFurther = !isApart && known.some(isOlder);
  log.events = keyBy(isApart ? received : [...known, ...received], "id");
  log.hasMore = hasMore && !(reachesFurther && !log.hasMore);
  log.hasLoaded = true;
}

/** Takes the events out of a log that a read would have brought if they were still there. */
export function forgetRemovedEvents(log: LoadedEvents, { data = [], batchSize, limit = 0 }: EventPage): void {
  const isFull = data.length > 0 && data.length >= batchSize;
  const readBackTo = isFull ? Math.min(...data.map(({ timestamp }) => timestamp)) : limit;
  const ids = new Set(data.map(({ id }) => id));
  log.events = pickBy(log.events, ({ id, timestamp }) => ids.has(id) || timestamp < readBackTo);
}

export function receiveEventsErrorHandler(logs: Logs, { payload }: { payload: { id: string } }): void {
  logs[payload.id] = { ...(logs[payload.id] ?? noEvents), hasLoaded: true, isLoading: false };
}

const NONE: LoadedEvents["events"] = {};
export const retrieveEvents = (logs: Listed, id: string) => logs[id]?.events ?? NONE;
export const retrieveHasMoreEvents = (logs: Listed, id: string) => logs[id]?.hasMore ?? true;
export const retrieveHasLoadedEvents = (logs: Listed, id: string) => logs[id]?.hasLoaded ?? false;

/** The events of each day, newest first. */
export type EventsByDay<Event = StreamEvent> = ReadonlyMap<string, readonly Event[]>;

interface Grouping {
  /** As the home counts it. */
  today: string;
  zone: string;
  /** Leaves the latest days out on which nothing has happened. */
  skipLeadingEmptyDays?: boolean;
  /** The time that counts. */
  timeKey?: "timestamp" | "start" | "end";
}

/** Sorts events into the days of the last week, today first, and into earlier ones if there are any. */
export function groupByDay(events: LoadedEvents["events"], grouping: Grouping): EventsByDay {
  const { today, zone, skipLeadingEmptyDays = false, timeKey = "timestamp" } = grouping;
  const timeOf = (event: StreamEvent) => event[timeKey] ?? event.timestamp;
  const days = new Map<string, StreamEvent[]>();
  const starts = daysBefore(defaultEventDays - 1, dayOfKey(today, zone)).map((day) => {
    days.set(day, []);
    return [day, dayOfKey(day, zone).toMillis()] as const;
  });
  const sorted = Object.values(events).toSorted((a, b) => timeOf(b) - timeOf(a));
  for (const event of sorted) {
    const time = timeOf(event);
    // To work a day out takes long, and a log holds hundreds of events.
    const [day = dayKeyOf(DateTime.fromMillis(time, { zone }))] =
      starts.find(([, start]) => time >= start) ?? [];
    const others = days.get(day);
    if (others) others.push(event);
    else days.set(day, [event]);
  }
  if (!skipLeadingEmptyDays) return days;
  const entries = [...days];
  return new Map(entries.slice(entries.findIndex(([, events]) => events.length > 0) >>> 0));
}

export const retrieveFormattedEvents = (logs: Listed, id: string, grouping: Grouping) =>
  groupByDay(retrieveEvents(logs, id), grouping);
