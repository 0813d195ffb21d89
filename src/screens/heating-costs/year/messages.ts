import { defineMessages } from "@/texts/messages";

export const yearMessages = defineMessages({
  yearSummary: { id: "hct.year-summary.title", defaultMessage: "Heating spend and budget" },
  loadingData: { id: "hct.year-summary.loading-data", defaultMessage: "Loading your data..." },
  totalSpend: { id: "hct.year-summary.total-spend", defaultMessage: "Total spend" },
  totalBudget: { id: "hct.year-summary.total-budget", defaultMessage: "Total budget" },
  avgMonth: { id: "hct.year-summary.avg-month", defaultMessage: "Avg per month" },
  legendBudget: { id: "hct.year-summary.legend-budget", defaultMessage: "Budget" },
  legendSpend: { id: "hct.year-summary.legend-spend", defaultMessage: "Spend" },
  legendOverspend: { id: "hct.year-summary.legend-overspend", defaultMessage: "Overspend" },
  a11yYearSummaryHeadline: {
    id: "hct.year-summary.a11y-year-summary-headline",
    defaultMessage:
      "More detail on year progress against budget. You spent a total of £{total} on your heating {year}, or an average of £{avg} per month.",
  },
  /** As long as no month of the year is over. */
  a11yYearSummaryHeadlineTotal: {
    id: "hct.year-summary.a11y-year-summary-headline-total",
    defaultMessage:
      "More detail on year progress against budget. You spent a total of £{total} on your heating {year}.",
  },
  a11yYearSummaryHeadlineFuture: {
    id: "hct.year-summary.a11y-year-summary-headline-future",
    defaultMessage: "Total budget of £{total}, average per month of £{avg}.",
  },
  a11yYearSummaryHeadlineThisYear: {
    id: "hct.year-summary.a11y-year-summary-this-year",
    defaultMessage: "this year",
  },
  a11yYearSummaryHeadlineYear: {
    id: "hct.year-summary.a11y-year-summary-year",
    defaultMessage: "in {year}",
  },
  a11yYearSummaryChartPlaceholder: {
    id: "hct.year-summary.a11y-year-summary-chart-placeholder",
    defaultMessage: "{placeholder}.",
  },
  a11yYearSummaryChart: {
    id: "hct.year-summary.a11y-year-summary-chart",
    defaultMessage: "{date}: budget £{budget}, actual spend {soFar}, £{actual}, ",
  },
  a11yYearSummaryChartNoActual: {
    id: "hct.year-summary.a11y-year-summary-chart-no-actual",
    defaultMessage: "{date}: budget £{budget}, ",
  },
  a11yYearSummaryChartSoFar: {
    id: "hct.year-summary.a11y-year-summary-chart-so-far",
    defaultMessage: "so far",
  },
});
