import { DateTime } from "luxon";
import { type ReactElement, useCallback, useEffect, useMemo } from "react";
import { useDispatch, useSelector } from "react-redux";
import { TimeUnits } from "@/api/time-units";
import { getHeatingCosts } from "@/state/heating-costs/actions";
import { MONTHS_TO_REQUEST } from "@/state/heating-costs/constants";
import { getHasHeatingCosts, getHeatingCostsMonths } from "@/state/heating-costs/selectors";
import { getWeekCosts, getWeekMeasurements, getYearMeasurements } from "@/state/heating-history/actions";
import type { Figure, Figures } from "@/state/heating-history/readings";
import { getCostsOfDays, getZoneHistories } from "@/state/heating-history/selectors";
import { fetchHistoryWeather } from "@/state/weather/actions";
import { getHistoryWeather } from "@/state/weather/selectors";
import { MonthPeriodHeader, WeekPeriodHeader } from "./headers";
import { HistoryPages } from "./history-pages";
import { LongPage } from "./long-page";
import { buildWeeks, getDataForPeriod, getExistingPeriods, type Limits } from "./periods";
import { usePages } from "./use-pages";
import { type Source, useReadings } from "./use-readings";
import type { Zones } from "./use-zones";

/** What several zones have done together. Where one of them wasn't read yet, nothing is known. */
function addUp(histories: readonly Figures[]): Figures {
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

/** The years share their costs with the cost tracker, which may not have been open yet. */
function useMonthlyCosts(isWanted: boolean, { timezone, today }: Zones): Figures {
  const dispatch = useDispatch();
  const months = useSelector(getHeatingCostsMonths);
  const isRead = useSelector(getHasHeatingCosts);
  useEffect(() => {
    if (!isWanted || isRead) return;
    const until = DateTime.fromMillis(today, { zone: timezone }).startOf("month").plus({ years: 1 });
    dispatch(getHeatingCosts({ until, months: MONTHS_TO_REQUEST }));
  }, [dispatch, isWanted, isRead, timezone, today]);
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
function useMonthlyWeather(isWanted: boolean, { historyStart, today }: Zones): void {
  const dispatch = useDispatch();
  // It is forgotten when the user moves.
  const isUnknown = useSelector(getHistoryWeather) === undefined;
  // biome-ignore lint/correctness/useExhaustiveDependencies: what was forgotten is asked for again
  useEffect(() => {
    if (isWanted) dispatch(fetchHistoryWeather({ from: historyStart, to: today, timeUnit: TimeUnits.MONTH }));
  }, [dispatch, isWanted, historyStart, today, isUnknown]);
}

export interface HistoryViewProps {
  /** Of heating products. */
  ids: readonly string[];
  zones: Zones;
  /** Shows money in place of time. */
  showCostData: boolean;
  initialPeriod?: number;
  /** In the words of a history of several zones. */
  isMultizone?: boolean;
  /** Says how the heating of several zones does. */
  status?: ReactElement;
}

interface LongHistoryProps extends HistoryViewProps {
  scale: "week" | "year";
}

/** Weeks by their days, or years by their months. */
export function LongHistory(props: LongHistoryProps) {
  const { scale, ids, zones, showCostData, initialPeriod, isMultizone = false, status } = props;
  const { receivers, timezone, today, historyStart } = zones;
  const isWeek = scale === "week";
  const histories = useSelector(getZoneHistories);
  const dailyCosts = useSelector(getCostsOfDays);
  const monthlyCosts = useMonthlyCosts(showCostData && !isWeek, zones);
  useMonthlyWeather(!isWeek, zones);
  const measured = useMemo(
    () => receivers.map((id) => (isWeek ? histories[id]?.days : histories[id]?.months) ?? {}),
    [histories, receivers, isWeek],
  );
  const time = useMemo(() => addUp(measured), [measured]);
  const costs = isWeek ? dailyCosts : monthlyCosts;
  const figures = showCostData ? costs : time;

  const limits: Limits = useMemo(() => {
    const present = DateTime.fromMillis(today, { zone: timezone })
      .startOf(isWeek ? "day" : "month")
      .toMillis();
    return { historyStart, present, timezone };
  }, [historyStart, today, timezone, isWeek]);
  const periods = useMemo(() => {
    if (isWeek) return buildWeeks(today, historyStart, timezone);
    const months = Object.keys(time)
      .map(Number)
      .sort((a, b) => b - a);
    return getExistingPeriods(
      months.map((month) => [month, time[month]?.value ?? Number.NaN]),
      timezone,
      historyStart,
    );
  }, [isWeek, today, historyStart, timezone, time]);
  const pages = usePages(periods, initialPeriod);

  const isReadIn = (known: Figures) => (period: number) =>
    getDataForPeriod(scale, known, period, limits).isRead;
  const costSources: Source[] = isWeek
    ? [{ ask: (until) => getWeekCosts({ until }), isRead: isReadIn(costs) }]
    : [];
  const ask = isWeek ? getWeekMeasurements : getYearMeasurements;
  const timeSources = receivers.map(
    (id, place): Source => ({ ask: (until) => ask({ id, until }), isRead: isReadIn(measured[place] ?? {}) }),
  );
  useReadings({
    pages,
    sources: showCostData ? costSources : timeSources,
    subject: `${receivers.join()} ${showCostData}`,
    data: [showCostData ? costs : measured],
  });

  const [id = ""] = ids;
  const renderPage = useCallback(
    (period: number, width: number) => {
      const previous = periods[periods.indexOf(period) + 1];
      return (
        <LongPage
          id={id}
          scale={scale}
          period={period}
          data={getDataForPeriod(scale, figures, period, limits)}
          previous={previous === undefined ? undefined : getDataForPeriod(scale, figures, previous, limits)}
          limits={limits}
          isCurrent={period === periods[0]}
          showCostData={showCostData}
          screenWidth={width}
          isMultizone={isMultizone}
          status={status}
        />
      );
    },
    [id, scale, periods, figures, limits, showCostData, isMultizone, status],
  );
  return (
    <HistoryPages
      pages={pages}
      Header={isWeek ? WeekPeriodHeader : MonthPeriodHeader}
      renderPage={renderPage}
    />
  );
}
