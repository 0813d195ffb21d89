import { defineMessages } from "@/texts/messages";

/** Heat on demand in the settings of a zone. */
export const zoneMessages = defineMessages({
  title: { id: "secondary-settings.heating-autoboost.title", defaultMessage: "Heat On Demand" },
  readyByEnabled: {
    id: "secondary-settings.heating-autoboost.ready-by-enabled",
    defaultMessage: "Sorry, Heat On Demand cannot be enabled at the same time as Ready By",
  },
  autoboostOnMessage: {
    id: "secondary-settings.heating-autoboost.heat-on-demand",
    defaultMessage:
      "With Heat On Demand set to 'on', your Radiator Valves will turn your thermostat up temporarily when they need heat.",
  },
  autoboostTemperatureMessage: {
    id: "secondary-settings.heating-autoboost.temperature",
    defaultMessage:
      "Pick the maximum temperature you want your home to get to. Your Radiator Valves won't set your thermostat above this.",
  },
  autoboostTemperaturePickerMessage: {
    id: "secondary-settings.heating-autoboost.temperature-picker",
    defaultMessage: "Thermostat temperature",
  },
  autoboostOffMessage: {
    id: "secondary-settings.heating-autoboost.off-message",
    defaultMessage:
      "Heat on demand is now off. This means your Radiator Valves will not turn your thermostat up. Your radiators will only warm up if your heating is already on.",
  },
  faqLink: {
    id: "secondary-settings.heating-autoboost.faq-link",
    defaultMessage: "If you want to learn more about Heat On Demand, please visit our **FAQ page.**",
  },
  disableHoDHint: {
    id: "secondary-settings.heating-autoboost.disable-hod-hint",
    defaultMessage: "double tap to disable heat on demand for {thermostatName} thermostat",
  },
  enableHoDHint: {
    id: "secondary-settings.heating-autoboost.enable-hod-hint",
    defaultMessage: "double tap to enable heat on demand for {thermostatName} thermostat",
  },
  enabled: { id: "secondary-settings.heating-autoboost.enabled", defaultMessage: "Enabled" },
  disabled: { id: "secondary-settings.heating-autoboost.disabled", defaultMessage: "Disabled" },
});

/** The same in the settings of a radiator valve. */
export const valveMessages = defineMessages({
  title: { id: "secondary-settings.trv-autoboost.title", defaultMessage: "Heat On Demand" },
  enabled: {
    id: "secondary-settings.trv-autoboost.enabled",
    defaultMessage:
      "Your Radiator Valve will automatically boost the selected thermostat for as long as it takes '**{trvName}**' to reach its target temperature.",
  },
  disabled: {
    id: "secondary-settings.trv-autoboost.disabled",
    defaultMessage:
      "Heat on Demand has been disabled for this thermostat. You can enable it in **thermostat settings**.",
  },
  zoneOffline: {
    id: "secondary-settings.trv-autoboost.zone-offline",
    defaultMessage: "Heat on demand won't work until you get your '**{zoneName}**' thermostat back online.",
  },
  noZone: {
    id: "secondary-settings.trv-autoboost.no-zone",
    defaultMessage:
      "Your '**{trvName}**' Radiator Valve will not boost a thermostat. Select a thermostat from the list above if you want it to be boosted automatically.",
  },
  autoboostTrvAssociatedThermostat: {
    id: "secondary-settings.trv-autoboost.thermostat",
    defaultMessage: "Thermostat",
  },
  boostThisThermostat: {
    id: "secondary-settings.trv-autoboost.boost-this-thermostat",
    defaultMessage: "Boost this thermostat",
  },
  none: { id: "secondary-settings.trv-autoboost.none", defaultMessage: "None" },
  faqLink: {
    id: "secondary-settings.trv-autoboost.faq-link",
    defaultMessage:
      "If you need more information on how Heat On Demand works, please visit our online **FAQ page.**",
  },
  doubleTapToSelectThermostat: {
    id: "secondary-settings.trv-autoboost.double-tab-to-select-thermostat",
    defaultMessage: "Double tap to select a thermostat",
  },
});
