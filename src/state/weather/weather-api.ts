import { type BaseQueryFn, createApi } from "@reduxjs/toolkit/query";
import { handleApi } from "@/api/request";
import {
  type CurrentWeather,
  currentWeather,
  fetchWeather,
  historyPath,
  type WeatherOverTime,
  type WeatherPeriod,
  weatherOverTime,
} from "@/api/weather";
import type { RootState } from "@/state/root-reducer";
import { getPostcode } from "@/state/user/selectors";

const send = handleApi(fetchWeather);

const baseQuery: BaseQueryFn<string, unknown, Error> = async (path, { getState }) => {
  const [data, error] = await send(path, getPostcode(getState() as RootState));
  return error ? { error } : { data };
};

/** The weather for pages that need days, or several periods side by side. Each answer stays by itself. */
export const weatherApi = createApi({
  reducerPath: "weatherApi",
  baseQuery,
  endpoints: (build) => ({
    currentWeather: build.query<CurrentWeather | undefined, void>({
      query: () => "/weather",
      transformResponse: currentWeather,
    }),
    weatherHistory: build.query<WeatherOverTime | undefined, WeatherPeriod>({
      query: historyPath,
      transformResponse: weatherOverTime,
    }),
  }),
});
