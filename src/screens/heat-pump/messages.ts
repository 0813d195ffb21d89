import { defineMessages } from "@/texts/messages";

export const pageMessages = defineMessages({
  header: { id: "heat-pump-control.header", defaultMessage: "Heating" },
  emptyDataTitle: {
    id: "heat-pump-control.empty-data.title",
    defaultMessage: "Welcome to the Corvel & Daikin heating trial",
  },
  emptyDataBody: {
    id: "heat-pump-control.empty-data.body",
    defaultMessage:
      "Now that you’re all set up, we’ll let you know when your energy insights are ready to be viewed. In the meantime have a look at our other products.",
  },
  emptyDataButton: { id: "heat-pump-control.empty-data.button", defaultMessage: "Discover Corvel" },
  legendEnergyUsed: { id: "heat-pump-control.legend.energy-used", defaultMessage: "Energy used" },
  legendEnergyProd: {
    id: "heat-pump-control.legend.energy-produced",
    defaultMessage: "Heat energy produced",
  },
  noDataTitle: { id: "heat-pump-control.no-data.title", defaultMessage: "Energy usage history" },
  noDataSubtitle: {
    id: "heat-pump-control.no-data.subtitle",
    defaultMessage: "Once we have collected enough data, your usage history will appear here.",
  },
  notRead: {
    id: "heat-pump-control.not-read",
    defaultMessage: "We couldn’t read everything that your heat pump has measured.",
  },
  summaryTotal: { id: "heat-pump-control.summary.total", defaultMessage: "Total energy used" },
  summaryAvg: { id: "heat-pump-control.summary.avg", defaultMessage: "Avg efficiency" },
  energy: { id: "heat-pump-control.measurement.energy", defaultMessage: "Energy" },
  temperature: { id: "heat-pump-control.measurement.temperature", defaultMessage: "Temperature" },
});

export const dayMessages = defineMessages({
  kwh: { id: "heat-pump-control.day-chart.kwh", defaultMessage: "kWh" },
  none: { id: "heat-pump-control.chart.tooltip.none", defaultMessage: "None" },
  legendIndoor: { id: "heat-pump-control.day-chart.legend.indoor", defaultMessage: "Indoor temp" },
  legendOutdoor: { id: "heat-pump-control.day-chart.legend.outdoor", defaultMessage: "Outdoor temp" },
  switchCombined: { id: "heat-pump-control.day-chart.switch.combined", defaultMessage: "Combined" },
  switchIndoor: { id: "heat-pump-control.day-chart.switch.indoor", defaultMessage: "Indoor" },
  tooltipIndoor: {
    id: "heat-pump-control.day-chart.tooltip.indoor",
    defaultMessage: "Indoor: {value, select, undefined {None} other {{value}°}}",
  },
  tooltipOutdoor: {
    id: "heat-pump-control.day-chart.tooltip.outdoor",
    defaultMessage: "Outdoor: {value, select, undefined {None} other {{value}°}}",
  },
  tooltipEfficiency: {
    id: "heat-pump-control.day-chart.tooltip.efficiency",
    defaultMessage: "Efficiency: {value}",
  },
  tooltipUsed: { id: "heat-pump-control.day-chart.tooltip.used", defaultMessage: "Used: {value}" },
  tooltipProduced: {
    id: "heat-pump-control.day-chart.tooltip.produced",
    defaultMessage: "Produced: {value}",
  },
  tooltipOutdoorTemp: {
    id: "heat-pump-control.day-chart.tooltip.outdoor-temp",
    defaultMessage: "Outdoor temp: {value}",
  },
  energyByHour: { id: "heat-pump-control.day-chart.energy-by-hour", defaultMessage: "Energy by the hour" },
  temperatureByHour: {
    id: "heat-pump-control.day-chart.temperature-by-hour",
    defaultMessage: "Temperature by the hour",
  },
});

export const weekMessages = defineMessages({
  legendText: {
    id: "heat-pump-control.week-chart.legend.text",
    defaultMessage: "Indoor and outdoor temperatures",
  },
});
export const yearMessages = defineMessages({
  legendText: {
    id: "heat-pump-control.year-chart.legend.text",
    defaultMessage: "Indoor and outdoor temperatures",
  },
});

/** What a screen reader says of a day or month. */
export const rowMessages = defineMessages({
  energy: {
    id: "heat-pump-control.row.energy",
    defaultMessage: "{name}: {used} kWh used, {produced} kWh produced",
  },
  temperature: {
    id: "heat-pump-control.row.temperature",
    defaultMessage: "{name}: {indoor} indoors, {outdoor} outdoors",
  },
});

export const settingsMessages = defineMessages({
  daikinAccount: { id: "heat-pump.settings.daikin-account", defaultMessage: "Daikin Account" },
  linkedAccount: { id: "heat-pump.settings.linked-account", defaultMessage: "Linked with Corvel account" },
  connectedUnits: { id: "heat-pump.settings.connected-units", defaultMessage: "Connected units" },
  dataCompleteness: { id: "heat-pump.settings.data-completeness", defaultMessage: "Data completeness" },
  notRead: {
    id: "heat-pump.settings.not-read",
    defaultMessage: "We couldn’t read this. Tap to try again.",
  },
  removeDevice: { id: "heat-pump.settings.remove-device", defaultMessage: "Remove device" },
  removeDeviceBody: {
    id: "heat-pump.settings.remove-device-body",
    defaultMessage:
      "Are you sure you want to remove your Daikin Heat pump? To unlink your Daikin account, please refer to your Daikin Account permission settings.",
  },
  remove: { id: "heat-pump.settings.remove", defaultMessage: "Remove" },
  cancel: { id: "heat-pump.settings.cancel", defaultMessage: "Cancel" },
});
