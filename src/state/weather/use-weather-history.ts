import type { ThunkDispatch, UnknownAction } from "@reduxjs/toolkit";
import { useEffect, useMemo, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import type { OutdoorTemperatures, WeatherPeriod } from "@/api/weather";
import type { RootState } from "@/state/root-reducer";
import { useFresh } from "@/state/use-fresh";
import { getPostcode } from "@/state/user/selectors";
import { weatherApi } from "./weather-api";

const { weatherHistory } = weatherApi.endpoints;

/** How warm it was outside on the days or in the months of a period. Nothing until that is known. */
export function useWeatherHistory({
  from,
  to,
  timeUnit,
}: WeatherPeriod): Readonly<Record<string, OutdoorTemperatures>> | undefined {
  const dispatch = useDispatch<ThunkDispatch<RootState, unknown, UnknownAction>>();
  const postcode = useSelector(getPostcode);
  const select = useMemo(() => weatherHistory.select({ from, to, timeUnit }), [from, to, timeUnit]);
  const { data, error } = useSelector(select);
  const [attempt, setAttempt] = useState(0);
  useFresh(() => setAttempt(attempt + 1), { failure: error });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another place has other weather, and what is known isn't read again
  useEffect(
    () => dispatch(weatherHistory.initiate({ from, to, timeUnit })).unsubscribe,
    [dispatch, from, to, timeUnit, postcode, attempt],
  );
  return data?.temperatures;
}
