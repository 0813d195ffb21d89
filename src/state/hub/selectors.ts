import { createSelector } from "@reduxjs/toolkit";
import { DateTime } from "luxon";
import { now } from "@/phone/clock";
import { getCurrentHome } from "@/state/homes/selectors";
import type { RootState } from "@/state/root-reducer";
import { getUser } from "@/state/user/selectors";

const DEFAULT_TIMEZONE = "Europe/London";

/** Whether a read has failed since the last refresh was asked for. */
export const getHasRefreshError = (state: RootState) => state.hub.hasError;
/** The time of the last clock tick. */
export const getCurrentTime = (state: RootState) => state.hub.currentTime;
/** The time zone that the current home lives in, as far as it is known. */
export const getTimezone = (state: RootState): string | undefined =>
  getCurrentHome(state)?.location?.timeZone || getUser(state).timezone || undefined;

/** The time of the home. */
export const getCurrentTimeWithTimezone = createSelector(
  [getCurrentTime, getTimezone],
  (time = now(), zone = DEFAULT_TIMEZONE) => DateTime.fromMillis(time, { zone }),
);
