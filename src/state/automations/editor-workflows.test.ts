import { configureStore } from "@reduxjs/toolkit";
import createSagaMiddleware from "redux-saga";
import { fork } from "typed-redux-saga";
import { beforeEach, expect, it, onTestFinished, vi } from "vitest";
import * as service from "@/api/actions-service";
import * as deviceService from "@/api/device-service";
import { APIError } from "@/api/request";
import { withAttributes } from "@/nodes/nodes-adapter";
import { reported, testHome } from "@/nodes/test-home";
import type { DeviceItem } from "@/nodes/types";
import { getAlertItems } from "@/state/alerts/selectors";
import { switchHome } from "@/state/homes/actions";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { creationSagas } from "@/state/nodes/creation-workflows";
import { tell } from "@/state/nodes/test-items";
import { openTestHome } from "@/state/nodes/test-store";
import { rootReducer } from "@/state/root-reducer";
import { keepRunning, startWatcherLists } from "@/state/workflow-runner";
import { PersistenceManager } from "@/storage/persistence-manager";
import { editSagas } from "./edit-workflows";
import * as actions from "./editor-actions";
import { currentSavingState, getActionForm } from "./editor-selectors";
import { actionEditorSagas } from "./editor-workflows";
import { initialiseFormFromAction, initialiseFormFromTemplate } from "./forms";
import newActionHomeSagas from "./home-watcher";
import { creations } from "./kept-creation";
import { getAction, getIsActionEnabled } from "./selectors";

const settle = () => new Promise((resolve) => setImmediate(resolve));
const ok: [Response, null, Response] = [new Response(), null, new Response()];
const refusal: [null, Error] = [null, new APIError({ code: 403 }, "")];

const week = { monday: [{ start: 60, value: { state: "ARM" } }] };
const stored: service.Action = {
  id: "hall",
  name: "Hall",
  enabled: true,
  template: "door.1",
  events: [
    { id: "door", group: "when", type: "contactsensor", settings: { event: "OPEN" } },
    { id: "", group: "while", type: "schedule", settings: { schedule: week } },
    { id: "fan", group: "then", type: "fan", settings: { speed: 2 } },
  ],
};

/** What the platform holds. */
let held = [stored];
const accept = (body: Partial<service.Action>) => {
  held = held.map((action) => ({ ...action, ...body }));
  return ok;
};

const spyOnPlatform = () => ({
  read: vi.spyOn(service, "getActions").mockImplementation(async () => [held, null, new Response()]),
  edit: vi.spyOn(service, "editAction").mockImplementation(async (body) => accept(body)),
  create: vi
    .spyOn(service, "createCorvelAction")
    .mockResolvedValue([{ poll: "reference" }, null, new Response()]),
  poll: vi
    .spyOn(deviceService, "getNodeCreationStatus")
    .mockResolvedValue([{ nodes: [{ id: "new" }] }, null, new Response()] as never),
});
let { read, edit, create, poll } = spyOnPlatform();
beforeEach(() => {
  vi.spyOn(console, "error").mockReturnValue();
  held = [stored];
  ({ read, edit, create, poll } = spyOnPlatform());
});

