import { createAction } from "@reduxjs/toolkit";
import { call, put } from "typed-redux-saga";
import { afterEach, beforeEach, expect, it, onTestFinished, vi } from "vitest";
import { stackHost } from "@/navigation/stack-host";
import { appState } from "@/phone/app-state";
import { setIsOnline } from "@/state/network/actions";
import { createTestStore } from "@/state/nodes/test-store";
import { closePinLockModal, openPinLockModal } from "@/state/pin/actions";
import { startWatcherLists, watchEvery } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import { formatMessage } from "@/texts/format-message";
import {
  type AlertRequest,
  consumeToast,
  dismissAlert,
  dismissAllAlerts,
  requestAlert,
  requestToast,
} from "./actions";
import { keepWish, nameThingsBy } from "./attempts";
import { EMERGENCY_ALERT_ID } from "./ids";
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
  [
    "two with the same text about two people",
    ["Adam", "Rosa", "Adam"].map((name) => ({ text: { ...text("{name} has gone"), values: { name } } })),
    ["{name} has gone_Adam", "{name} has gone_Rosa"],
    [],
  ],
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

it("goes on telling that the alarm goes off when all else is cleared away", () => {
  const store = createTestStore();
  store.dispatch(requestAlert({ text: text("not saved") }));
  store.dispatch(requestAlert({ id: EMERGENCY_ALERT_ID, text: text("alarm") }));
  store.dispatch(dismissAllAlerts());
  expect(getAlertItems(store.getState()).map(({ contentId }) => contentId)).toEqual(["alarm"]);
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

it("lets an alert's time pass also while the phone is away and its timers stand still", async () => {
  onTestFinished(() => appState.set("active"));
  const store = createTestStore();
  void store.runWorkflow(startWatcherLists, [alertsSagas]);
  store.dispatch(requestAlert({ text: text("a") }));
  appState.set("background");
  vi.setSystemTime(Date.now() + 60_000);
  expect(getAlertItems(store.getState())).toHaveLength(1);
  appState.set("active");
  expect(getAlertItems(store.getState())).toEqual([]);
});

it("begins the time of an alert once the user is let in", async () => {
  const store = createTestStore();
  void store.runWorkflow(startWatcherLists, [alertsSagas]);
  const isThere = () => getAlertItems(store.getState()).length > 0;
  store.dispatch(openPinLockModal());
  store.dispatch(requestAlert({ text: text("a") }));
  await vi.advanceTimersByTimeAsync(60_000);
  store.dispatch(closePinLockModal());
  await vi.advanceTimersByTimeAsync(5000);
  expect(isThere()).toBe(true);
  await vi.advanceTimersByTimeAsync(2000);
  expect(isThere()).toBe(false);
});

it("gives an alert its whole time again when it is told again", async () => {
  const store = createTestStore();
  void store.runWorkflow(startWatcherLists, [alertsSagas]);
  for (const pause of [4000, 4000]) {
    store.dispatch(requestAlert({ text: text("a") }));
    await vi.advanceTimersByTimeAsync(pause);
  }
  expect(getAlertItems(store.getState())).toHaveLength(1);
  await vi.advanceTimersByTimeAsync(3000);
  expect(getAlertItems(store.getState())).toEqual([]);
});

const save = createAction<{ deviceId: string; value: string }>("test/SAVE");
const press = createAction<{ id: string; value: string }>("test/PRESS");

/** A store whose workflow is refused once for each value but "good". */
function openRefusing() {
  const store = createTestStore();
  const answers = new Map<string, () => void>();
  function* saveSaga({ payload }: ReturnType<typeof save>) {
    yield* call(() => new Promise<void>((resolve) => answers.set(payload.value, resolve)));
    const isGood = payload.value === "good";
    yield* put(requestAlert({ text: text(isGood ? "done" : "failed"), type: isGood ? "SUCCESS" : "ERROR" }));
    yield* put(requestToast({ id: "toast", message: payload.value, isHappy: isGood }));
  }
  const pressed = watchEvery(press, function* ({ payload: { id, value } }) {
    yield* put(save({ deviceId: id, value }));
  });
  void store.runWorkflow(startWatcherLists, [[watchEvery(save, saveSaga), pressed]]);
  return {
    dispatch: store.dispatch,
    ask: (deviceId: string, value: string) => void store.dispatch(save({ deviceId, value })),
    press: (id: string, value: string) => void store.dispatch(press({ id, value })),
    answer: (value: string) => vi.waitFor(() => answers.get(value)?.()),
    told: () => [
      ...getAlertItems(store.getState()).map(({ title, text: words }) => formatMessage(title ?? words)),
      ...getToasts(store.getState()).map(({ message }) => message),
    ],
  };
}

it("ends what was told of an attempt with the next one at the same", async () => {
  const { ask, answer, told } = openRefusing();
  ask("lamp", "bad");
  await answer("bad");
  await vi.waitFor(() => expect(told()).toEqual(["failed", "bad"]));
  ask("heater", "good");
  expect(told()).toEqual(["failed", "bad"]);
  ask("lamp", "good");
  expect(told()).toEqual([]);
});

it("names what has failed for those who have left the page of the attempt", async () => {
  const { ask, answer, told } = openRefusing();
  nameThingsBy((_, id) => `The ${id}`);
  ask("lamp", "bad");
  await stackHost.commands.setRoot({ id: "another page" });
  ask("heater", "worse");
  await answer("bad");
  await answer("worse");
  await vi.waitFor(() => expect(told()).toEqual(["The lamp", "failed", "The lamp: bad", "worse"]));
});

it("remembers the page of an attempt whose workflow had still to be loaded", async () => {
  const { dispatch, answer, told } = openRefusing();
  nameThingsBy((_, id) => `The ${id}`);
  const kept = keepWish(save({ deviceId: "lamp", value: "bad" }));
  await stackHost.commands.setRoot({ id: "the next page" });
  dispatch(kept);
  await answer("bad");
  await vi.waitFor(() => expect(told()).toEqual(["The lamp", "The lamp: bad"]));
});

it("takes what a workflow has another one do for a part of the same attempt", async () => {
  const { press: ask, answer, told } = openRefusing();
  nameThingsBy((_, id) => `The ${id}`);
  ask("lamp", "bad");
  await answer("bad");
  await vi.waitFor(() => expect(told()).toEqual(["failed", "bad"]));
  ask("lamp", "worse");
  expect(told()).toEqual([]);
  await stackHost.commands.setRoot({ id: "one more page" });
  await answer("worse");
  await vi.waitFor(() => expect(told()).toEqual(["The lamp", "The lamp: worse"]));
});

it("takes back that there is no network once there is one", () => {
  const store = createTestStore();
  void store.runWorkflow(startWatcherLists, [alertsSagas]);
  for (const alert of [generic.NETWORK_ERROR, text("a")]) store.dispatch(requestAlert({ text: alert }));
  store.dispatch(setIsOnline(true));
  expect(getAlertItems(store.getState()).map(({ contentId }) => contentId)).toEqual(["a"]);
});
