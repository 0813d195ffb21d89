import { defineScreens } from "@/navigation/screen-table";
import { withSettings } from "@/parts/device-settings/setting-table";

/** Steps that need what was typed before them can't be opened by a link. */
export default defineScreens({
  heatingOnboarding: {
    isOpenToLinks: true,
    load: async () => (await import("./heating-onboarding")).HeatingOnboarding,
  },
  heatingAlertsOnboarding: {
    isOpenToLinks: true,
    load: async () => (await import("./heating-failure-alerts-onboarding")).HeatingFailureAlertsOnboarding,
  },
  gasSupplier: { isOpenToLinks: true, load: async () => (await import("./tariff-pages")).GasSupplier },
  addGasTariffInfo: { isOpenToLinks: true, load: async () => (await import("./tariff-pages")).AddTariffInfo },
  gasUnitPrice: { isOpenToLinks: true, load: async () => (await import("./gas-figure-pages")).GasUnitPrice },
  gasStandingCharge: {
    isOpenToLinks: false,
    load: async () => (await import("./gas-figure-pages")).StandingCharge,
  },
  gasAnnualConsumption: {
    isOpenToLinks: false,
    load: async () => (await import("./gas-figure-pages")).AnnualConsumption,
  },
  gasTariffCompleted: {
    isOpenToLinks: false,
    load: async () => (await import("./tariff-pages")).GasTariffCompleted,
  },
  heatingSavingsTarget: {
    isOpenToLinks: true,
    load: async () => (await import("./savings-target")).SavingsTarget,
  },
  heatingSavingsTargetSettings: {
    isOpenToLinks: true,
    load: async () => (await import("./savings-target")).SavingsTargetSettings,
  },
  heatingMonthlyBudgets: {
    isOpenToLinks: false,
    load: async () => (await import("./budget-pages")).HeatingCostTrackerMonthlyBudgets,
  },
  heatingForecastError: {
    isOpenToLinks: false,
    load: async () => (await import("./budget-pages")).ForecastUnableToGenerate,
  },
  heatingCostTrackerGeolocationActivation: {
    isOpenToLinks: true,
    load: withSettings(async () => (await import("./geolocation-activation")).GeolocationActivation),
  },
});
