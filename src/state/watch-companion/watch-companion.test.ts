import type { UnknownAction } from "@reduxjs/toolkit";
import { takeEvery } from "typed-redux-saga";
import { beforeEach, expect, it, onTestFinished, vi } from "vitest";
import { Secret } from "@/log/secret";
import { appState } from "@/phone/app-state";
import { backgroundFetch } from "@/phone/background-fetch";
import * as clock from "@/phone/clock";
import { phoneProfile } from "@/phone/profile";
import { openTestLine } from "@/phone/test-line";
import { watchConnectivity } from "@/phone/watch";
import { logOut } from "@/state/application/actions";
import { attemptTriggerQuickAction } from "@/state/automations/actions";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { unlockApp, wrongPinEntered } from "@/state/pin/actions";
import { getIsPinLockModalOpen } from "@/state/pin/selectors";
import { pinStorage } from "@/state/pin/storage";
import { pinLockSagas } from "@/state/pin/workflows";
import { getProductsLoadedAt } from "@/state/products/selectors";
import { startWatcherLists } from "@/state/workflow-runner";
import { largeHome } from "../../../simulator/large-home";
import { SimulatedHome } from "../../../simulator/simulated-home";
import { WatchSessionController } from "./session-controller";
import { updateAppleWatchTask } from "./update-task";
import { watchCompanionSagas } from "./workflows";

vi.mock("@/phone/line", async () => (await import("@/phone/test-line")).testLine);

const events = [
  { id: "", group: "when" as const, type: "quick-action" },
  { id: "garage-plug", group: "then" as const, type: "activeplug" },
];
const blind = { id: "porch", group: "then" as const, type: "corvelcamera", settings: { status: "PRIVACY" } };
const actions = [
  { id: "kettle", name: "Kettle on", enabled: true, events },
  { id: "blind", name: "No camera", enabled: true, events: [...events, blind] },
];

interface Shown {
  products?: { id: string; isOn: boolean }[];
  quickActions?: { name: string }[];
}

let home: SimulatedHome;
let store: TestStore;
/** What has happened in the store, apart from what the watch is told. */
let done: UnknownAction[];
const watch = () => home.phones.pages.describe("phone").watch as { shown?: Shown; fetchMinutes?: number };
const play = (wish: object) =>
  home.phones.pages.routes["POST /control/phones/:id/:service"]?.({
    params: { id: "phone", service: "watch" },
    body: wish,
  } as never);
const types = () => done.map(({ type }) => type);

beforeEach(async () => {
  phoneProfile.set({ ...phoneProfile.get(), system: "ios", version: 17, isSimulated: true });
  home = new SimulatedHome();
  openTestLine(home.phones as never);
  store = await openTestHome(largeHome(60));
  store.dispatch(receiveNodesSuccess({ homeId: "home", actions }));
  done = [];
  void store.runWorkflow(function* () {
    yield* takeEvery("*", (action: UnknownAction) => void done.push(action));
  });
  void store.runWorkflow(startWatcherLists, [watchCompanionSagas]);
});

function connect() {
  const controller = new WatchSessionController(store.dispatch);
  controller.setup();
  onTestFinished(() => controller.unsubscribeFromWatchEvents());
}

it("shows on the watch what the home holds, in one go after many changes, and nothing after a sign-out", async () => {
  const send = vi.spyOn(watchConnectivity, "sendMessage");
  updateAppleWatchTask(store);
  await vi.waitUntil(() => watch().shown);
  expect(watch().shown?.quickActions).toEqual([
    { id: "kettle", name: "Kettle on" },
    { id: "blind", name: "No camera" },
  ]);
  const isOn = () => watch().shown?.products?.find(({ id }) => id === "garage-plug")?.isOn;
  const before = isOn();
  connect();
  for (let press = 0; press < 3; press += 1) {
    watchConnectivity.deliver({ type: "AW_TOGGLE", node: { id: "garage-plug" }, isOn: before });
    await new Promise((resolve) => setTimeout(resolve, 50));
  }
  await vi.waitUntil(() => isOn() === !before);
  expect(send).toHaveBeenCalledTimes(2);
  store.dispatch(logOut());
  await vi.waitUntil(() => !watch().shown?.products);
});

