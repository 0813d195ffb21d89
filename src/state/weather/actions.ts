import { createAction } from "@reduxjs/toolkit";
import type { CurrentWeather, WeatherOverTime, WeatherPeriod } from "@/api/weather";

const PREFIX = "corvel/weather";

export const fetchCurrentWeather = createAction(`${PREFIX}/FETCH_CURRENT_WEATHER`);
export const fetchCurrentWeatherSuccess = createAction<CurrentWeather>(
  `${PREFIX}/FETCH_CURRENT_WEATHER_SUCCESS`,
);
export const fetchCurrentWeatherError = createAction(`${PREFIX}/FETCH_CURRENT_WEATHER_ERROR`);

// What is read adds up, so one store holds parts of one length only: the app asks here for months.

export const fetchForecastWeather = createAction<Pick<WeatherPeriod, "timeUnit">>(
  `${PREFIX}/FETCH_FORECAST_WEATHER`,
);
export const fetchForecastWeatherSuccess = createAction<WeatherOverTime>(
  `${PREFIX}/FETCH_FORECAST_WEATHER_SUCCESS`,
);
export const fetchForecastWeatherError = createAction(`${PREFIX}/FETCH_FORECAST_WEATHER_ERROR`);

export const fetchHistoryWeather = createAction<WeatherPeriod>(`${PREFIX}/FETCH_HISTORY_WEATHER`);
export const fetchHistoryWeatherSuccess = createAction<WeatherOverTime>(
  `${PREFIX}/FETCH_HISTORY_WEATHER_SUCCESS`,
);
export const fetchHistoryWeatherError = createAction(`${PREFIX}/FETCH_HISTORY_WEATHER_ERROR`);

/** The user lives somewhere else than the weather is of. */
export const forgetWeather = createAction(`${PREFIX}/FORGET_WEATHER`);
