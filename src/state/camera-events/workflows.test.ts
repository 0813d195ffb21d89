import { DateTime } from "luxon";
import { beforeEach, expect, it, onTestFinished, vi } from "vitest";
import { moveClock, now } from "@/phone/clock";
import { requestErrorAlert } from "@/state/alerts/actions";
import { getAlertItems } from "@/state/alerts/selectors";
import * as cameras from "@/state/cameras/actions";
import { getCamera, getCameraMode } from "@/state/cameras/selectors";
import { cameraNode, openTestCamera } from "@/state/cameras/test-camera";
import { refreshNodes } from "@/state/hub/actions";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { Cameras } from "../../../simulator/camera/cameras";
import { CameraEvents } from "../../../simulator/camera/events";
import { SimulatedHome } from "../../../simulator/simulated-home";
import { changeEventsSelectedDay, loadEvents, refreshEvents } from "./actions";
import { messages } from "./messages";
import type { GapMarker, LogSection } from "./records";
import { eventLogSelectors, getDayCounts, getEventLogRange } from "./selectors";
import { cameraEventSagas } from "./workflows";

const id = "porch";
const NOW = Date.parse("2024-07-31T12:00:00+01:00");

let store: TestStore;
let history: CameraEvents;
/** What the service of the events answers in place of a page. */
let failure: Response | undefined;
const requests: string[] = [];

beforeEach(async () => {
  moveClock(NOW, 0);
  failure = undefined;
  requests.length = 0;
  const home = new SimulatedHome();
  home.clock.set({ now: NOW, speed: 0 });
  const all = new Cameras(home);
  history = new CameraEvents(home, all);
  const [camera] = all.all();
  if (!camera) throw new Error("The home has no camera");
  store = await openTestHome([cameraNode]);
  store.platform.answer.mockImplementation(async (request) => {
    const { pathname, searchParams } = new URL(request.replace(/^\w+ /, ""));
    if (pathname.endsWith("/count")) return Response.json(history.count(camera, "2024-07-01", "2024-07-31"));
    if (!pathname.includes("/v1/events/cameras")) return Response.json([]);
    const query = Object.fromEntries(searchParams);
    requests.push(query.ascending === "true" ? "newer" : "older");
    if (failure) return failure.clone();
    const page = { from: Number(query.from), to: Number(query.to), limit: Number(query.limit) };
    return Response.json(history.page(camera, { ...page, isAscending: query.ascending === "true" }));
  });
  void store.runWorkflow(startWatcherLists, [cameraEventSagas]);
});

const read = <Value>(selector: (state: ReturnType<TestStore["getState"]>, props: { id: string }) => Value) =>
  selector(store.getState(), { id });
const refresh = async () => {
  store.dispatch(refreshEvents({ id, currentTime: DateTime.fromMillis(now()) }));
  await vi.waitUntil(() => !read(eventLogSelectors.getIsEventLogRefreshing));
};
const load = async (marker: GapMarker | null) => {
  if (!marker) throw new Error("There is nothing to load");
  const { from, to, isAscending } = marker;
  store.dispatch(loadEvents({ id, from, to, isAscending, eventLogClass: "CAMERA" }));
  await vi.waitUntil(() => !read(eventLogSelectors.getIsEventLogDayLoading));
};
const pick = (day: string) =>
  store.dispatch(changeEventsSelectedDay({ id, day, selectors: eventLogSelectors, eventLogClass: "CAMERA" }));
const days = () => read(eventLogSelectors.getSectionedEvents).map(({ key }: LogSection) => key);
const known = () => read(getCamera).events.length;
const marks = () =>
  read(eventLogSelectors.getSectionedEvents).flatMap(({ data }) =>
    data.filter((item): item is GapMarker => "type" in item && item.type === "GAP_MARKER"),
  );

