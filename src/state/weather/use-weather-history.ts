import type { ThunkDispatch, UnknownAction } from "@reduxjs/toolkit";
import { useEffect, useMemo } from "react";
import { useDispatch, useSelector } from "react-redux";
import type { OutdoorTemperatures, WeatherPeriod } from "@/api/weather";
import type { RootState } from "@/state/root-reducer";
import { weatherApi } from "./weather-api";

const { weatherHistory } = weatherApi.endpoints;

/** How warm it was outside on the days or in the months of a period. Nothing until that is known. */
export function useWeatherHistory(
  { from, to, timeUnit }: WeatherPeriod,
  isWanted = true,
): Readonly<Record<string, OutdoorTemperatures>> | undefined {
  const dispatch = useDispatch<ThunkDispatch<RootState, unknown, UnknownAction>>();
  const select = useMemo(() => weatherHistory.select({ from, to, timeUnit }), [from, to, timeUnit]);
  // The answers are forgotten when the user moves.
  const { data, isUninitialized } = useSelector(select);
  // biome-ignore lint/correctness/useExhaustiveDependencies: what was forgotten is asked for again
  useEffect(() => {
    if (!isWanted) return undefined;
    return dispatch(weatherHistory.initiate({ from, to, timeUnit })).unsubscribe;
  }, [dispatch, from, to, timeUnit, isWanted, isUninitialized]);
  return data?.temperatures;
}
