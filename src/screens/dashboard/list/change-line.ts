import { DateTime } from "luxon";
import { formatShortWeekday, formatTime } from "@/texts/dates";
import { formatMessage } from "@/texts/format-message";
import { messages } from "@/texts/general";
import type { MessageDescriptor } from "@/texts/messages";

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
  const when = time.hasSame(now, "day")
    ? `${formatMessage(messages.today)} ${formatTime(time)}`
    : `${formatShortWeekday(time)} ${formatTime(time)}`;
  return text + separator + when;
}