it("reads the whole log, page by page, in whichever direction", async () => {
  await refresh();
  expect([known(), days()]).toEqual([15, ["2024-07-31", "2024-07-30", "2024-07-29", "2024-07-28"]]);
  pick("2024-07-20");
  await vi.waitUntil(() => read(eventLogSelectors.getScrollTo));
  const { sectionIndex = -1 } = read(eventLogSelectors.getScrollTo) ?? {};
  expect(days()[sectionIndex]).toBe("2024-07-20");
  await load(read(eventLogSelectors.getGapMarkerToLoadAfterSelectedRange));
  // What was below the newer events still is.
  expect(read(eventLogSelectors.getListIndexPathToMaintainOnPrepend)).not.toBeNull();
  for (let page = 0; marks().length > 0 && page < 40; page += 1) await load(marks()[0] ?? null);
  expect(days()).toHaveLength(31);
  expect(known()).toBe(new Set(read(getCamera).events.map(({ eventId }) => eventId)).size);
  const total = Object.values(read(getCamera).eventsDayCount).reduce((sum, count) => sum + count, 0);
  expect([known(), new Set(requests).size]).toEqual([total, 2]);
  expect(getAlertItems(store.getState())).toEqual([]);
});

it("moves to the day that was picked last only, and reads none twice", async () => {
  await refresh();
  pick("2024-07-10");
  pick("2024-07-28");
  await vi.waitUntil(() => !read(eventLogSelectors.getIsEventLogDayLoading));
  const { sectionIndex = -1 } = read(eventLogSelectors.getScrollTo) ?? {};
  expect(days()[sectionIndex]).toBe("2024-07-28");
  const before = requests.length;
  pick("2024-07-30");
  expect(requests).toHaveLength(before);
});

it("begins with the latest events, whatever day was picked while the page was closed", async () => {
  await refresh();
  pick("2024-07-10");
  await vi.waitUntil(() => read(eventLogSelectors.getScrollTo));
  store.dispatch(cameras.loadCameraPage({ id }));
  await vi.waitUntil(() => !read(eventLogSelectors.getIsEventLogRefreshing));
  expect(days()[0]).toBe("2024-07-31");
  store.dispatch(cameras.unloadCameraPage({ id }));
});

it("hears within seconds that another phone has switched the camera of an open page off", async () => {
  const camera = await openTestCamera();
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  void camera.store.runWorkflow(startWatcherLists, [cameraEventSagas]);
  camera.store.dispatch(cameras.loadCameraPage({ id }));
  camera.service.settings.mode = "PRIVACY";
  await vi.advanceTimersByTimeAsync(5000);
  expect(camera.getState()?.mode).toBe("PRIVACY");
  camera.store.dispatch(cameras.unloadCameraPage({ id }));
});

it("serves a day that is picked while the log is read afresh", async () => {
  store.dispatch(refreshEvents({ id, currentTime: DateTime.fromMillis(now()) }));
  pick("2024-07-10");
  await vi.waitUntil(() => read(eventLogSelectors.getScrollTo));
  expect(days()).toContain("2024-07-10");
  expect(days()).toContain("2024-07-31");
});

it.each([
  [
    Response.json({ code: "EH-1005" }, { status: 404 }),
    "Your camera didn't notice anything on that day.",
    true,
  ],
  [Response.json({}, { status: 500 }), "Sorry, something is not right. Please refresh and try again.", false],
])("keeps what is known when a stretch can't be read (%#)", async (answer, text, isQuiet) => {
  await refresh();
  const [marker] = marks();
  failure = answer;
  await load(marker ?? null);
  await refresh();
  expect(getAlertItems(store.getState()).map((alert) => alert.text?.defaultMessage)).toContain(text);
  expect([known(), marks()[0]?.key]).toEqual([15, marker?.key]);
  expect(read(eventLogSelectors.getHasEventLogFailed)).toBe(true);
  expect(read(eventLogSelectors.getIsEventLogQuiet)).toBe(isQuiet);
});

it("tells no second time, over the failure of a change, that the log can't be read", async () => {
  store.dispatch(requestErrorAlert(messages.deleteEventError));
  store.platform.answer.mockImplementation(async () => Response.json({}, { status: 500 }));
  await refresh();
  expect(read(eventLogSelectors.getHasEventLogFailed)).toBe(true);
  expect(getAlertItems(store.getState()).map(({ text }) => text)).toEqual([messages.deleteEventError]);
});

