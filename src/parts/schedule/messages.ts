/*
 * Holds the texts of the schedule screens as descriptors, each with an id and an English default.
 * A component either passes a descriptor on, as the camera bubble does with its subtext, or turns
 * it into a string with `formatMessage` where it needs plain text. The texts come in two objects,
 * so a component that needs both a plain "On" and a text such as "Monitoring is on" imports both.
 */
import { messages as general } from "@/texts/general";
import { defineMessages } from "@/texts/messages";

/**
 * `cancel` and `done` are the general descriptors themselves, not copies, so a change of wording
 * there shows here too. The definitions are spread after them, which means that a new entry called
 * `cancel` or `done` further down would replace the general one without an error.
 */
export const commonMessages = {
  cancel: general.cancel,
  done: general.done,
  ...defineMessages({
    delete: { id: "schedule.common.delete", defaultMessage: "Delete" },
    reset: { id: "schedule.common.reset", defaultMessage: "Reset" },
    on: { id: "schedule.common.on", defaultMessage: "On" },
    off: { id: "schedule.common.off", defaultMessage: "Off" },
  }),
};

/**
 * A name in braces is a placeholder for a value that has to be supplied under the same name:
 * "{index} of {total}" with `index` 2 and `total` 7 reads "2 of 7". Renaming a placeholder
 * therefore means changing the places that fill it as well. The key and the id are independent, as
 * `voiceoverScheduleFabButton` with its id `schedule.options` shows, so a key can be renamed while
 * its id stays. Ids need to remain unique, since they are what tells one text from another.
 */
export const messages = defineMessages({
  now: { id: "schedule.now", defaultMessage: "Now" },
  start: { id: "schedule.start", defaultMessage: "Start time" },
  end: { id: "schedule.end", defaultMessage: "End time" },
  newSlot: { id: "schedule.new-slot", defaultMessage: "New time slot" },
  save: { id: "schedule.save", defaultMessage: "Save changes" },
  deleteSlotTitle: { id: "schedule.delete-slot.title", defaultMessage: "Delete this time slot?" },
  deleteSlotBody: {
    id: "schedule.delete-slot.body",
    defaultMessage: "The time slot before it will last until the next one starts.",
  },

  voiceoverScheduleFabButton: { id: "schedule.options", defaultMessage: "Schedule options" },
  addTimeSlot: { id: "schedule.add-time-slot", defaultMessage: "Add a time slot" },
  copyTimeSlot: { id: "schedule.copy-time-slot", defaultMessage: "Copy {dayOfWeek}’s schedule" },
  resetTimeSlot: { id: "schedule.reset-time-slot", defaultMessage: "Reset this day" },
  resetTimeSlotConfirmTitle: { id: "schedule.reset.title", defaultMessage: "Reset {dayOfWeek}?" },
  resetTimeSlotConfirmBody: {
    id: "schedule.reset.body",
    defaultMessage: "All time slots of {dayOfWeek} will be replaced with the standard ones.",
  },

  copyDayTo: { id: "schedule.copy.title", defaultMessage: "Copy {day} to" },
  all: { id: "schedule.copy.all", defaultMessage: "All days" },
  checkAllDays: { id: "schedule.copy.check-all", defaultMessage: "Double tap to select all days" },
  uncheckAllDays: { id: "schedule.copy.uncheck-all", defaultMessage: "Double tap to select no day" },
  apply: { id: "schedule.copy.apply", defaultMessage: "Apply" },
  scheduleListPosition: { id: "schedule.copy.position", defaultMessage: "{index} of {total}" },
  voiceoverDoubleTapToCopyScheduleChecked: {
    id: "schedule.copy.uncheck-day",
    defaultMessage: "Double tap to stop copying {day1} to {day2}",
  },
  voiceoverDoubleTapToCopyScheduleUnchecked: {
    id: "schedule.copy.check-day",
    defaultMessage: "Double tap to copy {day1} to {day2}",
  },

  dayNumber: { id: "schedule.day-number", defaultMessage: "Day {index}" },
  monitoringOn: { id: "schedule.monitoring-on", defaultMessage: "Monitoring is on" },
  monitoringOff: { id: "schedule.monitoring-off", defaultMessage: "Monitoring is off" },

  temperature: { id: "schedule.temperature", defaultMessage: "Temperature" },
  frostProtection: { id: "schedule.frost-protection", defaultMessage: "Frost protection" },
  hotWater: { id: "schedule.hot-water", defaultMessage: "Hot water" },
  plugOffOn: { id: "schedule.plug-off-on", defaultMessage: "Plug off/on" },
  light: { id: "schedule.light", defaultMessage: "Light" },
  monitoring: { id: "schedule.monitoring", defaultMessage: "Monitoring" },
  onOff: { id: "schedule.on-off", defaultMessage: "Off/on" },
  active: { id: "schedule.active", defaultMessage: "Active" },
  brightness: { id: "schedule.brightness", defaultMessage: "Brightness" },
  lightMode: { id: "schedule.light-mode", defaultMessage: "Light mode" },
  colour: { id: "schedule.colour", defaultMessage: "Colour" },
  tone: { id: "schedule.tone", defaultMessage: "Tone" },
});
