import { call } from "typed-redux-saga";
import { beforeEach, expect, it, onTestFinished, vi } from "vitest";
import { sendNodeUpdate } from "@/channel/node-writes";
import { Secret } from "@/log/secret";
import { alarmValues, testAlarm } from "@/nodes/alarm/test-alarm";
import { withAttributes, withReports } from "@/nodes/nodes-adapter";
import { reported, testHome } from "@/nodes/test-home";
import { appState } from "@/phone/app-state";
import { notePlatformTime } from "@/phone/clock";
import { phoneProfile } from "@/phone/profile";
import { openTestLine, testLine } from "@/phone/test-line";
import { getAlertItems } from "@/state/alerts/selectors";
import { trackAction } from "@/state/analytics/actions";
import { logOut } from "@/state/application/actions";
import { actionsSagas } from "@/state/automations/workflows";
import { setTokens } from "@/state/cognito-tokens/actions";
import { runFeatureWorkflows } from "@/state/feature-workflows";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { changeNodes } from "@/state/nodes/nodes-api";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { unlockApp, wrongPinEntered } from "@/state/pin/actions";
import { getIsPinLockModalOpen, getWish } from "@/state/pin/selectors";
import { pinStorage } from "@/state/pin/storage";
import { pinLockSagas } from "@/state/pin/workflows";
import { securitySagas } from "@/state/security/workflows";
import { startWatcherLists, watchEvery } from "@/state/workflow-runner";
import { SimulatedHome } from "../../../simulator/simulated-home";
import tasks from "./headless-tasks";
import { widgetSignOutSagas } from "./sign-out-watcher";

vi.mock("@/phone/line", async () => (await import("@/phone/test-line")).testLine);

const ZONE = "zone1-heating";
const quickAction = (id: string, then = { id: ZONE, type: "heating" }) => ({
  ...{ id, name: `Run ${id}`, enabled: true, template: "quick-action.1" },
  events: [
    { id: "", group: "when" as const, type: "quick-action" },
    { ...then, group: "then" as const },
  ],
});

let home: SimulatedHome;
let store: TestStore;
const tracked = vi.fn();

const callPhone = (route: string, body: object, params = {}) =>
  home.phones.pages.routes[route]?.({ params: { id: "phone", ...params }, body } as never);
/** What a person does at a widget. The phone then has the app run a task. */
const act = (wish: object) => callPhone("POST /control/phones/:id/:service", wish, { service: "widgets" });
const phone = () => home.phones.pages.describe("phone").widgets as ReturnType<typeof JSON.parse>;
const shows = (expected: object) => vi.waitFor(() => expect(phone()).toMatchObject(expected));

async function placeZone(heatingProductId = ZONE) {
  act({ place: "information" });
  await vi.waitUntil(() => phone().config);
  const { id } = phone().placed.at(-1);
  act({ zone: { id, name: "Hall", heatingProductId } });
  return id;
}

beforeEach(async () => {
  vi.restoreAllMocks();
  phoneProfile.set({ ...phoneProfile.get(), system: "android" });
  home = new SimulatedHome();
  openTestLine(home.phones as never);
  store = await openTestHome([...testHome(), testAlarm()]);
  const token = new Secret("token");
  store.dispatch(setTokens({ token, accessToken: token, refreshToken: token }));
  void store.runWorkflow(runFeatureWorkflows);
  const track = watchEvery(trackAction, function* ({ payload }) {
    yield* call(tracked, payload);
  });
  await store.runWorkflow(startWatcherLists, [actionsSagas, securitySagas, [track]]);
  testLine.followLine("task", async (call) => {
    const { id, task, data } = call as { id: string; task: keyof typeof tasks; data: unknown };
    await tasks[task](store as never)()(data);
    await testLine.askLine("task", { id });
  });
});

