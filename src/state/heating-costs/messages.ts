/*
 * Declares the texts that tell a user that budgets were updated or that notification settings
 * failed, each with an English default and the id that translations use as key.
 */
import { defineMessages } from "@/texts/messages";

export const heatingCostMessages = defineMessages({
  budgetUpdated: { id: "heating-costs.budget-updated", defaultMessage: "Your budget has been updated" },
  monthlyBudgetsUpdated: {
    id: "heating-costs.monthly-budgets-updated",
    defaultMessage: "Your monthly budgets have been updated",
  },
  setNotificationPreferencesError: {
    id: "heating-costs.notification-preferences-error",
    defaultMessage: "Something went wrong with your notification settings. Please try again later.",
  },
});
