import { createAction } from "@reduxjs/toolkit";
import type { ChargingTransaction, TransactionChange } from "@/api/ev-charger";
import { now } from "@/phone/clock";

const named = (name: string) => `corvel/ev-charging-history/${name}`;

/** Of which home and charger a result is, as far as it doesn't say so itself. */
interface Asked {
  homeId?: string;
  id?: string;
}

interface HistoryRequest {
  /** Of the charger. */
  id: string;
  from?: string | number;
  to?: string | number;
}
export const GET_CHARGING_HISTORY = named("get-history");
export const getChargingHistory = createAction<HistoryRequest>(GET_CHARGING_HISTORY);

interface History {
  id: string;
  transactionDataList: ChargingTransaction[];
}
export const GET_CHARGING_HISTORY_SUCCESS = named("get-history-success");
export const getChargingHistorySuccess = createAction(
  GET_CHARGING_HISTORY_SUCCESS,
  (payload: History, meta: Asked = {}) => ({ payload, meta: { ...meta, readAt: now() } }),
);

const createEnd = (type: string) => createAction(type, (meta: Asked = {}) => ({ payload: undefined, meta }));

export const GET_CHARGING_HISTORY_ERROR = named("get-history-error");
export const getChargingHistoryError = createEnd(GET_CHARGING_HISTORY_ERROR);

/** Says which car was charged. */
export const PUT_TRANSACTION_DETAIL = named("put-transaction-detail");
export const putTransactionDetail = createAction<TransactionChange>(PUT_TRANSACTION_DETAIL);
export const PUT_TRANSACTION_DETAIL_SUCCESS = named("put-transaction-detail-success");
export const putTransactionDetailSuccess = createAction(
  PUT_TRANSACTION_DETAIL_SUCCESS,
  (payload: TransactionChange, meta: Asked = {}) => ({ payload, meta }),
);
export const PUT_TRANSACTION_DETAIL_ERROR = named("put-transaction-detail-error");
export const putTransactionDetailError = createEnd(PUT_TRANSACTION_DETAIL_ERROR);
