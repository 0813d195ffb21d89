import { createReducer } from "@reduxjs/toolkit";
import { unloadCameraPage } from "@/state/cameras/actions";
import * as actions from "./actions";
import { addDateRangeAndReduce, isSame, type TimeRange } from "./ranges";
import { LoadingRangeRecord, type ProductEventLog, ProductEventLogRecord } from "./records";

/** The logs of cameras, by the ids of their products. */
type CameraEventLogs = Readonly<Record<string, ProductEventLog>>;

export const NO_LOG = ProductEventLogRecord();

/** The first action for a camera makes its log. */
const ofLog =
  <Payload extends { id: string }>(change: (log: ProductEventLog, payload: Payload) => ProductEventLog) =>
  (logs: CameraEventLogs, { payload }: { payload: Payload }): CameraEventLogs => ({
    ...logs,
    [payload.id]: change(logs[payload.id] ?? NO_LOG, payload),
  });

type Received = ReturnType<typeof actions.receivedEvents>["payload"];

/** A page that isn't the last one reaches only as far as its last event. */
function findLoaded({ from, to, isAscending, hasMore, lastEventStart: last }: Received): TimeRange {
  if (!hasMore || !last) return { start: from, end: to };
  // More events of one second than a page holds must not lead nowhere.
  if (isAscending) return { start: from, end: last > from ? last : from.plus({ seconds: 1 }) };
  return { start: last < to ? last : to.minus({ seconds: 1 }), end: to };
}

export const cameraEventLogs = createReducer<CameraEventLogs>({}, (builder) => {
  builder
    .addCase(
      actions.loadEvents,
      ofLog((log, { from, to, isAscending }) =>
        log
          .set("hasFailed", false)
          .update("eventsLoadingRanges", (all) => [...all, LoadingRangeRecord({ from, to, isAscending })]),
      ),
    )
    .addCase(
      actions.receivedEvents,
      ofLog((log, page) => {
        const { from, to, isAscending, error, isQuiet = false, mergeIn } = page;
        const place = log.eventsLoadingRanges.findIndex(
          (range) => isSame(range.from, from) && isSame(range.to, to) && range.isAscending === isAscending,
        );
        const ended = log
          .merge({ hasFailed: Boolean(error), isQuiet })
          .update("eventsLoadingRanges", (all) => all.filter((_, index) => index !== place));
        // What is known stays when it can't be read again.
        if (error) return ended;
        const known = mergeIn ? log.eventsLoadedRanges : [];
        return ended.set("eventsLoadedRanges", addDateRangeAndReduce(findLoaded(page), known));
      }),
    )
    .addCase(
      actions.changeEventsCurrentDay,
      ofLog((log, { day }) => log.set("eventsCurrentDay", day)),
    )
    .addCase(
      actions.changeEventsSelectedDay,
      ofLog((log, { day }) => log.set("eventsSelectedDay", day)),
    )
    .addCase(
      actions.refreshEvents,
      ofLog((log, { day = log.eventsSelectedDay }) =>
        log.merge({ refreshing: true, eventsSelectedDay: day }),
      ),
    )
    .addCase(
      actions.eventsRefreshed,
      ofLog((log) => log.set("refreshing", false)),
    )
    .addCase(
      actions.scrollToIndex,
      ofLog((log, request) => log.set("scrollTo", request)),
    )
    .addCase(
      actions.resetScrollToIndex,
      ofLog((log) => log.set("scrollTo", null)),
    )
    // The next time that it opens, it begins with today.
    .addCase(
      unloadCameraPage,
      ofLog((log) => log.merge({ scrollTo: null, eventsCurrentDay: null, eventsSelectedDay: null })),
    );
});