it("doesn't call a day quiet that could not be read", async () => {
  const answer = store.platform.answer.getMockImplementation();
  store.platform.answer.mockImplementation(async () => Response.json({}, { status: 500 }));
  await refresh();
  expect([days(), read(getDayCounts)]).toEqual([["2024-07-31"], {}]);
  if (answer) store.platform.answer.mockImplementation(answer);
  await refresh();
  await vi.waitUntil(() => read(getDayCounts)["2024-07-31"]);
});

it("ends the log with the last refresh, in the camera's days", async () => {
  await refresh();
  moveClock(NOW + 3_600_000, 0);
  expect(read(getEventLogRange).end.toMillis()).toBe(NOW);
  expect(read(getEventLogRange).start.toISO()).toBe("2024-07-01T00:00:00.000+01:00");
});

const press = async (name: string) => {
  const button = await vi.waitUntil(() =>
    [...document.querySelectorAll("button")].find(({ textContent }) => textContent === name),
  );
  button.click();
};

it("deletes an event once the user has agreed, and ends its playback", async () => {
  await refresh();
  const { eventId = "" } = read(getCamera).events[0] ?? {};
  store.dispatch(cameras.openPlayback({ id, eventId }));
  const prompt = { title: "Delete Event", body: "Sure?", confirm: "Delete", cancel: "Cancel" };
  const ask = () =>
    store.dispatch(cameras.requestDeleteCameraEvent({ id, cameraId: "serial", eventId, prompt }));
  ask();
  await press("Cancel");
  expect(known()).toBe(15);
  const alerts = () => getAlertItems(store.getState());
  store.platform.answer.mockResolvedValueOnce(Response.json({}, { status: 403 }));
  ask();
  await press("Delete");
  await vi.waitUntil(() => alerts().length === 1);
  expect([known(), alerts()[0]?.type]).toEqual([15, "ERROR"]);
  // What isn't found is gone: the request has come twice.
  store.platform.answer.mockResolvedValueOnce(Response.json({}, { status: 404 }));
  ask();
  await press("Delete");
  await vi.waitUntil(() => known() === 14);
  expect(read(getCamera).playback.current).toBeUndefined();
  await vi.waitUntil(() => alerts().some(({ type }) => type === "SUCCESS"));
  const deletions = store.platform.answer.mock.calls.filter(([request]) => request.startsWith("DELETE"));
  expect(deletions).toHaveLength(2);
});

it("doesn't bring back what the user has deleted or renamed while the log was read", async () => {
  await refresh();
  const [first, second] = read(getCamera).events.map(({ eventId }) => ({ id, cameraId: "serial", eventId }));
  const answer = store.platform.answer.getMockImplementation();
  if (!first || !second || !answer) throw new Error("The log is empty");
  let send = () => {};
  const isWanted = new Promise<void>((resolve) => {
    send = resolve;
  });
  store.platform.answer.mockImplementation(async (...request) => {
    const told = await answer(...request);
    await isWanted;
    return told;
  });
  const isRead = refresh();
  await vi.waitUntil(() => requests.length === 2);
  const prompt = { title: "", body: "", confirm: "", cancel: "" };
  store.dispatch(cameras.deleteCameraEvent({ ...first, prompt }));
  store.dispatch(cameras.renameCameraEvent({ ...second, eventName: "Postman" }));
  send();
  await isRead;
  expect([known(), read(getCamera).events[0]?.name]).toEqual([14, "Postman"]);
});

it("shows that the camera's week has told it to look away, while somebody watches", async () => {
  const schedule = [
    { dayIndex: 3, time: "08:00", state: "ARMED" },
    { dayIndex: 3, time: "12:01", state: "PRIVACY" },
  ];
  const settings = { mode: "ARMED", scheduleEnabled: true, schedule, timeZone: "Europe/London" };
  store.platform.answer.mockImplementation(async () => Response.json(settings));
  store.dispatch(refreshNodes());
  const mode = () => getCameraMode(store.getState(), id);
  await vi.waitUntil(() => mode() === "ARMED");
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  store.dispatch(cameras.openLiveStream({ id }));
  await vi.advanceTimersByTimeAsync(3000);
  expect(mode()).toBe("ARMED");
  moveClock(NOW + 90_000, 0);
  await vi.advanceTimersByTimeAsync(3000);
  expect(mode()).toBe("PRIVACY");
});
