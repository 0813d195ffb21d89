import { configureStore, type Middleware } from "@reduxjs/toolkit";
import createSagaMiddleware from "redux-saga";
import { beforeEach, expect, it, onTestFinished, vi } from "vitest";
import type { ActionEvent } from "@/api/actions-service";
import * as service from "@/api/actions-service";
import { APIError, UnansweredError } from "@/api/request";
import { withAttributes } from "@/nodes/nodes-adapter";
import { reported, testHome } from "@/nodes/test-home";
import { appState } from "@/phone/app-state";
import { getAlertItems } from "@/state/alerts/selectors";
import { switchHome } from "@/state/homes/actions";
import { receiveNodesSuccess, refreshNodes } from "@/state/hub/actions";
import { openTestHome } from "@/state/nodes/test-store";
import { getProductItems } from "@/state/products/selectors";
import { rootReducer } from "@/state/root-reducer";
import { startWatcherLists } from "@/state/workflow-runner";
import { SimulatedHome } from "../../../simulator/simulated-home";
import { attemptRemoveAction, attemptTriggerQuickAction, getActions } from "./actions";
import { getTemplates, receiveTemplates } from "./editor-actions";
import { getStoredTemplates, getTemplatesETag } from "./editor-selectors";
import { getOrderedActionsList, quickActionStatus } from "./selectors";
import { actionsSagas } from "./workflows";

beforeEach(() => void vi.spyOn(console, "error").mockReturnValue());

const settle = () => new Promise((resolve) => setImmediate(resolve));
const failure = (code: number): [null, Error] => [null, new APIError({ code }, "")];

/** An automation that does this to products of these types. */
const quickAction = (id: string, ...types: string[]) => ({
  id,
  name: id,
  enabled: true,
  events: [
    { id: "", group: "when" as const, type: "quick-action" },
    ...types.map((type) => ({ id: type, group: "then" as const, type })),
  ],
});

function openStore() {
  const refreshes = vi.fn();
  const follow: Middleware = () => (next) => (action) => {
    if (refreshNodes.match(action)) refreshes();
    return next(action);
  };
  const workflows = createSagaMiddleware();
  const store = configureStore({
    reducer: rootReducer,
    middleware: (defaults) =>
      defaults({ serializableCheck: false, immutableCheck: false }).concat(follow, workflows),
  });
  workflows.run(startWatcherLists, [actionsSagas]);
  const homes = { homes: ["home", "other"].map((id) => ({ id, name: id })) };
  const actions = [quickAction("lamp", "activeplug"), quickAction("warm", "heating")];
  store.dispatch(receiveNodesSuccess({ homes, homeId: "home", actions }));
  const run = (actionId: string) =>
    store.dispatch(attemptTriggerQuickAction({ actionId, isWidgetRequest: false }));
  return {
    ...store,
    run,
    statusOf: (actionId: string) => quickActionStatus(store.getState(), { actionId }).displayState,
    refreshes,
  };
}

it.each([
  ["lamp", true],
  ["warm", false],
  ["unknown", true],
])("reads the home again after the quick action %s: %s", async (id, isRead) => {
  vi.spyOn(service, "triggerQuickAction").mockResolvedValue([new Response(), null, new Response()]);
  const { run, statusOf, refreshes } = openStore();
  run(id);
  await settle();
  expect(statusOf(id)).toBe("SUCCESS");
  expect(refreshes).toHaveBeenCalledTimes(isRead ? 1 : 0);
});

it.each([
  [true, 0],
  [false, 1],
])("tells of a failed quick action once: known already %s, alerts %s", async (alertRequested, count) => {
  const error = new APIError({ alertRequested, code: 403 }, "");
  vi.spyOn(service, "triggerQuickAction").mockResolvedValue([null, error]);
  const { run, statusOf, getState } = openStore();
  run("lamp");
  await settle();
  expect(statusOf("lamp")).toBe("ERROR");
  expect(getAlertItems(getState())).toHaveLength(count);
});

it.each([
  ["ON", "SUCCESS", 0],
  ["OFF", "ERROR", 1],
])(
  "asks whether the kettle is %s when the answer to its quick action gets lost",
  async (mode, state, alerts) => {
    vi.useFakeTimers().setTimerTickMode("nextTimerAsync");
    const plugs = new SimulatedHome().graph.all("elm-road").filter(({ id }) => id === "garage-plug");
    const switched = plugs.map((node) =>
      withAttributes(node, reported({ "on_off_device_v1.mode": mode }, 1)),
    );
    const { dispatch, getState, runWorkflow, platform } = await openTestHome([...testHome(), ...switched]);
    void runWorkflow(startWatcherLists, [actionsSagas]);
    const [start, step] = quickAction("kettle", "activeplug").events as [ActionEvent, ActionEvent];
    const events = [start, { ...step, id: "garage-plug", settings: { status: "ON" } }];
    const action = { id: "kettle", name: "Kettle on", enabled: true, events };
    dispatch(receiveNodesSuccess({ homeId: "home", actions: [action] }));
    platform.answer.mockRejectedValue(new TypeError("Failed to fetch"));
    dispatch(attemptTriggerQuickAction({ actionId: "kettle", isWidgetRequest: false }));
    const status = () => quickActionStatus(getState(), { actionId: "kettle" }).displayState;
    await vi.waitFor(() => expect(status()).toBe(state));
    expect(getAlertItems(getState())).toHaveLength(alerts);
    vi.useRealTimers();
  },
);

