import { defineMessages } from "@/texts/messages";

export const controlMessages = defineMessages({
  header: { id: "mixergy-control.header", defaultMessage: "Mixergy" },
  cancelBoost: { id: "mixergy-control.cancel-boost", defaultMessage: "Cancel boost" },
  waterLevel: {
    id: "mixergy-control.water-level-boost.water-level",
    defaultMessage: "Hot water level: {value}%",
  },
  boostLevel: {
    id: "mixergy-control.water-level-boost.boost-level",
    defaultMessage: "Boosting to {value}%",
  },
  scheduledHeating: {
    id: "mixergy-control.water-level-boost.scheduled-heating",
    defaultMessage: "Scheduled heating to {value}%",
  },
  minTemp: { id: "mixergy-control.legend.min-temp", defaultMessage: "Min temp {value}° C" },
  hotTemp: { id: "mixergy-control.legend.hot-temp", defaultMessage: "Hot temp {value}° C" },
  slider: { id: "mixergy-control.slider", defaultMessage: "Hot water to heat" },
});

export const offlineMessages = defineMessages({
  title: { id: "mixergy.offline.title", defaultMessage: "Mixergy offline" },
  highlight: {
    id: "mixergy.offline.highlight",
    defaultMessage:
      "Your tank has lost connection – but don’t worry, you will still have access to hot water and can control the tank manually via the gauge on the side of the tank.",
  },
  body: {
    id: "mixergy.offline.body",
    defaultMessage:
      "\nYour tank will follow the same schedule set prior to going offline - or if power was lost momentarily, hot water will be maintained between 30% and 100%.\n\nA link to the Mixergy User Guide and Mixergy support contact details can be found below.\n",
  },
  userGuide: { id: "mixergy.offline.user-guide", defaultMessage: "Mixergy user guide" },
  contactSupport: { id: "mixergy.offline.contact-support", defaultMessage: "Contact Mixergy support" },
});

export const settingsMessages = defineMessages({
  mixergy: { id: "mixergy.settings.mixergy", defaultMessage: "Mixergy" },
  linked: { id: "mixergy.settings.linked", defaultMessage: "Linked with Corvel account" },
  tank: { id: "mixergy.settings.mixergy-tank", defaultMessage: "Mixergy tank" },
});
