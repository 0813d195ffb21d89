import { createSelector } from "@reduxjs/toolkit";
import { SEEN_HEATING_HISTORY } from "@/state/app-settings/keys";
import { getAppSetting, getAppSettingsLoaded } from "@/state/app-settings/selectors";
import { getFlags } from "@/state/feature-flags/selectors";
import { toMonthKey } from "@/state/heating-costs/months";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { DEFAULT_TIMEZONE, getTimezone } from "@/state/hub/selectors";
import type { RootState } from "@/state/root-reducer";
import { getHoursAndMinutesFromDuration } from "./figures";
import type { Figures } from "./readings";
import { type Efficiency, initialZone } from "./reducer";

interface ById {
  id: string;
}

/** Whether the user may open the history of the heating. */
export const getHasAccessToHeatingHistoryBasic = (state: RootState) =>
  Boolean(getFlags(state).heatingHistory);
/** Whether the user hasn't seen it yet. */
export const getShowHeatingHistoryDiscoveryIcon = (state: RootState) =>
  getAppSettingsLoaded(state) && !getAppSetting(state, SEEN_HEATING_HISTORY);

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

export const getMeasurementsFailure = (state: RootState) => state.heatingHistory.measurementsFailure;
export const getCostsFailure = (state: RootState) => state.heatingHistory.costsFailure;
/** Of either. Another one after each. */
export const getHistoryFailure = createSelector(
  [getMeasurementsFailure, getCostsFailure],
  (measurements, costs) => (measurements || costs) && {},
);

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

/** Whether what an action asks for is on its way. */
export const getIsAwaited = (
  { heatingHistory }: RootState,
  { type, payload }: { type: string; payload: { id?: string; until?: number } },
) =>
  [...heatingHistory.awaitedMeasurements, ...heatingHistory.awaitedCosts].some(
    ({ request, id, until }) => request === type && id === payload.id && until === payload.until,
  );

/** What was read of all zones, by their receivers. */
export const getZoneHistories = (state: RootState) => state.heatingHistory.zones;
const NO_COSTS: Figures = {};
/** What the days have cost the current home. */
export const getCostsOfDays = (state: RootState): Figures =>
  state.heatingHistory.costs[getCurrentHomeId(state)] ?? NO_COSTS;
