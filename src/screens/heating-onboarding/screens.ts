/*
 * Ties the screen names of this flow to the components that draw them. Each entry imports its
 * module only when its loader is called and then picks one named export, so a renamed export has
 * to be changed here too. The wrapper around an entry decides whether a link may open it; the
 * geolocation step is also wrapped in withSettings.
 */
import { closedToLinks, defineScreens, openToLinks } from "@/navigation/screen-table";
import { withSettings } from "@/parts/device-settings/setting-table";

/** Steps that need what was typed before them can't be opened by a link. */
const screens = defineScreens({
  heatingOnboarding: openToLinks(async () => (await import("./heating-onboarding")).HeatingOnboarding),
  heatingAlertsOnboarding: openToLinks(
    async () => (await import("./heating-failure-alerts-onboarding")).HeatingFailureAlertsOnboarding,
  ),
  gasSupplier: openToLinks(async () => (await import("./tariff-pages")).GasSupplier),
  addGasTariffInfo: openToLinks(async () => (await import("./tariff-pages")).AddTariffInfo),
  gasUnitPrice: openToLinks(async () => (await import("./gas-figure-pages")).GasUnitPrice),
  gasStandingCharge: closedToLinks(async () => (await import("./gas-figure-pages")).StandingCharge),
  gasAnnualConsumption: closedToLinks(async () => (await import("./gas-figure-pages")).AnnualConsumption),
  gasTariffCompleted: closedToLinks(async () => (await import("./tariff-pages")).GasTariffCompleted),
  heatingSavingsTarget: openToLinks(async () => (await import("./savings-target")).SavingsTarget),
  heatingSavingsTargetSettings: openToLinks(
    async () => (await import("./savings-target")).SavingsTargetSettings,
  ),
  heatingMonthlyBudgets: closedToLinks(
    async () => (await import("./budget-pages")).HeatingCostTrackerMonthlyBudgets,
  ),
  heatingForecastError: closedToLinks(async () => (await import("./budget-pages")).ForecastUnableToGenerate),
  heatingCostTrackerGeolocationActivation: openToLinks(
    withSettings(async () => (await import("./geolocation-activation")).GeolocationActivation),
  ),
});

export default screens;

/**
 * Merges the props of these screens into the app-wide ScreenProps type, derived from the table
 * itself, so a new entry needs no second listing. It has to be an interface, because a type alias
 * can't be merged.
 */
declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
