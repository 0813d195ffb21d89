import { createReducer, isAnyOf } from "@reduxjs/toolkit";
import type { ChargingTransaction } from "@/api/ev-charger";
import * as actions from "./actions";

interface ChargerHistory {
  /** In the order in which the service has sent them. */
  transactions: ChargingTransaction[];
  /** When they came. */
  readAt: number;
}

export interface ChargingHistoryState {
  isLoading: boolean;
  /** A charge is being changed. */
  isLoadingDetail: boolean;
  /** The last request for a history has failed. */
  hasError: boolean;
  /** By charger. One that is missing was never read. */
  chargers: Record<string, ChargerHistory>;
}

export const initialState: ChargingHistoryState = {
  isLoading: false,
  isLoadingDetail: false,
  hasError: false,
  chargers: {},
};

/** What the chargers of a home have charged. */
export const chargingHistory = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.getChargingHistory, (state) => {
      state.isLoading = true;
    })
    .addCase(actions.getChargingHistoryError, (state) => {
      Object.assign(state, { isLoading: false, hasError: true });
    })
    .addCase(actions.getChargingHistorySuccess, (state, { payload, meta: { readAt } }) => {
      Object.assign(state, { isLoading: false, hasError: false });
      state.chargers[payload.id] = { transactions: payload.transactionDataList, readAt };
    })
    .addCase(actions.putTransactionDetail, (state) => {
      state.isLoadingDetail = true;
    })
    .addMatcher(isAnyOf(actions.putTransactionDetailSuccess, actions.putTransactionDetailError), (state) => {
      state.isLoadingDetail = false;
    });
});
