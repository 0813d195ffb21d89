import { createSelector } from "@reduxjs/toolkit";
import type { OutdoorTemperatures } from "@/api/weather";
import { toMonthKey } from "@/state/heating-costs/months";
import { DEFAULT_TIMEZONE, getTimezone } from "@/state/hub/selectors";
import type { RootState } from "@/state/root-reducer";

export const getFetchingWeather = (state: RootState) => state.weather.fetchingWeather;
export const getCurrentWeather = (state: RootState) => state.weather.current;
export const getForecastWeather = (state: RootState) => state.weather.forecast;
export const getHistoryWeather = (state: RootState) => state.weather.history;
export const getHistoryWeatherFailure = (state: RootState) => state.weather.historyFailure;

/** The temperatures of months such as "2024-11". Of several parts of a month the last one counts. */
export const getMinMaxHistoryWeatherByMonths = createSelector(
  [getHistoryWeather, getTimezone],
  (history, timezone = DEFAULT_TIMEZONE): Record<string, OutdoorTemperatures> =>
    Object.fromEntries(
      Object.entries(history?.temperatures ?? {})
        .sort(([a], [b]) => Number(a) - Number(b))
        .map(([second, temperatures]) => [toMonthKey(Number(second) * 1000, timezone), { ...temperatures }]),
    ),
);
