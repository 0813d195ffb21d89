import { defineMessages } from "@/texts/messages";

/** What the meter uses now. */
export const statusMessages = defineMessages({
  lowElectricity: {
    id: "cad-control-page.low-electricity-usage",
    defaultMessage: "Current power usage: **Low**",
  },
  mediumElectricity: {
    id: "cad-control-page.medium-electricity-usage",
    defaultMessage: "Current power usage: **Medium**",
  },
  highElectricity: {
    id: "cad-control-page.high-electricity-usage",
    defaultMessage: "Current power usage: **High**",
  },
  lowGas: { id: "cad-control-page.low-gas-usage", defaultMessage: "Low gas usage" },
  mediumGas: { id: "cad-control-page.medium-gas-usage", defaultMessage: "Medium gas usage" },
  highGas: { id: "cad-control-page.high-gas-usage", defaultMessage: "High gas usage" },
  offline: { id: "cad-control-page.offline", defaultMessage: "Smart meter offline" },
  usage: { id: "cad-control-page.usage", defaultMessage: "£{rate}/h {power}kW" },
  updatedMinutes: {
    id: "cad-control-page.updated-min",
    defaultMessage: "Updated {minutes, plural, one {a minute} other {# minutes}} ago...",
  },
  updatedHours: {
    id: "cad-control-page.updated-hours",
    defaultMessage: "Updated {hours, plural, one {# hour} other {# hours}} ago...",
  },
  updatedYesterday: { id: "cad-control-page.updated-yesterday", defaultMessage: "Updated yesterday..." },
  updatedDays: { id: "cad-control-page.updated-days", defaultMessage: "Updated {days} days ago..." },
});

export const infoMessages = defineMessages({
  electricityTitle: {
    id: "cad-control-page.info-sheet.electricity-title",
    defaultMessage: "Electricity usage bands",
  },
  electricitySubtitle: {
    id: "cad-control-page.info-sheet.electricity-subtitle",
    defaultMessage:
      "Your smart meter shows how much electricity your home is using right now. The figure is refreshed every 10 seconds. A colour tells you in which of three bands it is.",
  },
  gasTitle: { id: "cad-control-page.info-sheet.gas-title", defaultMessage: "Gas usage bands" },
  gasSubtitle: {
    id: "cad-control-page.info-sheet.gas-subtitle",
    defaultMessage:
      "Your smart meter shows how much gas your home is using right now. The figure is refreshed every 15 minutes. A colour tells you in which of three bands it is.",
  },
  high: { id: "cad-control-page.info-sheet.bands-high", defaultMessage: "High" },
  highInfo: {
    id: "cad-control-page.info-sheet.bands-high-info",
    defaultMessage: "More than {powerThresholdMediumHigh}kW",
  },
  medium: { id: "cad-control-page.info-sheet.bands-medium", defaultMessage: "Medium" },
  mediumInfo: {
    id: "cad-control-page.info-sheet.bands-medium-info",
    defaultMessage: "Between {powerThresholdLowMedium}kW - {powerThresholdMediumHigh}kW",
  },
  low: { id: "cad-control-page.info-sheet.bands-low", defaultMessage: "Low" },
  lowInfo: {
    id: "cad-control-page.info-sheet.bands-low-info",
    defaultMessage: "Less than {powerThresholdLowMedium}kW",
  },
});

export const movedMessages = defineMessages({
  outTitle: { id: "cad-control-page.moved-out.title", defaultMessage: "You've moved out" },
  outBody: {
    id: "cad-control-page.moved-out.body",
    defaultMessage:
      "**Important:** past {type} usage will be available until {date} after which all smart meter data won't be accessible from the Corvel app. Tap **here** to find out more about moving home.",
  },
  homeTitle: { id: "cad-control-page.moved-home.title", defaultMessage: "You've moved home" },
  homeBody: {
    id: "cad-control-page.moved-home.body",
    defaultMessage:
      "This smart meter's usage data is no longer accessible from within the Corvel app. You can now remove the Smart meter bridge from your Corvel app. Tap here to find out more about moving home.",
  },
  remove: { id: "cad-control-page.moved-out.cta", defaultMessage: "Remove Smart meter bridge" },
});

