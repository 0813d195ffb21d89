import { afterEach, beforeEach, expect, it, onTestFinished, vi } from "vitest";
import { appState } from "@/phone/app-state";
import { setIsOnline } from "@/state/network/actions";
import { createTestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import { type AlertRequest, consumeToast, dismissAlert, requestAlert, requestToast } from "./actions";
import { getAlertItems, getToasts } from "./selectors";
import { alertsSagas } from "./workflows";

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const text = (id: string) => ({ id, defaultMessage: id });

it.each<[string, AlertRequest[], string[], string[]]>([
  ["an alert until its time is over", [{ text: text("a") }], ["a"], []],
  [
    "one of two with the same text, whatever their types",
    [{ text: text("a") }, { text: text("a"), type: "ERROR" }, { text: text("b") }],
    ["a", "b"],
    [],
  ],
  ["one of two without a text", [{ type: "ERROR" }, {}], ["UNKNOWN_ALERT_ID"], []],
  ["a persistent alert", [{ id: "OUTAGE", text: text("a"), isPersistent: true }], ["a"], ["a"]],
  ["an alert with a longer time of its own", [{ text: text("a"), expiryMs: 60_000 }], ["a"], ["a"]],
])("keeps %s", async (_, requests, atOnce, later) => {
  const store = createTestStore();
  void store.runWorkflow(startWatcherLists, [alertsSagas]);
  const queued = () => getAlertItems(store.getState()).map(({ contentId }) => contentId);
  for (const request of requests) store.dispatch(requestAlert(request));
  expect(queued()).toEqual(atOnce);
  await vi.advanceTimersByTimeAsync(30_000);
  expect(queued()).toEqual(later);
  store.dispatch(dismissAlert("OUTAGE"));
  await vi.advanceTimersByTimeAsync(30_000);
  expect(queued()).toEqual([]);
});

it("shows two equal toasts one after the other", () => {
  const store = createTestStore();
  for (const message of ["first", "second"])
    store.dispatch(requestToast({ id: "a", message, isHappy: true }));
  store.dispatch(consumeToast({ id: "other" }));
  expect(getToasts(store.getState()).map(({ message }) => message)).toEqual(["first", "second"]);
  store.dispatch(consumeToast({ id: "a" }));
  expect(getToasts(store.getState()).map(({ message }) => message)).toEqual(["second"]);
});

it("lets an alert's time pass only while the user has the app in front", async () => {
  onTestFinished(() => appState.set("active"));
  const store = createTestStore();
  void store.runWorkflow(startWatcherLists, [alertsSagas]);
  appState.set("background");
  store.dispatch(requestAlert({ text: text("a") }));
  await vi.advanceTimersByTimeAsync(60_000);
  expect(getAlertItems(store.getState())).toHaveLength(1);
  appState.set("active");
  await vi.advanceTimersByTimeAsync(30_000);
  expect(getAlertItems(store.getState())).toEqual([]);
});

it("takes back that there is no network once there is one", () => {
  const store = createTestStore();
  void store.runWorkflow(startWatcherLists, [alertsSagas]);
  for (const alert of [generic.NETWORK_ERROR, text("a")]) store.dispatch(requestAlert({ text: alert }));
  store.dispatch(setIsOnline(true));
  expect(getAlertItems(store.getState()).map(({ contentId }) => contentId)).toEqual(["a"]);
});
