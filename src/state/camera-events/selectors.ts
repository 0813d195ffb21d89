import { createSelector } from "@reduxjs/toolkit";
import { DateTime } from "luxon";
import type { CameraEvent } from "@/state/cameras/records";
import { getCamera, getCameraTimezone, getCurrentPlaybackEventId } from "@/state/cameras/selectors";
import { dayOfKey } from "@/state/event-logs/days";
import { getHomeZone } from "@/state/hub/selectors";
import type { RootState } from "@/state/root-reducer";
import { daysInRange, isSame, subtract, toMomentRange } from "./ranges";
import { createGapMarker, type GapMarker, isCameraEvent, isGapMarker } from "./records";
import { NO_LOG } from "./reducer";
import { indexPath, listSections } from "./sections";

interface ById {
  /** The product of the camera. */
  id: string;
}

/** How many days before today the log reaches back. */
export const eventLogDayRetentionInDays = 30;

const getLog = (state: RootState, { id }: ById) => state.cameraEventLogs[id] ?? NO_LOG;
const getEvents = (state: RootState, props: ById) => getCamera(state, props).events;
const getLoadedRanges = (state: RootState, props: ById) => getLog(state, props).eventsLoadedRanges;

/** The days of a log are those of its camera. As long as nobody knows its zone, it is taken to be where its home is. */
export const getEventLogTimezone = (state: RootState, { id }: ById) =>
  getCameraTimezone(state, id) ?? getHomeZone(state);

/** What the log reaches over. It ends with the last refresh: with the clock it would never be whole. */
export const getEventLogRange = createSelector(
  [(state: RootState, props: ById) => getCamera(state, props).currentTime, getEventLogTimezone],
  (currentTime, zone) => {
    const end = currentTime.setZone(zone);
    return toMomentRange([end.startOf("day").minus({ days: eventLogDayRetentionInDays }), end]);
  },
);
/** The keys of its days, the oldest first. */
export const getCameraEventLogCalendar = createSelector([getEventLogRange], ({ start, end }) =>
  daysInRange(start, end),
);

/** Up to where events are wanted: the end of the picked day, but no further than the log reaches. */
const getEventsSelectedDayAsMoment = createSelector(
  [getEventLogRange, (state: RootState, props: ById) => getLog(state, props).eventsSelectedDay],
  ({ end }, day) => {
    if (!day) return end;
    return DateTime.min(dayOfKey(day, end.zoneName ?? "").plus({ days: 1 }), end);
  },
);
const getSelectedDay = createSelector(
  [getEventLogRange, (state: RootState, props: ById) => getLog(state, props).eventsSelectedDay],
  ({ end }, day) => day ?? end.toISODate() ?? "",
);
const getEventsCurrentDayAsMoment = createSelector(
  [
    getEventLogTimezone,
    getSelectedDay,
    (state: RootState, props: ById) => getLog(state, props).eventsCurrentDay,
  ],
  (zone, selected, day) => dayOfKey(day ?? selected, zone),
);

/** What was never read, the oldest first. */
const getGaps = createSelector([getEventLogRange, getLoadedRanges], subtract);
/** Whoever scrolls away from the picked day comes to what lies next to it first, in either direction. */
const getGapMarkers = createSelector([getGaps, getEventsSelectedDayAsMoment], (gaps, selected) =>
  gaps.map((gap) => createGapMarker(gap.start >= selected)(gap) as GapMarker),
);

const getSectionedEvents = createSelector(
  [getEventLogRange, getEvents, getGapMarkers],
  (range, events, gaps) => listSections({ range, events, gaps }),
);

/** Ends with the picked day, or the newest events of the whole gap would come first. */
const getGapMarkerForSelectedDay = createSelector(
  [getGaps, getEventsSelectedDayAsMoment],
  (gaps, selected) => {
    const gap = gaps.find(({ start, end }) => start < selected && end >= selected);
    return createGapMarker(false)(gap && { start: gap.start, end: selected });
  },
);

/** The stretch of known events that the picked day ends in. */
const getSelectedRange = createSelector([getLoadedRanges, getEventsSelectedDayAsMoment], (ranges, selected) =>
  ranges.find(({ start, end }) => start < selected && end >= selected),
);
const getGapMarkerToLoadBeforeSelectedRange = createSelector(
  [getGapMarkers, getSelectedRange],
  (gaps, range) => gaps.find(({ to }) => range && isSame(to, range.start)) ?? null,
);
const getGapMarkerToLoadAfterSelectedRange = createSelector(
  [getGapMarkers, getSelectedRange],
  (gaps, range) => gaps.find(({ from }) => range && isSame(from, range.end)) ?? null,
);

const getCurrentlySelectedDayIndexPath = createSelector(
  [getSectionedEvents, getSelectedDay],
  (sections, day) => {
    const sectionIndex = sections.findIndex(({ key }) => key === day);
    return sectionIndex < 0 ? null : { sectionIndex, itemIndex: 0 };
  },
);

