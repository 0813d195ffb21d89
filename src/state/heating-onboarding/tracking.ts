// For the analytics.

/** The steps that were done. */
export const eventIds = {
  linkQVcomplete: "linkQVcomplete",
  homeProfileComplete: "homeProfileComplete",
  heatingAlertsComplete: "heatingAlertsComplete",
  HCTProfileComplete: "HCTProfileComplete",
} as const;

/** The pages of the set-up. */
export const screenIds = {
  getStarted: "QT.getStarted",
  homeProfile: "QT.homeProfile",
  costTracker: "QT.cost-tracker-onboarding",
  forecastError: "hctOnboardingError",
  gasSupplier: "QT.gasTariffUsage.gasSupplier",
  addTariffInfo: "QT.gasTariffUsage.addTariffInfo",
  hctCompleted: "QT.gasTariffUsage.complete",
  gasUnitPrice: "QT.gasTariffUsage.gasUnitPrice",
  gasStandingCharge: "QT.gasTariffUsage.gasStandingCharge",
  gasAnnualConsumption: "QT.gasTariffUsage.gasAnnualConsumption",
  settingsGasUnitPrice: "QT.settings.gasUnitPrice",
  settingsGasStandingCharge: "QT.settings.gasStandingCharge",
  settingsGasAnnualConsumption: "QT.settings.gasAnnualConsumption",
} as const;

export const forecastErrorEvents = { callUs: "tapCall-Us", notNow: "tapNot-Now" } as const;
