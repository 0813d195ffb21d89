/*
 * Shows the heating history a day to a page, with a summary, a chart and cards. DayHistory takes
 * histories and costs from the store, describes to useReadings how to ask for what is missing, and
 * renders a Period for each page it is asked for. Period then picks the chart by the number of
 * zones, or says that there is no data. Readings that arrive later change the store, and through
 * it the pages.
 */
import isEqual from "lodash/isEqual";
import { memo, type ReactElement, useCallback, useMemo } from "react";
import { useSelector } from "react-redux";
import { Nothing } from "@/parts/history/figure";
import { HistorySummary } from "@/parts/history/history-summary";
import { getDayCosts, getDayMeasurements } from "@/state/heating-history/actions";
import type { DayDetail, Figure } from "@/state/heating-history/readings";
import { getCostsOfDays, getZoneHistories } from "@/state/heating-history/selectors";
import { theme } from "@/theme/theme";
import { CostCalcCard, HeatingEfficiencyCard } from "./cards";
import { DayHistoryChart } from "./day-chart/day-history-chart";
import { getHighest } from "./day-chart/series";
import { ZonesDayChart } from "./day-chart/zones-day-chart";
import { DayPeriodHeader } from "./headers";
import { HistoryPages } from "./history-pages";
import type { HistoryViewProps } from "./long-history";
import { historyMessages as messages } from "./messages";
import { multizoneMessages } from "./multizone/messages";
import { ChartsNames } from "./multizone/zone-parts";
import { NoData, ReadAgainContext } from "./no-data";
import { HORIZONTAL_MARGIN } from "./page-styles";
import { buildDays, DAYS_TO_REQUEST, isFigureRead } from "./periods";
import { MaxTemp, Total, TotalCost } from "./summary-values";
import { usePages } from "./use-pages";
import { type Source, useReadings } from "./use-readings";

const { totalCost, totalTime, totalTimeOfZones } = multizoneMessages;
const { merigold, frost, violet, emerald, sapphire } = theme.colors;
/**
 * The order matters, as a zone gets its colour by its place. A sixth zone has the first colour
 * again.
 */
const colours = [merigold, frost, violet, emerald, sapphire] as const;
/** Each zone has a colour of its own, as far as there are enough. */
const getZoneColour = (place: number) => colours[place % colours.length] ?? merigold;

interface PeriodProps {
  /** Of a heating product. */
  id: string;
  screenWidth: number;
  /**
   * The beginning of the day in milliseconds, which is also the key of its figures and details.
   */
  currentPeriod: number;
  /**
   * An entry for each receiver, in their order, even where nothing has been read of it yet.
   */
  data: readonly { name: string; colour: string; detail?: DayDetail; figure?: Figure }[];
  /** In pence. */
  cost?: number;
  showCostData: boolean;
  isToday: boolean;
  /**
   * Handed to NoData when no zone has details.
   */
  isRead: boolean;
  timezone: string;
  /** In the words of a history of several zones. */
  isMultizone: boolean;
  status?: ReactElement;
}

