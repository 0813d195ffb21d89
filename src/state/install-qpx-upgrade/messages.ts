import { defineMessages } from "@/texts/messages";

export const upgradeMessages = defineMessages({
  upgradeError: {
    id: "install-qpx-upgrade.error",
    defaultMessage: "Your thermostat couldn't be replaced in time. Please try again.",
  },
  unfinished: {
    id: "install-qpx-upgrade.unfinished-alert",
    defaultMessage:
      "The thermostat of {zone} is only half replaced. Until that is finished, the zone heats without its schedule.",
  },
  unfinishedUnnamed: {
    id: "install-qpx-upgrade.unfinished-alert-unnamed",
    defaultMessage:
      "Your thermostat is only half replaced. Until that is finished, its zone heats without its schedule.",
  },
  finish: { id: "install-qpx-upgrade.finish", defaultMessage: "Finish it now" },
  updateScheduleError: {
    id: "install-qpx-upgrade.schedule-error",
    defaultMessage: "Your schedule couldn't be copied to the new thermostat. Please set it again.",
  },
  updateNameError: {
    id: "install-qpx-upgrade.name-error",
    defaultMessage: "Your new thermostat hasn't got the name of the old one. Please name it again.",
  },
});
