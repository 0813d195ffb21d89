import { createSelector } from "@reduxjs/toolkit";
import { DateTime } from "luxon";
import type { ChargingTransaction } from "@/api/ev-charger";
import { getHomeState } from "@/state/homes/feature-selectors";
import { DEFAULT_TIMEZONE, getCurrentTimeWithTimezone } from "@/state/hub/selectors";
import { getProductCreatedTimestamp } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { type ChargingView, MAX_DATE, MONTH, YEAR } from "./constants";
import { getAverageKWhCharge, getTotalKWhCharge, type PeriodItem } from "./figures";
import { fillItemsWithTransactions, getMonthViewData, getYearViewData } from "./periods";

interface ById {
  /** Of the charger. */
  id: string;
}

const getSlice = (state: RootState) => getHomeState(state).chargingHistory;

export const getIsLoading = (state: RootState) => getSlice(state).isLoading;
export const getIsLoadingDetail = (state: RootState) => getSlice(state).isLoadingDetail;
export const getHasError = (state: RootState) => getSlice(state).hasError;
/** Whether it is known what the charger has charged. */
export const getIsRead = (state: RootState, { id }: ById) => getSlice(state).chargers[id] !== undefined;

const NONE: ChargingTransaction[] = [];
const getTransactions = (state: RootState, { id }: ById) =>
  getSlice(state).chargers[id]?.transactions ?? NONE;

/** When the present day began, by the clocks of a zone; without one, by those of the phone. */
const getDayIn = (zone?: string) =>
  createSelector([getCurrentTimeWithTimezone], (time) =>
    DateTime.fromMillis(time.toMillis(), { zone }).startOf("day").toMillis(),
  );
const getToday = getDayIn();
const getDayOfHistory = getDayIn(DEFAULT_TIMEZONE);

/** The time at which a history counts as looked at. It moves on with each that comes, and with the days. */
export const getHistoryTime = (state: RootState, { id }: ById) =>
  Math.max(getSlice(state).chargers[id]?.readAt ?? 0, getToday(state), getDayOfHistory(state));

/** The charges of a charger with their usual figures, in kWh. */
export const getChargingHistory = createSelector([getTransactions, getDayOfHistory], (transactions, day) => ({
  transactions,
  averageCharge: getAverageKWhCharge(transactions),
  totalChargeToday: getTotalKWhCharge(transactions, day),
}));
export const getAverageCharge = (state: RootState, props: ById) =>
  getChargingHistory(state, props).averageCharge;
export const getTotalChargeToday = (state: RootState, props: ById) =>
  getChargingHistory(state, props).totalChargeToday;

/** When the first charge began. */
export const getFirstChargingStartDate = createSelector([getTransactions], (transactions) =>
  transactions.reduce((first, { startTime }) => Math.min(first, startTime), MAX_DATE),
);
/** Since when there has been something to charge at. */
export const getEarliestTimestamp = (state: RootState, props: ById) =>
  Math.min(getFirstChargingStartDate(state, props), getProductCreatedTimestamp(state, props) ?? MAX_DATE);

interface OneTransaction {
  chargerNodeId: string;
  transactionId: ChargingTransaction["transactionId"];
}
export const getTransaction = (state: RootState, { chargerNodeId, transactionId }: OneTransaction) =>
  getTransactions(state, { id: chargerNodeId }).find((one) => one.transactionId === transactionId);

export interface SummaryPeriod {
  label: string;
  /** Oldest first. */
  mergedItems: PeriodItem[];
}

const createSummary = (period: ChargingView, getViewData: typeof getMonthViewData) =>
  createSelector(
    [getTransactions, getEarliestTimestamp, getHistoryTime, getIsRead],
    (transactions, earliest, time, isRead): SummaryPeriod[] =>
      isRead
        ? getViewData(DEFAULT_TIMEZONE, time, earliest).map(({ label, items }) => ({
            label,
            mergedItems: fillItemsWithTransactions(period, items, transactions, label),
          }))
        : [],
  );
/** The days of each month. */
export const getMonthSummaryData = createSummary(MONTH, getMonthViewData);
/** The months of each year. */
export const getYearSummaryData = createSummary(YEAR, getYearViewData);
