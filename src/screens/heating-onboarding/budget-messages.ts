/*
 * Holds the texts for the end of the cost tracker's set-up: one group for the page that has no
 * forecast to show, the other for the page with the monthly budgets and its graph.
 */
import { defineMessages } from "@/texts/messages";

export const forecastErrorMessages = defineMessages({
  forecastUnableToGenerateTitle: {
    id: "heating-onboarding.forecast-error.title",
    defaultMessage: "We can’t work out your budgets yet",
  },
  forecastUnableToGenerateDescription: {
    id: "heating-onboarding.forecast-error.description",
    defaultMessage:
      "Your savings target is stored. A forecast of your heating costs can take a little while, so please come back later. If there’s still none then, give us a call.",
  },
  forecastCallUs: { id: "heating-onboarding.forecast-error.call-us", defaultMessage: "Call us" },
  forecastNotNow: { id: "heating-onboarding.forecast-error.not-now", defaultMessage: "Not now" },
});

/**
 * The text before the amount ends in a space, because the graph's tooltip writes the sum right
 * behind it, as in "Up to £123.45". Without that space the two would run together.
 */
export const monthlyBudgetMessages = defineMessages({
  monthlyBudgetHeader: {
    id: "heating-onboarding.monthly-budgets.header",
    defaultMessage: "Your monthly budgets",
  },
  monthlyBudgetText: {
    id: "heating-onboarding.monthly-budgets.text",
    defaultMessage:
      "Heating costs more in winter than in summer, and so your budget follows the seasons. You can change the budget of each month in Spendmark.",
  },
  monthlyBudgetDone: { id: "heating-onboarding.monthly-budgets.done", defaultMessage: "Done" },
  monthlyBudgetBudget: { id: "heating-onboarding.monthly-budgets.budget", defaultMessage: "Up to " },
});
