import { call, put, select } from "typed-redux-saga";
import { createEvent, log } from "@/log/log";
import { fetchTimeline } from "@/nodes/alarm/timeline-client";
import { now } from "@/phone/clock";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { watchEvery } from "@/state/workflow-runner";
import * as actions from "./actions";
import { getPeople } from "./people-actions";
import { getLastSecurityTimelineEvent, getSecurityReportFilters } from "./selectors";

export const TIMELINE_PAGE_COUNT = 20;

interface PageRequest {
  /** Reads the first page anew; else the one after what shows already. */
  refresh: boolean;
}

export function* fetchSecurityTimelineEvents({ refresh }: PageRequest) {
  const homeId = yield* select(getCurrentHomeId);
  const last = yield* select(getLastSecurityTimelineEvent);
  const filters = yield* select(getSecurityReportFilters);
  const to = refresh || !last ? now() : last.timestamp - 1;
  const page = { limit: TIMELINE_PAGE_COUNT, to, filter: filters?.join("|") };
  const [results, error] = yield* call(fetchTimeline, homeId, page);
  if (error) {
    log.event(createEvent(error, { location: "fetchSecurityTimelineEvents" }));
    return;
  }
  // Neither the history of another home, nor other kinds of entries, nor a page that doesn't follow on what shows by now.
  if (homeId !== (yield* select(getCurrentHomeId))) return;
  if (filters !== (yield* select(getSecurityReportFilters))) return;
  if (!refresh && last !== (yield* select(getLastSecurityTimelineEvent))) return;
  yield* put(actions.receivedTimelineEvents({ results, append: !refresh, limit: TIMELINE_PAGE_COUNT }));
}

export function* refreshTimelineSaga({ payload }: ReturnType<typeof actions.refreshTimeline>) {
  const { finished, shouldRefreshSecurity = true } = payload;
  if (shouldRefreshSecurity) yield* put(actions.refreshSecurity({ full: true }));
  yield* call(fetchSecurityTimelineEvents, { refresh: true });
  yield* put(getPeople());
  finished?.();
}

function* loadNextPageSaga({ payload }: ReturnType<typeof actions.loadNextPageInTimeline>) {
  yield* call(fetchSecurityTimelineEvents, { refresh: false });
  payload.finished();
}

export const timelineSagas = [
  watchEvery(actions.refreshTimeline, refreshTimelineSaga),
  watchEvery(actions.loadNextPageInTimeline, loadNextPageSaga),
];
