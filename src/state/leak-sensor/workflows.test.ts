import { afterEach, beforeEach, expect, it, vi } from "vitest";
import type { StreamEvent } from "@/api/event-streams";
import * as dialogs from "@/phone/dialogs";
import { LEAK_SENSOR_LOW_FLOW_FEATURE_ALERT } from "@/state/alerts/ids";
import { getAlertItems } from "@/state/alerts/selectors";
import { switchHome } from "@/state/homes/actions";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { getLowLeakDurationWithNoFallback, getMinimumDuration } from "@/state/products/selectors";
import { startWatcherLists } from "@/state/workflow-runner";
import { toReport } from "../../../simulator/attributes";
import { SimulatedHome } from "../../../simulator/simulated-home";
import * as actions from "./actions";
import dripCheckSagas from "./home-watcher";
import { getAllEvents, getEntry, getIsLoading, getSyncTime } from "./selectors";
import { leakSensorSagas } from "./workflows";

const NOW = Date.parse("2026-08-31T10:00:00+01:00");
const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const id = "leak-sensor";
const CONFIGURATION = "liquid_leak_detector_configuration_v1";

let store: TestStore;
let stream: StreamEvent[];
let isDown: boolean;
/** The home takes no changes. */
let isRefusing: boolean;
const requests = (part: string) =>
  store.platform.answer.mock.calls.filter(([request]) => request.includes(part));

async function open(values: Record<string, unknown> = {}) {
  const home = new SimulatedHome();
  home.graph.report(id, toReport(values));
  store = await openTestHome(home.graph.all("elm-road"));
  store.platform.answer.mockImplementation(async (request) => {
    if (isDown) return Response.json({}, { status: 500 });
    if (isRefusing && request.startsWith("POST")) return Response.json({}, { status: 400 });
    const query = new URLSearchParams(request.split("?")[1]);
    if (request.includes("events-stream")) {
      return Response.json(
        stream.filter(({ timestamp }) => timestamp <= Number(query.get("to"))).slice(0, 100),
      );
    }
    if (request.includes("waterusage")) {
      return Response.json({
        month: [{ timestamp: NOW - 30 * HOUR, value: 60 }],
        day: [{ timestamp: NOW - 10 * HOUR, value: 30 }, "no item"],
        lastDay: { syncTime: new Date(NOW - HOUR).toISOString() },
      });
    }
    if (request.includes("insights/leak")) {
      const item = { timestamp: NOW - 5 * HOUR, value: 90 };
      const ongoing = [{ type: "HIGH", start: NOW - HOUR }];
      return Response.json({ usages: [item], highFlows: [item], lowFlows: [], ongoing });
    }
    return Response.json({});
  });
  void store.runWorkflow(startWatcherLists, [leakSensorSagas, dripCheckSagas]);
  return home;
}

beforeEach(() => {
  vi.useFakeTimers({ now: NOW, shouldAdvanceTime: true });
  isDown = false;
  isRefusing = false;
  stream = Array.from({ length: 250 }, (_, hours) => ({
    id: `event-${hours}`,
    timestamp: NOW - hours * HOUR,
  }));
});
afterEach(() => void vi.useRealTimers());

const countEvents = () =>
  [...getAllEvents(store.getState(), { id }).values()].reduce((sum, { length }) => sum + length, 0);

it("reads six months of the log at first, and then only what is new", async () => {
  await open();
  store.dispatch(actions.loadEvents({ id }));
  expect(getIsLoading(store.getState(), { id })).toBe(true);
  await vi.waitFor(() => expect(countEvents()).toBe(250));
  const first = requests("events-stream");
  expect(first).toHaveLength(3);
  expect(first[0]?.[0]).toContain(`datelimit=${Date.parse("2026-02-28T00:00Z")}`);

  stream = [{ id: "new", timestamp: NOW + 1000 }, ...stream];
  await vi.advanceTimersByTimeAsync(51_000);
  await vi.waitFor(() => expect(countEvents()).toBe(251));
  expect(requests("events-stream")).toHaveLength(4);
  expect(getIsLoading(store.getState(), { id })).toBe(false);

  isDown = true;
  await vi.advanceTimersByTimeAsync(101_000);
  expect(getAlertItems(store.getState())).toHaveLength(1);
  store.dispatch(actions.leakSensorUnloadPage());
  const count = requests("events-stream").length;
  await vi.advanceTimersByTimeAsync(101_000);
  expect(requests("events-stream")).toHaveLength(count);
});

it("reads the water of a period, and tells when it can't", async () => {
  await open();
  const period = { startTs: Date.parse("2026-03-01T12:00Z"), endTs: NOW };
  store.dispatch(actions.loadInsights({ id, ...period }));
  await vi.waitFor(() => expect(getEntry(store.getState(), { id }).insights).toBeDefined());
  const [sums, flows] = [...requests("waterusage"), ...requests("insights/leak")].map(([request]) => request);
  expect(sums).toMatch(/LDS-000417\?start=202603&end=202608$/);
  expect(flows).toContain(`LDS-000417?startTs=${NOW - 7 * 24 * HOUR}&endTs=${NOW}`);
  const { insights, insightsPeriod } = getEntry(store.getState(), { id });
  expect(insightsPeriod).toEqual(period);
  expect(insights).toMatchObject({ month: [{ value: 60_000 }], week: [{ value: 30_000 }] });
  expect(insights?.day.highFlows).toEqual([
    { timestamp: NOW - 5 * HOUR, value: 90 },
    { timestamp: NOW - HOUR, value: expect.closeTo(3600, -1) },
  ]);
  expect(insights?.ongoing.highFlows).toHaveLength(1);
  expect(getSyncTime(store.getState(), { id })).toBe(NOW - HOUR);

  isDown = true;
  store.dispatch(actions.loadInsights({ id, startTs: 0, endTs: 1 }));
  await vi.waitFor(() => expect(getEntry(store.getState(), { id }).hasInsightsFailed).toBe(true));
  expect(getEntry(store.getState(), { id })).toMatchObject({ isLoading: false, insightsPeriod: period });
});

