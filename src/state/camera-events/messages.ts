import { defineMessages } from "@/texts/messages";

/** What cameras notice, what becomes of it, and what can be done with it. */
export const messages = defineMessages({
  title: { id: "screen-title.corvel-camera", defaultMessage: "Corvel Camera" },
  MOTION_ALL: { id: "camera.timeline.events.motion", defaultMessage: "Motion" },
  AUDIO_ALL: { id: "camera.timeline.events.audio", defaultMessage: "Sound" },
  MOTION_SMART: { id: "camera.timeline.events.smart.motion", defaultMessage: "Person" },
  unknownEvent: { id: "camera.timeline.events.unknown", defaultMessage: "Unknown event type: {eventType}" },
  noEventsForDay: {
    id: "camera.timeline.no-events-for-day",
    defaultMessage: "Your camera didn't notice anything on that day.",
  },
  notLoaded: { id: "camera.timeline.not-loaded", defaultMessage: "Not loaded. Pull down to try again." },

  eventInProgressEventLogSubtitleLong: {
    id: "camera.timeline.event.inprogress.long",
    defaultMessage: "Recording in progress",
  },
  eventInProgressEventLogSubtitle: {
    id: "camera.timeline.event.inprogress",
    defaultMessage: "Recording...",
  },
  eventIsPlayingEventLogSubtitle: { id: "camera.timeline.event.isplaying", defaultMessage: "Playing" },
  eventIsPausedEventLogSubtitle: { id: "camera.timeline.event.ispaused", defaultMessage: "Paused" },
  downloading: { id: "camera.timeline.event.downloading", defaultMessage: "Downloading" },
  a11yEventDescription: {
    id: "camera.timeline.event.a11y-description",
    defaultMessage: "{type}. {day}, {time}. {duration}",
  },
  a11yEventPlaybackHint: {
    id: "camera.timeline.event.a11y-playback-hint",
    defaultMessage: "Double tap to play the recording",
  },

  picture: { id: "camera.timeline.event.picture", defaultMessage: "Picture of the event" },
  enlargeHint: { id: "camera.timeline.event.enlarge-hint", defaultMessage: "Double tap to enlarge" },

  eventContextMenuDownload: {
    id: "camera.timeline.event.contextmenu-download",
    defaultMessage: "Download",
  },
  eventContextMenuDelete: { id: "camera.timeline.event.contextmenu-delete", defaultMessage: "Delete" },
  deleteEventPromptTitle: {
    id: "camera.timeline.event.delete-prompt.title",
    defaultMessage: "Delete Event",
  },
  deleteEventPromptBody: {
    id: "camera.timeline.event.delete-prompt.body",
    defaultMessage: "Are you sure you want to permanently delete this event and its recording?",
  },
  deleteEventPromptConfirm: {
    id: "camera.timeline.events.delete-prompt.confirm",
    defaultMessage: "Delete",
  },
  deleteEventPromptCancel: { id: "camera.timeline.events.delete-prompt.cancel", defaultMessage: "Cancel" },
  deleteEventError: {
    id: "camera.timeline.events.delete-error",
    defaultMessage: "There was a problem deleting the event, please try again later",
  },
  deleteEventSuccess: { id: "camera.timeline.events.delete-success", defaultMessage: "Event deleted" },

  searchPlaceholder: { id: "timezone-picker.search-bar.placeholder", defaultMessage: "Search" },
  editTimezoneTitle: { id: "timezone-picker.title", defaultMessage: "Edit time zone" },
  monitoringSchedule: { id: "corvel-camera.monitoring-schedule", defaultMessage: "Monitoring schedule" },
  notificationSchedule: {
    id: "corvel-camera.notification-schedule",
    defaultMessage: "Notifications schedule",
  },
  cameraMonitoring: { id: "corvel-camera.camera-monitoring", defaultMessage: "Camera monitoring" },

  noActivity: { id: "corvel-camera.no-activity", defaultMessage: "No Activity" },
  noMotion: { id: "corvel-camera.no-motion", defaultMessage: "No Motion" },
  motion: { id: "corvel-camera.motion", defaultMessage: "Motion" },
  active: { id: "corvel-camera.active", defaultMessage: "Active" },
  open: { id: "corvel-camera.open", defaultMessage: "Open" },
  closed: { id: "corvel-camera.closed", defaultMessage: "Closed" },
  offline: { id: "corvel-camera.offline", defaultMessage: "Offline" },
  privacy: { id: "corvel-camera.privacy", defaultMessage: "Privacy" },
  off: { id: "corvel-camera.off", defaultMessage: "Off" },
});

export const renameMessages = defineMessages({
  renameEventTitle: { id: "camera.timeline.event.rename.title", defaultMessage: "Rename event" },
  renameEventBody: {
    id: "camera.timeline.event.rename.body",
    defaultMessage: "What do you want to call this event?",
  },
  renameEventLabel: { id: "camera.timeline.event.rename.label", defaultMessage: "Name" },
  renameEventSuccess: { id: "camera.timeline.events.rename-success", defaultMessage: "Event renamed" },
  renameEventError: {
    id: "camera.timeline.events.rename-error",
    defaultMessage: "We couldn't rename this event. Please try again.",
  },
});