const press = (id: string, isOn: boolean) => ({ type: "AW_TOGGLE", node: { id }, isOn });

it.each([
  [press("downstairs-heating", true), "SET_BOOST_HEATING", { duration: 60, target: 22 }],
  [press("downstairs-heating", false), "STOP_BOOST_HEATING", { productId: "downstairs-heating" }],
  [press("hot-water", true), "SET_BOOST_HEATING", { productId: "hot-water", duration: 60 }],
  [{ type: "AW_TOGGLE", nodeId: "kettle" }, "ATTEMPT_TRIGGER_QUICK_ACTION", { isWidgetRequest: false }],
])("does what a press on the watch asks for: %o", (message, type, payload) => {
  connect();
  watchConnectivity.deliver(message);
  const asked = done.find((action) => action.type.endsWith(type)) as { payload?: object } | undefined;
  expect(asked?.payload).toMatchObject(payload);
  expect("target" in (asked?.payload ?? {})).toBe("target" in payload);
});

it("blinds no camera past the PIN lock", async () => {
  await store.runWorkflow(startWatcherLists, [pinLockSagas]);
  onTestFinished(() => appState.set("active"));
  store.dispatch(receiveNodesSuccess({ userData: { user: { id: "1", username: "olivia" } } }));
  pinStorage("1").set("pin", new Secret("2580"));
  pinStorage("1").set("pinLockEnabled", true);
  connect();
  appState.set("background");
  await vi.waitUntil(() => getIsPinLockModalOpen(store.getState()));
  const askFor = async (id: string) => {
    appState.set("active");
    watchConnectivity.deliver(press(id, true));
    await new Promise((resolve) => setTimeout(resolve, 50));
  };
  const started = () =>
    done.flatMap((action) => (attemptTriggerQuickAction.match(action) ? [action.payload.actionId] : []));
  await askFor("kettle");
  await askFor("blind");
  store.dispatch(wrongPinEntered());
  expect(started()).toEqual(["kettle"]);
  await askFor("blind");
  store.dispatch(unlockApp());
  await vi.waitFor(() => expect(started()).toEqual(["kettle", "blind"]));
});

it("starts nothing else for the watch, and nothing for a press on what isn't there", () => {
  connect();
  done = [];
  watchConnectivity.deliver({ type: logOut.type });
  expect(types()).toEqual([]);
  for (const id of ["front-door", "gone", undefined]) {
    watchConnectivity.deliver({ type: "AW_TOGGLE", node: { id }, isOn: true });
  }
  expect(new Set(types())).toEqual(new Set(["AW_TOGGLE"]));
});

it.each([
  [59_000, false],
  [60_000, false],
  [61_000, true],
])("reads the home again for the watch if that was done %i ms ago: %s", (age, isRead) => {
  connect();
  const loadedAt = getProductsLoadedAt(store.getState()) ?? 0;
  vi.spyOn(clock, "now").mockReturnValue(loadedAt + age);
  watchConnectivity.deliver({ type: "AW_APP_CONTEXT_FRESH" });
  expect(types().includes("corvel/products/GET_PRODUCTS")).toBe(isRead);
  expect(types().includes("AW_APP_CONTEXT_STALE")).toBe(!isRead);
});

it("has the phone wake the app for a watch with the app on it alone", async () => {
  connect();
  await vi.waitUntil(() => watch().fetchMinutes === 30);
  done = [];
  backgroundFetch.deliver();
  expect(types()).toContain("AW_APP_CONTEXT_STALE");
  play({ install: false });
  await vi.waitUntil(() => watch().fetchMinutes === undefined);
});

it.each([
  ["sleeps", () => play({ reach: false })],
  ["is lost just then", () => home.setFaults([{ on: "phone", match: "sendMessage", refuse: true }])],
])("has the phone keep what a watch is to show that %s", async (_, prepare) => {
  prepare();
  const keep = vi.spyOn(watchConnectivity, "updateApplicationContext");
  connect();
  watchConnectivity.deliver({ type: "AW_APP_CONTEXT_FRESH" });
  await vi.waitUntil(() => keep.mock.settledResults[0]?.type === "fulfilled");
  play({ reach: true });
  expect(watch().shown?.products).not.toHaveLength(0);
});
