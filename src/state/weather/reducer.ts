import { createReducer, isAnyOf } from "@reduxjs/toolkit";
import type { CurrentWeather, WeatherOverTime } from "@/api/weather";
import * as actions from "./actions";

export interface WeatherState {
  /** Any of the requests is running. The first answer ends it. */
  fetchingWeather: boolean;
  current?: CurrentWeather["weather"];
  forecast?: WeatherOverTime;
  history?: WeatherOverTime;
  /** Of the last read of the history, if it has failed. Each failure is a new one. */
  historyFailure?: object;
}

export const initialState: WeatherState = { fetchingWeather: false };

const merge = (before: WeatherOverTime | undefined, after: WeatherOverTime): WeatherOverTime => ({
  ...before,
  ...after,
  temperatures: { ...before?.temperatures, ...after.temperatures },
});

/** The weather where the account's user lives. */
export const weather = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.fetchCurrentWeatherSuccess, (state, { payload }) => {
      Object.assign(state, { fetchingWeather: false, current: payload.weather });
    })
    .addCase(actions.fetchForecastWeatherSuccess, (state, { payload }) => {
      Object.assign(state, { fetchingWeather: false, forecast: merge(state.forecast, payload) });
    })
    .addCase(actions.fetchHistoryWeatherSuccess, (state, { payload }) => {
      const history = merge(state.history, payload);
      Object.assign(state, { fetchingWeather: false, history, historyFailure: undefined });
    })
    .addCase(actions.fetchHistoryWeatherError, (state) => {
      Object.assign(state, { fetchingWeather: false, historyFailure: {} });
    })
    .addCase(actions.forgetWeather, () => initialState)
    .addMatcher(
      isAnyOf(actions.fetchCurrentWeather, actions.fetchForecastWeather, actions.fetchHistoryWeather),
      (state) => {
        state.fetchingWeather = true;
      },
    )
    .addMatcher(isAnyOf(actions.fetchCurrentWeatherError, actions.fetchForecastWeatherError), (state) => {
      state.fetchingWeather = false;
    });
});
