import { defineMessages } from "@/texts/messages";

/** The name of the feature, and how the heating page tells of this month. */
export const costTrackerBarMessages = defineMessages({
  heatingCostTracker: { id: "cost-tracker-bar.title", defaultMessage: "Spendmark" },
  spentBudget: {
    id: "cost-tracker-bar.spent-budget",
    defaultMessage: "{currency}{spent} spent of {currency}{budget} budget",
  },
  a11yHeatingCostTrackerBar: {
    id: "cost-tracker-bar.a11y",
    defaultMessage: "Spendmark. {currency}{value} spent of {currency}{budget} budget this month.",
  },
});

export const forecastMessages = defineMessages({
  buildingForecast: {
    id: "heating.forecast.banner.building-forecast",
    defaultMessage: "Building your forecast... ",
  },
  feature: { id: "heating.forecast.spendmark", defaultMessage: "Spendmark" },
  title: { id: "heating.forecast.spendmark.title", defaultMessage: "Building your forecast" },
  body: {
    id: "heating.forecast.spendmark.body",
    defaultMessage:
      "No one likes to wait for anything, but in order to produce an accurate budget, Corvel needs around a month's worth of your heating information. We'll let you know when this is complete by sending you a notification.\n\nWhilst Corvel continues to learn about your heating behaviour, you'll still get access to some new features and benefits. Tap 'Discover' to see what you can do right away with Warm Wise.",
  },
  cta: { id: "heating.forecast.spendmark.cta", defaultMessage: "Discover" },
});