it.each([
  { does: "heats, too", types: ["heating", "notification"], state: "SUCCESS" },
  { does: "does nothing else", types: ["notification"], state: "ERROR" },
])("counts a quick action that $does as $state while nobody knows of its message", async (row) => {
  vi.useFakeTimers().setTimerTickMode("nextTimerAsync");
  vi.spyOn(service, "triggerQuickAction").mockResolvedValue([null, new UnansweredError()]);
  const { dispatch, run, statusOf } = openStore();
  dispatch(receiveNodesSuccess({ homeId: "home", actions: [quickAction("tell", ...row.types)] }));
  run("tell");
  await vi.waitFor(() => expect(statusOf("tell")).toBe(row.state));
  vi.useRealTimers();
});

it("heats once, also when the page ends before the quick action is answered", async () => {
  const { dispatch, getState, runWorkflow, platform } = await openTestHome();
  void runWorkflow(startWatcherLists, [actionsSagas]);
  const { events, ...action } = quickAction("warm", "heating");
  const heating = getProductItems(getState()).find(({ type }) => type === "heating");
  const settings = { mode: "BOOST", target: 25, duration: 3600 };
  const steps = events.map((event) =>
    event.group === "then" ? { ...event, id: heating?.id ?? "", settings } : event,
  );
  dispatch(receiveNodesSuccess({ homeId: "home", actions: [{ ...action, events: steps }] }));
  let answer = (_: Response) => {};
  platform.answer.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  dispatch(attemptTriggerQuickAction({ actionId: "warm", isWidgetRequest: false }));
  await settle();
  window.dispatchEvent(new Event("pagehide"));
  await settle();
  const writes = [...platform.writeNode.mock.calls];
  expect(writes[0]?.[0]).toBe(heating?.id);
  window.dispatchEvent(new Event("pageshow"));
  answer(Response.json({}));
  await settle();
  expect(platform.writeNode.mock.calls).toEqual(writes);
});

it("tells whoever has asked for a quick action outside of the app how it has ended, and not before", async () => {
  appState.set("background");
  onTestFinished(() => appState.set("active"));
  let answer = (_: [null, Error]) => {};
  vi.spyOn(service, "triggerQuickAction").mockReturnValue(new Promise((resolve) => (answer = resolve)));
  const { dispatch, statusOf } = openStore();
  dispatch(attemptTriggerQuickAction({ actionId: "lamp", isWidgetRequest: true }));
  await settle();
  expect(statusOf("lamp")).toBe("TRIGGERED");
  answer(failure(403));
  await settle();
  expect(statusOf("lamp")).toBe("ERROR");
});

it("ends a quick action in its own home, whichever home shows by then", async () => {
  let answer = (_: [null, Error]) => {};
  vi.spyOn(service, "triggerQuickAction").mockReturnValue(new Promise((resolve) => (answer = resolve)));
  const { dispatch, run, statusOf } = openStore();
  run("lamp");
  dispatch(switchHome({ homeId: "other" }));
  answer(failure(403));
  await settle();
  dispatch(switchHome({ homeId: "home" }));
  expect(statusOf("lamp")).toBe("ERROR");
});

it.each([
  [404, 0],
  [500, 2],
])("after the answer %s to a request for the automations there are %s", async (code, count) => {
  vi.spyOn(service, "getActions").mockResolvedValue(failure(code));
  const { dispatch, getState } = openStore();
  dispatch(getActions());
  await settle();
  expect(getOrderedActionsList(getState())).toHaveLength(count);
});

const template = { id: "door", version: 1, meta: { tags: [] }, events: [] };
type Read = Awaited<ReturnType<typeof service.getTemplates>>;

it.each<[string, Read, string[], string | undefined]>([
  [
    "new ones",
    [[{ ...template, id: "sun" }], null, new Response("", { headers: { ETag: "2" } })],
    ["sun"],
    "2",
  ],
  ["still the same", failure(304), ["door"], "1"],
  ["none", failure(404), [], undefined],
  ["nothing", failure(500), ["door"], "1"],
])("asks for templates by the tag of those it has, and gets %s", async (_, answer, ids, etag) => {
  const read = vi.spyOn(service, "getTemplates").mockResolvedValue(answer);
  const { dispatch, getState } = openStore();
  dispatch(receiveTemplates({ templates: [template], etag: "1" }));
  dispatch(getTemplates());
  await settle();
  expect(read.mock.lastCall?.[1]).toBe("1");
  expect(getStoredTemplates(getState())?.map(({ id }) => id)).toEqual(ids);
  expect(getTemplatesETag(getState())).toBe(etag);
});

it.each([
  [404, 0, ["warm"]],
  [403, 1, ["lamp", "warm"]],
])(
  "after a removal that was answered %s there are %s alerts and the automations %s",
  async (code, alerts, ids) => {
    vi.spyOn(service, "removeAction").mockResolvedValue(failure(code));
    const { dispatch, getState } = openStore();
    dispatch(attemptRemoveAction("lamp"));
    await settle();
    expect(getAlertItems(getState())).toHaveLength(alerts);
    expect(getOrderedActionsList(getState()).map(({ id }) => id)).toEqual(ids);
  },
);
