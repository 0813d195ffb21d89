import isEqual from "lodash/isEqual";
import { DateTime } from "luxon";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { useBox } from "@/components/layout-aware/layout-aware";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { Switch } from "@/components/switch/switch";
import { viewMessages } from "@/parts/history/messages";
import { NotRead } from "@/parts/read-first/not-read";
import { getHomeZone, getStartOfTodayMoment } from "@/state/hub/selectors";
import { type InsightsPeriod, loadInsights } from "@/state/leak-sensor/actions";
import { takePeriod } from "@/state/leak-sensor/insights";
import { getEntry, getStatus } from "@/state/leak-sensor/selectors";
import { getProductCreatedTimestamp } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { useFresh } from "@/state/use-fresh";
import { useStored } from "@/state/use-stored";
import { size } from "@/theme/theme";
import { usageMessages } from "./messages";
import { NoUsageBanner, NoUsageHelp } from "./no-usage";
import { DayHistory, horizontalMargin, WeekHistory, YearHistory } from "./period-views";
import { RefreshStatus } from "./refresh-status";

const { day, week, year, dayShort, weekShort, yearShort } = viewMessages;
const views = [dayShort, weekShort, yearShort];
const viewNames = [day, week, year];

interface WaterUsageProps {
  /** Of the sensor. */
  id: string;
}

/** The last moment of today. It changes only with the day, as the newest period does. */
const getEndOfToday = (state: RootState) => getStartOfTodayMoment(state).endOf("day").toMillis();

const DAY = 24 * 60 * 60_000;
const NOTHING = { day: { usages: [], highFlows: [], lowFlows: [] }, week: [], month: [] };

/** A view shows all from then on until the end of a day. */
const starts: readonly ((end: DateTime) => DateTime)[] = [
  (end) => end.startOf("day"),
  (end) => end.minus({ weeks: 1 }),
  (end) => end.minus({ years: 1 }),
];

/** Keeps the figures of a period fresh. There are none as long as others are held. */
function usePeriodInsights(id: string, period: InsightsPeriod) {
  const dispatch = useDispatch();
  const { insights, insightsPeriod, hasInsightsFailed } = useStored(getEntry, { id });
  // A flow that has just been noticed shows in the chart, too.
  const status = useStored(getStatus, { id });
  const read = () => void dispatch(loadInsights({ id, ...period }));
  useFresh(read, { subject: `${JSON.stringify(period)} ${status}`, failure: hasInsightsFailed });
  const isRead = isEqual(insightsPeriod, period);
  const take = (span: InsightsPeriod) => (insights && isRead ? takePeriod(insights, span) : NOTHING);
  return {
    read,
    data: take(period),
    /** The flows of the day before are among what is read for a day. */
    recent: take({ ...period, startTs: period.startTs - DAY }).day,
    isRead,
    hasFailed: !isRead && hasInsightsFailed,
  };
}

interface UsageViewProps extends WaterUsageProps {
  view: number;
  screenWidth: number;
  /** The last moment of today. */
  currentTs: number;
}

function UsageView({ id, view, screenWidth, currentTs }: UsageViewProps) {
  const timezone = useStored(getHomeZone);
  const [period, setPeriod] = useState(currentTs);
  const start = starts[view]?.(DateTime.fromMillis(period, { zone: timezone })).toMillis() ?? period;
  const { read, data, recent, isRead, hasFailed } = usePeriodInsights(id, { startTs: start, endTs: period });
  const help = useModalVisible(false);
  const createdTs = useStored(getProductCreatedTimestamp, { id }) ?? currentTs;

  const common = {
    screenWidth,
    currentTs,
    timezone,
    period,
    onChangePeriod: setPeriod,
    isLoading: !isRead,
    failure: hasFailed ? <NotRead text={usageMessages.notRead} onRetry={read} /> : undefined,
  };
  // A day that has just begun may have seen no water yet.
  const { usages, highFlows, lowFlows } = recent;
  const figures = [[...usages, ...highFlows, ...lowFlows], data.week, data.month][view] ?? [];
  return (
    <>
      {isRead && figures.every(({ value }) => !value) && <NoUsageBanner openModal={help.open} />}
      {view === 0 && <DayHistory {...common} insights={data.day} />}
      {view === 1 && <WeekHistory {...common} insights={data.week} createdTs={createdTs} />}
      {view === 2 && <YearHistory {...common} insights={data.month} createdTs={createdTs} />}
      <NoUsageHelp id={id} isOpen={help.isVisible} close={help.close} />
    </>
  );
}

/** How much water the household uses, by day, week and year. */
export function WaterUsage({ id }: WaterUsageProps) {
  const [view, setView] = useState(0);
  const currentTs = useStored(getEndOfToday);
  const { layout, box } = useBox();
  return (
    <View {...box} style={styles.content}>
      <RefreshStatus id={id} />
      <View style={styles.views}>
        <Switch
          tabs={views}
          a11yLabels={viewNames}
          selectedIndex={view}
          onTabChange={(index) => setView(index)}
        />
      </View>
      {layout.width > 0 && (
        // Each view begins with the newest period, and so does each day.
        <UsageView key={`${view} ${currentTs}`} {...{ id, view, currentTs }} screenWidth={layout.width} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: horizontalMargin, paddingBottom: size.ss8 },
  views: { width: 190, marginHorizontal: "auto", marginBottom: size.ss5 },
});
