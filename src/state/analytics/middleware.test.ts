import { configureStore, type Reducer, type UnknownAction } from "@reduxjs/toolkit";
import { beforeEach, expect, it } from "vitest";
import { setAnalyticsClient } from "@/log/analytics";
import { requestAlert } from "@/state/alerts/actions";
import { setAccessibilityEnabled } from "@/state/application/actions";
import { phoneReducer } from "@/state/phone-reducer";
import type { RootState } from "@/state/root-reducer";
import { trackAction, trackView } from "./actions";
import { registerTrackers, resetTrackers, trackActions } from "./middleware";
import { trackerTables } from "./trackers";

const text = { id: "x", defaultMessage: "No heating" };
let reports: object[];
beforeEach(() => {
  resetTrackers();
  reports = [];
  setAnalyticsClient((report) => reports.push(report));
});

const openStore = () =>
  configureStore({
    reducer: phoneReducer as unknown as Reducer<RootState>,
    middleware: (defaults) => defaults({ serializableCheck: false }).concat(trackActions),
  });

it.each<[UnknownAction, object[]]>([
  [trackView("login", { a: 1 }), [{ kind: "view", name: "login", data: { a: 1, eventId: "screenView" } }]],
  [trackAction("login", "createAccount", { eventId: "x" }), [{ kind: "action", name: "createAccount" }]],
  [
    requestAlert({ text, type: "ERROR" }),
    [{ name: "errorAlert", data: { error: { message: "No heating" } } }],
  ],
  [requestAlert({ text, type: "ERROR", suppressTracking: true }), []],
  [requestAlert({ text, type: "INFO" }), []],
])("reports %o as %o", (action, expected) => {
  registerTrackers(trackerTables);
  openStore().dispatch(action);
  expect(reports).toMatchObject(expected);
});

it("reports what happened before its trackers had loaded, as things stood then", () => {
  const store = openStore();
  store.dispatch(trackView("login"));
  store.dispatch(setAccessibilityEnabled(true));
  expect(reports).toEqual([]);
  registerTrackers(trackerTables);
  expect(reports).toMatchObject([{ name: "login", data: { screenReader: false } }]);
});
