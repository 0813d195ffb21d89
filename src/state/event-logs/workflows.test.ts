import { afterEach, beforeEach, expect, it, vi } from "vitest";
import type { StreamEvent } from "@/api/event-streams";
import { getAlertItems } from "@/state/alerts/selectors";
import { dateTimeInterval } from "@/state/hub/actions";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { contactSensorLog, motionSensorLog } from "./actions";
import { getAllEvents, getHasDayDataLoaded, getHasMoreEvents } from "./selectors";
import { eventLogSagas } from "./workflows";

const NOW = Date.parse("2024-07-10T12:00:00+01:00");
const HOUR = 3_600_000;
const id = "hall";

let store: TestStore;
/** What the sensor has noticed, newest first. */
let stream: StreamEvent[];
let isDown: boolean;

beforeEach(async () => {
  vi.useFakeTimers({ now: NOW, shouldAdvanceTime: true });
  stream = Array.from({ length: 450 }, (_, hours) => ({
    id: `event-${hours}`,
    timestamp: NOW - (hours * HOUR) / 4,
  }));
  isDown = false;
  store = await openTestHome();
  store.platform.answer.mockImplementation(async (request) => {
    if (isDown) return Response.json({}, { status: 500 });
    const query = new URLSearchParams(request.split("?")[1]);
    const [to, oldest, limit] = ["to", "datelimit", "limit"].map((name) => Number(query.get(name)));
    const inReach = stream.filter(({ timestamp }) => timestamp <= (to ?? 0) && timestamp >= (oldest ?? 0));
    return Response.json(inReach.slice(0, limit));
  });
  void store.runWorkflow(startWatcherLists, [eventLogSagas]);
});
afterEach(() => void vi.useRealTimers());

const read = () => {
  const state = store.getState();
  const days = [...getAllEvents(state, { id })].map(([day, { length }]) => `${day.slice(-2)}: ${length}`);
  return { days, hasLoaded: getHasDayDataLoaded(state, { id }), hasMore: getHasMoreEvents(state, { id }) };
};
const requests = () =>
  store.platform.answer.mock.calls.filter(([request]) => request.includes("events-stream"));

it("reads back until the wanted day is whole", async () => {
  store.dispatch(motionSensorLog.loadPage({ id }));
  await vi.waitFor(() => expect(read()).toEqual({ days: ["10: 49"], hasLoaded: true, hasMore: true }));
  const query = new URLSearchParams(requests()[0]?.[0].split("?")[1]);
  expect(query.get("datelimit")).toBe(String(Date.parse("2024-07-04T00:00+01:00")));

  store.dispatch(motionSensorLog.changeSelectedDay({ id, day: "2024-07-08" }));
  expect(read().hasLoaded).toBe(false);
  await vi.waitFor(() => expect(read().days).toEqual(["10: 49", "09: 96", "08: 96"]));

  store.dispatch(motionSensorLog.changeSelectedDay({ id, day: "2024-07-04" }));
  await vi.waitFor(() => expect(read().hasMore).toBe(false));
  expect(read().days).toHaveLength(7);
  store.dispatch(motionSensorLog.unloadPage({ id }));
});

it("doesn't take a day for empty that has begun since the last read", async () => {
  stream = stream.slice(0, 10);
  store.dispatch(motionSensorLog.changeSelectedDay({ id }));
  await vi.waitFor(() => expect(read()).toMatchObject({ hasMore: false }));
  expect(read().days[0]).toBe("10: 10");
  vi.setSystemTime(NOW + 24 * HOUR);
  store.dispatch(dateTimeInterval(NOW + 24 * HOUR));
  expect(read()).toMatchObject({ hasMore: true });
  expect(read().days[0]).toBe("10: 10");
  store.dispatch(motionSensorLog.changeSelectedDay({ id }));
  await vi.waitFor(() => expect(read().days[0]).toBe("11: 0"));
});

it("keeps every open log current, and tells once that it can't", async () => {
  const door = "door";
  store.dispatch(contactSensorLog.loadPage({ id: door }));
  store.dispatch(motionSensorLog.loadPage({ id }));
  await vi.waitFor(() => expect(requests()).toHaveLength(2));
  stream = [{ id: "new", timestamp: NOW + 1000 }, ...stream];
  isDown = true;
  await vi.advanceTimersByTimeAsync(110_000);
  expect(requests()).toHaveLength(6);
  expect(getAlertItems(store.getState())).toHaveLength(1);
  expect(read()).toMatchObject({ days: ["10: 49"], hasLoaded: true });

  isDown = false;
  store.dispatch(contactSensorLog.unloadPage({ id: door }));
  await vi.advanceTimersByTimeAsync(50_000);
  expect(requests()).toHaveLength(7);
  expect(read().days).toEqual(["10: 50"]);
  store.dispatch(motionSensorLog.unloadPage({ id }));
  await vi.advanceTimersByTimeAsync(110_000);
  expect(requests()).toHaveLength(7);
});
