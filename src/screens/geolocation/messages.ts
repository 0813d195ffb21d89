import { defineMessages } from "@/texts/messages";

/** What the rules say. */
export const rulesMessages = defineMessages({
  reminders: { id: "geolocation.rules.reminders", defaultMessage: "Heating reminders" },
  leaving: { id: "geolocation.rules.leaving", defaultMessage: "When you leave home" },
  leavingTemperature: {
    id: "geolocation.rules.leaving-temperature",
    defaultMessage: "If heating is set above",
  },
  arriving: { id: "geolocation.rules.arriving", defaultMessage: "When you’re on your way back" },
  arrivingTemperature: {
    id: "geolocation.rules.arriving-temperature",
    defaultMessage: "If heating is set below",
  },
  home: { id: "geolocation.rules.home", defaultMessage: "Where your home is" },
  position: { id: "geolocation.rules.position", defaultMessage: "Position" },
  noPosition: { id: "geolocation.rules.no-position", defaultMessage: "Not known yet" },
  present: { id: "geolocation.rules.present", defaultMessage: "Your distance now" },
  positionHint: {
    id: "geolocation.rules.position-hint",
    defaultMessage: "Distances are measured from here. If it’s wrong, change it while you’re at home.",
  },
  usePosition: { id: "geolocation.rules.use-position", defaultMessage: "Use my current position" },
});
