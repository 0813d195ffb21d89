import { DateTime } from "luxon";
import { type ReactElement, useCallback, useMemo } from "react";
import { useSelector } from "react-redux";
import { getWeekCosts, getWeekMeasurements, getYearMeasurements } from "@/state/heating-history/actions";
import type { Figures } from "@/state/heating-history/readings";
import { getCostsOfDays, getZoneHistories } from "@/state/heating-history/selectors";
import { MonthPeriodHeader, WeekPeriodHeader } from "./headers";
import { HistoryPages } from "./history-pages";
import { LongPage } from "./long-page";
import { addUp, useMonthlyCosts, useMonthlyWeather } from "./monthly-figures";
import { ReadAgainContext } from "./no-data";
import { buildWeeks, getDataForPeriod, getExistingPeriods, type Limits } from "./periods";
import { usePages } from "./use-pages";
import { type Source, useReadings } from "./use-readings";
import type { Zones } from "./use-zones";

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
  const readAgain = useReadings({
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
          isSum={receivers.length > 1}
          status={status}
        />
      );
    },
    [id, scale, periods, figures, limits, showCostData, isMultizone, receivers, status],
  );
  return (
    <ReadAgainContext value={readAgain}>
      <HistoryPages
        pages={pages}
        Header={isWeek ? WeekPeriodHeader : MonthPeriodHeader}
        renderPage={renderPage}
      />
    </ReadAgainContext>
  );
}
