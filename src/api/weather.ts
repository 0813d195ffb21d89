import { setupHomeHeaders } from "./home-service";
import { handleApi, impatientFetch } from "./request";
import { refuseUnsafe } from "./safe-address";
import { getSetting } from "./session-access";
import { decimal, record, type Shape, tableOf, text } from "./shapes";
import type { TimeUnit } from "./time-units";

/** Outdoor temperatures of a day or a month, in °C. */
export interface OutdoorTemperatures {
  min?: number;
  max?: number;
  avg?: number;
}

export interface CurrentWeather {
  weather: { icon?: string; temperature?: { value: number } };
}
export const currentWeather: Shape<CurrentWeather> = record({
  weather: record({}, { icon: text, temperature: record({ value: decimal }) }),
});

export interface WeatherOverTime {
  from?: number;
  to?: number;
  /** By the second in which the day or month has begun. */
  temperatures?: Record<string, OutdoorTemperatures>;
}
export const weatherOverTime: Shape<WeatherOverTime> = record(
  {},
  {
    from: decimal,
    to: decimal,
    temperatures: tableOf(record({}, { min: decimal, max: decimal, avg: decimal })),
  },
);

/** In milliseconds. */
export interface WeatherPeriod {
  from: number;
  to: number;
  timeUnit: TimeUnit;
}

const encode = (values: object) =>
  Object.entries(values)
    .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
    .join("&");
export const historyPath = ({ from, to, timeUnit }: WeatherPeriod) =>
  `/history?${encode({ from, to, timeUnit })}`;

/** Asks for the weather of a place. */
export async function fetchWeather(path: string, postcode: string): Promise<Response> {
  const address = `${getSetting("weather:api")}${path}${path.includes("?") ? "&" : "?"}${encode({ postcode })}`;
  refuseUnsafe(address);
  return impatientFetch(address, { headers: setupHomeHeaders() });
}

interface Place {
  postcode: string;
}

export const fetchCurrentWeather = handleApi<[Place], CurrentWeather>(
  ({ postcode }) => fetchWeather("/weather", postcode),
  { read: currentWeather },
);
export const fetchForecastWeather = handleApi<[Place & { timeUnit: TimeUnit }], WeatherOverTime>(
  ({ postcode, timeUnit }) => fetchWeather(`/forecast?${encode({ timeUnit })}`, postcode),
  { read: weatherOverTime },
);
export const fetchHistoryWeather = handleApi<[Place & WeatherPeriod], WeatherOverTime>(
  ({ postcode, ...period }) => fetchWeather(historyPath(period), postcode),
  { read: weatherOverTime },
);
