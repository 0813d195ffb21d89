import { defineMessages } from "@/texts/messages";

export const upgradeMessages = defineMessages({
  upgradeError: {
    id: "install-qpx-upgrade.error",
    defaultMessage: "Your thermostat couldn't be replaced in time. Please try again.",
  },
  updateScheduleError: {
    id: "install-qpx-upgrade.schedule-error",
    defaultMessage: "Your schedule couldn't be copied to the new thermostat. Please set it again.",
  },
});