const getDurations = () => [
  getMinimumDuration(store.getState(), { id }),
  getLowLeakDurationWithNoFallback(store.getState(), { id }),
];

it("writes both durations together, so that neither is lost", async () => {
  await open();
  const ended = vi.fn();
  store.dispatch(actions.setHighWaterNotification({ deviceId: id, minDuration: 30, onEnd: ended }));
  store.dispatch(
    actions.setLowWaterNotification({ deviceId: id, lowLeakSuppressionDuration: 48, onEnd: ended }),
  );
  await vi.waitFor(() => expect(ended).toHaveBeenCalledTimes(2));
  expect(requests("nodes/leakdetector").map(([, body]) => body)).toEqual([
    { minDuration: 30, lowLeakSuppressionDuration: 48 },
  ]);
});

it("sends both durations that were chosen right before the page ends", async () => {
  await open();
  const nodes = await (await store.platform.readNodes("home")).json();
  store.platform.readNodes.mockImplementation(async () => {
    await new Promise((resolve) => setTimeout(resolve, 300));
    return Response.json(nodes);
  });
  const ended = vi.fn();
  store.dispatch(actions.setHighWaterNotification({ deviceId: id, minDuration: 30, onEnd: ended }));
  store.dispatch(
    actions.setLowWaterNotification({ deviceId: id, lowLeakSuppressionDuration: 48, onEnd: ended }),
  );
  window.dispatchEvent(new Event("pagehide"));
  await vi.advanceTimersByTimeAsync(0);
  expect(requests("nodes/leakdetector").map(([, body]) => body)).toEqual([
    { minDuration: 30, lowLeakSuppressionDuration: 48 },
  ]);
  window.dispatchEvent(new Event("pageshow"));
  await vi.waitFor(() => expect(ended).toHaveBeenCalledTimes(2));
});

it("saves both durations in their own home when the user goes on to another one", async () => {
  await open();
  const ended = vi.fn();
  store.dispatch(actions.setHighWaterNotification({ deviceId: id, minDuration: 30, onEnd: ended }));
  store.dispatch(
    actions.setLowWaterNotification({ deviceId: id, lowLeakSuppressionDuration: 48, onEnd: ended }),
  );
  store.dispatch(switchHome({ homeId: "other", shouldToggleSecurity: false }));
  await vi.waitFor(() => expect(ended.mock.calls).toEqual([[true], [true]]));
  expect(requests("nodes/leakdetector").map(([request, body]) => [request.split("?")[1], body])).toEqual([
    ["homeId=home", { minDuration: 30, lowLeakSuppressionDuration: 48 }],
  ]);
});

it("keeps the duration that another phone has changed since", async () => {
  const home = await open();
  home.graph.report(id, toReport({ [`${CONFIGURATION}.lowLeakSuppressionDuration`]: 72 }));
  const nodes = home.graph.all("elm-road");
  store.platform.readNodes.mockImplementation(async () => Response.json({ nodes }));
  store.dispatch(actions.setHighWaterNotification({ deviceId: id, minDuration: 30 }));
  await vi.waitFor(() => expect(requests("nodes/leakdetector")).toHaveLength(1));
  expect(requests("nodes/leakdetector")[0]?.[1]).toEqual({ minDuration: 30, lowLeakSuppressionDuration: 72 });
});

it("goes back to what the sensor holds when a duration is refused, and asks once", async () => {
  await open();
  const ask = vi.spyOn(dialogs, "showDialog").mockResolvedValueOnce(1).mockResolvedValueOnce(0);
  isRefusing = true;
  const onEnd = vi.fn();
  store.dispatch(actions.setHighWaterNotification({ deviceId: id, minDuration: 30, onEnd }));
  await vi.waitFor(() => expect(onEnd.mock.calls).toEqual([[false]]));
  expect(ask).toHaveBeenCalledTimes(2);
  expect(requests("nodes/leakdetector")).toHaveLength(2);
  expect(getDurations()).toEqual([60, 24]);
  expect(getEntry(store.getState(), { id })).toMatchObject({
    isSavingHighWaterNotification: false,
    highWaterNotification: 60,
  });
  expect(getAlertItems(store.getState())).toEqual([]);
});

it.each<
  [name: string, values: Record<string, unknown>, isRefused: boolean, writes: number, alerts: string[]]
>([
  ["gives a sensor without a setting the usual one", {}, false, 1, []],
  ["says nothing of a refusal that the user hasn't asked for", {}, true, 1, []],
  [
    "tells that the sensor must come back first",
    { "physical_device_v1.presence": "ABSENT" },
    false,
    0,
    [LEAK_SENSOR_LOW_FLOW_FEATURE_ALERT],
  ],
])("%s", async (_, values, isRefused, writes, alerts) => {
  isRefusing = isRefused;
  const ask = vi.spyOn(dialogs, "showDialog");
  await open({ [`${CONFIGURATION}.lowLeakSuppressionDuration`]: 0, ...values });
  await vi.waitFor(() => expect(requests("nodes/leakdetector")).toHaveLength(writes));
  await vi.advanceTimersByTimeAsync(1000);
  expect(getAlertItems(store.getState()).map((alert) => alert.id)).toEqual(alerts);
  expect(ask).not.toHaveBeenCalled();
});
