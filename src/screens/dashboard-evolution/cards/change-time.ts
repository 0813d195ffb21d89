import type { DateTime } from "luxon";
import { getDeviceLocale } from "@/texts/locale";
import { defineMessages, type MessageDescriptor } from "@/texts/messages";

const messages = defineMessages({
  today: { id: "dashboard.motion-card.today", defaultMessage: "Today {time}" },
  yesterday: { id: "dashboard.motion-card.yesterday", defaultMessage: "Yesterday {time}" },
});

/** When something happened, as seen from a time of the home. */
export function describeChangeTime(at: number, now: DateTime): string | MessageDescriptor {
  const moment = now
    .set({})
    .plus(at - now.toMillis())
    .setLocale(getDeviceLocale());
  const values = { time: moment.toFormat("HH:mm") };
  if (moment.hasSame(now, "day")) return { ...messages.today, values };
  if (moment.hasSame(now.minus({ days: 1 }), "day")) return { ...messages.yesterday, values };
  return moment.toFormat("ccc HH:mm");
}