function openHome({ online = true } = {}) {
  const workflows = createSagaMiddleware();
  const store = configureStore({
    reducer: rootReducer,
    middleware: (defaults) => defaults({ serializableCheck: false, immutableCheck: false }).concat(workflows),
  });
  // What the home may still make is looked for after 20 seconds. By then, other tests would hear of that.
  const session = workflows.run(function* () {
    const watchers = [actionEditorSagas, editSagas, creationSagas, newActionHomeSagas].flat();
    for (const watcher of watchers) yield* fork(keepRunning, watcher);
  });
  onTestFinished(() => session.cancel());
  const { dispatch, getState } = store;
  const homes = { homes: ["home", "other"].map((id) => ({ id, name: id })) };
  const userData = { user: { id: "olivia" } };
  dispatch(receiveNodesSuccess({ homes, homeId: "home", actions: [stored], userData }));
  const hub: DeviceItem = { id: "hub", type: "hub", sortOrder: 0, props: { online }, state: {} };
  tell(store, { devices: [hub] });
  const templates = [
    {
      id: "night",
      version: 2,
      meta: { tags: [], "en-GB": { name: "Night", description: "" } },
      events: [
        { group: "when" as const, type: "quick-action", required: true },
        { group: "while" as const, type: "schedule", default: true },
      ],
    },
  ];
  dispatch(actions.receiveTemplates({ templates }));
  return {
    ...store,
    openStored: () => {
      const form = initialiseFormFromAction(getState(), { actionId: "hall" });
      if (form) dispatch(actions.loadForm(form));
    },
    openNew: () => {
      const form = initialiseFormFromTemplate(getState(), { templateId: "night" });
      if (form) dispatch(actions.loadForm(form));
    },
    toggle: () => dispatch(actions.toggleActionEnabled({ id: "hall" })),
    isOn: () => getIsActionEnabled(getState(), { actionId: "hall" }),
    alerts: () => getAlertItems(getState()).length,
    saving: () => currentSavingState(getState()),
  };
}

it("saves a stored automation under another name, and changes nothing else", async () => {
  const { dispatch, getState, openStored, saving } = openHome();
  openStored();
  dispatch(actions.saveActionName({ name: "Hallway" }));
  expect(saving()).toBe("SAVING");
  await settle();
  const { id, enabled, events } = stored;
  const body = { id, enabled, events, name: "Hallway", entitlements: [], templateId: "door" };
  expect(edit.mock.calls).toEqual([[body, "hall", "home"]]);
  expect(saving()).toBe("SAVED");
  // The next edit needs its template.
  expect(getAction(getState(), { actionId: "hall" })).toEqual({ ...stored, name: "Hallway" });
});

it("gives a new automation its chosen week, or else one in which it is always active", async () => {
  const { dispatch, getState, openNew } = openHome();
  const weekOfLast = () => create.mock.lastCall?.[0].events[1]?.settings?.schedule;
  openNew();
  dispatch(actions.saveActionName({ name: "Night" }));
  await settle();
  expect(create.mock.lastCall?.[0]).toMatchObject({ template: "night.2", name: "Night", enabled: true });
  expect(weekOfLast()).toMatchObject({ sunday: [{ start: 0, value: { state: "ARM" } }] });
  openNew();
  const change = { group: "while", attributeIndex: 0, attributeProperty: "settings" } as const;
  dispatch(actions.setActionAttribute({ ...change, newValue: { schedule: week } }));
  expect(getState().actionEditor.isFormEdited).toBe(true);
  dispatch(actions.saveActionName({ name: "Night" }));
  await settle();
  expect(weekOfLast()).toEqual(week);
});

it("makes one automation of two presses, and none without a name", async () => {
  const { dispatch, openNew, saving } = openHome();
  openNew();
  dispatch(actions.saveActionName({ name: "" }));
  expect(saving()).toBe("IDLE");
  dispatch(actions.saveActionName({ name: "Night" }));
  dispatch(actions.saveActionName({ name: "Night" }));
  await settle();
  expect([saving(), create.mock.calls.length]).toEqual(["SAVED", 1]);
});

it.each([
  ["is refused", () => create.mockResolvedValue(refusal)],
  [
    "isn't made after all",
    () => poll.mockResolvedValue([{ nodes: [{ creationRequest: { status: "FAILED" } }] }, null] as never),
  ],
])("tells once of a new automation that %s, and keeps its form", async (_, prepare) => {
  prepare();
  const { dispatch, getState, openNew, saving, alerts } = openHome();
  openNew();
  dispatch(actions.saveActionName({ name: "Night" }));
  await vi.waitFor(() => expect([saving(), alerts()]).toEqual(["FAILED", 1]));
  expect(getActionForm(getState())).toBeDefined();
});

