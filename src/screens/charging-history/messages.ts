/*
 * Holds the texts of the charging history in three groups: the history page with its switches and
 * empty states, the chart with its rates, and the page of one charge. Components pass these
 * descriptors on instead of plain strings. Some lists also use the id of a descriptor as their
 * React key, so two texts in the same list must not share an id.
 */
import { defineMessages } from "@/texts/messages";

/**
 * The two optimisation texts are alternatives under the addTariff heading. AddTariffPrompt shows
 * the normal one, with the addYourTariff button, to a user who may edit the tariff, and the fleet
 * one without a button to others.
 */
export const historyMessages = defineMessages({
  title: { id: "ev-charger.history.title", defaultMessage: "Charging history" },
  activity: { id: "ev-charger.history.activity", defaultMessage: "Activity" },
  summary: { id: "ev-charger.history.summary", defaultMessage: "Summary" },
  tabLabelMonth: { id: "ev-charger.history.month", defaultMessage: "Month" },
  tabLabelYear: { id: "ev-charger.history.year", defaultMessage: "Year" },
  energy: { id: "ev-charger.history.energy", defaultMessage: "Energy" },
  cost: { id: "ev-charger.history.cost", defaultMessage: "Cost" },
  noData: { id: "ev-charger.history.no-data", defaultMessage: "Nothing charged" },
  noDataBody: {
    id: "ev-charger.history.no-data-body",
    defaultMessage: "What your car charges in this time shows here.",
  },
  addTariff: { id: "ev-charger.history.add-tariff", defaultMessage: "What does a charge cost?" },
  optimisationNormal: {
    id: "ev-charger.history.optimisation-normal",
    defaultMessage: "Add your electricity tariff to see what each charge costs.",
  },
  optimisationFleet: {
    id: "ev-charger.history.optimisation-fleet",
    defaultMessage: "Your tariff is managed for you. Costs show here once it has been set.",
  },
  addYourTariff: { id: "ev-charger.history.add-your-tariff", defaultMessage: "Add your tariff" },
});

/**
 * The rate names label the legend, and offPeak and peak also label the rows of a single charge.
 * The text for nothing is never drawn: it is the accessible label of a value left blank. The
 * viewingCost pair fills the tooltip of a cost that isn't known.
 */
export const chartMessages = defineMessages({
  single: { id: "ev-charger.history.rate.single", defaultMessage: "Single rate" },
  offPeak: { id: "ev-charger.history.rate.off-peak", defaultMessage: "Off-peak" },
  peak: { id: "ev-charger.history.rate.peak", defaultMessage: "Peak" },
  nothing: { id: "ev-charger.history.nothing", defaultMessage: "nothing" },
  viewingCost: { id: "ev-charger.history.viewing-cost", defaultMessage: "No tariff at that time" },
  viewingCostBody: {
    id: "ev-charger.history.viewing-cost-body",
    defaultMessage: "We only know what a charge has cost if you had told us your tariff by then.",
  },
});

/**
 * The three names in capitals are reached through describePlace, where several types of
 * transaction share PUBLIC. goesOn takes the place of the end time while a charge has none,
 * unknownCar stands for a charge without a car, and gone replaces all figures when the store
 * doesn't find the charge.
 */
export const detailMessages = defineMessages({
  title: { id: "ev-charger.transaction.title", defaultMessage: "Charge" },
  HOME: { id: "ev-charger.transaction.home", defaultMessage: "At home" },
  WORK: { id: "ev-charger.transaction.work", defaultMessage: "At work" },
  PUBLIC: { id: "ev-charger.transaction.public", defaultMessage: "At a public charger" },
  start: { id: "ev-charger.transaction.start", defaultMessage: "Start" },
  end: { id: "ev-charger.transaction.end", defaultMessage: "End" },
  goesOn: { id: "ev-charger.transaction.goes-on", defaultMessage: "Still charging" },
  duration: { id: "ev-charger.transaction.duration", defaultMessage: "Duration" },
  total: { id: "ev-charger.transaction.total", defaultMessage: "Total" },
  car: { id: "ev-charger.transaction.car", defaultMessage: "Car" },
  whichCar: { id: "ev-charger.transaction.which-car", defaultMessage: "Which car was charged?" },
  unknownCar: { id: "ev-charger.transaction.unknown-car", defaultMessage: "Choose a car" },
  reimbursable: { id: "ev-charger.transaction.reimbursable", defaultMessage: "Reimbursable" },
  nonReimbursable: { id: "ev-charger.transaction.non-reimbursable", defaultMessage: "Not reimbursable" },
  gone: { id: "ev-charger.transaction.gone", defaultMessage: "We don't know this charge any more." },
});
