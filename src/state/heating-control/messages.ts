import { defineMessages } from "@/texts/messages";

/** The words of heating and hot-water control. */
export const messages = defineMessages({
  infoProtect: { id: "screens.heating-control.info.protect", defaultMessage: "Protect" },
  infoReached: { id: "screens.heating-control.info.reached", defaultMessage: "Reached" },
  infoHeating: { id: "screens.heating-control.info.heating", defaultMessage: "Heating" },
  modeManual: { id: "screens.heating-control.modes.manual", defaultMessage: "Manual" },
  modeSchedule: { id: "screens.heating-control.modes.schedule", defaultMessage: "Schedule" },
  modeOff: { id: "screens.heating-control.modes.off", defaultMessage: "Off" },
  boost: { id: "screens.heating-control.boost", defaultMessage: "Boost" },
  stopBoost: { id: "screens.heating-control.stop-boost", defaultMessage: "Stop" },
});
