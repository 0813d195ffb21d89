import { createContext } from "react";
import { dayAt } from "@/state/schedules/events";
import type { EditedWeek } from "@/state/schedules/variations";
import type { MessageDescriptor } from "@/texts/messages";

/** Whether the product follows the shown week. */
export const IsWeekFollowed = createContext(false);
/** Why the shown week can't be changed now, if so. */
export const WeekClosedReason = createContext<MessageDescriptor | undefined>(undefined);
/** Whether a row shows the event that holds now. */
export const IsInForce = createContext(false);

interface Moment {
  /** Its place in the week. */
  dayIndex: number;
  /** After midnight. */
  minutes: number;
}

/** The event that holds at a moment. In the early morning it is the last one of the day before. */
export function findEventInForce(week: EditedWeek, { dayIndex, minutes }: Moment) {
  const eventIndex = week[dayAt(dayIndex)].findLastIndex(({ start }) => start <= minutes);
  if (eventIndex >= 0) return { dayIndex, eventIndex };
  const yesterday = (dayIndex + 6) % 7;
  return { dayIndex: yesterday, eventIndex: week[dayAt(yesterday)].length - 1 };
}
