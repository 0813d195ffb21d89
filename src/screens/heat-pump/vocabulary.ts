import { viewMessages } from "@/parts/history/messages";

export const timeScales = { DAYS: "DAYS", WEEKS: "WEEKS", YEARS: "YEARS" } as const;
export type TimeScale = keyof typeof timeScales;

export const measurementTypes = { TEMPERATURE: "TEMPERATURE", ENERGY: "ENERGY" } as const;
export type MeasurementType = keyof typeof measurementTypes;

export const temperatureChartTypes = { COMBINED: "COMBINED", INDOOR: "INDOOR" } as const;
export type TemperatureChartType = keyof typeof temperatureChartTypes;

/** In the order of their switch. */
export const timeScaleLabels = Object.freeze({
  DAYS: viewMessages.dayShort,
  WEEKS: viewMessages.weekShort,
  YEARS: viewMessages.yearShort,
});

export const selectorTimeScaleTypes = [
  { label: viewMessages.day, value: timeScales.DAYS },
  { label: viewMessages.week, value: timeScales.WEEKS },
  { label: viewMessages.year, value: timeScales.YEARS },
] as const;

// What the analytics call the pages of the heat pump, and what is done on them.

export const eventScreens = {
  ZERO_DATA_SCREEN: "heatpump.usage.zerodata",
  USAGE_SCREEN: "heatpump.usage",
  SETTINGS_SCREEN: "heatpump.settings",
} as const;

export const eventActions = {
  NAVIGATE_BACK: "HeatPumpNavigateBack",
  NAVIGATE_FORWARD: "HeatPumpNavigateForward",
  FULL_SCREEN_GRAPH: "fullScreenGraph",
  TAP_HELP: "tapHelp",
  REMOVE_DEVICE: "removeDevice",
  DEVICE_REMOVED: "deviceRemoved",
} as const;

export const eventAttributes = {
  day: "day",
  week: "week",
  year: "year",
  energy: "energy",
  heat: "heat",
} as const;

const { day, week, year, energy, heat } = eventAttributes;
const describeView = (...words: string[]) => ({ eventAttributes: { view: words.join("|") } });
const describeViews = (word: string) => ({
  ENERGY: describeView(word, energy),
  TEMPERATURE: describeView(word, heat),
});

/** How each view of the history names itself. */
export const viewEvents = {
  DAYS: describeViews(day),
  WEEKS: describeViews(week),
  YEARS: describeViews(year),
} satisfies Record<TimeScale, Record<MeasurementType, object>>;
