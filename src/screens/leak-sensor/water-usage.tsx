import { useCallback, useEffect, useEffectEvent, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { useBox } from "@/components/layout-aware/layout-aware";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { Switch } from "@/components/switch/switch";
import { viewMessages } from "@/parts/history/messages";
import { NotRead } from "@/parts/notification-settings/read-first";
import { getHomeZone, getStartOfTodayMoment } from "@/state/hub/selectors";
import { type InsightsPeriod, loadInsights } from "@/state/leak-sensor/actions";
import { takePeriod } from "@/state/leak-sensor/insights";
import { getEntry, getStatus } from "@/state/leak-sensor/selectors";
import { getProductCreatedTimestamp } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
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

const NOTHING = { day: { usages: [], highFlows: [], lowFlows: [] }, week: [], month: [] };

/** The figures of one view, as far as they are those of the period that it shows. */
function usePeriodInsights({ id }: WaterUsageProps) {
  const dispatch = useDispatch();
  const [wanted, setWanted] = useState<InsightsPeriod>();
  const { insights, insightsPeriod, hasInsightsFailed, isLoading } = useStored(getEntry, { id });
  const load = useCallback(
    (period: InsightsPeriod) => {
      setWanted(period);
      dispatch(loadInsights({ id, ...period }));
    },
    [dispatch, id],
  );
  const isRead =
    wanted !== undefined &&
    insightsPeriod?.startTs === wanted.startTs &&
    insightsPeriod.endTs === wanted.endTs;
  return {
    load,
    reload: () => wanted && load(wanted),
    data: insights && isRead ? takePeriod(insights, wanted) : NOTHING,
    isRead,
    hasFailed: wanted !== undefined && !isRead && hasInsightsFailed && !isLoading,
  };
}

function UsageView({ id, view, screenWidth }: WaterUsageProps & { view: number; screenWidth: number }) {
  const { load, reload, data, isRead, hasFailed } = usePeriodInsights({ id });
  const help = useModalVisible(false);
  const currentTs = useStored(getEndOfToday);
  const timezone = useStored(getHomeZone);
  const createdTs = useStored(getProductCreatedTimestamp, { id }) ?? currentTs;
  // A flow that has just been noticed shows in the chart, too.
  const status = useStored(getStatus, { id });
  const refresh = useEffectEvent(() => void reload());
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each status
  useEffect(() => refresh(), [status]);

  const common = {
    screenWidth,
    currentTs,
    timezone,
    onChangePeriod: load,
    isLoading: !isRead,
    failure: hasFailed ? <NotRead text={usageMessages.notRead} onRetry={reload} /> : undefined,
  };
  const { usages, highFlows, lowFlows } = data.day;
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
      {layout.width > 0 && <UsageView key={view} id={id} view={view} screenWidth={layout.width} />}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: horizontalMargin, paddingBottom: size.ss8 },
  views: { width: 190, marginHorizontal: "auto", marginBottom: size.ss5 },
});
