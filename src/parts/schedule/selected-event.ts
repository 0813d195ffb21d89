import { useState } from "react";
import { dayAt } from "@/state/schedules/events";
import type { EditedEvent, EditedWeek } from "@/state/schedules/variations";
import type { RenderProps } from "./edit";

interface Selection {
  eventIndex: number;
  /** Its start, by which it is found again. Not set right after the user has moved the event. */
  start?: number;
}

/** Finds the event again after its day has changed in the home. Nothing once it is gone. */
function follow(events: readonly EditedEvent[], selection: Selection): Selection | undefined {
  const { eventIndex, start } = selection;
  const event = events[eventIndex];
  if (start === undefined) return event && { eventIndex, start: event.start };
  if (event?.start === start) return selection;
  const place = events.findIndex((other) => other.start === start);
  return place < 0 ? undefined : { eventIndex: place, start };
}

/** The event with that place in the day and what follows it, be it on the next day. */
function findEvents(
  schedule: EditedWeek,
  dayIndex: number,
  eventIndex: number | undefined,
): Pick<RenderProps, "current" | "next"> {
  const [day, nextDay] = [dayAt(dayIndex), dayAt(dayIndex + 1)];
  const event = eventIndex === undefined ? undefined : schedule[day][eventIndex];
  if (eventIndex === undefined || !event) return {};
  const following = schedule[day][eventIndex + 1];
  return {
    current: { event, eventIndex, day },
    next: following
      ? { event: following, eventIndex: eventIndex + 1, day }
      : { event: schedule[nextDay][0], eventIndex: 0, day: nextDay },
  };
}

/** The event whose dialog is open, whatever the home does to its day meanwhile. */
export function useSelectedEvent(schedule: EditedWeek, selectedDayIndex: number) {
  const [selection, setSelection] = useState<Selection>();
  const followed = selection && follow(schedule[dayAt(selectedDayIndex)], selection);
  if (followed !== selection) setSelection(followed);

  const selectedEventIndex = followed?.eventIndex;
  const renderProps: RenderProps = {
    selectedEventIndex,
    selectedDayIndex,
    ...findEvents(schedule, selectedDayIndex, selectedEventIndex),
  };
  return {
    renderProps,
    /** Also for the selected event once the user has moved it. */
    selectEvent: (eventIndex: number) => setSelection({ eventIndex }),
    clearSelection: () => setSelection(undefined),
  };
}