export const budgetStatusMessages = defineMessages({
  onTrack: { id: "cad.budget-status.status-on-track", defaultMessage: "Your spending is on track {period}" },
  riskOverspending: {
    id: "cad.budget-status.status-risk-overspending",
    defaultMessage: "You risk overspending {period}",
  },
  overspent: { id: "cad.budget-status.status-overspent", defaultMessage: "You have overspent {period}" },
  day: { id: "cad.budget-status.status-day", defaultMessage: "today" },
  week: { id: "cad.budget-status.status-week", defaultMessage: "this week" },
  month: { id: "cad.budget-status.status-month", defaultMessage: "this month" },
  year: { id: "cad.budget-status.status-year", defaultMessage: "this year" },
});

export const budgetCardMessages = defineMessages({
  text: { id: "cad.budget-card.text", defaultMessage: "Set a spending budget" },
  subtext: {
    id: "cad.budget-card.subtext",
    defaultMessage: "Keep track of your spending by setting a spending target",
  },
});

export const pageMessages = defineMessages({
  title: { id: "cad-control-page.title", defaultMessage: "Smart meter" },
  electricity: { id: "cad-control-page.electricity", defaultMessage: "Electricity" },
  gas: { id: "cad-control-page.gas", defaultMessage: "Gas" },
  cost: { id: "cad-control-page.budget.cost", defaultMessage: "Cost" },
  normalCost: { id: "cad-control-page.normal-cost", defaultMessage: "Normal cost" },
  usage: { id: "cad-control-page.budget.usage", defaultMessage: "Usage" },
  normalUsage: { id: "cad-control-page.normal-usage", defaultMessage: "Normal usage" },
  totalCost: { id: "cad-control-page.total-cost", defaultMessage: "Total cost" },
  totalUsage: { id: "cad-control-page.total-usage", defaultMessage: "Total usage" },
  predictedUsage: { id: "cad-control-page.predicted-usage", defaultMessage: "Predicted usage" },
  avePerDay: { id: "cad-control-page.ave-per-day", defaultMessage: "Avg per day" },
  avePerWeek: { id: "cad-control-page.ave-per-week", defaultMessage: "Avg per week" },
  avePerMonth: { id: "cad-control-page.ave-per-mmonth", defaultMessage: "Avg per month" },
  thisWeek: { id: "cad-control-page.this-week", defaultMessage: "This week" },
  lastWeek: { id: "cad-control-page.last-week", defaultMessage: "Last week" },
  weeksAgo: { id: "cad-control-page.weeks-ago", defaultMessage: "w ago" },
  thisMonth: { id: "cad-control-page.this-month", defaultMessage: "This month" },
  thisYear: { id: "cad-control-page.this-year", defaultMessage: "This year" },
  notAvailable: { id: "cad-control-page.not-available", defaultMessage: "No data available" },
  noUsage: { id: "cad-control-page.no-usage", defaultMessage: "No usage" },
  dailyGreen: {
    id: "cad-control-page.budget.daily.green",
    defaultMessage: "You're within your daily budget",
  },
  dailyRed: { id: "cad-control-page.budget.daily.red", defaultMessage: "You're over your daily budget" },
  weeklyGreen: {
    id: "cad-control-page.budget.weekly.green",
    defaultMessage: "You're within your weekly budget",
  },
  weeklyRed: { id: "cad-control-page.budget.weekly.red", defaultMessage: "You're over your weekly budget" },
  monthlyGreen: {
    id: "cad-control-page.budget.monthly.green",
    defaultMessage: "You're within your monthly budget",
  },
  monthlyRed: {
    id: "cad-control-page.budget.monthly.red",
    defaultMessage: "You're over your monthly budget",
  },
  loadMore: { id: "cad-control-page.budget.load-more", defaultMessage: "Load more..." },
  failed: { id: "cad-control-page.failed", defaultMessage: "We couldn’t load these figures." },
  day: { id: "cad-control-page.day", defaultMessage: "Day" },
  week: { id: "cad-control-page.week", defaultMessage: "Week" },
  month: { id: "cad-control-page.month", defaultMessage: "Month" },
  year: { id: "cad-control-page.year", defaultMessage: "Year" },
});
