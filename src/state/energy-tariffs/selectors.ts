import { ENERGY_TYPES, type Tariff } from "@/api/energy-tariffs";
import { getHomeState } from "@/state/homes/feature-selectors";
import type { RootState } from "@/state/root-reducer";
import { GAS_TARIFF_SUPPLIER } from "./tariff-body";

// All of this is about the current home.

const getSlice = (state: RootState) => getHomeState(state).energyTariffs;

export const getEnergySuppliers = (state: RootState) => getSlice(state).energySuppliers;
export const getIsLoading = (state: RootState) => getSlice(state).isLoading;
export const getTariffs = (state: RootState) => getSlice(state).tariffs;
/** Whether it is known which tariffs there are. */
export const getAreTariffsRead = (state: RootState) => getSlice(state).isRead;
export const getAreTariffsReading = (state: RootState) => getSlice(state).isReading ?? false;
export const getHaveTariffsFailed = (state: RootState) => getSlice(state).hasReadFailed ?? false;
export const getAllowedTariffEdit = (state: RootState) => getSlice(state).editTariffEnabled ?? true;

const find = (isWanted: (tariff: Tariff) => boolean) => (state: RootState) =>
  getTariffs(state).find(isWanted);
const isGas = ({ energyType }: Tariff) => energyType === ENERGY_TYPES.GAS;

export const findElectricTariff = (tariffs: readonly Tariff[]) =>
  tariffs.find(({ energyType }) => energyType === ENERGY_TYPES.ELECTRICITY);
export const getElectricTariff = (state: RootState) => findElectricTariff(getTariffs(state));
export const getGasTariffData = find(isGas);
export const getHasGasTariffData = (state: RootState) => getGasTariffData(state) !== undefined;
/** Whether the home is known to have none. */
export const getIsMissingGasTariff = (state: RootState) =>
  getAreTariffsRead(state) && !getHasGasTariffData(state);
const isQvGas = (tariff: Tariff) => isGas(tariff) && tariff.supplier === GAS_TARIFF_SUPPLIER.QV;
/** One that somebody has typed. */
const isNonQvGas = (tariff: Tariff) => isGas(tariff) && tariff.supplier === GAS_TARIFF_SUPPLIER.OTHER;
export const getQvGasTariff = find(isQvGas);
export const getHasQvTariff = (state: RootState) => getQvGasTariff(state) !== undefined;
export const findTypedGasTariff = (tariffs: readonly Tariff[]) => tariffs.find(isNonQvGas);
export const getNonQvGasTariff = (state: RootState) => findTypedGasTariff(getTariffs(state));
/** The gas tariff that the user sees, and changes. */
export const findShownGasTariff = (tariffs: readonly Tariff[]) =>
  tariffs.find(isQvGas) ?? tariffs.find(isNonQvGas);
export const getShownGasTariff = (state: RootState) => findShownGasTariff(getTariffs(state));

export const getAnnualGasConsumption = (state: RootState) => getSlice(state).annualGasConsumption;
/** Nobody knows it because something went wrong. */
export const getHasConsumptionFailed = (state: RootState) =>
  getSlice(state).hasError && getAnnualGasConsumption(state) === undefined;