it("shows zones, and all of them anew after another read of the home, also if that has failed", async () => {
  const id = await placeZone();
  await placeZone();
  await placeZone("gone");
  const response = { isLoggedIn: true, insideTempDisplayValue: "19.5°", targetTempDisplayValue: "20.0°" };
  const gone = { isRequestedPmzAvailable: false, insideTempDisplayValue: "" };
  await shows({ placed: [{ response }, { response }, { response: gone }] });

  const warmer = reported({ "temperature_sensor_v1.temperature": 21.26 }, 9_000_000);
  const nodes = testHome().map((node) => (node.id === ZONE ? withAttributes(node, warmer) : node));
  store.platform.readNodes.mockImplementation(async () => Response.json({ nodes }));
  act({ refresh: id });
  const next = { ...response, insideTempDisplayValue: "21.5°" };
  await shows({ placed: [{ response: next }, { response: next }, {}], waiting: {} });

  store.platform.readNodes.mockRejectedValue(new Error("Failed to fetch"));
  act({ refresh: id });
  expect(phone().waiting).toHaveProperty(id);
  await vi.waitFor(() => expect(phone().waiting).toEqual({}));
  expect(store.getState().application.isInfoWidgetRequestFinished).toBe(true);
});

it("lists the quick actions once they are known, and answers each press", async () => {
  act({ place: "actions" });
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(phone().actions).toEqual([]);
  const tellsOnly = quickAction("b", { id: "", type: "notification" });
  store.dispatch(receiveNodesSuccess({ actions: [tellsOnly, quickAction("a")] }));
  await shows({ actions: [{ id: "a", name: "Run a" }, { id: "b" }] });

  act({ press: "a" });
  await shows({ outcomes: { a: "Success" } });
  store.platform.answer.mockImplementation(async () => Response.json({}, { status: 500 }));
  act({ press: "b" });
  // The home has lost this one.
  act({ press: "c" });
  await shows({ outcomes: { a: "Success", b: "Failed", c: "Failed" } });

  appState.set("background");
  appState.set("active");
  await vi.waitFor(() => expect(phone().events).toEqual([]));
  const reports = tracked.mock.calls.map(([{ values }]) => [values.quickActionId, values.error?.message]);
  expect(reports.toSorted()).toEqual([
    ["a", undefined],
    ["b", "Failed"],
    ["c", "Failed"],
  ]);
});

it("shows the alarm, and changes and stops it, though the phone's clock is wrong", async () => {
  notePlatformTime(Date.now() + 600_000);
  onTestFinished(() => notePlatformTime(Date.now()));
  const sent = () => vi.mocked(sendNodeUpdate).mock.calls.map(([, [update]]) => update?.value);
  const report = (mode: string, state: string, time: number) => {
    const reports = reported(alarmValues(mode, state), time);
    store.dispatch(changeNodes("home", ["alarm"], (node) => withReports(node, reports)));
  };
  store.setChannel(true);
  act({ place: "security" });
  await shows({ alarm: { mode: "home" } });
  act({ mode: "away" });
  await vi.waitFor(() => expect(sent()).toEqual(["AWAY"]));
  // The home tells something else, and hasn't taken the mode yet.
  report("HOME", "INVALID", 2500);
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(phone()).toMatchObject({ alarm: { mode: "home" }, waiting: { alarm: expect.any(Number) } });
  report("AWAY", "ARMED", 3000);
  await shows({ alarm: { mode: "away" }, waiting: {} });

  report("AWAY", "ALARMING", 4000);
  await vi.waitFor(() => expect(phone().alarm).toHaveProperty("alarmSince"));
  act({ stopAlarm: true });
  await vi.waitFor(() => expect(sent()).toEqual(["AWAY", "HOME"]));

  const task = tasks.changeSecurityModeTask(store as never)();
  const pressed = task({ EXTRA_SECURITY_MODE: "away" });
  // The phone sleeps before the app is ready.
  vi.setSystemTime(Date.now() + 330_000);
  onTestFinished(() => void vi.useRealTimers());
  await pressed;
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(sent()).toEqual(["AWAY", "HOME"]);
  await expect(task({ EXTRA_SECURITY_MODE: "open" })).rejects.toThrow("no mode open");
});

it("learns from time to time how the alarm stands, whoever has changed it", async () => {
  act({ place: "security" });
  await shows({ alarm: { mode: "home" } });
  phone().alarm = { mode: "away" };
  home.clock.set({ now: home.now() + 300_000 });
  home.widgets.live();
  await shows({ alarm: { mode: "home" } });
});

