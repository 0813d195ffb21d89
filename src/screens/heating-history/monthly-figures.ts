import { useMemo } from "react";
import { useDispatch, useSelector } from "react-redux";
import { TimeUnits } from "@/api/time-units";
import { requestAllHeatingCosts } from "@/state/heating-costs/request-all";
import { getHeatingCostsFailure, getHeatingCostsMonths } from "@/state/heating-costs/selectors";
import type { Figure, Figures } from "@/state/heating-history/readings";
import { useFresh } from "@/state/use-fresh";
import { getPostcode } from "@/state/user/selectors";
import { fetchHistoryWeather } from "@/state/weather/actions";
import { getHistoryWeatherFailure } from "@/state/weather/selectors";
import type { Zones } from "./use-zones";

/** What several zones have done together. Where one of them wasn't read yet, nothing is known. */
export function addUp(histories: readonly Figures[]): Figures {
  const [first = {}, ...others] = histories;
  if (others.length === 0) return first;
  const sums: Record<number, Figure> = {};
  for (const start of Object.keys(first).map(Number)) {
    const figures = histories.map((history) => history[start]).filter((figure) => figure !== undefined);
    if (figures.length < histories.length) continue;
    const known = figures.flatMap(({ value }) => value ?? []);
    sums[start] = {
      value: known.length > 0 ? known.reduce((sum, value) => sum + value, 0) : undefined,
      isFinal: figures.every(({ isFinal }) => isFinal),
    };
  }
  return sums;
}

/** The years share their costs with the cost tracker, which may have read fewer months, or none. */
export function useMonthlyCosts(isWanted: boolean, { timezone, historyStart }: Zones): Figures {
  const dispatch = useDispatch();
  const months = useSelector(getHeatingCostsMonths);
  const read = () => {
    if (isWanted) dispatch(requestAllHeatingCosts(timezone, historyStart));
  };
  useFresh(read, {
    subject: `${isWanted} ${timezone} ${historyStart}`,
    failure: useSelector(getHeatingCostsFailure),
  });
  return useMemo(
    () =>
      Object.fromEntries(
        months.map(({ timestamp, value }) => [
          timestamp,
          { value: value?.actual?.spendPence, isFinal: true },
        ]),
      ),
    [months],
  );
}

/** Asks for the weather of all months at once. */
export function useMonthlyWeather(isWanted: boolean, { historyStart, today }: Zones): void {
  const dispatch = useDispatch();
  const postcode = useSelector(getPostcode);
  const read = () => {
    if (isWanted) dispatch(fetchHistoryWeather({ from: historyStart, to: today, timeUnit: TimeUnits.MONTH }));
  };
  useFresh(read, {
    subject: `${isWanted} ${historyStart} ${postcode}`,
    failure: useSelector(getHistoryWeatherFailure),
  });
}
