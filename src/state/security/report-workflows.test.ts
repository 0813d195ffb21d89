import { beforeEach, expect, it, vi } from "vitest";
import type { WireCameraEvent } from "@/api/camera-events";
import { sendNodeUpdate } from "@/channel/node-writes";
import { testAlarm } from "@/nodes/alarm/test-alarm";
import { nodeClassType } from "@/nodes/features";
import { testHome } from "@/nodes/test-home";
import { getAlertItems, getToasts } from "@/state/alerts/selectors";
import { downloadEvent, eventDownloadCompleted, eventDownloadFailed } from "@/state/cameras/actions";
import { getEventsDownloadProgress } from "@/state/cameras/selectors";
import { cameraNode } from "@/state/cameras/test-camera";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import * as actions from "./actions";
import { removeMonitoringCameraSaga, securityCameraSagas } from "./camera-workflows";
import { getSecurityReport, getSecurityReportCameraEvents } from "./report-selectors";
import { reportSagas } from "./report-workflows";
import { getSecurityState } from "./selectors";
import { addMonitoringCamera, removeMonitoringCamera } from "./settings-actions";
import { securitySagas } from "./workflows";

const START = 100_900;
const camera = { id: "porch", cameraId: "serial" };
const recorded = (eventId: string, details: Partial<WireCameraEvent> = {}): WireCameraEvent => ({
  ...{ eventId, cameraId: "serial", startTimestamp: 101, recordingState: "COMPLETE", hasRecording: true },
  ...details,
});

let store: TestStore;
beforeEach(async () => {
  const tasks = {
    "away_mode_configuration_v1.monitoringCameras": ["porch"],
    "away_mode_configuration_v1.triggeringDevices": ["porch"],
  };
  store = await openTestHome([...testHome(), cameraNode, testAlarm(["porch"], tasks)]);
  store.setChannel(true);
  void store.runWorkflow(startWatcherLists, [securitySagas, reportSagas, securityCameraSagas]);
});
const getState = () => store.getState();

it("asks for an alarm that the history doesn't reach back to, and follows its recordings until they end", async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  const event = {
    ...{ deviceNodeID: "porch", deviceNodeAddress: "serial", deviceNodeType: nodeClassType("camera") },
    ...{ timestamp: START, eventType: "MOTION_DETECTED" },
  };
  const report = { type: "report", mode: "away", timestamp: START, end: 160_000, events: [event] };
  const asked: URL[] = [];
  const states = ["IN_PROGRESS", "COMPLETE"] as const;
  store.platform.answer.mockImplementation(async (request) => {
    const url = new URL(request.replace("GET ", ""), "http://home");
    if (request.includes("security/timeline")) {
      asked.push(url);
      return Response.json([report]);
    }
    if (!request.includes("events/cameras")) return Response.json({});
    const reads = asked.push(url) - 2;
    return Response.json({ events: [recorded("one", { recordingState: states[reads] })] });
  });
  await new Promise<void>((finished) => store.dispatch(actions.loadReportPage({ start: START, finished })));
  expect(getSecurityReport(getState(), { start: START })?.events).toHaveLength(1);
  const stateOf = () => getSecurityReportCameraEvents(getState(), { start: START })[0]?.recordingState;
  await vi.waitFor(() => expect(stateOf()).toBe("IN_PROGRESS"));
  await vi.advanceTimersByTimeAsync(5000);
  await vi.waitFor(() => expect(stateOf()).toBe("COMPLETE"));
  await vi.advanceTimersByTimeAsync(20_000);
  const queries = asked.map(({ searchParams }) => Object.fromEntries(searchParams));
  const span = { from: "95", to: "160", cameraId: "serial" };
  expect(queries).toEqual([
    { homeId: "home", limit: "1", to: String(START), filter: "report" },
    ...[span, span],
  ]);
  vi.useRealTimers();
});

it("says when a page's alarm couldn't be read", async () => {
  store.platform.answer.mockImplementation(async () => Response.json({}, { status: 500 }));
  await new Promise<void>((finished) => store.dispatch(actions.loadReportPage({ start: START, finished })));
  expect(getSecurityReport(getState(), { start: START })).toBeUndefined();
});

const toasts = () => getToasts(getState()).map(({ id, message }) => [id, Object(message).values?.n]);
const running = () => Object.keys(getEventsDownloadProgress(getState(), camera));
const [one, two] = ["one", "two"].map((eventId) => ({ ...camera, eventId })) as [
  ReturnType<typeof eventDownloadCompleted>["payload"],
  ReturnType<typeof eventDownloadCompleted>["payload"],
];
const without = recorded("without", { hasRecording: false });

