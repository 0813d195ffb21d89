import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import type { EventLogActions } from "@/state/event-logs/actions";
import type { EventsByDay } from "@/state/event-logs/event-pages";
import {
  getAllEvents,
  getEventsCurrentDayAsMoment,
  getHasDayDataLoaded,
  getHasLoadFailed,
  getHasMoreEvents,
} from "@/state/event-logs/selectors";
import { getHomeZone, getRecentWeekFullWeeksAsArray } from "@/state/hub/selectors";
import type { RootState } from "@/state/root-reducer";
import type { LogEntry } from "./log";
import { SensorLogFrame } from "./sensor-log-frame";

type FrameProps = Parameters<typeof SensorLogFrame>[0];

interface SensorLogProps
  extends Pick<FrameProps, "hideCalendar" | "eventsCountFilter" | "additionalCellProps"> {
  /** Of the sensor. */
  id: string;
  log: EventLogActions;
  /** What shows of each day; without this, all that has happened. */
  readEvents?: (state: RootState, props: { id: string }) => EventsByDay<LogEntry>;
}

/** The log of a sensor on its own page. It stays current while it is there. */
export function SensorLog({ id, log, readEvents = getAllEvents, ...frame }: SensorLogProps) {
  const dispatch = useDispatch();
  useEffect(() => {
    dispatch(log.loadPage({ id }));
    return () => void dispatch(log.unloadPage({ id }));
  }, [dispatch, log, id]);
  return (
    <SensorLogFrame
      {...frame}
      deviceId={id}
      type={log.deviceType}
      calendar={useSelector(getRecentWeekFullWeeksAsArray)}
      timezone={useSelector(getHomeZone)}
      currentDay={useSelector((state: RootState) => getEventsCurrentDayAsMoment(state, { id }))}
      events={useSelector((state: RootState) => readEvents(state, { id }))}
      isLoading={!useSelector((state: RootState) => getHasDayDataLoaded(state, { id }))}
      hasFailed={useSelector((state: RootState) => getHasLoadFailed(state, { id }))}
      isDataComplete={!useSelector((state: RootState) => getHasMoreEvents(state, { id }))}
      onChangeCurrentDay={(day) => dispatch(log.changeEventsCurrentDay({ id, day }))}
      onSelectDay={(day) => dispatch(log.changeSelectedDay({ id, day }))}
    />
  );
}
