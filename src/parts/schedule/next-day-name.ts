import { dayNameAt } from "@/state/schedules/events";
import { formatMessage } from "@/texts/format-message";

/** A short name of the day with that place in the week; empty text for none. */
export const nextDayName = (index: number | undefined) =>
  index === undefined ? "" : formatMessage(dayNameAt(index)).slice(0, 3);
