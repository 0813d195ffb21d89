/*
 * Holds the texts of the electricity tariff pages, split into shared ones and one group each for
 * the start, the prices and the end. Pages refer to a text by its key, while the id names it for
 * translation. The three kinds of tariff, single, multi and agile, run through the groups: each
 * has a name here, a detail in the start group and a closing line in the end group. A further kind
 * would need all three. Some texts hold placeholders in braces, which the page that shows them has
 * to fill.
 */
import { defineMessages } from "@/texts/messages";

/** What several pages say. */
export const messages = defineMessages({
  finish: { id: "ev-charger.tariff.finish", defaultMessage: "Finish" },
  continue: { id: "ev-charger.tariff.continue", defaultMessage: "Continue" },
  callUs: { id: "ev-charger.tariff.call-us", defaultMessage: "Call us" },
  oPeakRate: { id: "ev-charger.tariff.off-peak-rate", defaultMessage: "Off-peak rate" },
  peakRate: { id: "ev-charger.tariff.peak-rate", defaultMessage: "Peak rate" },
  singleRate: { id: "ev-charger.tariff.single-rate", defaultMessage: "Single rate" },
  multiRate: { id: "ev-charger.tariff.multi-rate", defaultMessage: "Peak and off-peak" },
  agileRate: { id: "ev-charger.tariff.agile-rate", defaultMessage: "Dynamic rate" },
  contractEnd: { id: "ev-charger.tariff.contract-end", defaultMessage: "End of contract" },
  thisHelpsCharging: {
    id: "ev-charger.tariff.this-helps-charging",
    defaultMessage:
      "This tells you what each charge costs, and lets your car charge when electricity is cheap.",
  },
  typeTip: {
    id: "ev-charger.tariff.type-tip",
    defaultMessage: "You find this on your electricity bill, or in your supplier's app.",
  },
});

/**
 * The three detail texts explain the names singleRate, multiRate and agileRate from the shared
 * group, so a change to a name or to its detail should be checked against the other. None of the
 * texts here has a placeholder, so they can be shown without values.
 */
export const startMessages = defineMessages({
  addTariff: { id: "ev-charger.tariff.add-tariff", defaultMessage: "Add your electricity tariff" },
  start: { id: "ev-charger.tariff.start", defaultMessage: "Add tariff" },
  notNow: { id: "ev-charger.tariff.not-now", defaultMessage: "Not now" },
  whoSupplies: { id: "ev-charger.tariff.who-supplies", defaultMessage: "Who supplies your electricity?" },
  supplier: { id: "ev-charger.tariff.supplier", defaultMessage: "Electricity supplier" },
  whatType: { id: "ev-charger.tariff.what-type", defaultMessage: "What kind of tariff do you have?" },
  singleRateDetail: {
    id: "ev-charger.tariff.single-rate-detail",
    defaultMessage: "You pay the same price at any time of the day.",
  },
  multiRateDetail: {
    id: "ev-charger.tariff.multi-rate-detail",
    defaultMessage: "You pay less at certain times, often at night.",
  },
  agileRateDetail: {
    id: "ev-charger.tariff.agile-rate-detail",
    defaultMessage: "Your supplier sets a new price all the time.",
  },
});

/**
 * These texts state rules that the pages have to match. The hint in enterUnit gives prices in
 * pence with two digits on either side of the point, so 7.5 pence is written 07.50. The
 * supportedMultiRates pair says that exactly two prices are known, which fits the separate
 * questions for the peak and off-peak price. If a third price were ever accepted, both texts would
 * become untrue. The id of decimalSeparator starts with "installation", unlike its neighbours, so
 * it can't be found by their prefix.
 */
