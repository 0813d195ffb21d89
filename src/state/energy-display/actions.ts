import { createAction } from "@reduxjs/toolkit";
import { createHomeEnd, createHomeResult } from "@/state/home-result";
import type { PeriodType, Unit } from "./constants";
import type { Point } from "./series";

const PREFIX = "corvel/cad";

// What a meter has measured. It goes by the meter's id.

export const GET_INTERVAL_MEASUREMENTS = `${PREFIX}/GET_INTERVAL_MEASUREMENTS`;
export const GET_INTERVAL_MEASUREMENTS_SUCCESS = `${PREFIX}/GET_INTERVAL_MEASUREMENTS_SUCCESS`;
export const GET_INTERVAL_MEASUREMENTS_ERROR = `${PREFIX}/GET_INTERVAL_MEASUREMENTS_ERROR`;
export const GET_DAY_MEASUREMENTS = `${PREFIX}/GET_DAY_MEASUREMENTS`;
export const GET_DAY_MEASUREMENTS_SUCCESS = `${PREFIX}/GET_DAY_MEASUREMENTS_SUCCESS`;
export const GET_WEEK_MEASUREMENTS = `${PREFIX}/GET_WEEK_MEASUREMENTS`;
export const GET_WEEK_MEASUREMENTS_SUCCESS = `${PREFIX}/GET_WEEK_MEASUREMENTS_SUCCESS`;
export const GET_MONTH_MEASUREMENTS = `${PREFIX}/GET_MONTH_MEASUREMENTS`;
export const GET_MONTH_MEASUREMENTS_SUCCESS = `${PREFIX}/GET_MONTH_MEASUREMENTS_SUCCESS`;
export const GET_YEAR_MEASUREMENTS = `${PREFIX}/GET_YEAR_MEASUREMENTS`;
export const GET_YEAR_MEASUREMENTS_SUCCESS = `${PREFIX}/GET_YEAR_MEASUREMENTS_SUCCESS`;
export const REQUEST_MEASUREMENTS_ERROR = `${PREFIX}/REQUEST_MEASUREMENTS_ERROR`;
export const SET_OLDEST_TIMESTAMP = `${PREFIX}/SET_OLDEST_TIMESTAMP`;
export const CLEAR_DATA = `${PREFIX}/CLEAR_DATA`;

export interface Interval {
  /** Of the meter. */
  id: string;
  period: PeriodType;
  /** The first and the last moment, in milliseconds. */
  from: number;
  to: number;
}

/** Pence, or kWh. */
export type Figures = Record<Unit, number>;
/** Of the days or months that are over and known as a whole; nothing as long as there is none. */
export type Means = Record<Unit, number | undefined>;
export interface Measured extends Record<Unit, Point[]> {
  /** When the period began. */
  from: number;
}
export interface MeasuredDay extends Measured {
  /** What is usual in each of its hours. */
  normal: Record<Unit, Point[]>;
}

interface Result {
  id: string;
  /** The home for which it was asked. */
  homeId?: string;
}

export const getIntervalMeasurements = createAction<Interval>(GET_INTERVAL_MEASUREMENTS);
export const getIntervalMeasurementsError = createAction<Result>(GET_INTERVAL_MEASUREMENTS_ERROR);
export const getDayMeasurementsSuccess = createAction<Result & { day: MeasuredDay; dayTotal: Figures }>(
  GET_DAY_MEASUREMENTS_SUCCESS,
);
export const getWeekMeasurementsSuccess = createAction<Result & { week: Measured }>(
  GET_WEEK_MEASUREMENTS_SUCCESS,
);
export const getMonthMeasurementsSuccess = createAction<
  Result & { month: Measured; monthTotal: Figures; monthAvgPerDay: Means }
>(GET_MONTH_MEASUREMENTS_SUCCESS);
export const getYearMeasurementsSuccess = createAction<
  Result & { year: Measured; yearTotal: Figures; yearAvgPerMonth: Means }
>(GET_YEAR_MEASUREMENTS_SUCCESS);
export const clearData = createAction(CLEAR_DATA);

// The budgets. Their names are those of other devices, by which everybody knows them.

export const SET_GAS_BUDGET = "corvel/heat-pump/SET_GAS_BUDGET";
export const SET_ELECTRICITY_BUDGET = "corvel/heat-pump/SET_ELECTRICITY_BUDGET";
export const SET_BUDGET_SUCCESS = "corvel/ev-charger/SET_BUDGET_SUCCESS";
export const SET_BUDGET_ERROR = "corvel/ev-charger/SET_BUDGET_ERROR";

interface Budget {
  /** Of the meter. */
  id: string;
  /** What the user wants to spend in a year, in pounds. */
  cost: number;
  /** Of the energy display. */
  productId?: string;
}

export const setGasBudget = createAction<Budget>(SET_GAS_BUDGET);
export const setElectricityBudget = createAction<Budget>(SET_ELECTRICITY_BUDGET);
export const setBudgetSuccess = createHomeEnd(SET_BUDGET_SUCCESS);
export const setBudgetError = createHomeResult<{
  /** Nobody can tell whether the service has taken it. */
  isOpen: boolean;
}>(SET_BUDGET_ERROR);
