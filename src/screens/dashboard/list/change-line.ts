import { DateTime } from "luxon";
import { formatDayTime, formatShortWeekday, formatTime } from "@/texts/dates";
import { formatMessage } from "@/texts/format-message";
import { messages } from "@/texts/general";
import type { MessageDescriptor } from "@/texts/messages";

function formatWhen(time: DateTime, now: DateTime): string {
  if (time.hasSame(now, "day")) return `${formatMessage(messages.today)} ${formatTime(time)}`;
  // After that, a weekday alone could be any.
  const isLongAgo = time < now.startOf("day").minus({ days: 6 });
  return isLongAgo ? formatDayTime(time) : `${formatShortWeekday(time)} ${formatTime(time)}`;
}

/** When a device last changed, as in "Closed today 08:05" or "Last seen: Tue 21:40", by the home's time. */
export function formatChange(
  label: MessageDescriptor,
  separator: string,
  changed: number | undefined,
  now: DateTime,
): string {
  const text = formatMessage(label);
  if (!changed) return text;
  const time = DateTime.fromMillis(changed, { zone: now.zone });
  return text + separator + formatWhen(time, now);
}