it("keeps all recordings of an alarm one by one, and ends with the first that fails", () => {
  const events = [recorded("two"), without, recorded("one", { startTimestamp: 102 })];
  store.dispatch(actions.reportCameraEventsLoaded({ start: START, events }));
  const begin = () => store.dispatch(actions.downloadAllReportVideos({ start: START }));
  begin();
  expect(running()).toEqual(["one"]);
  store.dispatch(eventDownloadCompleted(one));
  expect([running(), toasts()]).toEqual([["two"], [["download-all-one-completed-toast", 1]]]);
  store.dispatch(eventDownloadCompleted(two));
  expect([running(), toasts().at(-1)]).toEqual([[], ["download-all-completed-toast", undefined]]);
  begin();
  store.dispatch(eventDownloadFailed(one));
  expect([running(), toasts()]).toEqual([[], []]);
});

it.each([
  ["nothing was recorded", [without], "no-recordings-available-toast"],
  ["another download runs", [recorded("one")], "concurrent-download-limit-toast"],
])("keeps nothing when %s", (_, events, toast) => {
  store.dispatch(actions.reportCameraEventsLoaded({ start: START, events }));
  store.dispatch(downloadEvent({ ...two, start: 0 }));
  store.dispatch(actions.downloadAllReportVideos({ start: START }));
  expect([running(), toasts()]).toEqual([["two"], [[toast, undefined]]]);
});

/** The camera has raised an alarm, which still rings. */
function raiseAlarm() {
  const event = { productId: "porch", name: "Porch", timestamp: START, eventType: "MOTION_DETECTED" };
  const events = [{ ...event, nodeType: nodeClassType("camera"), hardwareIdentifier: "serial" }];
  const alarm = getSecurityState(getState());
  if (alarm) store.dispatch(actions.setSecurityState({ ...alarm, alarmReport: { start: START, events } }));
}

it("reads all that was recorded during an alarm, however much that is", async () => {
  raiseAlarm();
  const all = [109, 107, 107, 104, 101].map((startTimestamp, place) =>
    recorded(`${place}`, { startTimestamp: startTimestamp + 0.5 }),
  );
  store.platform.answer.mockImplementation(async (request) => {
    const to = Number(new URL(request.replace("GET ", ""), "http://home").searchParams.get("to"));
    const found = all.filter(({ startTimestamp = 0 }) => startTimestamp <= to);
    return Response.json({ events: found.slice(0, 3), hasMore: found.length > 3 });
  });
  store.dispatch(actions.loadReportPage({ start: START, finished: () => undefined }));
  const known = () =>
    getSecurityReportCameraEvents(getState(), { start: START }).map((event) => event.eventId);
  await vi.waitFor(() => expect(known()).toEqual(["0", "1", "2", "3", "4"]));
  store.dispatch(actions.unloadReportPage());
});

it("doesn't take recordings for missing that couldn't be read", async () => {
  raiseAlarm();
  const status = { now: 500 };
  store.platform.answer.mockImplementation(async () =>
    Response.json({ events: [recorded("one")] }, { status: status.now }),
  );
  const begin = () => store.dispatch(actions.downloadAllReportVideos({ start: START }));
  begin();
  await vi.waitFor(() => expect(getAlertItems(getState())).toHaveLength(1));
  expect([running(), toasts()]).toEqual([[], []]);
  status.now = 200;
  begin();
  await vi.waitFor(() => expect(running()).toEqual(["one"]));
});

const watching = () => getSecurityState(getState())?.monitoringCameras;
it("has a camera watch in the present mode, and in another one no more", async () => {
  store.dispatch(addMonitoringCamera({ id: "porch" }));
  await vi.waitFor(() => expect(watching()?.home).toEqual(["porch"]));
  store.dispatch(removeMonitoringCamera({ id: "porch", mode: "away" }));
  await vi.waitFor(() => expect(watching()?.away).toEqual([]));
});

it.each([
  { isRefused: true, left: ["porch"], alerts: 1 },
  { isRefused: false, left: [], alerts: 0 },
])(
  "ends what a camera triggers together with its watch, or neither: %j",
  async ({ isRefused, left, alerts }) => {
    vi.mocked(sendNodeUpdate).mockClear();
    if (isRefused) vi.mocked(sendNodeUpdate).mockRejectedValueOnce(new Error("INVALID"));
    const request = removeMonitoringCamera({ id: "porch", mode: "away", removeTrigger: true });
    await store.runWorkflow(removeMonitoringCameraSaga, request);
    expect(sendNodeUpdate).toHaveBeenCalledOnce();
    expect([watching()?.away, getSecurityState(getState())?.triggers?.away]).toEqual([left, left]);
    expect(getAlertItems(getState())).toHaveLength(alerts);
  },
);
