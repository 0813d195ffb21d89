import { createSelector } from "@reduxjs/toolkit";
import { DateTime, Info } from "luxon";
import { now } from "@/phone/clock";
import { getCurrentHome } from "@/state/homes/selectors";
import type { RootState } from "@/state/root-reducer";
import { getUser } from "@/state/user/selectors";

export const DEFAULT_TIMEZONE = "Europe/London";

/** Whether a read has failed since the last refresh was asked for. */
export const getHasRefreshError = (state: RootState) => state.hub.hasError;
export const getIsPollingEnabled = (state: RootState) => state.hub.isPollingEnabled;
/** Whether a refresh cycle is running. */
export const isPolling = (state: RootState) => state.hub.isPolling;
/** How many refresh cycles have ended in this run. */
export const getRefreshCount = (state: RootState) => state.hub.pollCount;
/** Whether what is known of the home is from this run of the app, and whole. */
export const getIsRefreshed = (state: RootState) => state.hub.isRefreshed;
export const getHasHub = (state: RootState) => state.hub.hasHub;
/** The time of the last clock tick. */
export const getCurrentTime = (state: RootState) => state.hub.currentTime;
/** The time zone that the current home lives in, as far as it is known. */
export const getTimezone = (state: RootState): string | undefined =>
  [getCurrentHome(state)?.location?.timeZone, getUser(state).timezone].find(
    (zone) => zone && Info.normalizeZone(zone).isValid,
  );
/** The same, with a usual one as long as it isn't known. */
export const getHomeZone = (state: RootState) => getTimezone(state) ?? DEFAULT_TIMEZONE;

const MINUTE = 60_000;
/** Before the first tick the phone's own time, to the minute, so that what is derived from it holds for a while. */
const getLastKnownTime = (state: RootState) => getCurrentTime(state) ?? Math.floor(now() / MINUTE) * MINUTE;

/** The time of the home. */
export const getCurrentTimeWithTimezone = createSelector(
  [getLastKnownTime, getTimezone],
  (time, zone = DEFAULT_TIMEZONE) => DateTime.fromMillis(time, { zone }),
);

export const getStartOfTodayMoment = createSelector([getCurrentTimeWithTimezone], (time) =>
  time.startOf("day"),
);
export const getStartOfDayFromLastWeekMoment = createSelector([getStartOfTodayMoment], (today) =>
  today.minus({ weeks: 1 }),
);
/** As "2024-07-01". */
export const getTodayAsString = (state: RootState) => getStartOfTodayMoment(state).toISODate() ?? "";
/** Another one each time that what was read may be old: the user or the network is back, or a day has begun at home. */
export const getOccasion = (state: RootState) => `${getTodayAsString(state)} ${state.hub.returns}`;
/** Monday is 0. */
export const getHubTodayNumberMondayCorrection = (state: RootState) =>
  getStartOfTodayMoment(state).weekday - 1;

/** The days of the last week and the current one, Monday to Sunday. */
export const getRecentWeekFullWeeksAsArray = createSelector([getStartOfTodayMoment], (today) => {
  const monday = today.startOf("week").minus({ weeks: 1 });
  return Array.from({ length: 14 }, (_, days) => monday.plus({ days }).toISODate() ?? "");
});
