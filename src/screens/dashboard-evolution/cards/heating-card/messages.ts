import { defineMessages } from "@/texts/messages";

export const messages = defineMessages({
  buttonOff: { id: "dashboard.heating.buttonOff", defaultMessage: "Turn off" },
  buttonOn: { id: "dashboard.heating.buttonOn", defaultMessage: "Turn on" },
  buttonStopBoost: { id: "dashboard.heating.buttonStopBoost", defaultMessage: "Stop boost" },
  buttonBoost: { id: "dashboard.heating.buttonBoost", defaultMessage: "Boost" },
  buttonSkip: { id: "dashboard.heating.buttonSkip", defaultMessage: "Skip" },
  buttonOk: { id: "dashboard.heating.buttonOk", defaultMessage: "Confirm" },
  buttonCancel: { id: "dashboard.heating.buttonCancel", defaultMessage: "Cancel" },
  target: { id: "dashboard.heating.target", defaultMessage: "Target" },
  actual: { id: "dashboard.heating.actual", defaultMessage: "Actual" },
  duration: { id: "dashboard.heating.duration", defaultMessage: "Duration" },
  advance: {
    id: "dashboard.heating.advance",
    defaultMessage: "Do you want to advance to {nextTarget} from {nextStartTime} to {nextEndTime}?",
  },
  turnOff: {
    id: "dashboard.heating.turn-off",
    defaultMessage: "Turn heating off and set to frost protect?",
  },
  boostingToTarget: { id: "dashboard.heating.boosting-to-target", defaultMessage: "Boosting to {target}°" },
  heatingToTarget: { id: "dashboard.heating.heating-to-target", defaultMessage: "Heating to {target}°" },
  reachedTarget: { id: "dashboard.heating.reached-target", defaultMessage: "Reached {target}°" },
  off: { id: "dashboard.heating.off", defaultMessage: "Off" },
  less: { id: "dashboard.heating.less", defaultMessage: "Less" },
  more: { id: "dashboard.heating.more", defaultMessage: "More" },
});