/** A day: its sum, how warm it got, and when the zones were heating. */
const Period = memo(function Period(props: PeriodProps) {
  const { id, screenWidth, currentPeriod, data, cost, showCostData, isToday, timezone, isMultizone } = props;
  // Missing figures drop out while a 0 stays, so a day without heating still has a total.
  const durations = data.flatMap(({ figure }) => figure?.value ?? []);
  const highest = data.flatMap(({ detail }) => (detail && getHighest(detail)) ?? []);
  // Zones without details are left out of the chart. The others keep the colour they were given
  // before, so it still matches the names above.
  const zones = data.flatMap(({ detail, ...zone }) => (detail ? [{ ...zone, data: detail }] : []));
  // The first zone with details; undefined means that there is nothing to draw.
  const [only] = zones;
  const chart = { day: currentPeriod, width: screenWidth - 2 * HORIZONTAL_MARGIN, timezone, isToday };
  const time = durations.length > 0 && <Total duration={durations.reduce((sum, value) => sum + value, 0)} />;
  // The chart goes by the number of zones asked for, not of those with details: if one of three
  // has details, it is still drawn by ZonesDayChart.
  return (
    <>
      <HistorySummary
        id={id}
        leftLabel={
          isMultizone
            ? showCostData
              ? totalCost
              : data.length > 1
                ? totalTimeOfZones
                : totalTime
            : messages.total
        }
        leftMessage={showCostData ? <TotalCost cost={cost} isToday={isToday} /> : time || <Nothing />}
        rightLabel={messages.maxTemp}
        rightMessage={highest.length > 0 ? <MaxTemp value={Math.max(...highest)} /> : <Nothing />}
        isCurrentPeriod={isToday}
        status={props.status}
      />
      {data.length > 1 && only && (
        <>
          <ChartsNames names={data.map(({ name, colour: color }) => ({ name, color }))} />
          <ZonesDayChart {...chart} zones={zones} />
        </>
      )}
      {data.length === 1 && only && <DayHistoryChart {...chart} data={only.data} />}
      {!only && <NoData isRead={props.isRead} />}
      <HeatingEfficiencyCard id={id} currentPeriod={currentPeriod} isToday={isToday} />
      <CostCalcCard id={id} currentPeriod={currentPeriod} />
    </>
  );
}, isEqual);

/** A history day by day. */
export function DayHistory(props: HistoryViewProps) {
  const { ids, zones, showCostData, initialPeriod, isMultizone = false, status } = props;
  const { receivers, names, timezone, today, historyStart } = zones;
  const histories = useSelector(getZoneHistories);
  const costs = useSelector(getCostsOfDays);
  // Built again only when the day, the start of the history or the timezone changes, not on every
  // change in the store.
  const periods = useMemo(() => buildDays(today, historyStart, timezone), [today, historyStart, timezone]);
  const pages = usePages(periods, initialPeriod);

  // One source for each receiver, because measurements are asked for by zone. A request covers
  // DAYS_TO_REQUEST days, while isRead judges a single one.
  const sources = receivers.map(
    (id): Source => ({
      ask: (until) => getDayMeasurements({ id, until, days: DAYS_TO_REQUEST }),
      // Today is marked as such because its figures are still growing.
      isRead: (period) => isFigureRead(histories[id]?.minutes[period], period === today),
    }),
  );
  // Costs are asked for without an id, so one source serves all zones.
  const costSource: Source = {
    ask: (until) => getDayCosts({ until, days: DAYS_TO_REQUEST }),
    isRead: (period) => isFigureRead(costs[period], period === today),
  };
  // Costs are requested only when they are shown. The subject joins receivers and that choice into
  // one string, which differs as soon as either does.
  const readAgain = useReadings({
    pages,
    sources: showCostData ? [...sources, costSource] : sources,
    subject: `${receivers.join()} ${showCostData}`,
    data: [histories, costs],
  });

  // Summary and cards are given a single id, the first one, even when there are several.
  const [id = ""] = ids;
  // The callback changes only with what a page shows. Each call builds a new data array, so a
  // shallow comparison would find every page changed; Period therefore compares its props with
  // isEqual.
  const renderPage = useCallback(
    (period: number, width: number) => (
      <Period
        id={id}
        screenWidth={width}
        currentPeriod={period}
        data={receivers.map((receiver, place) => ({
          detail: histories[receiver]?.minutes[period],
          figure: histories[receiver]?.days[period],
          name: names[place] ?? "",
          colour: getZoneColour(place),
        }))}
        cost={costs[period]?.value}
        showCostData={showCostData}
        isToday={period === today}
        isRead={receivers.every((receiver) =>
          isFigureRead(histories[receiver]?.minutes[period], period === today),
        )}
        timezone={timezone}
        isMultizone={isMultizone}
        status={status}
      />
    ),
    [id, receivers, names, histories, costs, showCostData, today, timezone, isMultizone, status],
  );
  // The context carries readAgain down to the pages, so renderPage needn't pass it on or change
  // with it.
  return (
    <ReadAgainContext value={readAgain}>
      <HistoryPages pages={pages} Header={DayPeriodHeader} renderPage={renderPage} />
    </ReadAgainContext>
  );
}
