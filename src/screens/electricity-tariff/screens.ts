import { defineScreens, type Screen } from "@/navigation/screen-table";

/** What the steps show has been entered before them, so that no link opens them. */
const step = (load: () => Promise<Screen>) => ({ isOpenToLinks: false, load });
const loadStart = () => import("./start-pages");
const loadPrices = () => import("./price-pages");
const loadSummary = () => import("./summary-pages");
const loadResults = () => import("./result-pages");

export default defineScreens({
  evmcTariffConfig: { isOpenToLinks: true, load: async () => (await loadStart()).TariffConfig },
  evmcTariffConfigAddTariff: step(async () => (await loadStart()).AddTariff),
  evmcTariffConfigSupplierEntry: step(async () => (await loadStart()).SupplierEntry),
  evmcTariffConfigTariffEntry: step(async () => (await loadStart()).TariffEntry),
  evmcTariffConfigSinglePrice: step(async () => (await loadPrices()).SinglePrice),
  evmcTariffConfigPeakPrice: step(async () => (await loadPrices()).PeakPrice),
  evmcTariffConfigOffPeakPrice: step(async () => (await loadPrices()).OffPeakPrice),
  evmcTariffConfigOffPeakWhen: step(async () => (await import("./off-peak-when")).OffPeakWhen),
  evmcTariffConfigSummary: step(async () => (await loadSummary()).TariffSummary),
  evmcTariffConfigMultiRateSummary: step(async () => (await loadSummary()).MultiRateSummary),
  evmcTariffConfigSyncToScheduleConfirmation: step(
    async () => (await loadSummary()).SyncToScheduleConfirmation,
  ),
  evmcTariffConfigAgileTariff: step(async () => (await loadSummary()).AgileTariff),
  evmcTariffConfigExpiryDate: step(async () => (await loadSummary()).ExpiryDate),
  evmcTariffConfigLoading: step(async () => (await loadResults()).Loading),
  evmcTariffConfigComplete: step(async () => (await loadResults()).Complete),
  evmcTariffConfigError: step(async () => (await loadResults()).ErrorPage),
  evMyVehicle: step(async () => (await import("./my-vehicle")).MyVehicle),
});