it("adds a late automation to the home for which it was made", async () => {
  let answer = (_: unknown) => {};
  poll.mockReturnValue(new Promise((resolve) => (answer = resolve)) as never);
  const { dispatch, openNew, getState } = openHome();
  openNew();
  dispatch(actions.saveActionName({ name: "Night" }));
  await settle();
  dispatch(switchHome({ homeId: "other" }));
  expect(getActionForm(getState())).toBeUndefined();
  answer([{ nodes: [{ id: "new" }] }, null]);
  await settle();
  const idsIn = (homeId: string) => getState().homes.state[homeId]?.actions.items?.map(({ id }) => id);
  expect([idsIn("home"), idsIn("other")]).toEqual([["hall", "new"], undefined]);
});

it("doesn't take a switch for the save of the open form", async () => {
  create.mockReturnValue(new Promise(() => {}));
  const { dispatch, openNew, toggle, saving, isOn } = openHome();
  toggle();
  openNew();
  dispatch(actions.saveActionName({ name: "Night" }));
  await settle();
  expect([saving(), isOn()]).toEqual(["SAVING", false]);
});

it.each([
  ["as it is after a refusal", true, () => edit.mockResolvedValue(refusal), 1, true, 1],
  ["as it is when the home can't be read", true, () => read.mockResolvedValue(refusal), 0, true, 1],
  ["as it is without the hub", false, () => {}, 0, true, 0],
  ["off", true, () => {}, 1, false, 0],
])("leaves a switch %s", async (_, online, prepare, requests, expected, alerts) => {
  prepare();
  const home = openHome({ online });
  home.toggle();
  await vi.waitFor(() => expect(home.getState().homes.state.home?.actions.switched).toEqual({}));
  expect([edit.mock.calls.length, home.isOn(), home.alerts()]).toEqual([requests, expected, alerts]);
});

it("sends no switch to a hub that has gone since the home was read", async () => {
  const { dispatch, platform, runWorkflow, getState } = await openTestHome();
  void runWorkflow(startWatcherLists, [editSagas]);
  dispatch(receiveNodesSuccess({ homeId: "home", actions: [stored] }));
  const absent = reported({ "physical_device_v1.presence": "ABSENT" }, 2000);
  const nodes = testHome().map((node) => withAttributes(node, absent));
  platform.readNodes.mockImplementation(async () => Response.json({ nodes }));
  dispatch(actions.toggleActionEnabled({ id: "hall" }));
  const isOn = () => getIsActionEnabled(getState(), { actionId: "hall" });
  expect(isOn()).toBe(false);
  await vi.waitFor(() => expect(isOn()).toBe(true));
  expect(edit).not.toHaveBeenCalled();
});

it("sends a switch also when the user goes to another home before the hub has answered", async () => {
  const { dispatch, goTo, platform, runWorkflow } = await openTestHome();
  void runWorkflow(startWatcherLists, [editSagas]);
  dispatch(receiveNodesSuccess({ homeId: "home", actions: [stored] }));
  platform.readNodes.mockImplementation(async (wanted) =>
    wanted === "other" ? new Promise(() => {}) : Response.json({ nodes: testHome() }),
  );
  dispatch(actions.toggleActionEnabled({ id: "hall" }));
  goTo("other");
  await vi.waitFor(() =>
    expect(edit).toHaveBeenCalledWith(expect.objectContaining({ enabled: false }), "hall", "home"),
  );
});

it("sends a switch that waits for the home when the page goes", async () => {
  const { toggle } = openHome();
  let answer = (_: [service.Action[], null]) => {};
  read.mockReturnValue(new Promise((resolve) => (answer = resolve)));
  toggle();
  await settle();
  expect(edit).not.toHaveBeenCalled();
  window.dispatchEvent(new Event("pagehide"));
  const { id, name, events } = stored;
  expect(edit.mock.lastCall).toEqual([
    expect.objectContaining({ id, name, events, enabled: false }),
    id,
    "home",
  ]);
  answer([held, null]);
  await settle();
});

