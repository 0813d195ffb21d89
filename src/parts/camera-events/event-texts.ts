import type { DateTime } from "luxon";
import { messages } from "@/state/camera-events/messages";
import type { CameraEvent } from "@/state/cameras/records";
import type { MessageDescriptor } from "@/texts/messages";

const typeMessages: Partial<Record<string, MessageDescriptor>> = {
  MOTION_ALL: messages.MOTION_ALL,
  AUDIO_ALL: messages.AUDIO_ALL,
  MOTION_SMART: messages.MOTION_SMART,
};

/** What stands for a kind of event that this version doesn't know. */
export const unknownEventMessage = (eventType = ""): MessageDescriptor => ({
  ...messages.unknownEvent,
  values: { eventType },
});
export const typeOf = ({ eventType }: Pick<CameraEvent, "eventType">) => typeMessages[eventType];
/** The user's own name for an event, else what it was. */
export const titleOf = (event: Pick<CameraEvent, "eventType" | "name">): MessageDescriptor | string =>
  event.name || (typeOf(event) ?? unknownEventMessage(event.eventType));

/** As "1m 5s". There is no larger unit than minutes. */
export function formatLength(start: DateTime, end: DateTime): string {
  const length = Math.round((end.toMillis() - start.toMillis()) / 1000);
  const minutes = Math.floor(length / 60);
  return minutes > 0 ? `${minutes}m ${length % 60}s` : `${length}s`;
}
