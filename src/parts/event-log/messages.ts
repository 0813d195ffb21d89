import { defineMessages } from "@/texts/messages";

/** What logs say. The events of sensors stand under the names that the platform has for them. */
export const logMessages = defineMessages({
  noEvents: { id: "sensor-logs.no-events", defaultMessage: "No events" },
  loadFailed: {
    id: "sensor-logs.load-failed",
    defaultMessage: "We couldn't load these events. Pull the page down to try again.",
  },
  eventsCount: {
    id: "sensor-logs.events-count",
    defaultMessage: "{eventsCount, plural, =0 {No events} one {# event} other {# events}}",
  },
  a11yEventsCount: {
    id: "sensor-logs.events-count-a11y",
    defaultMessage: "{eventsCount, plural, =0 {No events} one {# event} other {# events}} on {date}",
  },
  voiceoverCollapsed: { id: "sensor-logs.voiceover-collapsed", defaultMessage: "The days are hidden" },
  voiceoverHeaderDay: {
    id: "sensor-logs.voiceover-header-day",
    defaultMessage: "{events, plural, =0 {No events} one {# event} other {# events}}",
  },
  backToLatest: { id: "sensor-logs.back-to-latest", defaultMessage: "Back to the latest events" },
  installed: { id: "sensor-logs.installed", defaultMessage: "Installed" },
  currentStatus: { id: "sensor-logs.current-status", defaultMessage: "Current status:" },
  eventStatusOpen: { id: "sensor-logs.event-status-open", defaultMessage: "Still going on" },
  incorrectSound: { id: "sensor-logs.incorrect-sound", defaultMessage: "Reported as a wrong sound" },
  playHint: { id: "sensor-logs.play-hint", defaultMessage: "Double tap to play the sound" },
  pauseHint: { id: "sensor-logs.pause-hint", defaultMessage: "Double tap to pause the sound" },
  alexaGuard: { id: "sensor-logs.alexa-guard", defaultMessage: "Heard by your voice assistant" },

  Closed: { id: "sensor-logs.type.closed", defaultMessage: "Closed" },
  Opened: { id: "sensor-logs.type.opened", defaultMessage: "Opened" },
  Motion: { id: "sensor-logs.type.motion", defaultMessage: "Motion" },
  MOTION_PET: { id: "sensor-logs.type.motion-pet", defaultMessage: "Motion" },
  LEAK_DETECTED: { id: "sensor-logs.type.leak-detected", defaultMessage: "Steady drip" },
  FLOW_DETECTED: { id: "sensor-logs.type.flow-detected", defaultMessage: "Constant flow" },
  LEAK_FIXED: { id: "sensor-logs.type.leak-fixed", defaultMessage: "Leak marked as fixed" },
  HIGH_LEAK_FIXED: {
    id: "sensor-logs.type.high-leak-fixed",
    defaultMessage: "Constant flow marked as fixed",
  },
  LOW_LEAK_FIXED: { id: "sensor-logs.type.low-leak-fixed", defaultMessage: "Steady drip marked as fixed" },
  USER_INTENDED_USAGE: {
    id: "sensor-logs.type.user-intended-usage",
    defaultMessage: "Water was used on purpose",
  },
  NODE_LOW_BATTERY: { id: "sensor-logs.type.low-battery", defaultMessage: "Battery low" },
  Sound: { id: "sensor-logs.type.sound", defaultMessage: "Sound" },
  Mute: { id: "sensor-logs.type.mute", defaultMessage: "Listening switched off" },
  Unmute: { id: "sensor-logs.type.unmute", defaultMessage: "Listening switched on" },

  DOG_BARK: { id: "sensor-logs.sound.dog-bark", defaultMessage: "Dog barking" },
  GLASS_BREAK: { id: "sensor-logs.sound.glass-break", defaultMessage: "Breaking glass" },
  SMOKE_CO: { id: "sensor-logs.sound.smoke-co", defaultMessage: "Smoke or CO alarm" },
  SOMETHING_ELSE: { id: "sensor-logs.sound.something-else", defaultMessage: "Another sound" },
});

export const intervalMessages = defineMessages({
  milliseconds: { id: "sensor-logs.duration-miliseconds", defaultMessage: "less than a second" },
  minutes: { id: "sensor-logs.duration-minutes", defaultMessage: "{minutes}m {seconds}s" },
  hours: {
    id: "sensor-logs.duration-hours",
    defaultMessage: "{hours, plural, one {more than an hour} other {more than # hours}}",
  },
  a11yMinutes: {
    id: "sensor-logs.duration-minutes-a11y",
    defaultMessage:
      "{minutes, plural, one {# minute} other {# minutes}} and {seconds, plural, one {# second} other {# seconds}}",
  },
  a11ySeconds: {
    id: "sensor-logs.duration-seconds-a11y",
    defaultMessage: "{seconds, plural, one {# second} other {# seconds}}",
  },
});
