/*
 * Holds the texts for the pages of lights, in tables by subject, where an entry pairs an id with
 * its English wording. In hueMessages the order matters too: picker-texts takes the values as a
 * list and divides the hue by 30 to find the name. Hue 200 gives 6.67, rounded to 7, which is "sky
 * blue"; hue 350 gives 12, which wraps round to 0, "red". Adding or moving a hue therefore shifts
 * the names of others. Tests look for some of the wording, such as "Mimic active", and have to
 * change with it.
 */
import { defineMessages } from "@/texts/messages";

/**
 * The names in braces are filled in by whoever formats the text, so they must stay the same there
 * and here. BulbScheduleNotAvailable picks among the schedule texts: one for a light in a group,
 * one for a group, and the two parts together for any other light. It uses the ids of the parts as
 * React keys, so they have to differ.
 */
export const messages = defineMessages({
  nextEventOn: { id: "bulbs.next-event-on", defaultMessage: "next on at {nextStartTime} - {nextEndTime}" },
  nextEventOff: { id: "bulbs.next-event-off", defaultMessage: "next off at {nextStartTime} - {nextEndTime}" },
  modeSelectorPurpose: { id: "bulbs.mode-selector-purpose", defaultMessage: "Light bulb mode selector" },
  scheduleNotAvailable: { id: "schedule.not-available", defaultMessage: "Not available" },
  scheduleNotAvailablePart1: {
    id: "schedule.not-available-1",
    defaultMessage: "Schedules are currently not available for Philips Hue Lights.",
  },
  scheduleNotAvailablePart2: {
    id: "schedule.not-available-2",
    defaultMessage: "If you wish to schedule your lights you can from the Hue app.",
  },
  scheduleNotAvailableGroups: {
    id: "schedule.groups-not-available",
    defaultMessage: "Schedules are currently not available for Groups.",
  },
  scheduleNotAvailableBulbInGroups: {
    id: "schedule.not-available-product-in-groups",
    defaultMessage:
      "Schedules are not available for grouped lights. If you wish to schedule your group of lights you can from the group control page",
  },
});

/**
 * pickerNames ties the short names to the picker types: pickerDimmer belongs to BRIGHTNESS and
 * pickerTuneable to TONE. The hints are spoken while the light is on. While it is off, the
 * disabled text takes the place of the name and a11yDisabledIconHint follows it, as in "Disabled
 * tone", "Turn on your light to make the change". An item without a spoken text of its own falls
 * back to iconSelectorItem.
 */
export const pickerMessages = defineMessages({
  pickerDevice: { id: "picker.device", defaultMessage: "Colour light" },
  pickerColor: { id: "picker.pickerColor", defaultMessage: "Colour" },
  pickerTuneable: { id: "picker.tuneable", defaultMessage: "Tone" },
  pickerDimmer: { id: "picker.dimmer", defaultMessage: "Dimmer" },
  pickerWhite: { id: "picker.white", defaultMessage: "White" },
  pickerColorHintA11y: {
    id: "picker.color-hint-a11y",
    defaultMessage: "Double tap to change the colour of the light",
  },
  pickerTuneableHintA11y: {
    id: "picker.tuneable-hint-a11y",
    defaultMessage: "Double tap to change the tone of the light",
  },
  pickerDimmerHintA11y: {
    id: "picker.dimmer-hint-a11y",
    defaultMessage: "Double tap to change the dimness of the light",
  },
  pickerBrightness: { id: "picker.brightness", defaultMessage: "Brightness {brightness}%" },
  a11yPickerColorDisabled: { id: "a11y.picker.pickerColor-disabled", defaultMessage: "Disabled colour" },
  a11yPickerTuneableDisabled: { id: "a11y.picker.tuneable-disabled", defaultMessage: "Disabled tone" },
  a11yPickerDimmerDisabled: { id: "a11y.picker.dimmer-disabled", defaultMessage: "Disabled dimmer" },
  a11yPickerWhiteDisabled: { id: "a11y.picker.white-disabled", defaultMessage: "Disabled white" },
  a11yDisabledIconHint: {
    id: "a11y.disabled-icon-hint",
    defaultMessage: "Turn on your light to make the change",
  },
  iconSelectorItem: { id: "a11y.icon-selector-item", defaultMessage: "icon selector item" },
});

/** The names of the hues, each in the middle of its share of the circle. Red is the first. */
export const hueMessages = defineMessages({
  red: { id: "picker.hue-red", defaultMessage: "red" },
  orange: { id: "picker.hue-orange", defaultMessage: "orange" },
  yellow: { id: "picker.hue-yellow", defaultMessage: "yellow" },
  lime: { id: "picker.hue-lime", defaultMessage: "lime" },
  green: { id: "picker.hue-green", defaultMessage: "green" },
  mint: { id: "picker.hue-mint", defaultMessage: "mint" },
  turquoise: { id: "picker.hue-turquoise", defaultMessage: "turquoise" },
  azure: { id: "picker.hue-azure", defaultMessage: "sky blue" },
  blue: { id: "picker.hue-blue", defaultMessage: "blue" },
  violet: { id: "picker.hue-violet", defaultMessage: "violet" },
  magenta: { id: "picker.hue-magenta", defaultMessage: "magenta" },
  pink: { id: "picker.hue-pink", defaultMessage: "pink" },
});

/** What the page of a light says of mimic mode. */
export const mimicModeMessages = defineMessages({
  active: { id: "mimic-mode.active", defaultMessage: "Mimic active" },
  mimicModeFirstTimeModalTitle: {
    id: "mimic-mode.first-time-modal-title",
    defaultMessage: "Make it look like you're in when you're out",
  },
  mimicModeFirstTimeModalBody1: {
    id: "mimic-mode.first-time-modal-body-1",
    defaultMessage: "Use Mimic to get your lights to turn on and off in a varied pattern.",
  },
  mimicModeFirstTimeModalBody2: {
    id: "mimic-mode.first-time-modal-body-2",
    defaultMessage: "Mimic mode can be enabled in the settings for any bulb or group",
  },
  mimicModeFirstTimeModalOk: { id: "mimic-mode.first-time-modal-ok", defaultMessage: "Ok" },
  stopMimicMode: { id: "mimic-mode.stop", defaultMessage: "Stop mimic mode" },
  a11yHintStopMimicMode: {
    id: "a11y-hint.stop-mimic-mode",
    defaultMessage: "Double tap to stop mimic mode",
  },
});
