import { configureStore, createAction } from "@reduxjs/toolkit";
import createSagaMiddleware, { type Saga, type Task } from "redux-saga";
import { fork } from "typed-redux-saga";
import { afterEach, beforeEach, expect, it, onTestFinished, vi } from "vitest";
import { getAlertItems } from "./alerts/selectors";
import {
  injectAsyncSagas,
  orElse,
  runFeatureWorkflows,
  serveOnDemand,
  type WorkflowsOnDemand,
} from "./feature-workflows";
import { receiveNodesData, receiveNodesSuccess } from "./hub/actions";
import { rootReducer } from "./root-reducer";
import { createWorkflowChannel } from "./workflow-channel";
import { watchEvery } from "./workflow-runner";

// A feature's workflows stay for good, so each test has actions of its own.
let tests = 0;
let act: ReturnType<typeof createAct>;
let other: ReturnType<typeof createAct>;
const createAct = (name: string) => createAction<string>(`test${tests}/${name}`);
const newKey = () => `feature${tests}`;

const seen: string[] = [];

/** Notes what it hears, under a name. */
const listener = (name: string, action = act) =>
  // biome-ignore lint/correctness/useYield: has nothing to wait for
  watchEvery(action, function* ({ payload }) {
    seen.push(`${name} ${payload}`);
  });

const sessions: Task[] = [];

beforeEach(() => {
  tests += 1;
  act = createAct("ACT");
  other = createAct("OTHER");
  vi.useFakeTimers();
});
afterEach(() => {
  for (const session of sessions.splice(0)) session.cancel();
  seen.length = 0;
  vi.useRealTimers();
});

function openStore(features: readonly WorkflowsOnDemand[] = []) {
  const workflows = createSagaMiddleware({ channel: createWorkflowChannel() });
  const store = configureStore({
    reducer: rootReducer,
    middleware: (defaults) => defaults({ serializableCheck: false, immutableCheck: false }).concat(workflows),
  });
  const startSession = () => {
    const session = workflows.run(function* () {
      yield* fork(listener("all"));
      yield* fork(runFeatureWorkflows);
      yield* fork(serveOnDemand(features));
    } as Saga);
    sessions.push(session);
    return session;
  };
  return { ...store, startSession };
}

it("starts a feature's list once, hears its first action, and serves each session", () => {
  const { dispatch, startSession } = openStore();
  const lists = { [newKey()]: [listener("feature")] };
  const first = startSession();
  injectAsyncSagas(lists);
  dispatch(act("1"));
  injectAsyncSagas(lists);
  dispatch(act("2"));
  first.cancel();
  dispatch(act("nobody"));
  startSession();
  dispatch(act("3"));
  expect(seen.filter((text) => text.startsWith("feature"))).toEqual(["feature 1", "feature 2", "feature 3"]);
});

it("runs a list once that comes under two keys", () => {
  const { dispatch, startSession } = openStore();
  const list = [listener("feature")];
  injectAsyncSagas({ [newKey()]: list });
  startSession();
  injectAsyncSagas({ [`${newKey()} again`]: list });
  dispatch(act("1"));
  expect(seen).toEqual(["all 1", "feature 1"]);
});

it("gives early actions to all workflows once, in order, as soon as the feature's code is there", async () => {
  let arrive = (_: readonly ReturnType<typeof listener>[]) => {};
  const load = vi.fn(
    () => new Promise<readonly ReturnType<typeof listener>[]>((resolve) => (arrive = resolve)),
  );
  const { dispatch, startSession } = openStore([{ key: newKey(), answers: [act, other], load }]);
  dispatch(act("before any session"));
  expect(load).not.toHaveBeenCalled();
  startSession();
  dispatch(act("1"));
  dispatch(other("2"));
  dispatch(act("3"));
  expect(seen).toEqual([]);
  arrive([listener("late"), listener("late", other)]);
  await vi.advanceTimersByTimeAsync(0);
  expect(seen).toEqual(["all 1", "late 1", "late 2", "all 3", "late 3"]);
  dispatch(act("4"));
  expect(seen.slice(5)).toEqual(["all 4", "late 4"]);
  expect(load).toHaveBeenCalledTimes(1);
});

