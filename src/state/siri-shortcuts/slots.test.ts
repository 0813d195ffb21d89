import { beforeEach, expect, it } from "vitest";
import { switchHome } from "@/state/homes/actions";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { createTestStore, type TestStore } from "@/state/nodes/test-store";
import * as actions from "./actions";
import { cameraToNSUAshortcut, getActivityIdx } from "./camera-shortcuts";
import { emptySlots, settleSiriShortcuts } from "./reducer";
import * as selectors from "./selectors";

let store: TestStore;
beforeEach(() => {
  store = createTestStore();
  const homes = ["home", "other"].map((id) => ({ id, name: id }));
  store.dispatch(receiveNodesSuccess({ homes: { homes } }));
});

const editCamera = (status: string, id: string, idx: number) =>
  store.dispatch(actions.onEditCameraShortcutCallback({ status, id, idx }));
const editQuickAction = (status: string, id: string) =>
  store.dispatch(actions.onEditQuickActionShortcutCallback({ status, id }));
const placeOf = (id: string) => selectors.getCurrentOrCandidateCameraNSUAIdx(store.getState(), id);
const slots = () => selectors.getCamerasIdsWithVoiceShortcut(store.getState());

it("gives each camera a place of its own, and a cleared one to the next camera", () => {
  expect(slots()).toEqual(emptySlots());
  for (const id of ["a", "b", "c"]) editCamera("added", id, placeOf(id));
  editCamera("deleted", "b", 1);
  editCamera("deleted", "unknown", 0);
  editCamera("cancelled", "d", 5);
  expect(slots().slice(0, 4)).toEqual(["a", null, "c", undefined]);
  expect(["a", "c", "d"].map(placeOf)).toEqual([0, 2, 1]);

  store.dispatch(switchHome({ homeId: "other" }));
  expect(placeOf("a")).toBe(0);
  expect(selectors.hasCameraIdVoiceShortcut(store.getState(), "a")).toBe(false);
});

it("has no place left for one more camera than there are activities", () => {
  const camerasIdsWithVoiceShortcut = emptySlots().map((_, place) => `camera-${place}`);
  store.dispatch(actions.camerasWithVoiceShortcutRefreshed({ camerasIdsWithVoiceShortcut }));
  expect(placeOf("camera-31")).toBe(31);
  expect(placeOf("late")).toBe(-1);
  editCamera("added", "late", -1);
  expect(slots()).toEqual(camerasIdsWithVoiceShortcut);
});

it("knows which quick actions have a phrase", () => {
  const has = (actionId: string) => selectors.hasQuickActionVoiceShortcut(store.getState(), { actionId });
  editQuickAction("added", "night");
  editQuickAction("added", "night");
  editQuickAction("cancelled", "morning");
  expect([has("night"), has("morning")]).toEqual([true, false]);
  editQuickAction("deleted", "night");
  expect(has("night")).toBe(false);
});

it("lets no camera wait over a restart, and knows states of older apps", () => {
  expect(settleSiriShortcuts({ cameraIdToGoLiveWhenAvailable: "a" })).toEqual({
    quickActionsIdsWithVoiceShortcut: [],
    camerasIdsWithVoiceShortcut: emptySlots(),
    cameraIdToGoLiveWhenAvailable: null,
  });
});

it.each([
  ["com.corvel.activity7", 7],
  ["com.activity3.corvel.activity012", 12],
  ["com.corvel.activity", null],
  ["com.corvel.activity-1", null],
  ["com.corvel", null],
])("reads from %s the place %s", (activityType, place) => {
  expect(getActivityIdx(activityType)).toBe(place);
});

it("tells the phone of a camera nothing but its id and its name", () => {
  const camera = { id: "hall", name: "Hallway", passphrase: "secret" };
  const shortcut = cameraToNSUAshortcut(camera, 5);
  expect(getActivityIdx(shortcut.activityType)).toBe(5);
  expect(shortcut.userInfo).toEqual({ id: "hall", name: "Hallway" });
  expect(JSON.stringify(shortcut)).not.toContain("secret");
});
