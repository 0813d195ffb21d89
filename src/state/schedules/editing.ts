import {
  type Day,
  type EditedEvent,
  type EditedWeek,
  MINIMUM_EVENT_DURATION,
  MINIMUM_EVENTS_PER_DAY,
  MINUTES_IN_DAY,
} from "./variations";

type Events = readonly EditedEvent[];

/**
 * Moves one event of a day to a start, as far as the others leave room for it before and after. Those that are too
 * close give way; the order stays.
 */
export function adjustEventStart(events: Events, index: number, wanted: number): Events {
  const earliest = index * MINIMUM_EVENT_DURATION;
  const latest = MINUTES_IN_DAY - (events.length - index) * MINIMUM_EVENT_DURATION;
  const placed = Math.max(earliest, Math.min(latest, wanted));
  return events.map((event, place) => {
    const nearest = placed + (place - index) * MINIMUM_EVENT_DURATION;
    if (place === index) return { ...event, start: placed };
    const start = place < index ? Math.min(event.start, nearest) : Math.max(event.start, nearest);
    return { ...event, start };
  });
}

export type ScheduleEdit =
  | { type: "ADD_EVENT"; day: Day; newEvent: EditedEvent; maxEvents: number }
  | { type: "COPY_DAY"; copyFrom: Day; copyTo: readonly Day[] }
  | { type: "DELETE_EVENT"; day: Day; eventIndex: number }
  | { type: "RESET_SCHEDULE_DAY"; day: Day; dayEvents: Events }
  | { type: "UPDATE_EVENT_START"; day: Day; eventIndex: number; newStartTime: number }
  | { type: "UPDATE_EVENT_VALUE"; day: Day; eventIndex: number; newValue: EditedEvent["value"] };

function addEvent(events: Events, newEvent: EditedEvent, maxEvents: number): Events {
  if (events.length >= maxEvents) return events;
  const following = events.findIndex(({ start }) => start >= newEvent.start);
  const index = following < 0 ? events.length : following;
  return adjustEventStart(events.toSpliced(index, 0, newEvent), index, newEvent.start);
}

/** The days that an edit changes. Nothing changes for an event that isn't there. */
export function editDays(schedule: EditedWeek, edit: ScheduleEdit): Partial<EditedWeek> {
  if (edit.type === "COPY_DAY") {
    const others = edit.copyTo.filter((day) => day !== edit.copyFrom);
    return Object.fromEntries(others.map((day) => [day, [...schedule[edit.copyFrom]]]));
  }
  const events = schedule[edit.day];
  const changed = editDay(events, edit);
  return changed === events ? {} : { [edit.day]: changed };
}

function editDay(events: Events, edit: Exclude<ScheduleEdit, { type: "COPY_DAY" }>): Events {
  if ("eventIndex" in edit && !events[edit.eventIndex]) return events;
  switch (edit.type) {
    case "ADD_EVENT":
      return addEvent(events, edit.newEvent, edit.maxEvents);
    case "DELETE_EVENT":
      return events.length > MINIMUM_EVENTS_PER_DAY ? events.toSpliced(edit.eventIndex, 1) : events;
    case "RESET_SCHEDULE_DAY":
      return [...edit.dayEvents];
    case "UPDATE_EVENT_START":
      return adjustEventStart(events, edit.eventIndex, edit.newStartTime);
    case "UPDATE_EVENT_VALUE":
      return events.map((event, index) =>
        index === edit.eventIndex ? ({ ...event, value: edit.newValue } as EditedEvent) : event,
      );
  }
}
