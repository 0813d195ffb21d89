import { defineMessages } from "@/texts/messages";

export const controlMessages = defineMessages({
  daysShort: { id: "boiler-usage.time-scale.days.short", defaultMessage: "D" },
  weeksShort: { id: "boiler-usage.time-scale.weeks.short", defaultMessage: "W" },
  yearsShort: { id: "boiler-usage.time-scale.years.short", defaultMessage: "Y" },
  day: { id: "boiler-usage.time-scale.day", defaultMessage: "Day" },
  week: { id: "boiler-usage.time-scale.week", defaultMessage: "Week" },
  year: { id: "boiler-usage.time-scale.year", defaultMessage: "Year" },
  combined: { id: "boiler-usage.measurement.combined", defaultMessage: "Combined" },
  split: { id: "boiler-usage.measurement.split", defaultMessage: "Split" },
});

export const noDataMessages = defineMessages({
  title: { id: "graphs.no-data.title", defaultMessage: "Usage history" },
  subtitle: {
    id: "graphs.no-data.subtitle",
    defaultMessage: "Once we have collected enough data, your usage history will appear here.",
  },
});

export const usageMessages = defineMessages({
  noUsage: { id: "boiler-usage.no-usage", defaultMessage: "no usage" },
  noDataAvailable: { id: "boiler-usage.no-data-available", defaultMessage: "no data available" },
  notSeeingUsage: { id: "boiler-usage.not-seeing-usage", defaultMessage: "Not seeing any water usage?" },
  notSeeingUsageBody: {
    id: "boiler-usage.not-seeing-usage-body",
    defaultMessage:
      "If you have a hot water tank, we’re currently not able to show your boiler usage split between heating and hot water but we’re working on it. Your heating shows a combination of heating and hot water.",
  },
  legendHeating: { id: "boiler-usage.legend.heating", defaultMessage: "Heating" },
  legendHotWater: { id: "boiler-usage.legend.hot-water", defaultMessage: "Hot water" },
});

export const summaryMessages = defineMessages({
  total: { id: "heat-sage-full.usage.summary.total", defaultMessage: "Total" },
  avgDay: { id: "heat-sage-full.usage.summary.avg-day", defaultMessage: "Avg per day" },
  avgWeek: { id: "heat-sage-full.usage.summary.avg-week", defaultMessage: "Avg per week" },
  avgMonth: { id: "heat-sage-full.usage.summary.avg-month", defaultMessage: "Avg per month" },
  heating: { id: "heat-sage-full.usage.summary.heating", defaultMessage: "Heating" },
  hotWater: { id: "heat-sage-full.usage.summary.hot-water", defaultMessage: "Hot water" },
  today: { id: "heat-sage-full.usage.summary.today", defaultMessage: "Today" },
});

export const comparisonMessages = defineMessages({
  previousComparisonDown: {
    id: "boiler-usage.previous-comparison.week.previous-comparison-down",
    defaultMessage: "{percentage}% down from last week",
  },
  previousComparisonDownYear: {
    id: "boiler-usage.previous-comparison.year.previous-comparison-down",
    defaultMessage: "{percentage}% down from last year",
  },
  previousComparisonUp: {
    id: "boiler-usage.previous-comparison.week.previous-comparison-up",
    defaultMessage: "{percentage}% up from last week",
  },
  previousComparisonUpYear: {
    id: "boiler-usage.previous-comparison.year.previous-comparison-up",
    defaultMessage: "{percentage}% up from last year",
  },
  previousComparisonSimilar: {
    id: "boiler-usage.previous-comparison.week.previous-comparison-similar",
    defaultMessage: "This week is similar to last week",
  },
  previousComparisonSimilarYear: {
    id: "boiler-usage.previous-comparison.year.previous-comparison-similar",
    defaultMessage: "This year is similar to last year",
  },
  noUsageTrend: {
    id: "boiler-usage.previous-comparison.week.no-usage-trend",
    defaultMessage: "No usage all week",
  },
  noUsageTrendYear: {
    id: "boiler-usage.previous-comparison.year.no-usage-trend",
    defaultMessage: "No usage all year",
  },
});
