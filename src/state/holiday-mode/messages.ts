import { defineMessages } from "@/texts/messages";

/** The words of the holiday screens. */
export const holidayModeMessages = defineMessages({
  title: { id: "holiday-mode.title", defaultMessage: "Holiday mode" },
  description: {
    id: "holiday-mode.description",
    defaultMessage:
      "Going away? Your home keeps one temperature while you're out. It only starts to warm up when Holiday mode ends, so choose an hour or two before you're back.",
  },
  startDate: { id: "holiday-mode.start-date", defaultMessage: "Leaving on" },
  startTime: { id: "holiday-mode.start-time", defaultMessage: "Leaving at" },
  startHasPassed: {
    id: "holiday-mode.start-has-passed",
    defaultMessage: "You leave in the past. Choose a later day or time.",
  },
  endsBeforeStart: {
    id: "holiday-mode.ends-before-start",
    defaultMessage: "You return before you leave. Choose a later return.",
  },
  endDate: { id: "holiday-mode.end-date", defaultMessage: "Returning on" },
  endTime: { id: "holiday-mode.end-time", defaultMessage: "Returning at" },
  temperature: { id: "holiday-mode.temperature", defaultMessage: "Temperature while away" },
  defaultLabel: { id: "holiday-mode.default-label", defaultMessage: "Setting" },
  set: { id: "holiday-mode.set", defaultMessage: "Set Holiday mode" },
  update: { id: "holiday-mode.update", defaultMessage: "Update Holiday mode" },
  a11ySetHolidayMode: {
    id: "holiday-mode.a11y.set",
    defaultMessage: "Double tap to set Holiday mode",
  },

  heatingSectionTitle: { id: "holiday-mode.heating-section", defaultMessage: "Heating and hot water" },
  trvSectionTitle: { id: "holiday-mode.trv-section", defaultMessage: "Radiator valves" },
  frostProtection: { id: "holiday-mode.frost-protection", defaultMessage: "Frost protection" },
  holidayTemperature: { id: "holiday-mode.holiday-temperature", defaultMessage: "Holiday temperature" },
  on: { id: "holiday-mode.on", defaultMessage: "On" },
  off: { id: "holiday-mode.off", defaultMessage: "Off" },
  edit: { id: "holiday-mode.edit", defaultMessage: "Edit" },
  stop: { id: "holiday-mode.stop", defaultMessage: "Stop Holiday mode" },
  cancel: { id: "holiday-mode.cancel", defaultMessage: "Cancel" },
  a11yStopHolidayMode: {
    id: "holiday-mode.a11y.stop",
    defaultMessage: "Double tap to stop Holiday mode",
  },
  a11yCancelHolidayMode: {
    id: "holiday-mode.a11y.cancel",
    defaultMessage: "Double tap to cancel Holiday mode",
  },
  allZonesOfflineBody: {
    id: "holiday-mode.all-zones-offline",
    defaultMessage:
      "Sorry, all of your zones are offline, so Holiday mode cannot be stopped. Please check their connection.",
  },
});

export const holidayModeSettingsMessages = defineMessages({
  closeButton: { id: "settings-modal.secondary.close-button", defaultMessage: "Close" },
  defaultTitle: { id: "settings-modal.secondary.default-title", defaultMessage: "Settings" },
  heatingZoneOffline: {
    id: "settings.holidaymode.heatingzoneoffline.label",
    defaultMessage:
      "Sorry, it looks like at least 1 of your zones is offline, so Holiday mode cannot be activated. Please check its connection.",
  },
  heatingZoneOfflineNeedHelp: {
    id: "settings.holidaymode-alerts-banner.needhelp",
    defaultMessage: "Need help?",
  },
});