/** Newer events come in front of the stretch that the picked day lies in. What it begins with stays where it is. */
const getListIndexPathToMaintainOnPrepend = createSelector(
  [getSectionedEvents, getGapMarkerToLoadAfterSelectedRange],
  (sections, gap) => {
    const path = gap && indexPath(gap.key, sections);
    if (!path) return null;
    const { sectionIndex, itemIndex } = path;
    if (sections[sectionIndex]?.data[itemIndex + 1]) return { sectionIndex, itemIndex: itemIndex + 1 };
    return sections[sectionIndex + 1] ? { sectionIndex: sectionIndex + 1, itemIndex: 0 } : null;
  },
);

const getEventLogIndexPath = (state: RootState, { id, eventId }: ById & { eventId: string }) =>
  indexPath(eventId, getSectionedEvents(state, { id }));

const getCountedDays = (state: RootState, props: ById) => getCamera(state, props).eventsDayCount;
const getDaysWithEvents = createSelector([getCountedDays], (counts) =>
  Object.keys(counts).filter((day) => counts[day]),
);

/**
 * How many events there were on each day, by its key. What has just come in may not have been counted yet, nor has a day that
 * has begun since, and without any count nobody knows of a day that was never read.
 */
export const getDayCounts = createSelector([getCountedDays, getSectionedEvents], (counts, sections) => {
  const areCounted = Object.keys(counts).length > 0;
  const known = sections.map(({ key, data }, place) => {
    const count = Math.max(data.filter(isCameraEvent).length, counts[key] ?? 0);
    const isKnown = count > 0 || (areCounted && place > 0) || !data.some(isGapMarker);
    return [key, isKnown ? count : undefined] as const;
  });
  return { ...counts, ...Object.fromEntries(known) } as Record<string, number | undefined>;
});

type MarkerSelector = (state: RootState, props: ById) => GapMarker | null;
/** The marker that a selector gives, while its events are on their way. */
const getLoadingGapMarker = (markerSelector: MarkerSelector) =>
  createSelector(
    [markerSelector, (state: RootState, props: ById) => getLog(state, props).eventsLoadingRanges],
    (marker, ranges) => {
      const isLoading = ranges.some(
        ({ from, to, isAscending }) =>
          marker && isSame(from, marker.from) && isSame(to, marker.to) && isAscending === marker.isAscending,
      );
      return isLoading ? marker : null;
    },
  );

/** All that a log asks the store. The logs of another class of devices could bring their own. */
export const eventLogSelectors = {
  getSectionedEvents,
  getEventsCurrentDayAsMoment,
  getEventsSelectedDayAsMoment,
  getIsEventLogRefreshing: (state: RootState, props: ById) => getLog(state, props).refreshing,
  getIsEventLogDayLoading: (state: RootState, props: ById) =>
    getLog(state, props).eventsLoadingRanges.length > 0,
  /** Whether the last read has failed. */
  getHasEventLogFailed: (state: RootState, props: ById) => getLog(state, props).hasFailed,
  /** Whether that was because there is nothing to read. */
  getIsEventLogQuiet: (state: RootState, props: ById) => getLog(state, props).isQuiet,
  getGapMarkerForSelectedDay,
  getCurrentlySelectedDayIndexPath,
  getGapMarkerToLoadBeforeSelectedRange,
  getGapMarkerToLoadAfterSelectedRange,
  getListIndexPathToMaintainOnPrepend,
  getScrollTo: (state: RootState, props: ById) => getLog(state, props).scrollTo,
  getEventLogIndexPath,
  getDaysWithEvents,
  getLoadingGapMarker,
};
export type EventLogSelectors = typeof eventLogSelectors;

/** In milliseconds; 0 for one that hasn't ended, or isn't known. */
export function getEventDuration(state: RootState, { id, eventId }: ById & { eventId?: string }): number {
  const event = getEvents(state, { id }).find((other) => other.eventId === eventId);
  return event?.end ? event.end.getTime() - event.start.getTime() : 0;
}

type EventsSelector = (state: RootState, props: ById) => readonly Pick<CameraEvent, "eventId">[];
/** Finds the event that stands some places after the one that is being played; before it for a negative step. */
export const makeGetNextPlaybackEventId =
  (eventsSelector: EventsSelector) =>
  (state: RootState, { id, step }: ById & { step: number }): string | undefined => {
    const events = eventsSelector(state, { id });
    const current = getCurrentPlaybackEventId(state, { id });
    const place = events.findIndex(({ eventId }) => eventId === current);
    return place < 0 ? undefined : events[place + step]?.eventId;
  };
export const getNextPlaybackEventId = makeGetNextPlaybackEventId(getEvents);
