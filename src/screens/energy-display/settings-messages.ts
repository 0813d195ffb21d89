/*
 * Holds the texts of the energy display's tariff page, its budget pages and the tips on what to
 * enter. Each entry pairs an id with an English default. Braces such as {price} are placeholders:
 * whoever shows the text spreads the entry and adds `values`, as the tariff page does for its two
 * prices. The ids don't share one prefix, so an id can't be worked out from the name of its entry.
 */
import { defineMessages } from "@/texts/messages";

/**
 * The names `electricity` and `gas` are looked up with the `key` of a tariff to head its block of
 * prices, so renaming one breaks that lookup. A price goes into `pkWh` and `pday` already turned
 * into pence: 28.35 gives "28.35p/kWh".
 */
export const tariffMessages = defineMessages({
  title: { id: "cad-settings-page.title", defaultMessage: "Tariff" },
  electricity: { id: "cad-settings-page.electricity", defaultMessage: "Electricity" },
  gas: { id: "cad-settings-page.gas", defaultMessage: "Gas" },
  unitPrice: { id: "cad-settings-page.unit-price", defaultMessage: "Unit price" },
  pkWh: { id: "cad-settings-page.pkWh", defaultMessage: "{price}p/kWh" },
  standingCharge: { id: "cad-settings-page.standing-charge", defaultMessage: "Standing charge" },
  pday: { id: "cad-settings-page.pday", defaultMessage: "{price}p/day" },
});

/**
 * The two titles also name the budget rows in the list of settings. Bad input has two texts:
 * `noNumber` for what can't be read as a number and `notAboveZero` for a number that is too low,
 * which by its wording includes 0 itself. The id of `electricityTarget` names no fuel while that
 * of `gasTarget` does, so take care not to swap them.
 */
export const budgetMessages = defineMessages({
  titleGas: { id: "cad.settings.budget.title-gas", defaultMessage: "Gas budget" },
  titleElectricity: { id: "cad.settings.budget.title-electricity", defaultMessage: "Electricity budget" },
  tracking: { id: "cad.settings.budget.budget-tracking", defaultMessage: "Budget tracking" },
  trackingDescription: {
    id: "cad.settings.budget.budget-tracking.description",
    defaultMessage: "Keep track of your spending every day, week and month to help you stay within budget.",
  },
  gasTarget: {
    id: "cad.settings.budget.gas-spending-target",
    defaultMessage: "Annual gas spending target",
  },
  electricityTarget: {
    id: "cad.settings.budget.spending-target",
    defaultMessage: "Annual electricity spending target",
  },
  noNumber: { id: "cad.settings.budget.error.number", defaultMessage: "Must be a number" },
  notAboveZero: { id: "cad.settings.budget.error.above-zero", defaultMessage: "Must be above 0" },
  instruction: {
    id: "cad.settings.budget.instruction-tap",
    defaultMessage: "Tap above to see monthly spending targets",
  },
  explanation: {
    id: "cad.settings.budget.explanation",
    defaultMessage:
      "Each month is seasonally adjusted to take into account higher energy usage during winter months and lower usage during summer months.",
  },
  modalTitle: {
    id: "cad.settings.budget.modal.set-spending-target",
    defaultMessage: "Set a spending target",
  },
  modalDescription: {
    id: "cad.settings.budget.modal.set-spending-target-description",
    defaultMessage: "If you would like to enable budget tracking then please enter a spending target.",
  },
  modalOkay: { id: "cad.settings.budget.modal.okay", defaultMessage: "Okay" },
  modalDisable: { id: "cad.settings.budget.modal.disable", defaultMessage: "Disable budget tracking" },
  failed: {
    id: "cad.settings.budget.failed",
    defaultMessage: "Your budget couldn’t be saved. Please try again.",
  },
  help: { id: "cad.settings.budget.help", defaultMessage: "What should I enter?" },
  chart: { id: "cad.settings.budget.chart", defaultMessage: "Monthly spending targets" },
});

/**
 * Both long texts ask for a yearly sum with VAT and the standing charge, in line with the annual
 * targets above. `okay` labels the button beneath either of them.
 */
export const guideMessages = defineMessages({
  okay: { id: "cad-settings.guide.okay", defaultMessage: "Okay" },
  gas: {
    id: "cad-settings.guide.gas",
    defaultMessage:
      "The most you want to spend on gas in a year, including VAT and the standing charge. You can use the estimated annual cost on your latest energy statement.",
  },
  electricity: {
    id: "cad-settings.guide.electricity",
    defaultMessage:
      "The most you want to spend on electricity in a year, including VAT and the standing charge. You can use the estimated annual cost on your latest energy statement.",
  },
});