it("lets nobody calm the alarm or blind a camera past the PIN lock", async () => {
  await store.runWorkflow(startWatcherLists, [pinLockSagas]);
  onTestFinished(() => appState.set("active"));
  const [, heating] = quickAction("warm").events;
  const camera = {
    id: "porch",
    group: "then" as const,
    type: "corvelcamera",
    settings: { status: "PRIVACY" },
  };
  const blind = { ...quickAction("blind"), events: [...quickAction("blind").events, camera] };
  store.dispatch(
    receiveNodesSuccess({
      userData: { user: { id: "1", username: "olivia" } },
      actions: [blind, { ...quickAction("warm"), events: [...blind.events.slice(0, 1), heating as never] }],
    }),
  );
  pinStorage("1").set("pin", new Secret("2580"));
  pinStorage("1").set("pinLockEnabled", true);
  for (const place of ["security", "actions"]) act({ place });
  await shows({ alarm: { mode: "home" }, actions: [{}, {}] });
  const sent = () => vi.mocked(sendNodeUpdate).mock.calls.map(([, [update]]) => update?.value);
  store.setChannel(true);
  appState.set("background");
  await vi.waitUntil(() => getIsPinLockModalOpen(store.getState()));

  act({ press: "warm" });
  await shows({ outcomes: { warm: "Success" } });
  act({ mode: "away" });
  await vi.waitFor(() => expect(sent()).toContain("AWAY"));
  store.dispatch(
    changeNodes("home", ["alarm"], (node) => withReports(node, reported(alarmValues("AWAY", "ARMED"), 3000))),
  );
  await shows({ alarm: { mode: "away" }, waiting: {} });

  const wishes = {
    mode: { mode: "home" },
    press: { press: "blind" },
    elsewhere: { press: "of another home" },
  };
  const ask = async (wish: object) => {
    appState.set("active");
    act(wish);
    await new Promise((resolve) => setTimeout(resolve, 50));
  };
  const told = () => getAlertItems(store.getState()).map(({ text }) => text?.id);
  const turnAway = async (wish: object) => {
    await ask(wish);
    expect(getWish(store.getState())).not.toBeNull();
    store.dispatch(wrongPinEntered());
    appState.set("background");
    await vi.waitFor(() => expect(phone().waiting).toEqual({}));
    expect(getWish(store.getState())).toBeNull();
  };
  for (const wish of Object.values(wishes)) await turnAway(wish);
  expect(phone().outcomes).toMatchObject({ blind: "Failed", "of another home": "Failed" });
  // The prompt may have taken a wrong entry before the wish has reached the app.
  await ask(wishes.press);
  store.dispatch(wrongPinEntered());
  store.dispatch(unlockApp());
  await shows({ outcomes: { blind: "Success" } });
  expect([sent().includes("HOME"), told()]).toEqual([false, []]);

  appState.set("background");
  await turnAway(wishes.mode);
  store.dispatch(unlockApp());
  expect([sent().includes("HOME"), told()]).toEqual([false, ["user.pins.wish-dropped"]]);

  appState.set("background");
  await ask(wishes.mode);
  store.dispatch(unlockApp());
  await vi.waitFor(() => expect(sent()).toContain("HOME"));
});

it("says on every widget that nobody is signed in, at once and when it is pressed", async () => {
  const signedOut = { actions: "signed out", alarm: "signed out" };
  act({ place: "actions" });
  act({ place: "security" });
  await placeZone();
  await shows({ placed: [{}, {}, { response: { isLoggedIn: true } }], alarm: { mode: "home" } });
  await store.runWorkflow(startWatcherLists, [widgetSignOutSagas]);
  store.dispatch(logOut());
  await shows({ ...signedOut, placed: [{}, {}, { response: { isLoggedIn: false } }] });

  home.widgets.reset();
  for (const place of ["actions", "security", "information"]) act({ place });
  await shows({ ...signedOut, config: { isLoggedIn: false } });
});
