/*
 * Ties the screen names of the tariff journey to the components that draw them. Each entry is an
 * async function that imports a module and picks one component from it, so the page code isn't
 * imported along with this table. Of these screens, the one where the journey is created is open
 * to links. The type of the table also feeds the app-wide screen props.
 */
import { closedToLinks, defineScreens, openToLinks } from "@/navigation/screen-table";

/**
 * A repeated import of a loaded module gives the same module, so screens that share a loader share
 * one copy of its code.
 */
const loadStart = () => import("./start-pages");
const loadPrices = () => import("./price-pages");
const loadSummary = () => import("./summary-pages");
const loadResults = () => import("./result-pages");

/** What the steps show has been entered before them, so that no link opens them. */
const screens = defineScreens({
  evmcTariffConfig: openToLinks(async () => (await loadStart()).TariffConfig),
  evmcTariffConfigAddTariff: closedToLinks(async () => (await loadStart()).AddTariff),
  evmcTariffConfigSupplierEntry: closedToLinks(async () => (await loadStart()).SupplierEntry),
  evmcTariffConfigTariffEntry: closedToLinks(async () => (await loadStart()).TariffEntry),
  evmcTariffConfigSinglePrice: closedToLinks(async () => (await loadPrices()).SinglePrice),
  evmcTariffConfigPeakPrice: closedToLinks(async () => (await loadPrices()).PeakPrice),
  evmcTariffConfigOffPeakPrice: closedToLinks(async () => (await loadPrices()).OffPeakPrice),
  evmcTariffConfigOffPeakWhen: closedToLinks(async () => (await import("./off-peak-when")).OffPeakWhen),
  evmcTariffConfigSummary: closedToLinks(async () => (await loadSummary()).TariffSummary),
  evmcTariffConfigMultiRateSummary: closedToLinks(async () => (await loadSummary()).MultiRateSummary),
  evmcTariffConfigSyncToScheduleConfirmation: closedToLinks(
    async () => (await loadSummary()).SyncToScheduleConfirmation,
  ),
  evmcTariffConfigAgileTariff: closedToLinks(async () => (await loadSummary()).AgileTariff),
  evmcTariffConfigExpiryDate: closedToLinks(async () => (await loadSummary()).ExpiryDate),
  evmcTariffConfigLoading: closedToLinks(async () => (await loadResults()).Loading),
  evmcTariffConfigComplete: closedToLinks(async () => (await loadResults()).Complete),
  evmcTariffConfigError: closedToLinks(async () => (await loadResults()).ErrorPage),
  evMyVehicle: closedToLinks(async () => (await import("./my-vehicle")).MyVehicle),
});

export default screens;

/**
 * Merges the props of these screens into the shared ScreenProps interface. They are derived from
 * the table, so a screen added above is typed without a second list.
 */
declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
