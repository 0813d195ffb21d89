import { defineMessages } from "@/texts/messages";

/** What is asked about a number that can't be right, or hardly. */
export const checkMessages = defineMessages({
  enterUnitRate: { id: "qv.account.link.enter-unit-rate", defaultMessage: "Enter your gas unit rate" },
  checkUnitRate: { id: "qv.account.link.check-unit-rate", defaultMessage: "Check your gas unit rate" },
  nonZeroBody1: {
    id: "qv.account.link.non-zero-body-1",
    defaultMessage: "Please enter a non zero value to continue.",
  },
  nonZeroBody2: {
    id: "qv.account.link.non-zero-body-2",
    defaultMessage: "A zero value looks like this\n(e.g. 0 or 000 or 0.000)",
  },
  ok: { id: "qv.account.link.ok", defaultMessage: "Ok" },
  lowUnitRateBody1: {
    id: "qv.account.link.low-unit-rate-body-1",
    defaultMessage: "The number you’ve entered looks low.\nGas unit rate usually ranges between 1p and 50p.",
  },
  lowUnitRateBody2: {
    id: "qv.account.link.low-unit-rate-body-2",
    defaultMessage: "Please check you have put in the correct value and have included the decimal point.",
  },
  changeNumber: { id: "qv.account.link.change-number", defaultMessage: "Change number" },
  numberCorrect: { id: "qv.account.link.number-correct", defaultMessage: "Number is correct" },
  highUnitRateBody1: {
    id: "qv.account.link.high-unit-rate-body-1",
    defaultMessage: "The number you've entered looks high.\nGas unit rate usually ranges between 1p and 50p.",
  },
  highUnitRateBody2: {
    id: "qv.account.link.high-unit-rate-body-2",
    defaultMessage: "Please check you have put in the correct value and have included the decimal point.",
  },
  enterStandingCharge: {
    id: "qv.account.link.enter-standing-charge",
    defaultMessage: "Enter your standing charge",
  },
  checkStandingCharge: {
    id: "qv.account.link.check-standing-charge",
    defaultMessage: "Check your standing charge",
  },
  lowStandingChargeBody1: {
    id: "qv.account.link.low-standing-charge-body-1",
    defaultMessage: "The number you’ve entered looks low.\nStanding charge usually ranges from 9p to 99p",
  },
  lowStandingChargeBody2: {
    id: "qv.account.link.low-standing-charge-body-2",
    defaultMessage: "Please check you have put in the correct value.",
  },
  highStandingChargeBody1: {
    id: "qv.account.link.high-standing-charge-body-1",
    defaultMessage: "The number you’ve entered looks high.\nStanding charge usually ranges from 9p to 99p",
  },
  highStandingChargeBody2: {
    id: "qv.account.link.high-standing-charge-body-2",
    defaultMessage: "Please check you have put in the correct value.",
  },
  enterAnnualConsumption: {
    id: "qv.account.link.enter-annual-consumption",
    defaultMessage: "Enter your annual consumption",
  },
  checkAnnualConsumption: {
    id: "qv.account.link.check-annual-consumption",
    defaultMessage: "Check your annual consumption",
  },
  lowAnnualConsumptionBody1: {
    id: "qv.account.link.low-annual-consumption-body-1",
    defaultMessage:
      "The number you’ve entered looks low.\nAnnual consumption ranges from 4000 kWh to 60000 kWh for most homes.",
  },
  lowAnnualConsumptionBody2: {
    id: "qv.account.link.low-annual-consumption-body-2",
    defaultMessage: "Please check you have put in the correct value.",
  },
  highAnnualConsumptionBody1: {
    id: "qv.account.link.high-annual-consumption-body-1",
    defaultMessage:
      "The number you’ve entered looks high.\nAnnual consumption ranges from 4000 kWh to 60000 kWh for most homes.",
  },
  highAnnualConsumptionBody2: {
    id: "qv.account.link.high-annual-consumption-body-2",
    defaultMessage: "Please check you have put in the correct value.",
  },
});

export const supplierMessages = defineMessages({
  title: { id: "gas-tariff.supplier.title", defaultMessage: "Who supplies your gas?" },
  body1: {
    id: "gas-tariff.supplier.body-1",
    defaultMessage: "We work out your heating costs from your gas tariff and how much gas you use.",
  },
  body2: {
    id: "gas-tariff.supplier.body-2",
    defaultMessage:
      "If your gas comes from Kelvane Energy, you can sign in to your account first. Then it takes three numbers from your last bill.",
  },
  kelvane: { id: "gas-tariff.supplier.kelvane", defaultMessage: "Kelvane Energy" },
  other: { id: "gas-tariff.supplier.other", defaultMessage: "Another supplier" },
});

export const introMessages = defineMessages({
  title: { id: "gas-tariff.intro.title", defaultMessage: "Add your gas tariff" },
  body: {
    id: "gas-tariff.intro.body",
    defaultMessage: "To tell you what your heating costs, we need three numbers:",
  },
  item1: { id: "gas-tariff.intro.item-1", defaultMessage: "your gas unit rate, in pence per kWh" },
  item2: { id: "gas-tariff.intro.item-2", defaultMessage: "your standing charge, in pence per day" },
  item3: { id: "gas-tariff.intro.item-3", defaultMessage: "how much gas you use in a year, in kWh" },
  where: {
    id: "gas-tariff.intro.where",
    defaultMessage: "You’ll find them on your last gas bill, or in your supplier’s app.",
  },
  tip: {
    id: "gas-tariff.intro.tip",
    defaultMessage: "Your bill may name your annual use “estimated annual consumption” or “EAC”.",
  },
  later: {
    id: "gas-tariff.intro.later",
    defaultMessage: "If your prices change, you can update them in the settings of Spendmark.",
  },
});

/** The pages for one number each. */
export const figureMessages = defineMessages({
  unitRateTitle: { id: "gas-tariff.unit-rate.title", defaultMessage: "Gas unit rate" },
  unitRateBody: {
    id: "gas-tariff.unit-rate.body",
    defaultMessage: "What do you pay for each kWh of gas? Your bill shows it in pence, such as 7.42.",
  },
  unitRateLabel: { id: "gas-tariff.unit-rate.label", defaultMessage: "Unit rate in pence per kWh" },
  standingChargeTitle: { id: "gas-tariff.standing-charge.title", defaultMessage: "Standing charge" },
  standingChargeBody: {
    id: "gas-tariff.standing-charge.body",
    defaultMessage: "What do you pay each day, however much gas you use? Your bill shows it in pence.",
  },
  standingChargeLabel: {
    id: "gas-tariff.standing-charge.label",
    defaultMessage: "Standing charge in pence per day",
  },
  noStandingCharge: { id: "gas-tariff.standing-charge.none", defaultMessage: "No standing charge" },
  consumptionTitle: { id: "gas-tariff.consumption.title", defaultMessage: "Annual gas use" },
  consumptionBody: {
    id: "gas-tariff.consumption.body",
    defaultMessage: "How much gas does your home use in a year?",
  },
  consumptionLabel: { id: "gas-tariff.consumption.label", defaultMessage: "Annual use in kWh" },
  noNumber: {
    id: "gas-tariff.no-number",
    defaultMessage: "Use only digits, and a point for decimals, such as 12.5.",
  },
  save: { id: "gas-tariff.save", defaultMessage: "Save" },
});

export const completedMessages = defineMessages({
  title: { id: "gas-tariff.completed.title", defaultMessage: "Tariff information added" },
  detail: {
    id: "gas-tariff.completed.detail",
    defaultMessage: "Thank you. We’re now working out what your heating will cost.",
  },
});
