import { DateTime } from "luxon";
import { type ComponentType, type ReactNode, useRef, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { setFocus } from "@/components/screen/focus-on-open";
import { CalendarDaySelector } from "@/parts/event-log/calendar-day-selector";
import { LogsHeader } from "@/parts/event-log/logs-header";
import { now as getNow } from "@/phone/clock";
import { changeEventsSelectedDay, refreshEvents } from "@/state/camera-events/actions";
import type { EventLogClass } from "@/state/camera-events/records";
import type { EventLogSelectors } from "@/state/camera-events/selectors";
import { dayKeyOf } from "@/state/event-logs/days";
import { refreshNodes } from "@/state/hub/actions";
import { loadLatestCameraEvents } from "@/state/security/actions";
import { useFresh } from "@/state/use-fresh";
import { useStored } from "@/state/use-stored";
import { theme } from "@/theme/theme";
import type { CameraCellProps } from "./camera-log";
import { CameraLogsTimeline } from "./camera-logs-timeline";

interface CameraEventLogFrameProps {
  /** The product of the camera. */
  deviceId: string;
  selectors: EventLogSelectors;
  eventLogClass: EventLogClass;
  /** The keys of the days that the log reaches over. */
  calendar: readonly string[];
  /** Those on which something has happened. */
  selectableDates: readonly string[];
  /** How many events there were on each of them. */
  counts: Readonly<Record<string, number | undefined>>;
  /** How many days before today can be picked. */
  dayLimit: number;
  timezone: string;
  clickInactiveDay?: () => void;
  additionalCellProps?: CameraCellProps;
  footer?: ComponentType;
  /** Switches the monitoring; stands beside the day. */
  armButton?: ReactNode;
  componentId?: string;
}

/** The day in view, a calendar to pick another one from, and what has happened. */
export function CameraEventLogFrame(props: CameraEventLogFrameProps) {
  const { deviceId: id, selectors, eventLogClass, timezone, counts, armButton } = props;
  const dispatch = useDispatch();
  const [isCalendarOpen, setIsCalendarOpen] = useState(false);
  const current = useStored(selectors.getEventsCurrentDayAsMoment, { id });
  const isRefreshing = useStored(selectors.getIsEventLogRefreshing, { id });
  const hasFailed = useStored(selectors.getHasEventLogFailed, { id });
  const isQuiet = useStored(selectors.getIsEventLogQuiet, { id });
  const day = dayKeyOf(current);
  const toggle = useRef<View>(null);
  const closeCalendar = () => {
    setFocus(toggle);
    setIsCalendarOpen(false);
  };

  /** Whoever looks at the newest day wants to see what is new. Others get their day again. */
  const refresh = () => {
    const isLatest = day === props.calendar.at(-1);
    const currentTime = DateTime.fromMillis(getNow());
    dispatch(refreshEvents({ id, currentTime, day: isLatest ? null : day }));
    dispatch(loadLatestCameraEvents());
  };
  useFresh(refresh, { failure: hasFailed && !isQuiet && !isRefreshing });

  const pick = (picked: string) => {
    closeCalendar();
    dispatch(changeEventsSelectedDay({ id, day: picked, selectors, eventLogClass }));
  };
  return (
    <View style={styles.frame}>
      <View style={styles.head}>
        <View style={styles.day}>
          <LogsHeader
            ref={toggle}
            currentDay={current}
            eventsCount={counts[day]}
            hasFailed={!isRefreshing}
            isActive={isCalendarOpen}
            onCalendarExpand={() => setIsCalendarOpen(!isCalendarOpen)}
            timezone={timezone}
          />
        </View>
        {armButton}
      </View>
      <View style={styles.log}>
        {/* Keys and screen readers find only what can be seen. */}
        <View style={styles.log} {...{ inert: isCalendarOpen }}>
          <CameraLogsTimeline
            deviceId={id}
            selectors={selectors}
            counts={counts}
            timezone={timezone}
            additionalCellProps={props.additionalCellProps}
            footer={props.footer}
            componentId={props.componentId}
            onRefresh={() => {
              refresh();
              dispatch(refreshNodes());
            }}
          />
        </View>
        {isCalendarOpen && (
          <ScrollView style={styles.calendar}>
            <CalendarDaySelector
              currentDay={current}
              timezone={timezone}
              dayLimit={props.dayLimit}
              calendar={props.calendar}
              selectableDates={props.selectableDates}
              onChangeCurrentDay={pick}
              closeCalendar={closeCalendar}
              onClickInactiveDay={props.clickInactiveDay}
            />
          </ScrollView>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, width: "100%", minHeight: 0, backgroundColor: theme.colors.white },
  head: {
    flexDirection: "row",
    alignItems: "center",
    borderBottomWidth: 1,
    borderBottomColor: theme.colors.stone,
  },
  day: { flex: 1, minWidth: 0 },
  log: { flex: 1, minHeight: 0 },
  calendar: { position: "absolute", inset: 0, zIndex: 2, backgroundColor: theme.colors.white },
});
