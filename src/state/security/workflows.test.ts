import { take } from "typed-redux-saga";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { connectSession, session } from "@/api/session-access";
import { sendNodeUpdate } from "@/channel/node-writes";
import { alarmValues, testAlarm } from "@/nodes/alarm/test-alarm";
import type { TimelineEvent } from "@/nodes/alarm/timeline";
import { nodeClassType } from "@/nodes/features";
import { withReports } from "@/nodes/nodes-adapter";
import { reported, testHome } from "@/nodes/test-home";
import type { Node } from "@/nodes/types";
import { getAlertItems } from "@/state/alerts/selectors";
import { changeNodes, restoreNodes } from "@/state/nodes/nodes-api";
import { getSecurityLiteNode } from "@/state/nodes/selectors";
import { createTestStore, openTestHome, type TestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import * as actions from "./actions";
import * as service from "./data-service";
import { membershipSagas } from "./membership-workflows";
import { getSecurityReportSections } from "./report-selectors";
import {
  getIsAlarmActive,
  getIsAlarmInReach,
  getIsDeviceInSecurity,
  getIsSettingSecurityMode,
  getIsUserInSecurityMode,
  getSecurityMode,
  getSecurityState,
  getSecurityTimelineHasMore,
  getSecurityTimelineSections,
} from "./selectors";
import { securitySagas } from "./workflows";

const device = (id: string, productType: string, kind: string): Node => ({
  id,
  nodeType: nodeClassType(kind),
  parentNodeId: "hub",
  brokers: { REMOTE: { inboundTopic: `hub/hub/${id}/in`, outboundTopic: `hub/hub/${id}/out` } },
  featureAttributes: reported({
    "device_management_v1.deviceName": id,
    "device_management_v1.productType": productType,
    "physical_device_v1.presence": "PRESENT",
    "physical_device_v1.hardwareIdentifier": id,
  }),
});

let store: TestStore;
beforeEach(async () => {
  const devices = [
    device("door", "CONTACT_SENSOR", "contact.sensor"),
    device("hall", "MOTION_SENSOR", "motion.sensor"),
    device("garden", "CORVEL_CAMERA", "camera"),
  ];
  store = await openTestHome([...testHome(), ...devices, testAlarm(["door"])]);
  store.setChannel(true);
  void store.runWorkflow(startWatcherLists, [securitySagas, membershipSagas]);
});
afterEach(() => void vi.useRealTimers());
const getState = () => store.getState();

it("shows an alarm as soon as the home reports it", () => {
  const reports = reported(alarmValues("AWAY", "ALARMING"), 3000);
  store.dispatch(changeNodes("home", ["alarm"], (node) => withReports(node, reports)));
  expect(getIsAlarmActive(getState())).toBe(true);
});

it("tells of an alarm for as long as it lasts", () => {
  let time = 3000;
  const hear = (mode: string, state: string) => {
    time += 1000;
    const reports = reported(alarmValues(mode, state), time);
    store.dispatch(changeNodes("home", ["alarm"], (node) => withReports(node, reports)));
    return told();
  };
  const told = () => getAlertItems(getState()).map(({ text }) => text?.defaultMessage);
  expect(hear("AWAY", "ARMED")).toEqual([]);
  expect(hear("AWAY", "ALARMING_GRACE")).toEqual(["Your alarm is about to go off"]);
  expect(hear("AWAY", "ALARMING")).toEqual(["Your alarm is going off"]);
  expect(hear("SOS", "ALARMING")).toEqual(["Somebody at home has called for help"]);
  expect(hear("HOME", "ARMED")).toEqual([]);
  // The app may not know the mode.
  expect(hear("PARTY", "ARMED")).toEqual([]);
  expect(hear("PARTY", "ALARMING")).toEqual(["Your alarm is going off"]);
});

it("tells what cameras have recorded of an alarm, and goes on telling it once that is over", async () => {
  const asked: string[] = [];
  connectSession({ ...session(), getConfig: () => "https://accounts.example.com/" });
  store.platform.answer.mockImplementation(async (request) => {
    asked.push(request);
    if (request.includes("incident"))
      return Response.json({ incidents: [{ id: "latest" }, { id: "older" }] });
    if (!request.includes("events/cameras")) return Response.json([]);
    return Response.json({ events: [{ eventId: "recorded", cameraId: "garden", startTimestamp: 101 }] });
  });
  const event = (deviceNodeID: string, kind: string, timestamp: number) => ({
    ...{ deviceNodeID, timestamp, deviceNodeAddress: deviceNodeID, eventType: "MOTION_STARTED" },
    deviceNodeType: nodeClassType(kind),
  });
  const events = [event("garden", "camera", 100_500), event("hall", "motion.sensor", 102_000)];
  const activity = "security_alarming_activity_v1";
  const report = (state: string, time: number) => {
    const values = { [`${activity}.startTime`]: 100_900, [`${activity}.events`]: events };
    const reports = reported({ ...alarmValues("AWAY", state), ...values }, time);
    store.dispatch(changeNodes("home", ["alarm"], (node) => withReports(node, reports)));
  };
  const told = () =>
    getSecurityReportSections(getState(), { start: 100_900 }).flatMap(({ data }) =>
      data.map((item) => ["cameraId" in item ? item.cameraId : item.productId, item.timestamp]),
    );
  report("ALARMING", 103_000);
  expect(told()).toEqual([
    ["garden", 100_500],
    ["hall", 102_000],
  ]);
  await vi.waitUntil(() => getState().security.incident);
  expect(getState().security.incident).toEqual({ id: "latest" });
  expect(asked.find((request) => request.includes("events/cameras"))).toMatch(/from=95&.*cameraId=garden$/);
  const all = [
    ["garden", 101_000],
    ["hall", 102_000],
  ];
  expect(told()).toEqual(all);
  report("ARMED", 104_000);
  expect(told()).toEqual(all);
});

it("asks the cameras how they are set when the alarm has changed its mode, which switches them", async () => {
  const readsOfGarden = () =>
    store.platform.answer.mock.calls.filter(([request]) => /^GET .*settings\/garden$/.test(request)).length;
  const before = readsOfGarden();
  const reports = reported(alarmValues("AWAY"), 3000);
  store.dispatch(changeNodes("home", ["alarm"], (node) => withReports(node, reports)));
  await vi.waitUntil(() => readsOfGarden() > before);
});

it("says nothing of an alarm that only the last run of the app has read", async () => {
  const { queries } = getState().nodes;
  const next = createTestStore();
  let answer = (_: Response) => {};
  next.platform.readNodes.mockImplementation(() => new Promise((resolve) => (answer = resolve)));
  next.dispatch(restoreNodes({ queries }));
  next.goTo("home");
  next.signIn();
  void next.runWorkflow(startWatcherLists, [securitySagas]);
  await vi.waitUntil(() => next.platform.readNodes.mock.calls.length > 0);
  expect([getSecurityLiteNode(next.getState())?.id, getSecurityMode(next.getState())]).toEqual([
    "alarm",
    undefined,
  ]);
  // Nor is a mode taken because that run had it.
  next.dispatch(actions.setSecurityMode({ mode: "home" }));
  await vi.waitUntil(() => next.platform.writeNode.mock.calls.length > 0);
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(getIsSettingSecurityMode(next.getState())).toBe(true);
  answer(Response.json({ nodes: [testAlarm()] }));
  await vi.waitFor(() => expect(getSecurityState(next.getState())?.mode).toBe("home"));
});

it("asks what came of a grace that is over, unless the home tells", async () => {
  vi.useFakeTimers({ now: 3000, shouldAdvanceTime: true });
  const report = (state: string, timestamp: number) =>
    store.dispatch(
      changeNodes("home", ["alarm"], (node) =>
        withReports(node, reported(alarmValues("AWAY", state), timestamp)),
      ),
    );
  store.platform.readNodes.mockClear();
  report("ARMING_GRACE", 3000);
  await vi.advanceTimersByTimeAsync(30_000);
  expect(store.platform.readNodes).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(3000);
  expect(store.platform.readNodes).toHaveBeenCalledOnce();
  report("ARMED", 40_000);
  await vi.advanceTimersByTimeAsync(10_000);
  expect(store.platform.readNodes).toHaveBeenCalledOnce();
});

it.each([
  { isConnected: true, full: false, reads: 0 },
  { isConnected: true, full: true, reads: 1 },
  { isConnected: false, full: false, reads: 1 },
])("reads the home $reads times for a refresh, given %j", async ({ isConnected, full, reads }) => {
  store.setChannel(isConnected);
  store.platform.readNodes.mockClear();
  await new Promise<void>((finished) => store.dispatch(actions.refreshSecurity({ full, finished })));
  expect(store.platform.readNodes).toHaveBeenCalledTimes(reads);
  expect(getState().security.isRefreshing).toBe(false);
});

it("shows the alarm after a full refresh that is to choose, as the home has devices for one", async () => {
  const refresh = (full: boolean) =>
    new Promise<void>((finished) =>
      store.dispatch(actions.refreshSecurity({ full, switchMode: true, finished })),
    );
  await refresh(true);
  expect(getIsUserInSecurityMode(getState())).toBe(true);
  await refresh(false);
  expect(getIsUserInSecurityMode(getState())).toBe(false);
});

it.each([
  { whose: "phone's", by: -60_000 },
  { whose: "home's", by: 3_600_000 },
])("grants as much time to leave as the home does, however slow the $whose clock", async ({ by }) => {
  const start = 5_000_000;
  vi.useFakeTimers({ now: start + by, shouldAdvanceTime: true });
  const report = (values: Record<string, unknown>, timestamp: number) =>
    store.dispatch(changeNodes("home", ["alarm"], (node) => withReports(node, reported(values, timestamp))));
  const end = () => getSecurityState(getState())?.armingGraceEnd ?? 0;
  report(alarmValues("AWAY", "ARMING_GRACE"), start);
  const first = end();
  expect((first - start - by) / 1000).toBeCloseTo(30, 0);
  await vi.advanceTimersByTimeAsync(5000);
  report({ "security_lite_configuration_v1.alarmingGracePeriod": 40 }, start + 5000);
  expect(end()).toBe(first);
});

it("holds nothing for current while the home can't be heard", async () => {
  expect(getIsAlarmInReach(getState())).toBe(true);
  store.platform.readNodes.mockImplementation(async () => Response.json({}, { status: 503 }));
  const refresh = () =>
    new Promise<void>((finished) => store.dispatch(actions.refreshSecurity({ full: true, finished })));
  await refresh();
  expect(getIsAlarmInReach(getState())).toBe(true);
  store.setChannel(false);
  expect(getIsAlarmInReach(getState())).toBe(false);
  store.platform.readNodes.mockImplementation(async () =>
    Response.json({ nodes: [...testHome(), testAlarm()] }),
  );
  await refresh();
  expect(getIsAlarmInReach(getState())).toBe(true);
});

const events = (count: number, from: number): TimelineEvent[] =>
  Array.from({ length: count }, (_, place) => ({
    type: "modeChange",
    mode: "home",
    timestamp: from - place * 3_600_000,
  }));
const NOON = Date.parse("2024-07-01T12:00:00+01:00");

it("reads the history page by page, and starts afresh with other kinds of entries", async () => {
  const asked: URLSearchParams[] = [];
  const pages = [events(20, NOON), events(3, NOON - 20 * 3_600_000), events(1, NOON)];
  store.platform.answer.mockImplementation(async (request) => {
    if (!request.includes("security/timeline")) return Response.json({});
    asked.push(new URL(request.replace("GET ", ""), "http://home").searchParams);
    return Response.json(pages.shift());
  });
  const days = () => getSecurityTimelineSections(getState()).map(({ date, data }) => [date, data.length]);
  const refresh = (filters?: string[]) =>
    new Promise<void>((finished) =>
      store.dispatch(actions.refreshTimeline({ finished, filters, shouldRefreshSecurity: false })),
    );
  const loadMore = () =>
    new Promise<void>((finished) => store.dispatch(actions.loadNextPageInTimeline({ finished })));

  await refresh();
  expect([days(), getSecurityTimelineHasMore(getState())]).toEqual([
    [
      ["2024-07-01", 13],
      ["2024-06-30", 7],
    ],
    true,
  ]);
  await loadMore();
  expect(asked[1]?.get("to")).toBe(String(NOON - 19 * 3_600_000 - 1));
  expect([days().at(-1), getSecurityTimelineHasMore(getState())]).toEqual([["2024-06-30", 10], false]);
  await refresh(["report", "GLASS_BREAK"]);
  expect(asked.map((query) => query.get("filter"))).toEqual([null, null, "report|GLASS_BREAK"]);
  expect(days()).toEqual([["2024-07-01", 1]]);
});

/** The end of the next change that the workflows tell of. */
const nextSaves = (count: number) =>
  store.runWorkflow(function* () {
    const ends: ReturnType<typeof actions.deviceSecuritySaveFinished>["payload"][] = [];
    while (ends.length < count) {
      const end = yield* take<ReturnType<typeof actions.deviceSecuritySaveFinished>>(
        actions.deviceSecuritySaveFinished.type,
      );
      ends.push(end.payload);
    }
    return ends;
  });
const written = () =>
  vi
    .mocked(sendNodeUpdate)
    .mock.calls.map(([{ id }, updates]) => [id, ...updates.map(({ attribute }) => attribute)]);

it("takes a sensor into the alarm, which goes by its place from then on", async () => {
  const ends = nextSaves(1);
  store.dispatch(actions.addDeviceToSecurity({ id: "hall", location: "Landing" }));
  expect(await ends).toEqual([{ id: "hall", type: "ADD", error: undefined }]);
  expect(getIsDeviceInSecurity(getState(), { id: "hall" })).toBe(true);
  expect(written()).toEqual([
    ["alarm", "links"],
    ["hall", "labels", "deviceName"],
  ]);
});

it("takes a sensor out again when its place can't be saved", async () => {
  vi.mocked(sendNodeUpdate).mockResolvedValueOnce().mockRejectedValueOnce(new Error("INVALID"));
  const ends = nextSaves(2);
  const member = { id: "door", placement: "Window", location: "Landing" };
  store.dispatch(actions.addDeviceToSecurity(member));
  expect(await ends).toEqual([
    { id: "door", type: "REMOVE", error: undefined },
    { id: "door", type: "ADD", error: expect.any(Error) },
  ]);
  expect(getIsDeviceInSecurity(getState(), { id: "door" })).toBe(false);
  expect(written().map(([, ...attributes]) => attributes)).toEqual([
    ["links"],
    ["customDeviceClass"],
    ["links"],
  ]);
  expect(getAlertItems(getState())).toHaveLength(1);
});

it("has a new camera sound with the alarm where the hub can use it as a siren", async () => {
  const hub = reported({ "corvel_hub_v1.capabilities": ["cameraSiren"] }, 3000);
  store.dispatch(changeNodes("home", ["hub"], (node) => withReports(node, hub)));
  const ends = nextSaves(1);
  store.dispatch(actions.addDeviceToSecurity({ id: "garden", monitoring: ["away"] }));
  expect(await ends).toEqual([{ id: "garden", type: "ADD", error: undefined }]);
  expect(getSecurityState(getState())?.actions).toEqual({ away: ["garden"], asleep: ["garden"], sos: [] });
  const settings = store.platform.answer.mock.calls.find(([request]) =>
    /^PUT .*settings\/garden$/.test(request),
  );
  expect(settings?.[1]).toMatchObject({ soundAlert: true });
});

it("has a new camera sound with the alarm also when the page ends before the home has answered", async () => {
  const hub = reported({ "corvel_hub_v1.capabilities": ["cameraSiren"] }, 3000);
  store.dispatch(changeNodes("home", ["hub"], (node) => withReports(node, hub)));
  let refuse = (_: Error) => {};
  vi.mocked(sendNodeUpdate).mockReturnValueOnce(new Promise((_, reject) => (refuse = reject)));
  // What has no answer yet also goes out over HTTP.
  store.platform.writeNode.mockImplementation(async () => Response.json({}, { status: 400 }));
  const ends = nextSaves(1);
  store.dispatch(actions.addDeviceToSecurity({ id: "garden", monitoring: ["away"] }));
  await vi.waitUntil(() => vi.mocked(sendNodeUpdate).mock.lastCall);
  window.dispatchEvent(new Event("pagehide"));
  await vi.waitFor(() => {
    const requests = store.platform.answer.mock.calls.map(([request]) => request);
    expect(requests).toContainEqual(expect.stringMatching(/^PUT .*settings\/garden$/));
  });
  const alarm = JSON.stringify(vi.mocked(sendNodeUpdate).mock.calls[0]);
  expect(alarm).toMatch(/links.*alarmingDevices.*alarmingDevices.*monitoringCameras/);
  window.dispatchEvent(new Event("pageshow"));
  // The browser has brought the page back, and the home refuses it then.
  refuse(new Error("INVALID"));
  expect(await ends).toEqual([{ id: "garden", type: "ADD", error: expect.any(Error) }]);
});

it("tells that a device can't be added, once", async () => {
  vi.mocked(sendNodeUpdate).mockRejectedValueOnce(new Error("INVALID"));
  const ends = nextSaves(1);
  store.dispatch(actions.addDeviceToSecurity({ id: "hall", location: "Landing" }));
  expect(await ends).toEqual([{ id: "hall", type: "ADD", error: expect.any(Error) }]);
  expect(getAlertItems(getState()).map(({ text }) => text?.id)).toEqual(["security.device-not-added"]);
});

it("forgets a refused removal with the next change of the same list", async () => {
  const triggers = "away_mode_configuration_v1.triggeringDevices";
  const reports = reported({ [triggers]: ["door", "hall"] }, 3000);
  const alarm = withReports(testAlarm(["door", "hall"]), reports);
  store.dispatch(changeNodes("home", ["alarm"], () => alarm));
  store.platform.answer.mockImplementation(async () => Response.json({ nodes: [alarm] }));
  let refuse = (_: Error) => {};
  vi.mocked(sendNodeUpdate).mockImplementationOnce(() => new Promise((_, reject) => (refuse = reject)));
  const changes = [
    store.runWorkflow(() => service.removeSecurityTrigger("away", "door")),
    store.runWorkflow(() => service.addSecurityTrigger("away", "siren")),
  ];
  await vi.waitUntil(() => vi.mocked(sendNodeUpdate).mock.calls.length === 1);
  refuse(new Error("INVALID"));
  await Promise.all(changes);
  const [removal, addition] = vi.mocked(sendNodeUpdate).mock.calls.map(([, [update]]) => update?.value);
  expect([removal, addition]).toEqual([["hall"], ["door", "hall", "siren"]]);
});

const schedule = { useSchedule: true, disarmSchedule: [] };
it.each([
  { request: service.setSecurityState({ armingGracePeriod: 60 }), attribute: "armingGracePeriod" },
  { request: service.addSecurityTrigger("home", "hall"), attribute: "triggeringDevices" },
  { request: service.removeSecurityAction("sos", "hall"), attribute: "alarmingDevices" },
  { request: service.setPINSchedule("olivia", schedule), attribute: "schedules" },
  { request: service.setSecurityState({}), error: "Failed to set security mode." },
  { request: service.addSecurityAction("home", "hall"), error: "Failed to update security profile." },
  { request: service.removeDeviceFromSecurity("gone"), error: "Node not found." },
])("writes $attribute, or says $error", async ({ request, attribute, error }) => {
  const [, failure] = await store.runWorkflow<[], readonly [unknown, Error | null]>(() => request);
  expect(failure?.message).toBe(error);
  expect(written()).toEqual(attribute ? [["alarm", attribute]] : []);
});
