import { configureStore } from "@reduxjs/toolkit";
import createSagaMiddleware from "redux-saga";
import { expect, test } from "vitest";
import { receiveAppSettings } from "@/state/app-settings/actions";
import { rootReducer } from "@/state/root-reducer";
import { startWatcherLists } from "@/state/workflow-runner";
import * as actions from "./actions";
import { guideIds, targets } from "./guides";
import {
  getCurrentTooltip,
  getHasSeenGuideWithId,
  getIsCurrentFirstTooltip,
  getIsCurrentLastTooltip,
  getSeenGuides,
} from "./selectors";
import { guideSagas } from "./workflows";

const { nextTip, prevTip, startGuide, startGuideIfNotSeen, closeGuide } = actions;
const { security, heatPumpDayChart } = guideIds;

function createStore(settings?: Record<string, unknown>) {
  const workflows = createSagaMiddleware();
  const store = configureStore({
    reducer: rootReducer,
    middleware: (defaults) => defaults({ serializableCheck: false, immutableCheck: false }).concat(workflows),
  });
  workflows.run(startWatcherLists, [guideSagas]);
  if (settings) store.dispatch(receiveAppSettings(settings));
  return store;
}

test("leads from tip to tip, and back no further than to the first", () => {
  const store = createStore();
  const seen: unknown[] = [];
  for (const action of [startGuide({ id: security }), prevTip(), nextTip(), nextTip(), prevTip()]) {
    store.dispatch(action);
    seen.push(getCurrentTooltip(store.getState()));
  }
  const [first, second, third] = [targets.modeChange, targets.devicesTab, targets.timelineTab];
  expect(seen).toEqual([first, first, second, third, second]);
  store.dispatch(closeGuide({ id: security }));
  expect(store.getState().guide).toEqual({});
});

test("a tour of one tip is at its first and its last", () => {
  const store = createStore();
  store.dispatch(startGuide({ id: heatPumpDayChart }));
  expect([getIsCurrentFirstTooltip, getIsCurrentLastTooltip].map((is) => is(store.getState()))).toEqual([
    true,
    true,
  ]);
});

test.each<[string, Record<string, unknown> | undefined, boolean]>([
  ["before the settings have loaded", undefined, true],
  ["without a list", {}, true],
  ["with an empty list", { seen_guides: [] }, false],
  ["after another tour of the group", { seen_guides: [heatPumpDayChart] }, true],
])("%s a tour counts as seen: %s", (_, settings, hasSeen) => {
  const store = createStore(settings);
  expect(getHasSeenGuideWithId(store.getState(), { id: security })).toBe(hasSeen);
  store.dispatch(startGuideIfNotSeen({ id: security }));
  expect(store.getState().guide.id).toBe(hasSeen ? undefined : security);
});

test("who asks for a tour gets it again, even before the settings have loaded, and it is listed once", () => {
  const store = createStore();
  store.dispatch(startGuideIfNotSeen({ id: security, force: true }));
  expect(store.getState().guide.id).toBe(security);
  store.dispatch(receiveAppSettings({ seen_guides: [security] }));
  store.dispatch(startGuide({ id: heatPumpDayChart }));
  expect(getSeenGuides(store.getState())).toEqual([security, heatPumpDayChart]);
});

test("tours that start before the settings have loaded are added to the account's own list", () => {
  const store = createStore();
  store.dispatch(startGuide({ id: security }));
  store.dispatch(startGuide({ id: heatPumpDayChart }));
  store.dispatch(receiveAppSettings({ seen_guides: ["other"] }));
  expect(getSeenGuides(store.getState())).toEqual(["other", security, heatPumpDayChart]);
});
