/*
 * Declares the texts of the usage card and of the notice for a history that couldn't be read, each
 * with an id and an English default.
 */
import { defineMessages } from "@/texts/messages";

/**
 * The ids are also the keys of translations such as it-it.ts, so both have to change together. The
 * usage card uses them as React keys too, so labels shown in one row need different ids.
 */
export const messages = defineMessages({
  totalLabelDefault: { id: "ev-charger.usage-card.total-label-default", defaultMessage: "Total today" },
  totalSingle: { id: "ev-charger.usage-card.total-label-single", defaultMessage: "Single rate" },
  totalOffPeak: { id: "ev-charger.usage-card.total-label-off-peak", defaultMessage: "Total off-peak" },
  totalPeak: { id: "ev-charger.usage-card.total-label-peak", defaultMessage: "Total on peak" },
  averageLabelDefault: { id: "ev-charger.usage-card.average-label-default", defaultMessage: "Avg per day" },
  totalLabelPeriod: { id: "ev-charger.usage-card.total-label-period", defaultMessage: "Total" },
  averageLabelDay: { id: "ev-charger.usage-card.average-label-day", defaultMessage: "Avg per day" },
  averageLabelWeek: { id: "ev-charger.usage-card.average-label-week", defaultMessage: "Avg per day" },
  averageLabelYear: { id: "ev-charger.usage-card.average-label-year", defaultMessage: "Avg per month" },
  kWh: { id: "ev-charger.control-page.kwh", defaultMessage: "{value} kWh" },
  gbp: { id: "ev-charger.control-page.gbp", defaultMessage: "£" },
  notRead: {
    id: "ev-charger.history.not-read",
    defaultMessage: "We couldn't load what your car has charged.",
  },
});
