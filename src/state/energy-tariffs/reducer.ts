import { createReducer, isAnyOf } from "@reduxjs/toolkit";
import { type AnnualConsumption, ENERGY_TYPES, type Tariff } from "@/api/energy-tariffs";
import * as actions from "./actions";

export interface EnergyTariffs {
  /** Something is read or written that a page waits for. */
  isLoading: boolean;
  /** The last of that has failed. */
  hasError: boolean;
  energySuppliers: unknown[];
  tariffs: Tariff[];
  /** Whether the tariffs were ever read. */
  isRead: boolean;
  /** They are being read. */
  isReading?: boolean;
  /** The last read of the tariffs has failed. */
  hasReadFailed?: boolean;
  annualGasConsumption?: AnnualConsumption;
  /** Missing as long as nobody knows, and then the user may try. */
  editTariffEnabled?: boolean;
}

export const initialState: EnergyTariffs = {
  isLoading: false,
  hasError: false,
  energySuppliers: [],
  tariffs: [],
  isRead: false,
};

/** No request outlives the run of the app. */
export const settleEnergyTariffs = (state = initialState): EnergyTariffs => ({
  ...state,
  isLoading: false,
  isReading: false,
  hasReadFailed: false,
});

/** Gas that somebody has typed stands beside that of the supplier. */
const isReplaced = ({ energyType, supplier }: Tariff, next: Tariff) =>
  energyType === next.energyType && (energyType === ENERGY_TYPES.ELECTRICITY || supplier === next.supplier);
const isDone = { isLoading: false, hasError: false };

/** What a home pays for its energy. */
export const energyTariffs = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.getSuppliersResponse, (state, { payload }) => {
      Object.assign(state, isDone, { energySuppliers: payload.energySuppliers });
    })
    .addCase(actions.getTariffs, (state) => {
      Object.assign(state, { isReading: true, hasReadFailed: false });
    })
    .addCase(actions.getTariffsResponse, (state, { payload }) => {
      Object.assign(state, { isLoading: false, isReading: false, isRead: true, tariffs: payload });
    })
    .addCase(actions.getTariffsError, (state) => {
      Object.assign(state, { isReading: false, hasReadFailed: true });
    })
    .addCase(actions.getTariffsPermision, (state, { payload }) => {
      state.editTariffEnabled = payload.editTariffEnabled;
    })
    .addCase(actions.putTariffSuccess, (state, { payload }) => {
      const others = state.tariffs.filter((tariff) => !isReplaced(tariff, payload));
      Object.assign(state, isDone, { tariffs: [...others, payload] });
    })
    .addCase(actions.getGasAnnualConsumptionResponse, (state, { payload }) => {
      Object.assign(state, isDone, { annualGasConsumption: payload });
    })
    .addCase(actions.resetIsLoading, (state) => {
      state.isLoading = false;
    })
    .addMatcher(
      isAnyOf(
        actions.getSuppliers,
        actions.getGasAnnualConsumption,
        actions.putElectricityTariff,
        actions.putGasTariff,
        actions.updateGasTariff,
        actions.putConsumption,
      ),
      (state) => {
        Object.assign(state, { isLoading: true, hasError: false });
      },
    )
    .addMatcher(isAnyOf(actions.putGasTariffResponse, actions.putConsumptionSuccess), (state) => {
      Object.assign(state, isDone);
    })
    .addMatcher(
      isAnyOf(
        actions.getSuppliersError,
        actions.putTariffError,
        actions.putConsumptionError,
        actions.getGasAnnualConsumptionError,
      ),
      (state) => {
        Object.assign(state, { isLoading: false, hasError: true });
      },
    );
});
