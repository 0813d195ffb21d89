import { defineMessages } from "@/texts/messages";

/** What a camera has noticed, what becomes of it, and what can be done with it. */
export const messages = defineMessages({
  MOTION_ALL: { id: "camera.timeline.events.motion", defaultMessage: "Motion" },
  AUDIO_ALL: { id: "camera.timeline.events.audio", defaultMessage: "Sound" },
  MOTION_SMART: { id: "camera.timeline.events.smart.motion", defaultMessage: "Person" },

  noEventsForDay: {
    id: "camera.timeline.no-events-for-day",
    defaultMessage: "Your camera didn't notice anything on that day.",
  },
  deleteEventSuccess: { id: "camera.timeline.events.delete-success", defaultMessage: "Event deleted" },
  renameEventSuccess: { id: "camera.timeline.events.rename-success", defaultMessage: "Event renamed" },
  renameEventError: {
    id: "camera.timeline.events.rename-error",
    defaultMessage: "We couldn't rename this event. Please try again.",
  },
});