it("does at once what is asked for once the home shows, which comes first on a slow line, also after a gap in the network", async () => {
  onTestFinished(() => void vi.unstubAllGlobals());
  vi.stubGlobal("fetch", async () => new Response());
  const load = vi.fn(async () => [listener("late")]).mockRejectedValueOnce(new Error("no network"));
  const { dispatch, startSession } = openStore([{ key: newKey(), answers: [act], load }]);
  startSession();
  await vi.advanceTimersByTimeAsync(1000);
  expect(load).not.toHaveBeenCalled();
  dispatch(receiveNodesSuccess({ homes: { homes: [{ id: "home", name: "Elm Road" }] } }));
  dispatch(receiveNodesData({ products: [], devices: [], homeId: "home" }));
  await vi.advanceTimersByTimeAsync(1000);
  dispatch(act("1"));
  expect(seen).toEqual(["all 1", "late 1"]);
});

it("tells the user when the code can't be had, and loads it with the next action", async () => {
  const load = vi.fn(async () => [listener("late")]);
  for (let attempt = 0; attempt < 3; attempt += 1) load.mockRejectedValueOnce(new Error("no network"));
  const { dispatch, getState, startSession } = openStore([{ key: newKey(), answers: [act], load }]);
  startSession();
  dispatch(act("1"));
  await vi.advanceTimersByTimeAsync(5000);
  expect(seen).toEqual(["all 1"]);
  expect(getAlertItems(getState())).toHaveLength(1);
  dispatch(act("2"));
  await vi.advanceTimersByTimeAsync(0);
  expect(seen).toEqual(["all 1", "all 2", "late 2"]);
});

it("does nothing for which the code comes only once the phone has slept, and tells that", async () => {
  const arrive: (() => void)[] = [];
  const load = () =>
    new Promise<[ReturnType<typeof listener>]>((resolve) => arrive.push(() => resolve([listener("late")])));
  const { dispatch, getState, startSession } = openStore([{ key: newKey(), answers: [act], load }]);
  startSession();
  dispatch(act("1"));
  await vi.advanceTimersByTimeAsync(0);
  vi.setSystemTime(Date.now() + 330_000);
  arrive[0]?.();
  await vi.advanceTimersByTimeAsync(0);
  expect([seen, getAlertItems(getState()).length]).toEqual([["all 1"], 1]);
});

it("ends what a screen waits for when the code never comes", async () => {
  const load = () => new Promise<never>(() => undefined);
  const answers = [orElse(act, (_, { payload }) => other(`${payload} has failed`))];
  const { dispatch, getState, startSession } = openStore([{ key: newKey(), answers, load }]);
  startSession();
  injectAsyncSagas({ [`${newKey()} screen`]: [listener("screen", other)] });
  dispatch(act("1"));
  dispatch(act("2"));
  await vi.advanceTimersByTimeAsync(10_000);
  expect(seen).toEqual(["all 1", "all 2", "screen 1 has failed", "screen 2 has failed"]);
  expect(getAlertItems(getState())).toHaveLength(1);
});

it("drops what a user has asked for who has signed out meanwhile", async () => {
  const load = async () => [listener("late")];
  const { dispatch, startSession } = openStore([{ key: newKey(), answers: [act], load }]);
  const session = startSession();
  dispatch(act("1"));
  session.cancel();
  startSession();
  await vi.advanceTimersByTimeAsync(0);
  expect(seen).toEqual([]);
});

const declared = Object.entries(
  import.meta.glob<WorkflowsOnDemand>("./*/on-demand.ts", { eager: true, import: "default" }),
);

it.each(declared)("%s names every action that its workflows answer", async (_, { answers, load }) => {
  const names = answers.map(({ type }) => type);
  const watchers = await load();
  // One that does more than answer actions has to be there from the start.
  expect(watchers.filter((watcher) => !watcher.answers)).toEqual([]);
  expect(
    watchers.flatMap((watcher) => watcher.answers).filter((type) => !names.includes(type ?? "")),
  ).toEqual([]);
  expect(names.filter((type) => !watchers.some((watcher) => watcher.answers?.includes(type)))).toEqual([]);
});
