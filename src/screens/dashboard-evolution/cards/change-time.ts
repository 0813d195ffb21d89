import type { DateTime } from "luxon";
import { formatShortWeekday, formatTime } from "@/texts/dates";
import { defineMessages, type MessageDescriptor } from "@/texts/messages";

const messages = defineMessages({
  today: { id: "dashboard.motion-card.today", defaultMessage: "Today {time}" },
  yesterday: { id: "dashboard.motion-card.yesterday", defaultMessage: "Yesterday {time}" },
});

/** When something happened, as seen from a time of the home. */
export function describeChangeTime(at: number, now: DateTime): string | MessageDescriptor {
  const moment = now.set({}).plus(at - now.toMillis());
  const values = { time: formatTime(moment) };
  if (moment.hasSame(now, "day")) return { ...messages.today, values };
  if (moment.hasSame(now.minus({ days: 1 }), "day")) return { ...messages.yesterday, values };
  return `${formatShortWeekday(moment)} ${formatTime(moment)}`;
}
