import type { DateTime } from "luxon";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { useBox } from "@/components/layout-aware/layout-aware";
import type { Day } from "@/state/event-logs/actions";
import { dayKeyOf, dayOfKey, defaultEventDays, midDayTimestamp } from "@/state/event-logs/days";
import type { EventsByDay } from "@/state/event-logs/event-pages";
import { getCurrentTimeWithTimezone } from "@/state/hub/selectors";
import { css } from "@/theme/browser-styles";
import { theme } from "@/theme/theme";
import { DayStrip } from "./day-strip";
import type { LogEntry, LogRowProps } from "./log";
import { LogsHeader } from "./logs-header";
import { LogsTimeline } from "./logs-timeline";

interface SensorLogFrameProps {
  deviceId: string;
  type: string;
  /** The keys of the days to pick from. */
  calendar: readonly string[];
  timezone: string;
  /** The day in view. */
  currentDay: DateTime;
  /** Of the days that were read. */
  events: EventsByDay<LogEntry>;
  isLoading: boolean;
  hasFailed?: boolean;
  /** There is nothing older to read. */
  isDataComplete: boolean;
  /** The user has come to another day. */
  onChangeCurrentDay?: (day: DateTime) => void;
  /** Wants the events back to a day; without one those of today again. */
  onSelectDay?: (day?: Day) => void;
  /** How many days the log goes back, today included. */
  dayLimit?: number;
  hideCalendar?: boolean;
  /** Leaves out the line with the day and its count. */
  hideLogOptions?: boolean;
  /** Which events are counted; without this, all of them. */
  eventsCountFilter?: (event: LogEntry) => boolean;
  additionalCellProps?: LogRowProps["additionalCellProps"];
  /** When the device came into the home, in milliseconds. */
  installedTimestamp?: number;
  /** False for a log that is a part of something longer. */
  scrollEnabled?: boolean;
}

/** What a sensor has noticed: the day in view, the days to pick from, and the events. */
export function SensorLogFrame(props: SensorLogFrameProps) {
  const { timezone, currentDay, events, onChangeCurrentDay, onSelectDay, hideCalendar = false } = props;
  const { calendar, dayLimit = defaultEventDays, eventsCountFilter = () => true, ...timeline } = props;
  const now = useSelector(getCurrentTimeWithTimezone);
  const [isCalendarOpen, setIsCalendarOpen] = useState(false);
  const [picks, setPicks] = useState(0);
  const { layout: head, box: headBox } = useBox();
  const current = dayKeyOf(currentDay);

  const pick = (key: string) => {
    const day = midDayTimestamp(dayOfKey(key, timezone));
    setPicks((count) => count + 1);
    onChangeCurrentDay?.(day);
    onSelectDay?.(day);
  };
  // A day that was never read shows that it is being read.
  const days = new Set([...events.keys(), ...(timeline.isDataComplete ? [] : [current])]);
  return (
    <View>
      <View {...headBox} style={!props.hideLogOptions && styles.head}>
        {!props.hideLogOptions && (
          <LogsHeader
            currentDay={currentDay}
            eventsCount={events.get(current)?.filter(eventsCountFilter).length}
            hasFailed={props.hasFailed && !props.isLoading}
            isActive={isCalendarOpen}
            onCalendarExpand={hideCalendar ? undefined : () => setIsCalendarOpen(!isCalendarOpen)}
            timezone={timezone}
            now={now}
          />
        )}
        {isCalendarOpen && (
          <DayStrip days={calendar} now={now} dayLimit={dayLimit} selected={current} onSelectDay={pick} />
        )}
      </View>
      <LogsTimeline
        {...timeline}
        sections={[...days].sort().reverse()}
        picks={picks}
        dayLimit={dayLimit}
        loadMoreEvents={onSelectDay}
        headHeight={head.height}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  head: {
    top: 0,
    zIndex: 1,
    borderBottomWidth: 1,
    borderBottomColor: theme.colors.stone,
    backgroundColor: theme.colors.white,
    ...css({ position: "sticky" }),
  },
});
