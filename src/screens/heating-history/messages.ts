import { defineMessages } from "@/texts/messages";

export const historyMessages = defineMessages({
  title: { id: "heating-history.title", defaultMessage: "Heating History" },
  total: { id: "heating-history.total", defaultMessage: "Total" },
  avgDay: { id: "heating-history.avg-day", defaultMessage: "Avg per day" },
  avgWeek: { id: "heating-history.avg-week", defaultMessage: "Avg per week" },
  avgMonth: { id: "heating-history.avg-month", defaultMessage: "Avg per month" },
  maxTemp: { id: "heating-history.max-temp", defaultMessage: "Max indoor temp" },
  loading: { id: "heating-history.no-data", defaultMessage: "Loading your data..." },
  noUsage: { id: "heating-history.no-usage", defaultMessage: "no usage" },
  noDataAvailable: { id: "heating-history.no-data-available", defaultMessage: "no data available" },
  notAvailable: { id: "heating-history.not-available", defaultMessage: "not available" },
  notAvailableSummary: { id: "heating-history.not-available-summary", defaultMessage: "Not available" },
  greenPlantFeedback: {
    id: "heating-history.green-plant-feedback-message",
    defaultMessage: "Keep up the good work!",
  },
  heatingCostTracker: {
    id: "heating-history.heating-cost-tracker.a11y-label",
    defaultMessage: "Link to Heating Cost Tracker",
  },
  heatingCostTrackerHint: {
    id: "heating-history.heating-cost-tracker.a11y-hint",
    defaultMessage: "Double tap to see how this tracks against your budget",
  },
  notAvailableTitle: {
    id: "heating-history.not-available-title",
    defaultMessage: "Today’s spend not available",
  },
  notAvailableDescription: {
    id: "heating-history.not-available-description",
    defaultMessage:
      "We’re calculating today’s spend and it will be visible tomorrow. Scroll back to see your previous day’s spend.",
  },
});

/** How a week or a year was beside the one before. */
export const trendMessages = {
  week: defineMessages({
    down: {
      id: "heating-history.week.previous-comparison-down",
      defaultMessage: "{percentage}% down from last week",
    },
    up: {
      id: "heating-history.week.previous-comparison-up",
      defaultMessage: "{percentage}% up from last week",
    },
    similar: {
      id: "heating-history.week.previous-comparison-similar",
      defaultMessage: "This week is similar to last week",
    },
    hrs: { id: "heating-history.week.previous-comparison-hrs", defaultMessage: "Up {hrs}h from last week" },
    mins: {
      id: "heating-history.week.previous-comparison-mins",
      defaultMessage: "Up {mins}m from last week",
    },
    none: { id: "heating-history.week.no-usage-trend", defaultMessage: "No usage all week" },
  }),
  year: defineMessages({
    down: {
      id: "heating-history.year.previous-comparison-down",
      defaultMessage: "{percentage}% down from last year",
    },
    up: {
      id: "heating-history.year.previous-comparison-up",
      defaultMessage: "{percentage}% up from last year",
    },
    similar: {
      id: "heating-history.year.previous-comparison-similar",
      defaultMessage: "This year is similar to last year",
    },
    hrs: { id: "heating-history.year.previous-comparison-hrs", defaultMessage: "Up {hrs}h from last year" },
    mins: {
      id: "heating-history.year.previous-comparison-mins",
      defaultMessage: "Up {mins}m from last year",
    },
    none: { id: "heating-history.year.no-usage-trend", defaultMessage: "No usage all year" },
  }),
};

export const cardMessages = defineMessages({
  cardCellText: { id: "heating-history.card-cell.text", defaultMessage: "Are you on track?" },
  cardCellSubtext: {
    id: "heating-history.card-cell.subtext",
    defaultMessage: "See how you are tracking against your monthly budgets.",
  },
  heatingCostTracker: {
    id: "heating-history.card-cell.heating-cost-tracker",
    defaultMessage: "Link to Heating Cost Tracker",
  },
  heatingCostTrackerHint: {
    id: "heating-history.card-cell.heating-cost-tracker-hint",
    defaultMessage: "Double tap to see how this tracks against your budget",
  },
  efficiencyText: { id: "heating-efficiency-card.text", defaultMessage: "Heating efficiency" },
  efficiencySubtext: {
    id: "heating-efficiency-card.subtext",
    defaultMessage: "Learn why your home is heating up in the time we expect it to",
  },
});

/** What the switches of a history choose. */
export const viewMessages = defineMessages({
  time: { id: "heating-history.measure.time", defaultMessage: "Time" },
  cost: { id: "heating-history.measure.cost", defaultMessage: "Cost" },
});
