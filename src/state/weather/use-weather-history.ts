import type { ThunkDispatch, UnknownAction } from "@reduxjs/toolkit";
import { useEffect, useMemo } from "react";
import { useDispatch, useSelector } from "react-redux";
import type { OutdoorTemperatures, WeatherPeriod } from "@/api/weather";
import { getIsOnline } from "@/state/network/selectors";
import type { RootState } from "@/state/root-reducer";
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
  const isOnline = useSelector(getIsOnline);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another place has other weather, and without a connection there was none
  useEffect(
    () => dispatch(weatherHistory.initiate({ from, to, timeUnit })).unsubscribe,
    [dispatch, from, to, timeUnit, postcode, isOnline],
  );
  const select = useMemo(() => weatherHistory.select({ from, to, timeUnit }), [from, to, timeUnit]);
  return useSelector(select).data?.temperatures;
}