export const priceMessages = defineMessages({
  howMuch: { id: "ev-charger.tariff.how-much", defaultMessage: "How much do you pay for electricity?" },
  howMuchPeak: { id: "ev-charger.tariff.how-much-peak", defaultMessage: "What is your peak price?" },
  howMuchOffPeak: {
    id: "ev-charger.tariff.how-much-off-peak",
    defaultMessage: "What is your off-peak price?",
  },
  enterUnit: { id: "ev-charger.tariff.enter-unit", defaultMessage: "Pence per kWh, such as 24.50 or 07.50" },
  decimalSeparator: { id: "installation.decimal-separator", defaultMessage: "decimal separator" },
  supportedMultiRates: {
    id: "ev-charger.tariff.supported-multi-rates",
    defaultMessage: "Peak and off-peak only",
  },
  supportedMultiRatesDetail: {
    id: "ev-charger.tariff.supported-multi-rates-detail",
    defaultMessage: "The app knows tariffs with two prices. If yours has more, call us and we'll help you.",
  },
  whenOffPeak: { id: "ev-charger.tariff.when-off-peak", defaultMessage: "When is your off-peak time?" },
  startTime: { id: "ev-charger.tariff.start-time", defaultMessage: "Start time" },
  endTime: { id: "ev-charger.tariff.end-time", defaultMessage: "End time" },
});

/**
 * Three closing lines and lookRight need a {supplier}, and chosenDay needs a {date}; a translation
 * must keep these names as they are. The schedule's name "Off-peak hours" is quoted in both
 * syncToScheduleConfirmationSubtitle and completeTip, so the two have to change together. The
 * error detail promises that what was entered is still there, which binds the page that shows it
 * to keep the entries after a failed save.
 */
export const endMessages = defineMessages({
  whenExpires: { id: "ev-charger.tariff.when-expires", defaultMessage: "When does your contract end?" },
  whenExpiresDetail: {
    id: "ev-charger.tariff.when-expires-detail",
    defaultMessage: "Then you'll know when to check your prices.",
  },
  chosenDay: { id: "ev-charger.tariff.chosen-day", defaultMessage: "Your contract ends on {date}" },
  skip: { id: "ev-charger.tariff.skip", defaultMessage: "Skip" },
  lookRight: {
    id: "ev-charger.tariff.look-right",
    defaultMessage: "Your {supplier} tariff: does this look right?",
  },
  syncToScheduleConfirmationTitle: {
    id: "ev-charger.tariff.sync-title",
    defaultMessage: "Charge when it's cheap",
  },
  syncToScheduleConfirmationSubtitle: {
    id: "ev-charger.tariff.sync-subtitle",
    defaultMessage:
      'With the charging schedule "Off-peak hours", your car charges in the off-peak time of this tariff.',
  },
  agileTariff: { id: "ev-charger.tariff.agile-tariff", defaultMessage: "Dynamic tariff" },
  agileTariffSupport: {
    id: "ev-charger.tariff.agile-tariff-support",
    defaultMessage: "You don't need to enter any prices.",
  },
  agileTariffBody: {
    id: "ev-charger.tariff.agile-tariff-body",
    defaultMessage: "The prices of your tariff change during the day, and your supplier sets them.",
  },
  singleRateComplete: {
    id: "ev-charger.tariff.single-rate-complete",
    defaultMessage: "Your {supplier} tariff has been added",
  },
  multiRateComplete: {
    id: "ev-charger.tariff.multi-rate-complete",
    defaultMessage: "Your {supplier} peak and off-peak tariff has been added",
  },
  agileRateComplete: {
    id: "ev-charger.tariff.agile-rate-complete",
    defaultMessage: "Your {supplier} dynamic tariff has been added",
  },
  completeTip: {
    id: "ev-charger.tariff.complete-tip",
    defaultMessage: 'To charge at your off-peak price, choose "Off-peak hours" in the charging schedule.',
  },
  putTariffError: { id: "ev-charger.tariff.put-error", defaultMessage: "We couldn't save your tariff" },
  putTariffErrorDetail: {
    id: "ev-charger.tariff.put-error-detail",
    defaultMessage: "What you entered is still here. Try again, or call us if it goes on.",
  },
  tryAgain: { id: "ev-charger.tariff.try-again", defaultMessage: "Try again" },
});
