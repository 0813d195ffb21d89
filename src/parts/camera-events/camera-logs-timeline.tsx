import chunk from "lodash/chunk";
import { type ComponentType, memo, type ReactNode, useCallback, useEffect, useRef, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { useBox } from "@/components/layout-aware/layout-aware";
import { NearWindow } from "@/components/list/near-window";
import { OverlayModal } from "@/components/modal/overlay-modal";
import { RefreshSpinner } from "@/components/responsive/refresh-spinner";
import { usePullToRefresh } from "@/components/responsive/use-pull-to-refresh";
import { logMessages } from "@/parts/event-log/messages";
import { LogEmpty } from "@/parts/event-log/row-parts";
import { changeEventsCurrentDay, loadEvents, resetScrollToIndex } from "@/state/camera-events/actions";
import { messages } from "@/state/camera-events/messages";
import {
  EMPTY_SECTION_TYPE,
  EVENT_LOG_CLASS,
  type GapMarker as Gap,
  isCameraEvent,
  isGapMarker,
  type LogItem,
  type LogSection,
} from "@/state/camera-events/records";
import { trimTrailingEmptySectionsAfterDays } from "@/state/camera-events/sections";
import type { EventLogSelectors } from "@/state/camera-events/selectors";
import type { CameraEvent } from "@/state/cameras/records";
import type { RootState } from "@/state/root-reducer";
import type { MessageDescriptor } from "@/texts/messages";
import { css } from "@/theme/browser-styles";
import { type CameraCellProps, CameraLog } from "./camera-log";
import { FailedGap, GapMarker } from "./gap-marker";
import { ImagePreview } from "./image-preview";
import { itemHeight, SECTION_HEADER_HEIGHT, sectionHeight } from "./layout";
import { SectionHeader } from "./section-header";
import { useLogScroll } from "./use-log-scroll";

/** So many rows are drawn together. More would hold up a picture that moves beside the log. */
const BATCH = 2;
/** So many such batches are there as soon as the log opens. */
const FIRST_BATCHES = 3;
/** Today and yesterday are shown however quiet they were. */
const LEAST_DAYS = 2;
/** A row counts as seen once this much of it has been in view for so long. */
const SEEN_SHARE = 0.05;
const SEEN_MS = 200;

interface RowProps extends CameraCellProps {
  timezone: string;
}

/** An event, with its picture once somebody has looked at it. Whoever only passes by loads none. */
const EventRow = memo(function EventRow({ log, ...props }: RowProps & { log: CameraEvent }) {
  const row = useRef<View>(null);
  const [isSeen, setIsSeen] = useState(false);
  useEffect(() => {
    if (isSeen) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const follow = ([entry]: IntersectionObserverEntry[]) => {
      clearTimeout(timer);
      if (entry?.isIntersecting) timer = setTimeout(setIsSeen, SEEN_MS, true);
    };
    const observer = new IntersectionObserver(follow, { threshold: SEEN_SHARE });
    observer.observe(row.current as unknown as Element);
    return () => {
      clearTimeout(timer);
      observer.disconnect();
    };
  }, [isSeen]);
  return (
    <View ref={row}>
      <CameraLog {...props} log={log} fullRender={isSeen} />
    </View>
  );
});

interface DayProps extends RowProps {
  section: LogSection;
  eventsCount?: number;
  /** Why a gap has stayed one. Without it the gap closes once it comes into view. */
  failure?: MessageDescriptor;
  /** It is in view when the log opens. */
  isFirst: boolean;
}

const heightOf = (items: readonly LogItem[]) =>
  items.reduce((sum, item) => sum + itemHeight("type" in item ? item.type : undefined), 0);

/** A day of exactly the height that its rows will take. */
const Day = memo(function Day({ section, eventsCount, failure, isFirst, ...row }: DayProps) {
  const { key, data } = section;
  const drawItem = (item: LogItem): ReactNode => {
    if (isCameraEvent(item)) return <EventRow key={item.key} {...row} log={item} />;
    if (isGapMarker(item))
      return failure ? <FailedGap key={item.key} text={failure} /> : <GapMarker key={item.key} />;
    return (
      <View key={item.key} style={styles.empty}>
        <LogEmpty showText />
      </View>
    );
  };
  return (
    <View style={{ height: sectionHeight(section) }}>
      <View style={styles.header}>
        <SectionHeader
          formattedDate={key}
          eventsCount={eventsCount}
          timezone={row.timezone}
          qaName={`section-header-${key}`}
        />
      </View>
      <NearWindow startsNear={isFirst} estimatedHeight={heightOf(data)}>
        {chunk(data, BATCH).map((part, place) => (
          <NearWindow
            key={part[0]?.key}
            startsNear={isFirst && place < FIRST_BATCHES}
            estimatedHeight={heightOf(part)}
          >
            {part.map(drawItem)}
          </NearWindow>
        ))}
      </NearWindow>
    </View>
  );
});

interface CameraLogsTimelineProps {
  /** The product of the camera. */
  deviceId: string;
  selectors: EventLogSelectors;
  /** How many events there were on each day. */
  counts: Readonly<Record<string, number | undefined>>;
  timezone: string;
  additionalCellProps?: CameraCellProps;
  /** Stands below the last day. */
  footer?: ComponentType;
  componentId?: string;
  /** Leaves out the quiet days at the end. */
  trimEmptySections?: boolean;
  onRefresh: () => void;
}

type LogSelector<Value> = (state: RootState, props: { id: string }) => Value;
/** What is known of a log. The selectors make nothing anew that hasn't changed, so nothing needs to be compared. */
const useLog = <Value,>(selector: LogSelector<Value>, id: string) =>
  useSelector((state: RootState) => selector(state, { id }));

/** What a camera has noticed, day by day, the newest first. */
export function CameraLogsTimeline(props: CameraLogsTimelineProps) {
  const { deviceId: id, selectors, counts, timezone, additionalCellProps, footer: Footer } = props;
  const { trimEmptySections = false, componentId, onRefresh } = props;
  const dispatch = useDispatch();
  const list = useRef<ScrollView>(null);
  const all = useLog(selectors.getSectionedEvents, id);
  const sections = trimEmptySections ? trimTrailingEmptySectionsAfterDays(all, LEAST_DAYS) : all;
  const isRefreshing = useLog(selectors.getIsEventLogRefreshing, id);
  const isLoading = useLog(selectors.getIsEventLogDayLoading, id);
  const hasFailed = useLog(selectors.getHasEventLogFailed, id) && !isLoading && !isRefreshing;
  const isQuiet = useLog(selectors.getIsEventLogQuiet, id);
  const failure = isQuiet ? logMessages.noEvents : messages.notLoaded;
  const currentDay = useLog(selectors.getEventsCurrentDayAsMoment, id).toISODate();
  const last = sections.at(-1);
  const { layout, box } = useBox();
  const travel = usePullToRefresh(list, { isRefreshing, onRefresh });

  useLogScroll(list, {
    sections,
    firstIndexPathToMaintainOnPrepend: useLog(selectors.getListIndexPathToMaintainOnPrepend, id),
    scrollTo: useLog(selectors.getScrollTo, id),
    onScrolled: () => void dispatch(resetScrollToIndex({ id })),
    onReachDay: (day) => day !== currentDay && dispatch(changeEventsCurrentDay({ id, day })),
    isBusy: isLoading || isRefreshing,
    hasFailed,
    onReachGap: ({ from, to, isAscending }: Gap) =>
      void dispatch(loadEvents({ id, from, to, isAscending, eventLogClass: EVENT_LOG_CLASS.CAMERA })),
  });

  const [imageUrlToExpand, setImageUrlToExpand] = useState<string>();
  const [isEventThumbnailExpanded, setIsEventThumbnailExpanded] = useState(false);
  const expandEventThumbnail = useCallback(({ thumbnailUrl }: { thumbnailUrl: string }) => {
    setImageUrlToExpand(thumbnailUrl);
    setIsEventThumbnailExpanded(true);
  }, []);
  const closePreview = () => setIsEventThumbnailExpanded(false);

  return (
    <View {...box} style={styles.log} aria-busy={isRefreshing}>
      <RefreshSpinner travel={travel} isRefreshing={isRefreshing && sections.length > 1} />
      <ScrollView ref={list} style={styles.list}>
        {sections.map((section, place) => (
          <Day
            key={section.key}
            {...additionalCellProps}
            section={section}
            eventsCount={counts[section.key]}
            failure={hasFailed ? failure : undefined}
            isFirst={place === 0}
            timezone={timezone}
            expandEventThumbnail={expandEventThumbnail}
          />
        ))}
        {Footer && <Footer />}
        {/* Any day can come to the top, however little has happened before it. */}
        {last && <View style={{ height: Math.max(layout.height - sectionHeight(last), 0) }} />}
      </ScrollView>
      <OverlayModal isModalOpen={isEventThumbnailExpanded} onRequestClose={closePreview} animationType="fade">
        {imageUrlToExpand && (
          <ImagePreview url={imageUrlToExpand} close={closePreview} componentId={componentId} />
        )}
      </OverlayModal>
    </View>
  );
}

const styles = StyleSheet.create({
  log: { flex: 1, minHeight: 0 },
  /** What comes in above is made up for by the log itself, which knows all heights. */
  list: { flex: 1, overscrollBehaviorY: "contain", overflowAnchor: "none" },
  header: { height: SECTION_HEADER_HEIGHT, top: 0, zIndex: 1, ...css({ position: "sticky" }) },
  empty: { height: itemHeight(EMPTY_SECTION_TYPE), justifyContent: "center" },
});
