import chunk from "lodash/chunk";
import isEqual from "lodash/isEqual";
import { DateTime } from "luxon";
import { memo, useEffect, useEffectEvent } from "react";
import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { CellEvent } from "@/components/cell/event-cell";
import { Fade } from "@/components/fade/fade";
import { ListEnd } from "@/components/list/list-end";
import { NearWindow } from "@/components/list/near-window";
import { LoadingActivity } from "@/components/status/loading-activity";
import { formatTimeOfDay } from "@/components/text/formatted-time";
import { typeNames } from "@/nodes/profile";
import type { Day } from "@/state/event-logs/actions";
import { dayKeyOf, dayOfKey, midDayTimestamp } from "@/state/event-logs/days";
import type { EventsByDay } from "@/state/event-logs/event-pages";
import { getCurrentTimeWithTimezone } from "@/state/hub/selectors";
import { useFresh } from "@/state/use-fresh";
import { formatDay, formatShortDay } from "@/texts/dates";
import { css } from "@/theme/browser-styles";
import { TextMedium3, TextRegular3Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { LeakSensorLog } from "./leak-sensor-log";
import { Log, type LogEntry, type LogRow, type LogRowProps } from "./log";
import { logMessages as messages } from "./messages";
import { QuentaLog } from "./quenta-log";
import { FloatingButton, LogEmpty } from "./row-parts";
import { useDayScroll } from "./use-day-scroll";

/** The rows of devices whose events need more than the common one. */
const rows: Partial<Record<string, LogRow>> = {
  [typeNames.LEAK_SENSOR]: LeakSensorLog,
  [typeNames.QUENTA]: QuentaLog,
};

/** So many rows are drawn together, once they come near the window. */
const CHUNK = 12;
const ROW_HEIGHT = 64;

interface LogsTimelineProps {
  type: string;
  deviceId: string;
  /** Of the days that were read. */
  events: EventsByDay<LogEntry>;
  /** The keys of the days that show, newest first. */
  sections: readonly string[];
  /** The day that the user looks at. A new one is moved to. */
  currentDay: DateTime;
  /** Counts what the user has picked, so that the same day can be picked again. */
  picks?: number;
  isLoading: boolean;
  /** The last read has failed. */
  hasFailed?: boolean;
  /** There is nothing older to read. */
  isDataComplete: boolean;
  /** How many days the log goes back, today included. */
  dayLimit?: number;
  /** Reads the events back to a day; without one those of today again. */
  loadMoreEvents?: (day?: Day) => void;
  /** The user has scrolled to another day. */
  onChangeCurrentDay?: (day: DateTime) => void;
  additionalCellProps?: LogRowProps["additionalCellProps"];
  /** When the device came into the home, in milliseconds. Closes the log. */
  installedTimestamp?: number;
  /** The height of what stays over the top of the page. */
  headHeight?: number;
  /** What stays there doesn't tell the day in view and its count. */
  hideLogOptions?: boolean;
  /** False for a log that is a part of something longer. */
  scrollEnabled?: boolean;
}

type RowProps = Pick<LogsTimelineProps, "type" | "deviceId" | "additionalCellProps"> & { timezone: string };

const Rows = memo(function Rows({ entries, type, timezone, ...row }: RowProps & { entries: LogEntry[] }) {
  const Row = rows[type] ?? Log;
  return entries.map((log) => (
    <Row key={log.id} {...row} log={log} logTime={formatTimeOfDay(log.start ?? log.timestamp, timezone)} />
  ));
}, isEqual);

interface DaySectionProps extends RowProps {
  day: string;
  /** Nothing as long as they were never read. */
  entries?: readonly LogEntry[];
  hasFailed: boolean;
  isFirst: boolean;
}

/** A day with its events. */
function DaySection({ day, entries, hasFailed, isFirst, ...row }: DaySectionProps) {
  const title = formatDay(dayOfKey(day, row.timezone));
  return (
    <>
      <View style={styles.title}>
        <TextMedium3 role="heading">{title}</TextMedium3>
      </View>
      {entries && entries.length > 0 && (
        // A long log has many parts. Those of days far from the window needn't be there at all.
        <NearWindow startsNear={isFirst} estimatedHeight={entries.length * ROW_HEIGHT}>
          {chunk(entries, CHUNK).map((part, place) => (
            <NearWindow
              // biome-ignore lint/suspicious/noArrayIndexKey: new events push the others on
              key={place}
              startsNear={isFirst && place === 0}
              estimatedHeight={part.length * ROW_HEIGHT}
            >
              <Rows {...row} entries={part} />
            </NearWindow>
          ))}
        </NearWindow>
      )}
      {entries?.length === 0 && <LogEmpty showText />}
      {!entries && <Unread hasFailed={hasFailed} />}
    </>
  );
}

/** Stands for events that aren't there yet. */
const Unread = ({ hasFailed }: { hasFailed: boolean }) => (
  <View style={styles.unread}>
    {hasFailed ? (
      <TextRegular3Center>{messages.loadFailed}</TextRegular3Center>
    ) : (
      <LoadingActivity isOverlay={false} />
    )}
  </View>
);

/** What a device has noticed, day by day, the latest first. It is as long as it needs, and scrolls with its page. */
export function LogsTimeline(props: LogsTimelineProps) {
  const { events, sections, currentDay, picks = 0, isLoading, isDataComplete, loadMoreEvents } = props;
  const {
    dayLimit = 0,
    onChangeCurrentDay,
    headHeight = 0,
    scrollEnabled = true,
    installedTimestamp,
  } = props;
  const now = useSelector(getCurrentTimeWithTimezone);
  const timezone = now.zoneName ?? "";
  const hasFailed = Boolean(props.hasFailed) && !isLoading;
  const current = dayKeyOf(currentDay);
  const isReady = isDataComplete || events.has(current);
  const latest = sections[0] ?? current;
  const changeDay = (day: string) => onChangeCurrentDay?.(midDayTimestamp(dayOfKey(day, timezone)));
  const { box, placeOf, pageHeight } = useDayScroll({
    isOn: scrollEnabled,
    days: sections,
    current,
    picks,
    isReady,
    headHeight,
    onReach: changeDay,
  });

  const loadMissing = useEffectEvent(() => {
    if (!isReady && !isLoading) loadMoreEvents?.(currentDay);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: for each day that is looked at
  useEffect(() => loadMissing(), [current]);

  const handleOnEndReached = () => {
    if (isLoading || isDataComplete) return;
    const oldest = [...events.keys()].sort()[0];
    const candidate = (oldest ? dayOfKey(oldest, timezone) : now).minus({ days: 1 });
    if (candidate >= now.minus({ days: dayLimit })) loadMoreEvents?.(dayKeyOf(candidate));
  };

  useFresh(() => loadMoreEvents?.());

  const row = {
    type: props.type,
    deviceId: props.deviceId,
    additionalCellProps: props.additionalCellProps,
    timezone,
  };
  return (
    <View ref={box}>
      {sections.length === 0 && <LogEmpty showText />}
      {sections.map((day) => {
        const isLast = day === sections.at(-1);
        // As long as nothing has happened on the latest day, the line over the log says all of it.
        const isTold = day === latest && !props.hideLogOptions && events.get(day)?.length === 0;
        return (
          // Any day can come to the top of the page, however little has happened since.
          <View
            key={day}
            ref={placeOf(day)}
            style={isLast && pageHeight > 0 && { minHeight: pageHeight - headHeight }}
          >
            {!isTold && (
              <DaySection
                {...row}
                day={day}
                entries={events.get(day)}
                hasFailed={hasFailed}
                isFirst={day === latest}
              />
            )}
            {isLast && !isDataComplete && events.has(day) && <Unread hasFailed={hasFailed} />}
            {isLast && <ListEnd count={events.size} onReach={handleOnEndReached} />}
          </View>
        );
      })}
      {isDataComplete && installedTimestamp !== undefined && (
        <CellEvent
          title={messages.installed}
          icon="TICK_SIMPLE"
          label={formatShortDay(DateTime.fromMillis(installedTimestamp, { zone: timezone }))}
        />
      )}
      {scrollEnabled && (
        // It stays, so that the focus stays where it is and doesn't hold up the page on its way.
        <View style={styles.floating}>
          <Fade isVisible={current !== latest} absolute>
            <FloatingButton
              icon="ARROW_UP"
              a11yMessage={messages.backToLatest}
              qaName="back-to-latest"
              onPress={() => changeDay(latest)}
              isStatic
            />
          </Fade>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  title: {
    minHeight: 48,
    justifyContent: "center",
    paddingHorizontal: size.ss8,
    backgroundColor: theme.colors.chalk,
  },
  unread: { padding: size.ss8 },
  floating: {
    bottom: size.ss12,
    height: 0,
    alignItems: "flex-end",
    paddingRight: size.ss6,
    ...css({ position: "sticky" }),
  },
});
