import { createAction } from "@reduxjs/toolkit";
import type { AnnualConsumption, Tariff, TariffPermission } from "@/api/energy-tariffs";
import { createHomeEnd, createHomeResult } from "@/state/home-result";
import type { ElectricityTariffEntry } from "./tariff-body";

const PREFIX = "corvel/energyTariffs";

/** Somebody waits for the end of a write. */
interface Awaited {
  resolve: () => void;
  reject: (error: Error) => void;
}

export const GET_SUPPLIERS = `${PREFIX}/GET_SUPPLIERS`;
export const getSuppliers = createAction(GET_SUPPLIERS);
export const getSuppliersResponse = createHomeResult<{ energySuppliers: unknown[] }>(
  `${PREFIX}/GET_SUPPLIERS_RESPONSE`,
);
export const getSuppliersError = createHomeEnd(`${PREFIX}/GET_SUPPLIERS_ERROR`);

export const getTariffs = createAction(`${PREFIX}/GET_TARIFFS`);
export const getTariffsResponse = createHomeResult<Tariff[]>(`${PREFIX}/GET_TARIFFS_RESPONSE`);
export const getTariffsError = createHomeEnd(`${PREFIX}/GET_TARIFFS_ERROR`);
/** Whether the user may change the tariffs. */
export const getTariffsPermision = createHomeResult<TariffPermission>(`${PREFIX}/GET_TARIFFS_PERMISSION`);

export const putElectricityTariff = createAction<ElectricityTariffEntry & Awaited>(
  `${PREFIX}/PUT_ELECTRICITY_TARIFF`,
);

interface GasTariffEntry {
  /** Pence for a kWh. */
  rate: number;
  /** In pence. */
  standingCharge: number;
  /** Without it the standing charge is that of a day. */
  standingChargeRate?: string;
}
export const putGasTariff = createAction<GasTariffEntry & Awaited>(`${PREFIX}/PUT_GAS_TARIFF`);
/** What isn't given stays as it is. */
export const updateGasTariff = createAction<
  { rate?: number | string; standingCharge?: number | string; standingChargeRate?: string } & Awaited
>(`${PREFIX}/UPDATE_GAS_TARIFF`);

/** A tariff as it was sent, or is held by now. */
export const putTariffSuccess = createHomeResult<Tariff>(`${PREFIX}/PUT_TARIFF_SUCCESS`);
export const putGasTariffResponse = createHomeEnd(`${PREFIX}/PUT_GAS_TARIFF_RESPONSE`);
export const putTariffError = createHomeEnd(`${PREFIX}/PUT_TARIFF_ERROR`);

/** In kWh. */
export const putConsumption = createAction<{ annual: number } & Awaited>(`${PREFIX}/PUT_CONSUMPTION`);
export const putConsumptionSuccess = createHomeEnd(`${PREFIX}/PUT_CONSUMPTION_SUCCESS`);
export const putConsumptionError = createHomeEnd(`${PREFIX}/PUT_CONSUMPTION_ERROR`);

export const getGasAnnualConsumption = createAction(`${PREFIX}/GET_GAS_ANNUAL_CONSUMPTION`);
export const getGasAnnualConsumptionResponse = createHomeResult<AnnualConsumption>(
  `${PREFIX}/GET_GAS_ANNUAL_CONSUMPTION_RESPONSE`,
);
export const getGasAnnualConsumptionError = createHomeEnd(`${PREFIX}/GET_GAS_ANNUAL_CONSUMPTION_ERROR`);

export const resetIsLoading = createHomeEnd(`${PREFIX}/RESET_IS_LOADING`);
