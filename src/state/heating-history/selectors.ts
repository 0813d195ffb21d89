import { createSelector } from "@reduxjs/toolkit";
import { toMonthKey } from "@/state/heating-costs/months";
import { DEFAULT_TIMEZONE, getTimezone } from "@/state/hub/selectors";
import type { RootState } from "@/state/root-reducer";
import { getHoursAndMinutesFromDuration } from "./figures";
import { type Efficiency, initialZone } from "./reducer";

interface ById {
  id: string;
}

const NOTHING: Efficiency = {};

/** Whether there was an answer, be it a failure. */
export const getIsHeatingEfficiencyRead = (state: RootState, { id }: ById) =>
  state.heatingHistory.efficiency[id] !== undefined;
export const getHeatingEfficiencyPeriod = (state: RootState, { id }: ById) =>
  state.heatingHistory.efficiency[id] ?? NOTHING;

// What zones have done. They go by the ids of their receivers.

const getZone = (state: RootState, { id }: ById) => state.heatingHistory.zones[id] ?? initialZone;
/** The days that are held, also one by one. */
export const getWeekHistoryForDevice = (state: RootState, props: ById) => getZone(state, props).days;
export const getYearHistoryForDevice = (state: RootState, props: ById) => getZone(state, props).months;

/** Whether measurements are being read. */
export const getIsLoading = (state: RootState) => state.heatingHistory.awaitedMeasurements.length > 0;
export const getIsLoadingUsageOrCosts = (state: RootState) =>
  getIsLoading(state) || state.heatingHistory.awaitedCosts.length > 0;

/** How long the home has heated in months such as "2024-11". */
export const getYearTotalHoursForMonths = createSelector(
  [(state: RootState, props: ById) => getZone(state, props).homeMonths, getTimezone],
  (months, timezone = DEFAULT_TIMEZONE) =>
    Object.fromEntries(
      Object.entries(months).map(([time, figure]) => [
        toMonthKey(Number(time), timezone),
        getHoursAndMinutesFromDuration(figure?.heatingRelay),
      ]),
    ),
);

/** The coldest and the warmest day of a month such as "2024-11". */
export const getSpendBreakdownInfo = (state: RootState, { id, period }: ById & { period: string }) =>
  getZone(state, { id }).remarkableDays[period];
