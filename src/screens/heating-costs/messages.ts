import { defineMessages } from "@/texts/messages";

/** The cost tracker's own texts. */
export const trackerMessages = defineMessages({
  adjustBudget: { id: "heating-cost-tracker.adjust-budget", defaultMessage: "Adjust budget" },
  a11yAdjustBudgetHint: {
    id: "heating-cost-tracker.a11y-adjust-budget-hint",
    defaultMessage: "Double-tap to choose another budget for this month",
  },
  a11yHeatingTarget: {
    id: "heating-cost-tracker.a11y-heating-target",
    defaultMessage: "You have spent {currency}{value} of a budget of {currency}{budget}. {status}. {hint}",
  },
  a11yHeatingTargetHint: {
    id: "heating-cost-tracker.a11y-heating-target-hint",
    defaultMessage: "Double-tap to adjust your budget",
  },
  trackerBudgetCurrent: { id: "heating-cost-tracker.budget-current", defaultMessage: "{value}" },
  trackerBudgetTotal: { id: "heating-cost-tracker.budget-total", defaultMessage: "of {currency}{value}" },
  noFigures: { id: "heating-cost-tracker.status.no-figures", defaultMessage: "No figures yet" },
  overBudget: {
    id: "heating-cost-tracker.status.over-budget",
    defaultMessage: "{currency}{amount} over budget",
  },
  mayGoOverBudget: {
    id: "heating-cost-tracker.status.may-go-over-budget",
    defaultMessage: "You may go over budget",
  },
  onTrack: { id: "heating-cost-tracker.status.on-track", defaultMessage: "On track" },
  withinBudget: { id: "heating-cost-tracker.status.within-budget", defaultMessage: "Within budget" },
  notLoaded: {
    id: "heating-cost-tracker.not-loaded",
    defaultMessage: "We can't show what your heating costs at the moment.",
  },
  noTariff: {
    id: "heating-cost-tracker.no-tariff",
    defaultMessage: "Tell us your gas tariff, and we'll show you what your heating costs.",
  },
  addTariff: { id: "heating-cost-tracker.add-tariff", defaultMessage: "Add gas tariff" },
});

export const timeCarouselMessages = defineMessages({
  daysLeft: {
    id: "time-carousel.days-left",
    defaultMessage: "{days, plural, one {{days} day left} other {{days} days left}}",
  },
  notStartedYet: { id: "time-carousel.not-started-yet", defaultMessage: "Not started yet" },
  a11yMonthHeader: { id: "time-carousel.a11y-month-header", defaultMessage: "Heating Target" },
  a11yMonthHeaderHint: {
    id: "time-carousel.a11y-month-header-hint",
    defaultMessage:
      "{days, plural, one {There is {days} day left this month} other {There are {days} days left this month}}",
  },
});
