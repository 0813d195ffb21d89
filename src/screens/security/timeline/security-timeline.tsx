import { DateTime } from "luxon";
import { useEffect, useEffectEvent, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { styleFor } from "@/components/base-cell/style-for";
import { Button } from "@/components/button/button";
import { ListEnd } from "@/components/list/list-end";
import { ResponsiveContainerList } from "@/components/responsive/responsive-container-list";
import { LoadingActivity } from "@/components/status/loading-activity";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { alexaGuardEvents } from "@/nodes/alarm/security-state";
import { SECURITY_EVENT_TYPE, type TimelineEvent } from "@/nodes/alarm/timeline";
import { NotRead } from "@/parts/read-first/not-read";
import { getTodayAsString } from "@/state/hub/selectors";
import { loadNextPageInTimeline, refreshTimeline } from "@/state/security/actions";
import {
  getIsEmergency,
  getIsSecurityTimelineKnown,
  getSecurityReportFilters,
  getSecurityTimelineHasMore,
  getSecurityTimelineSections,
} from "@/state/security/selectors";
import { formatDay } from "@/texts/dates";
import { dayMessages } from "@/texts/days";
import { TextMedium4, TextRegular3Center } from "@/theme/text";
import { size } from "@/theme/theme";
import { type GridFilter, IconGridFilter } from "./icon-grid-filter";
import { filterMessages, timelineMessages as messages } from "./messages";
import { SecurityTimelineCell } from "./timeline-cell";
import { useListLoader } from "./use-list-loader";

const filters: readonly GridFilter[] = [
  { id: SECURITY_EVENT_TYPE.report, icon: "EXCLAMATION", label: filterMessages.alarms },
  { id: SECURITY_EVENT_TYPE.modeChange, icon: "SHIELD", label: filterMessages.modes },
  { id: alexaGuardEvents.SMOKE_CO_ALARM, icon: "SMOKE_CO", label: messages.smokeAndCO },
  { id: alexaGuardEvents.GLASS_BREAK, icon: "GLASS_BREAK", label: messages.glassBreak },
];
type TimelineRefresh = Pick<Parameters<typeof refreshTimeline>[0], "shouldRefreshSecurity" | "filters">;

const NO_FILTERS: readonly string[] = [];

/** The day of the entries that follow, as the home counts it. */
function DayTitle({ date }: { date: string }) {
  const day = DateTime.fromISO(date);
  const daysAgo = DateTime.fromISO(useSelector(getTodayAsString)).diff(day, "days").days;
  return (
    <TextMedium4 role="heading" style={styles.title}>
      {daysAgo === 0 ? dayMessages.today : daysAgo === 1 ? dayMessages.yesterday : formatDay(day)}
    </TextMedium4>
  );
}

const openReport = ({ timestamp }: TimelineEvent) =>
  void corvelNavigate.push(screenIds.securityReportDetail, { start: timestamp });

const LoadingActivityFooter = () => (
  <View style={styles.loading}>
    <LoadingActivity isOverlay={false} />
  </View>
);

interface SecurityTimelineProps {
  /** What lies over the end of the list. */
  contentInset: { bottom: number };
}

/** What has happened at home, the latest first. */
export function SecurityTimeline({ contentInset }: SecurityTimelineProps) {
  const dispatch = useDispatch();
  const sections = useSelector(getSecurityTimelineSections);
  const chosen = useSelector(getSecurityReportFilters) ?? NO_FILTERS;
  const isKnown = useSelector(getIsSecurityTimelineKnown);
  const [isFilterOpen, setIsFilterOpen] = useState(false);
  const isEmergency = useSelector(getIsEmergency);
  const { isRefreshing, isLoadingPage, refresh, loadNextPage } = useListLoader<TimelineRefresh>({
    refreshEvents: (options) => dispatch(refreshTimeline(options)),
    loadNextPage: (options) => dispatch(loadNextPageInTimeline(options)),
    hasMore: useSelector(getSecurityTimelineHasMore),
  });
  // The page around it has just read the alarm itself.
  const readFirstPage = useEffectEvent(() => refresh({ shouldRefreshSecurity: false }));
  useEffect(() => readFirstPage(), []);

  const choose = (kinds: readonly string[]) => {
    setIsFilterOpen(false);
    refresh({ shouldRefreshSecurity: false, filters: kinds });
  };
  const days = sections.map(({ date, data }) => (
    <View key={date}>
      <DayTitle date={date} />
      {data.map((log) => (
        <SecurityTimelineCell
          key={`${log.type} ${log.timestamp}`}
          log={log}
          onPress={log.type === SECURITY_EVENT_TYPE.report ? () => openReport(log) : undefined}
        />
      ))}
    </View>
  ));
  const isEmpty = days.length === 0 && !isRefreshing;
  const count = sections.reduce((sum, { data }) => sum + data.length, 0);
  return (
    <>
      <ResponsiveContainerList
        before={
          <View style={styles.filter}>
            <Button.Secondary
              isXSmall
              inlineBlock
              hasNoMargin
              message={filterMessages.filter}
              isDotVisible={chosen.length > 0}
              isReducedDot
              onPress={() => setIsFilterOpen(true)}
            />
          </View>
        }
        components={[
          ...days,
          isEmpty && !isKnown && (
            <NotRead key="not-read" text={messages.notLoaded} onRetry={() => refresh({})} />
          ),
          isEmpty && isKnown && (
            <TextRegular3Center key="empty" style={styles.empty}>
              {chosen.length > 0 ? messages.emptyFiltered : messages.empty}
            </TextRegular3Center>
          ),
          isLoadingPage && <LoadingActivityFooter key="loading" />,
          <ListEnd key="end" count={count} onReach={loadNextPage} />,
          <View key="inset" style={styleFor("height", contentInset.bottom)} />,
        ]}
        refreshControl={{ isRefreshing, onRefresh: () => refresh({}) }}
      />
      <IconGridFilter
        isOpen={isFilterOpen && !isEmergency}
        filters={filters}
        chosen={chosen}
        onDone={choose}
        onClose={() => setIsFilterOpen(false)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  filter: {
    flexDirection: "row",
    justifyContent: "flex-end",
    paddingTop: size.ss5,
    paddingHorizontal: size.ss6,
  },
  title: { paddingTop: size.ss6, paddingBottom: size.ss4, paddingHorizontal: size.ss8 },
  empty: { padding: size.ss8 },
  loading: { padding: size.ss8 },
});