it("switches an automation as others have left it", async () => {
  const { getState, toggle } = openHome();
  const changed = { name: "Hallway", events: stored.events.slice(0, 1) };
  accept(changed);
  toggle();
  await settle();
  expect(edit.mock.lastCall?.[0]).toMatchObject({ ...changed, enabled: false });
  expect(getAction(getState(), { actionId: "hall" })).toMatchObject({ ...changed, enabled: false });
});

it("edits an automation, and keeps what others have changed of it meanwhile", async () => {
  const { dispatch, openStored, getState } = openHome();
  const [door, schedule, fan] = stored.events as [
    service.ActionEvent,
    service.ActionEvent,
    service.ActionEvent,
  ];
  const slow = { ...fan, settings: { speed: 1 } };
  const lamp: service.ActionEvent = { id: "lamp", group: "when", type: "light" };
  openStored();
  accept({ name: "Hallway", enabled: false, events: [door, schedule, slow, lamp] });
  const [condition] = getActionForm(getState())?.while ?? [];
  dispatch(actions.removeActionAttribute({ guid: condition?.guid ?? "" }));
  dispatch(actions.saveActionName({ name: "Hall" }));
  await settle();
  expect(held).toMatchObject([{ name: "Hallway", enabled: false, events: [door, lamp, slow] }]);
});

it("ends where the user has left the switch, and with what was saved meanwhile", async () => {
  const answers: (() => void)[] = [];
  edit.mockImplementation((body) => new Promise((resolve) => answers.push(() => resolve(accept(body)))));
  const { dispatch, getState, openStored, toggle, isOn } = openHome();
  toggle();
  await settle();
  openStored();
  dispatch(actions.saveActionName({ name: "Hallway" }));
  toggle();
  expect(isOn()).toBe(true);
  for (let turn = 0; turn < 3; turn += 1) {
    answers[turn]?.();
    await settle();
  }
  const sent = edit.mock.calls.map(([{ name, enabled }]) => [name, enabled]);
  expect(sent).toEqual([
    ["Hall", false],
    ["Hallway", true],
  ]);
  expect(getAction(getState(), { actionId: "hall" })).toMatchObject({ name: "Hallway", enabled: true });
});

const made = [stored, { ...stored, id: "new", name: "Night" }];

it.each([
  { end: "says nothing", now: "is there", held: made, told: 0 },
  // Somebody else may have removed it.
  { end: "tells, and makes none,", now: "isn't there", held: [stored], told: 1 },
  { end: "says nothing, and looks again,", now: "may not be asked for", held: made, code: 403, told: 0 },
])("$end after a restart if a new automation was cut off, and $now", async (row) => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  PersistenceManager.clearAllStorage();
  create.mockReturnValueOnce(new Promise(() => {}));
  const first = openHome();
  first.openNew();
  first.dispatch(actions.saveActionName({ name: "Night" }));
  await vi.waitUntil(() => create.mock.lastCall);

  held = row.held;
  if (row.code) {
    const refused = read.getMockImplementation();
    read.mockResolvedValue([null, new APIError({ code: row.code }, "")]);
    const last = openHome();
    await vi.advanceTimersByTimeAsync(60_000);
    expect([last.alerts(), creations.list("olivia")]).toEqual([0, [expect.anything()]]);
    if (refused) read.mockImplementation(refused);
  }
  // A service in trouble, or with too much to do, is asked again.
  for (const code of [503, 429]) read.mockResolvedValueOnce([null, new APIError({ code }, "")]);
  const next = openHome();
  await vi.waitFor(async () => {
    await vi.advanceTimersByTimeAsync(5000);
    // What is told stays kept until the user has closed that.
    expect([next.alerts(), creations.list("olivia").length]).toEqual([row.told, row.told]);
  });
  expect(create).toHaveBeenCalledOnce();
});
