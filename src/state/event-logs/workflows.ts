import { type Action, isAnyOf } from "@reduxjs/toolkit";
import { call, delay, put, race, select, take } from "typed-redux-saga";
import { getEventsStream, type StreamEvent } from "@/api/event-streams";
import { now } from "@/phone/clock";
import { tellFailure } from "@/state/alerts/tell-failure";
import { getHomeZone, getIsPollingEnabled, getTodayAsString } from "@/state/hub/selectors";
import { getIsOnline } from "@/state/network/selectors";
import { GET_PRODUCTS_INTERVAL } from "@/state/nodes/poll-workflows";
import type { RootState } from "@/state/root-reducer";
import { waitUntil } from "@/state/waiting";
import { type Watcher, watchEvery } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import { type EventLogActions, eventLogActions } from "./actions";
import { dayOfKey, defaultEventDays } from "./days";
import { getHasLoadFailed, getIsOpen, getSelectedDay } from "./selectors";

const PAGE_SIZE = 100;

/** Reads a log page by page, from now back until a page brings all that was still missing. */
export async function readEvents(
  device: { type: string; id: string },
  isLast: (page: readonly StreamEvent[]) => boolean,
  datelimit: number,
) {
  const data: StreamEvent[] = [];
  for (let to = now(), batchSize = PAGE_SIZE; ; batchSize += PAGE_SIZE) {
    const [page, error] = await getEventsStream({ ...device, limit: PAGE_SIZE, to, datelimit });
    if (error) return { error };
    data.push(...page);
    const oldest = page.at(-1)?.timestamp ?? 0;
    // Events of one moment could fill a page that leads nowhere.
    if (page.length < PAGE_SIZE || isLast(page) || oldest >= to) return { data, batchSize };
    to = oldest;
  }
}

/** Answers the wish for a day of a log. */
const loadEvents = (log: EventLogActions) =>
  function* loadEventsSaga({ payload }: ReturnType<EventLogActions["changeSelectedDay"]>) {
    const { id, day } = payload;
    const zone = yield* select(getHomeZone);
    const readOn = yield* select(getTodayAsString);
    const today = dayOfKey(readOn, zone);
    const limit = today.minus({ days: defaultEventDays - 1 }).toMillis();
    const since = (day ? dayOfKey(day, zone) : today).toMillis();
    const isLast = (page: readonly StreamEvent[]) => (page.at(-1)?.timestamp ?? 0) < since;
    const { data, batchSize, error } = yield* call(readEvents, { type: log.deviceType, id }, isLast, limit);
    if (data) {
      yield* put(log.receiveEvents({ id, data, batchSize, limit, day, readOn }));
      return;
    }
    // While nothing gets better, the user is told once.
    const isKnown = yield* select(getHasLoadFailed, { id });
    yield* put(log.receiveEventsError({ id }));
    if (!isKnown) yield* tellFailure(error, generic.UNEXPECTED_ERROR);
  };

export const canRead = (state: RootState) => getIsPollingEnabled(state) && getIsOnline(state);

/** Reads the selected day again and again. */
function* pollEvents(log: EventLogActions, id: string) {
  const hasEnded = isAnyOf(log.receiveEvents, log.receiveEventsError);
  while (true) {
    const day = (yield* select(getSelectedDay, { id })) || (yield* select(getTodayAsString));
    yield* put(log.changeSelectedDay({ id, day }));
    const end = yield* take((action: Action) => hasEnded(action) && action.payload.id === id);
    if (log.receiveEvents.match(end)) yield* put(log.pageReady({ id }));
    yield* delay(GET_PRODUCTS_INTERVAL);
    yield* waitUntil(canRead);
  }
}

/** Each log that is open is kept current by itself. */
const loadPage = (log: EventLogActions) =>
  function* loadPageSaga({ payload: { id } }: ReturnType<EventLogActions["loadPage"]>) {
    yield* race([
      call(pollEvents, log, id),
      call(waitUntil, (state: RootState) => !getIsOpen(state, { id })),
    ]);
  };

export const eventLogSagas: Watcher[] = eventLogActions.flatMap((log) => [
  watchEvery(log.changeSelectedDay, loadEvents(log)),
  watchEvery(log.loadPage, loadPage(log)),
]);
