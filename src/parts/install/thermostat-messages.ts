import { defineMessages } from "@/texts/messages";

/** The texts that the set-ups of thermostats share. */
export const thermostatMessages = defineMessages({
  noThermostatTitle: {
    id: "install-thermostat.not-found.title",
    defaultMessage: "We can't find your thermostat",
  },
  noThermostatLabel1: { id: "install-thermostat.not-found.label-1", defaultMessage: "Check the power" },
  noThermostatText1: {
    id: "install-thermostat.not-found.text-1",
    defaultMessage: "The receiver at your boiler needs its light on, and the thermostat new batteries.",
  },
  noThermostatLabel2: { id: "install-thermostat.not-found.label-2", defaultMessage: "Start pairing again" },
  noThermostatText2: {
    id: "install-thermostat.not-found.text-2",
    defaultMessage: "Take the batteries out of the thermostat, wait ten seconds, and put them back.",
  },
  noThermostatLabel3: { id: "install-thermostat.not-found.label-3", defaultMessage: "Come closer" },
  noThermostatText3: {
    id: "install-thermostat.not-found.text-3",
    defaultMessage: "Hold the thermostat near your hub until it has been found.",
  },
  tryAgainButton: { id: "install-thermostat.try-again", defaultMessage: "Try again" },
  contactButton: { id: "install-thermostat.contact", defaultMessage: "Contact us" },
  completeTitle: { id: "install-thermostat.complete.title", defaultMessage: "You're all set" },
  completeText: {
    id: "install-thermostat.complete.text",
    defaultMessage: "Your new thermostat is ready. You'll find its heating on your dashboard.",
  },
  completeButton: { id: "install-thermostat.complete.button", defaultMessage: "Finish" },
});
