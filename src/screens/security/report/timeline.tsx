import chunk from "lodash/chunk";
import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { NearWindow } from "@/components/list/near-window";
import { ResponsiveContainerList } from "@/components/responsive/responsive-container-list";
import { contactEventReducer, motionEventReducer } from "@/nodes/alarm/report";
import { type CameraCellProps, CameraLog, type EventItem } from "@/parts/camera-events/camera-log";
import { EventOptions } from "@/parts/camera-events/event-options";
import { itemHeight } from "@/parts/camera-events/layout";
import { getHomeZone } from "@/state/hub/selectors";
import type { RootState } from "@/state/root-reducer";
import { refreshSecurity } from "@/state/security/actions";
import { getSecurityReportSections, type ReportItem } from "@/state/security/report-selectors";
import { getOngoingReportStart } from "@/state/security/selectors";
import { TextRegular3Center } from "@/theme/text";
import { size } from "@/theme/theme";
import { useListLoader } from "../timeline/use-list-loader";
import type { ReportPlayback } from "./camera-media";
import { messages } from "./messages";
import { SecurityReportEvent } from "./security-report-event";

/** So many rows are drawn together, once they come near the window. */
const BATCH = 10;

const keyOf = (item: ReportItem) =>
  "cameraId" in item ? item.eventId : `${item.timestamp} ${item.productId} ${item.eventType}`;

interface ReportTimelineComponentProps {
  sections: readonly { data: readonly ReportItem[] }[];
  refreshReportTimeline: (options: { full: false; finished: () => void }) => void;
  additionalCellProps: CameraCellProps;
  timezone: string;
  /** This alarm goes on, and there may be more to read of it. */
  isReportOngoing: boolean;
  isAlarmOngoing: boolean;
  /** Stands above the events and scrolls with them. */
  header?: ReactNode;
}

function ReportTimelineComponent(props: ReportTimelineComponentProps) {
  const { sections, refreshReportTimeline, timezone, isReportOngoing, isAlarmOngoing } = props;
  const { isRefreshing, refresh } = useListLoader<{ full: false }>({
    refreshEvents: refreshReportTimeline,
    hasMore: false,
  });
  const items = sections.flatMap(({ data }) => contactEventReducer(motionEventReducer(data)));
  const drawItem = (item: ReportItem) =>
    "cameraId" in item ? (
      <CameraLog
        key={keyOf(item)}
        log={item}
        fullRender
        timezone={timezone}
        multiCameraStyle
        isReportCell
        {...props.additionalCellProps}
      />
    ) : (
      <SecurityReportEvent
        key={keyOf(item)}
        event={item}
        timezone={timezone}
        isAlarmOngoing={isAlarmOngoing && isReportOngoing}
      />
    );
  return (
    <ResponsiveContainerList
      components={[
        props.header,
        items.length === 0 && (
          <TextRegular3Center key="empty" style={styles.empty}>
            {messages.empty}
          </TextRegular3Center>
        ),
        ...chunk(items, BATCH).map((part, place) => (
          <NearWindow
            key={part[0] && keyOf(part[0])}
            startsNear={place === 0}
            estimatedHeight={part.length * itemHeight()}
          >
            {part.map(drawItem)}
          </NearWindow>
        )),
      ]}
      refreshControl={
        isReportOngoing ? { isRefreshing, onRefresh: () => refresh({ full: false }) } : undefined
      }
    />
  );
}

type ReportTimelineProps = Pick<
  ReportTimelineComponentProps,
  "additionalCellProps" | "isAlarmOngoing" | "header"
>;

/** All that has happened during an alarm, the oldest first. */
function ReportTimeline({ start, ...props }: ReportTimelineProps & { start: number }) {
  const dispatch = useDispatch();
  return (
    <ReportTimelineComponent
      {...props}
      sections={useSelector((state: RootState) => getSecurityReportSections(state, { start }))}
      timezone={useSelector(getHomeZone)}
      isReportOngoing={useSelector(getOngoingReportStart) === start}
      refreshReportTimeline={(options) => dispatch(refreshSecurity(options))}
    />
  );
}

interface TimelineProps {
  report: { start: number };
  /** Chooses what is played. */
  setPlayback: (event: ReportPlayback) => void;
  isAlarmOngoing: boolean;
  header?: ReactNode;
}

/** The events of an alarm, with what can be done with the recorded ones. */
export function Timeline({ report, setPlayback, ...props }: TimelineProps) {
  const [item, setItem] = useState<EventItem>();
  const [isOpen, setIsOpen] = useState(false);
  const [additionalCellProps] = useState<CameraCellProps>(() => ({
    onEventPlayback: setPlayback,
    optionsHandler(event) {
      setItem(event);
      setIsOpen(true);
    },
  }));
  return (
    <View style={styles.timeline}>
      <ReportTimeline {...props} start={report.start} additionalCellProps={additionalCellProps} />
      <EventOptions isOpen={isOpen} item={item} close={() => setIsOpen(false)} disableRename disableDelete />
    </View>
  );
}

const styles = StyleSheet.create({
  timeline: { flexGrow: 2, flexShrink: 1, flexBasis: 0, minWidth: 0, minHeight: 0 },
  empty: { padding: size.ss8 },
});
