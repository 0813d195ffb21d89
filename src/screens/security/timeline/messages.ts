import { defineMessages } from "@/texts/messages";

export const timelineMessages = defineMessages({
  empty: { id: "security-timeline.empty", defaultMessage: "Nothing has happened yet." },
  emptyFiltered: {
    id: "security-timeline.empty-filtered",
    defaultMessage: "Nothing of this kind has happened.",
  },
  notLoaded: {
    id: "security-timeline.not-loaded",
    defaultMessage: "The timeline couldn't be read.",
  },
  alarm: { id: "security-timeline.alarm", defaultMessage: "Alarm" },
  sosAlarm: { id: "security-timeline.sos-alarm", defaultMessage: "SOS alarm" },
  ongoing: { id: "security-timeline.ongoing", defaultMessage: "Going on now" },
  lasted: {
    id: "security-timeline.lasted",
    defaultMessage: "Lasted {minutes, plural, =0 {less than a minute} one {# minute} other {# minutes}}",
  },
  modeChange: { id: "security-timeline.mode-change", defaultMessage: "Mode changed to {mode}" },
  modeChangeBy: { id: "security-timeline.mode-change.by", defaultMessage: "By {name}" },
  alexaGuard: { id: "security-timeline.alexa-guard", defaultMessage: "Alexa Guard" },
  smokeAndCO: { id: "security-report.smoke-and-co", defaultMessage: "Smoke & CO alarm" },
  glassBreak: { id: "security-report.glass-break", defaultMessage: "Glass break" },
});

export const filterMessages = defineMessages({
  done: { id: "icon-grid-filter.done", defaultMessage: "Done" },
  filter: { id: "icon-grid-filter.title", defaultMessage: "Filter by" },
  all: { id: "icon-grid-filter.all", defaultMessage: "All" },
  alarms: { id: "icon-grid-filter.alarms", defaultMessage: "Alarms" },
  modes: { id: "icon-grid-filter.modes", defaultMessage: "Modes" },
});
