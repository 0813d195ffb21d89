import { all, call, race, take } from "typed-redux-saga";
import { beforeEach, expect, it, onTestFinished, vi } from "vitest";
import * as crashReports from "@/log/crash-reports";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import type { ProductItem } from "@/nodes/types";
import { appState } from "@/phone/app-state";
import { phoneProfile } from "@/phone/profile";
import { editVoiceShortcut, SiriShortcutsEvent } from "@/phone/siri-shortcuts";
import { openTestLine } from "@/phone/test-line";
import { logOut } from "@/state/application/actions";
import {
  removeActionFromList,
  triggerQuickAction,
  triggerQuickActionError,
} from "@/state/automations/actions";
import { openLiveStream } from "@/state/cameras/actions";
import { runFeatureWorkflows } from "@/state/feature-workflows";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { tell } from "@/state/nodes/test-items";
import { createTestStore, type TestStore } from "@/state/nodes/test-store";
import { rehydrationCompleted } from "@/state/persistence/actions";
import { closePinLockModal, openPinLockModal } from "@/state/pin/actions";
import { SimulatedHome } from "../../../simulator/simulated-home";
import { getCameraShortcutsToSuggest } from "./camera-workflows";
import siriShortcutsHomeSagas from "./home-watcher";
import { getCameraIdToGoLiveWhenAvailable, getCamerasIdsWithVoiceShortcut, getState } from "./selectors";

vi.mock("@/phone/line", async () => (await import("@/phone/test-line")).testLine);

let home: SimulatedHome;
let store: TestStore;
let reports: ReturnType<typeof vi.spyOn>;
const assistant = () => home.siriShortcuts.read("phone");
const camera = (id: string, name?: string): ProductItem =>
  ({ id, type: "corvelcamera", sortOrder: 0, props: { online: true }, state: { name } }) as ProductItem;
const receive = (...products: ProductItem[]) => tell(store, { products });
const say = (id: string, slot: number | string = 5) =>
  SiriShortcutsEvent.emit("SiriShortcutListener", { userInfo: { id }, activityType: `app.activity${slot}` });
const dialog = () => document.querySelector("dialog")?.textContent ?? "";
const opened = vi.fn(async () => undefined);
const settle = () => new Promise((resolve) => setTimeout(resolve, 20));

beforeEach(() => {
  vi.restoreAllMocks();
  opened.mockClear();
  document.body.replaceChildren();
  vi.spyOn(corvelNavigate, "enqueueRouteChange").mockImplementation(opened);
  reports = vi.spyOn(crashReports, "captureException").mockReturnValue();
  phoneProfile.set({ ...phoneProfile.get(), system: "ios", version: 17, isSimulated: true });
  appState.set("active");
  home = new SimulatedHome();
  openTestLine(home.phones as never);
  store = createTestStore();
  store.dispatch(receiveNodesSuccess({ homes: { homes: [{ id: "home", name: "Home" }] } }));
});

/** Runs until the store's session ends with the test. */
function start() {
  const watchers = [runFeatureWorkflows, ...siriShortcutsHomeSagas];
  void store.runWorkflow(function* session() {
    yield* race([all(watchers.map((watcher) => call(watcher))), take(logOut.type)]);
  });
  return settle();
}

it("leads a phrase that has started the app to its camera, once the user is in and the home is known", async () => {
  say("hall");
  store.dispatch(openPinLockModal());
  await start();
  store.dispatch(rehydrationCompleted());
  await settle();
  store.dispatch(closePinLockModal());
  await settle();
  receive(camera("hall", "Hallway"));
  await vi.waitFor(() =>
    expect(opened).toHaveBeenCalledExactlyOnceWith(screenIds.dashboardCamera, { id: "hall" }),
  );
  expect(getCameraIdToGoLiveWhenAvailable(store.getState())).toBe("hall");
  await vi.waitFor(() => expect(assistant().donated).toEqual(["Check Hallway"]));

  store.dispatch(openPinLockModal());
  say("hall");
  await settle();
  expect(opened).toHaveBeenCalledOnce();
});

it("shows no camera long after its phrase was said to a phone that was signed out or locked", async () => {
  onTestFinished(() => void vi.useRealTimers());
  const waitLong = () => vi.setSystemTime(Date.now() + 6 * 60_000);
  say("hall");
  waitLong();
  store.dispatch(rehydrationCompleted());
  receive(camera("hall", "Hallway"));
  await start();
  store.dispatch(openPinLockModal());
  say("hall");
  await settle();
  waitLong();
  store.dispatch(closePinLockModal());
  await settle();
  expect(getCameraIdToGoLiveWhenAvailable(store.getState())).toBeNull();
  say("hall");
  await vi.waitFor(() => expect(opened).toHaveBeenCalledOnce());
});

