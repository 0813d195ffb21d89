import { defineMessages } from "@/texts/messages";

export const messages = defineMessages({
  tabControl: { id: "product-control.tab.control", defaultMessage: "Control" },
  tabSchedule: { id: "product-control.tab.schedule", defaultMessage: "Schedule" },
  tabActions: { id: "product-control.tab.actions", defaultMessage: "Actions" },
  tabEvents: { id: "product-control.tab.events", defaultMessage: "Events" },
  on: { id: "control-button.on", defaultMessage: "On" },
  off: { id: "control-button.off", defaultMessage: "Off" },
  onBrightness: { id: "control-button.on-brightness", defaultMessage: "On {brightness}%" },
  baseScheduleDefault: {
    id: "product-control.base-schedule.default",
    defaultMessage: "Next: {nextStatus} at {nextStartTime} - {nextEndTime}",
  },
  baseScheduleOpenEnd: {
    id: "product-control.base-schedule.open-end",
    defaultMessage: "Next: {nextStatus} at {nextStartTime}",
  },
  baseScheduleAdvance: {
    id: "product-control.base-schedule.advance",
    defaultMessage: "Advance: {nextTarget} at {nextStartTime}",
  },
  nextScheduleA11y: {
    id: "a11y.next-schedule",
    defaultMessage: "Next: {nextStatus} at {nextStartTime} to {nextEndTime}",
  },
  scheduleInUse: {
    id: "product-page.schedule-in-use",
    defaultMessage: "This device is following this schedule.",
  },
  changeBoostTime: {
    id: "screens.hot-water-control.change-boost-time.title",
    defaultMessage: "Change boost time",
  },
  beta: { id: "active-plugs.beta", defaultMessage: "BETA" },
  giveFeedback: { id: "active-plugs.beta-feedback", defaultMessage: "Beta. Tell us what you think" },
  warmest: { id: "picker.white-mode-warmest", defaultMessage: "warmest white" },
  warm: { id: "picker.white-mode-warm", defaultMessage: "warm white" },
  mid: { id: "picker.white-mode-mid", defaultMessage: "mid white" },
  cool: { id: "picker.white-mode-cool", defaultMessage: "cool white" },
  coolest: { id: "picker.white-mode-coolest", defaultMessage: "coolest white" },
});