it("says that a camera is gone, and passes over what names none", async () => {
  store.dispatch(rehydrationCompleted());
  receive(camera("hall", "Hallway"));
  await start();
  say("hall", "");
  await settle();
  expect(dialog()).toBe("");
  say("cellar");
  await vi.waitFor(() => expect(dialog()).toContain("doesn't seem to exist any more"));
  expect(opened).not.toHaveBeenCalled();
  expect(getCameraIdToGoLiveWhenAvailable(store.getState())).toBeNull();
});

it("tells of a launch that has failed, and still has the camera wait", async () => {
  store.dispatch(rehydrationCompleted());
  receive(camera("hall", "Hallway"));
  await start();
  home.setFaults([{ on: "phone", match: "donateNSUA", refuse: true }]);
  say("hall");
  await vi.waitFor(() => expect(dialog()).toContain("something's not right"));
  expect(reports.mock.calls[0]?.[1]).toMatchObject({ level: "warning", extras: { cameraId: "hall" } });
  expect(getCameraIdToGoLiveWhenAvailable(store.getState())).toBe("hall");
});

/** Phrases that stand on the phone already. */
async function record(...phrases: [id: string, slot: number][]) {
  for (const [id, slot] of phrases) {
    const given = { persistentIdentifier: id, activityType: `app.activity${slot}`, userInfo: {} };
    void home.phones.routes["POST /phone/:id"]?.({
      params: { id: "phone" },
      body: { service: "siriShortcuts", content: { request: "editNSUAShortcut", given: [given] } },
    } as never);
    await vi.waitUntil(() => assistant().sheet);
    home.siriShortcuts.act({ closeSheet: { phrase: `Show ${id}` } }, "phone");
  }
}

it("takes the places of the cameras from the phone, and proposes free ones to the others by their order", async () => {
  receive(camera("a", "A"), camera("b", "B"), camera("c"), camera("d", "D"));
  await record(["a", 3], ["b", 7], ["old", 4], ["late", 4]);
  const suggested = await store.runWorkflow(getCameraShortcutsToSuggest);
  const places = getCamerasIdsWithVoiceShortcut(store.getState());
  expect([places[3], places[4], places[7], places[0]]).toEqual(["a", "late", "b", undefined]);
  // Products without a name stand last.
  expect(suggested.map(({ title, activityType }) => [title, activityType.slice(-1)])).toEqual([
    ["Check D", "0"],
  ]);

  home.setFaults([{ on: "phone", match: "getAllNSUAShortcuts", refuse: true }]);
  expect(await store.runWorkflow(getCameraShortcutsToSuggest)).toHaveLength(3);
  expect(reports).not.toHaveBeenCalled();
});

it.each([
  ["granted", ["Check Hallway", "Good night"]],
  ["blocked", []],
])("tells the phone what its user does with the permission %s at the start", async (permission, donated) => {
  const night = { id: "night", name: "Good night", enabled: true, events: [] };
  store.dispatch(receiveNodesSuccess({ actions: [night], homeId: "home" }));
  receive(camera("hall", "Hallway"));
  home.siriShortcuts.act({ permission }, "phone");
  await start();
  home.siriShortcuts.act({ permission: "granted" }, "phone");
  for (const isWidgetRequest of [true, false]) {
    store.dispatch(triggerQuickAction({ actionId: "night", isWidgetRequest }));
    await settle();
  }
  store.dispatch(openLiveStream({ id: "hall" }));
  await settle();
  expect(assistant().donated).toEqual(donated);
});

it("says how a quick action went whose phrase was said, and drops the phrase with it", async () => {
  const shortcut = { id: "night", name: "Good night" };
  const edited = editVoiceShortcut(shortcut);
  await vi.waitUntil(() => assistant().sheet);
  home.siriShortcuts.act({ closeSheet: { phrase: "Sleep well" } }, "phone");
  await edited;
  await start();
  const wish = { actionId: "night", isWidgetRequest: true };
  store.dispatch(triggerQuickAction(wish));
  await vi.waitFor(() => expect(assistant().answer).toBe("“Good night” is done."));
  // The home has refused a part of it.
  store.dispatch(triggerQuickActionError(wish));
  await vi.waitFor(() => expect(assistant().answer).toContain("didn’t work"));
  store.dispatch(removeActionFromList("night"));
  await vi.waitFor(() => expect(assistant().phrases).toEqual([]));
});

it("reads the phrases from the phone when its user comes back to the app", async () => {
  await start();
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  await record(["hall", 2]);
  appState.set("background");
  appState.set("active");
  await vi.advanceTimersByTimeAsync(4900);
  expect(getState(store.getState()).camerasIdsWithVoiceShortcut[2]).toBeUndefined();
  await vi.advanceTimersByTimeAsync(200);
  vi.useRealTimers();
  await vi.waitFor(() => expect(getState(store.getState()).camerasIdsWithVoiceShortcut[2]).toBe("hall"));
});
