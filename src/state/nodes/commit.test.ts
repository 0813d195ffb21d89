import { take } from "typed-redux-saga";
import { beforeEach, describe, expect, it, onTestFinished, vi } from "vitest";
import { ConnectionLostError, UnansweredError } from "@/api/request";
import { sendNodeCreation, sendNodeDeletion, sendNodeUpdate } from "@/channel/node-writes";
import { encode } from "@/nodes/encode";
import {
  heatingThermostatEncoders,
  linksEncoders,
  mordellNodeCreate,
  mordellNodeDelete,
  mordellNodeUpdate,
} from "@/nodes/encoders";
import { withAttributes, withReports } from "@/nodes/nodes-adapter";
import { reported, testHome } from "@/nodes/test-home";
import type { NodeUpdate } from "@/nodes/types";
import { appState } from "@/phone/app-state";
import { notePlatformTime } from "@/phone/clock";
import { isNetworkOnline } from "@/phone/network";
import { onLeave } from "@/phone/on-leave";
import { nameThingsBy } from "@/state/alerts/attempts";
import { getAlertItems } from "@/state/alerts/selectors";
import { alertsSagas } from "@/state/alerts/workflows";
import { cleanupNodes } from "@/state/dashboard/actions";
import { changeNodes, clearNodes66 } from "@/state/nodes/nodes-api";
import { getStateForProduct } from "@/state/products/selectors";
import { startWatcherLists } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import { formatMessage } from "@/texts/format-message";
import { nodesChanged } from "./actions";
import { commit } from "./commit";
import { askPlatform } from "./device-requests";
import { createTestStore, openTestHome, type TestStore } from "./test-store";

const ZONE = "zone1-heating";
const HOT_WATER = "zone1-hot-water";
const TARGET = "heating_thermostat_v1.targetHeatTemperature";
const encodeTarget = (target: number, id = ZONE) => encode(id, "heating", { target }, testHome());
const setTarget = (target: number, id = ZONE) => commit(encodeTarget(target, id));

/** Timers stand still meanwhile, and the clock goes on. */
const sleep = (time = 3_600_000) => void vi.setSystemTime(Date.now() + time);

function turnTo(visibility: "hidden" | "visible") {
  vi.spyOn(document, "visibilityState", "get").mockReturnValue(visibility);
  document.dispatchEvent(new Event("visibilitychange"));
}

let store: TestStore;
const target = () => getStateForProduct(store.getState(), { id: ZONE })?.target;
const alerts = () => getAlertItems(store.getState()).map(({ text }) => text);

beforeEach(async () => {
  vi.useRealTimers();
  store = await openTestHome();
  store.setChannel(true);
  vi.useFakeTimers().setTimerTickMode("nextTimerAsync");
});

it.each([
  { road: "the channel", isConnected: true },
  { road: "HTTP", isConnected: false },
])("shows a change at once and takes it back when $road refuses it", async ({ isConnected }) => {
  const { dispatch, platform, setChannel } = store;
  setChannel(isConnected);
  const accepted = dispatch(setTarget(21));
  expect(target()).toBe(21);
  expect(await accepted).toEqual([{}]);
  expect(vi.mocked(sendNodeUpdate)).toHaveBeenCalledTimes(isConnected ? 1 : 0);
  expect(platform.writeNode).toHaveBeenCalledTimes(isConnected ? 0 : 1);

  vi.mocked(sendNodeUpdate).mockRejectedValue(new Error("INVALID"));
  platform.writeNode.mockImplementation(async () => Response.json({}, { status: 400 }));
  const refused = dispatch(setTarget(25));
  expect(target()).toBe(25);
  expect(await refused).toEqual([{ error: expect.any(Error) }]);
  expect(target()).toBe(21);
  expect(alerts()).toEqual([generic.UNEXPECTED_ERROR]);
});

it("sends the parts of a change as the platform takes them", async () => {
  store.setChannel(false);
  const state = { name: "Attic", target: 21 };
  await store.dispatch(commit(encode(ZONE, "heating", state, testHome())));
  expect(store.platform.writeNode).toHaveBeenCalledWith(ZONE, {
    nodes: [
      { name: "Attic" },
      { features: { heating_thermostat_v1: { targetHeatTemperature: { targetValue: 21 } } } },
    ],
  });
});

it("leaves alone what the home has reported since", async () => {
  const { dispatch } = store;
  vi.mocked(sendNodeUpdate).mockImplementation(async () => {
    const byHand = reported({ "heating_thermostat_v1.targetHeatTemperature": 18 }, 2000);
    dispatch(changeNodes("home", [ZONE], (node) => withReports(node, byHand)));
    dispatch(nodesChanged());
    throw new Error("INVALID");
  });
  await dispatch(setTarget(25));
  expect(target()).toBe(18);
});

it("sends the writes to one node one after another", async () => {
  vi.setTimerTickMode("manual");
  const { dispatch } = store;
  const ends: ((error?: Error) => void)[] = [];
  vi.mocked(sendNodeUpdate).mockImplementation(
    () => new Promise((resolve, reject) => ends.push((error) => (error ? reject(error) : resolve()))),
  );
  const first = dispatch(setTarget(21));
  await vi.waitUntil(() => ends.length === 1);
  const others = [dispatch(setTarget(22)), dispatch(setTarget(23, HOT_WATER))];
  await vi.waitUntil(() => ends.length === 2);
  const sentTo = () => vi.mocked(sendNodeUpdate).mock.calls.map(([{ id }]) => id);
  expect(sentTo()).toEqual([ZONE, HOT_WATER]);

  ends[0]?.(new Error("INVALID"));
  await vi.waitUntil(() => ends.length === 3);
  expect(target()).toBe(22);
  for (const end of ends) end();
  await Promise.all([first, ...others]);
  expect(sentTo()).toEqual([ZONE, HOT_WATER, ZONE]);
});

it("sends one change after another, and the rest once the app is out of sight", async () => {
  vi.setTimerTickMode("manual");
  let answer = () => {};
  vi.mocked(sendNodeUpdate).mockImplementation(() => new Promise((resolve) => (answer = resolve)));
  const sentTo = () => vi.mocked(sendNodeUpdate).mock.calls.map(([{ id }]) => id);
  const changes = store.dispatch(commit([...encodeTarget(21), ...encodeTarget(22, HOT_WATER)]));
  await vi.waitUntil(() => sentTo().length > 0);
  const first = answer;
  await vi.advanceTimersByTimeAsync(100);
  expect(sentTo()).toEqual([ZONE]);
  appState.set("background");
  await vi.waitFor(() => expect(sentTo()).toEqual([ZONE, HOT_WATER]));
  appState.set("active");
  first();
  answer();
  expect(await changes).toEqual([{}, {}]);
});

it("doesn't ask whoever may not change the home to try again", async () => {
  store.setChannel(false);
  store.platform.writeNode.mockImplementation(async () => Response.json({}, { status: 403 }));
  await store.dispatch(setTarget(25));
  expect(alerts()).toEqual([generic.NOT_ALLOWED]);
});

it("names the device that has failed, not another one of the same change", async () => {
  nameThingsBy((_, id) => `The ${id}`);
  vi.mocked(sendNodeUpdate).mockImplementation(async ({ id }) => {
    if (id === HOT_WATER) throw new Error("INVALID");
  });
  await store.dispatch(commit([...encodeTarget(21), ...encodeTarget(22, HOT_WATER)]));
  const titles = getAlertItems(store.getState()).map(({ title }) => formatMessage(title));
  expect(titles).toEqual([`The ${HOT_WATER}`]);
});

it("doesn't tell again what the user has been told", async () => {
  vi.mocked(sendNodeUpdate).mockRejectedValue(Object.assign(new Error(), { alertRequested: true }));
  expect(await store.dispatch(setTarget(25))).toEqual([{ error: expect.any(Error) }]);
  expect(alerts()).toEqual([]);
});

it("returns to what the home took last when a later change of the same value is refused", async () => {
  const { dispatch } = store;
  let later: Promise<unknown> | undefined;
  vi.mocked(sendNodeUpdate).mockRejectedValue(new Error("INVALID"));
  vi.mocked(sendNodeUpdate).mockImplementationOnce(async () => {
    later = dispatch(setTarget(25));
  });
  await dispatch(setTarget(21));
  expect(target()).toBe(25);
  await later;
  expect(target()).toBe(21);
});

it("keeps the order of writes to a node that a list reaches late", async () => {
  const { dispatch } = store;
  const list = [...encode(HOT_WATER, "hotwater", { mode: "OFF" }, testHome()), ...encodeTarget(21)];
  await Promise.all([
    dispatch(commit(list)),
    dispatch(commit(encode(ZONE, "heating", { mode: "OFF" }, testHome()))),
  ]);
  const sent = vi
    .mocked(sendNodeUpdate)
    .mock.calls.flatMap(([{ id }, updates]) => (id === ZONE ? updates.at(-1)?.value : []));
  expect(sent).toEqual([21, "OFF"]);
});

it.each([
  { refused: [], held: 24 },
  { refused: [21], held: 24 },
  { refused: [24], held: 21, told: [generic.UNEXPECTED_ERROR] },
  { refused: [21, 24], held: 20, told: [generic.UNEXPECTED_ERROR] },
])("sends of all that wait for one value only the last, and tells once how that ends: %j", async (row) => {
  const { refused, held, told = [] } = row;
  const { dispatch } = store;
  const later: Promise<unknown>[] = [];
  vi.mocked(sendNodeUpdate).mockImplementation(async (_, [update]) => {
    if (later.length === 0) later.push(...[22, 23, 24].map((wanted) => dispatch(setTarget(wanted))));
    if (refused.includes(update?.value as never)) throw new Error("INVALID");
  });
  const results = [await dispatch(setTarget(21)), ...(await Promise.all(later))];
  expect(results.slice(1)).toEqual(Array(3).fill([told.length > 0 ? { error: expect.any(Error) } : {}]));
  const sent = vi.mocked(sendNodeUpdate).mock.calls.map(([, [update]]) => update?.value);
  expect([sent, target(), alerts()]).toEqual([[21, 24], held, told]);
});

it.each([true, false])("creates and deletes nodes; with the channel: %s", async (isConnected) => {
  const { dispatch, platform, setChannel } = store;
  setChannel(isConnected);
  platform.answer.mockImplementation(async (request) =>
    Response.json(request.startsWith("POST") ? { nodes: [{ id: "new-node" }] } : {}),
  );
  expect(await dispatch(commit([mordellNodeCreate({ nodeType: "group" })]))).toEqual([
    { caretakerId: "new-node" },
  ]);

  platform.readNodes.mockClear();
  const isReadAgain = () => vi.waitFor(() => expect(platform.readNodes).toHaveBeenCalledWith("home"));
  const deletion = dispatch(commit([mordellNodeDelete(ZONE)]));
  expect(target()).toBeUndefined();
  expect(await deletion).toEqual([{}]);
  await isReadAgain();
  platform.readNodes.mockClear();
  expect(sendNodeDeletion).toHaveBeenCalledTimes(isConnected ? 1 : 0);

  vi.mocked(sendNodeDeletion).mockRejectedValueOnce(new Error("INVALID"));
  platform.answer.mockImplementation(async () => Response.json({}, { status: 400 }));
  expect(await dispatch(commit([mordellNodeDelete(HOT_WATER)]))).toEqual([{ error: expect.any(Error) }]);
  expect(getStateForProduct(store.getState(), { id: HOT_WATER })).toBeDefined();
  expect(alerts()).toEqual([generic.UNEXPECTED_ERROR]);
  await isReadAgain();
});

it("has the dashboard tidied after a deletion, with the products as they were", async () => {
  const { dispatch, runWorkflow } = store;
  const tidying = runWorkflow(function* () {
    return yield* take<ReturnType<typeof cleanupNodes>>(cleanupNodes.type);
  });
  vi.mocked(sendNodeDeletion).mockReset().mockRejectedValueOnce(new Error("INVALID")).mockResolvedValue();
  await dispatch(commit([mordellNodeDelete(ZONE)]));
  await dispatch(commit([mordellNodeDelete("zone1")]));
  const { payload } = await tidying;
  expect(payload.nodes.map(({ id, state }) => [id, state.name])).toEqual([
    [ZONE, ZONE],
    [HOT_WATER, HOT_WATER],
  ]);
});

it("reads the home again once a node is there that was created over HTTP", async () => {
  const { dispatch, platform, setChannel } = store;
  setChannel(false);
  platform.readNodes.mockClear();
  let isThere = false;
  platform.answer.mockImplementation(async (request) =>
    Response.json({ nodes: [request.startsWith("POST") || isThere ? { id: "new-node" } : {}] }),
  );
  await dispatch(commit([mordellNodeCreate({ nodeType: "group" })]));
  expect(platform.readNodes).not.toHaveBeenCalled();
  isThere = true;
  await vi.waitFor(() => expect(platform.readNodes).toHaveBeenCalledOnce());
});

it("never writes links or a week without knowing what they were", async () => {
  const { dispatch } = store;
  dispatch(changeNodes("home", [ZONE], (node) => ({ ...node, featureAttributes: [] })));
  const [result] = await dispatch(commit([mordellNodeUpdate(ZONE, [linksEncoders.links([])])]));
  expect(result?.error).toBeInstanceOf(Error);
  expect(sendNodeUpdate).not.toHaveBeenCalled();
});

it("fails for a camera that isn't there, and makes the other changes", async () => {
  const items: NodeUpdate[] = [
    { type: "CAMERA_UPDATE", payload: { id: "camera", updates: {} } },
    ...encodeTarget(21),
  ];
  expect(await store.dispatch(commit(items))).toEqual([{ error: expect.any(Error) }, {}]);
});

describe("a value that is written whole", () => {
  const links = (...ids: string[]) => ids.map((boundNode) => ({ bindingGroupId: "consumers", boundNode }));
  const LINKS = "links_v1.links";
  const holding = (time: number, ...ids: string[]) =>
    testHome().map((node) =>
      node.id === ZONE ? withAttributes(node, reported({ [LINKS]: links(...ids) }, time)) : node,
    );

  beforeEach(() => {
    const [zone] = holding(2000, "a", "b").filter(({ id }) => id === ZONE);
    store.dispatch(changeNodes("home", [ZONE], (node) => zone ?? node));
  });
  const setLinks = (...ids: string[]) =>
    store.dispatch(commit([mordellNodeUpdate(ZONE, [linksEncoders.links(links(...ids))])]));
  const addLink = () => setLinks("a", "b", "c");

  it("is written as others have left it, with the user's change", async () => {
    store.platform.readNodes.mockImplementation(async () =>
      Response.json({ nodes: holding(3000, "b", "d") }),
    );
    expect(await addLink()).toEqual([{}]);
    const [, updates] = vi.mocked(sendNodeUpdate).mock.calls[0] ?? [];
    expect(updates?.[0]?.value).toEqual(links("b", "d", "c"));
  });

  it("is sent again as others have left it meanwhile", async () => {
    store.platform.readNodes.mockImplementation(async () =>
      Response.json({ nodes: holding(3000, "a", "b") }),
    );
    vi.mocked(sendNodeUpdate).mockImplementationOnce(async () => {
      store.platform.readNodes.mockImplementation(async () =>
        Response.json({ nodes: holding(4000, "b", "d") }),
      );
      throw new ConnectionLostError();
    });
    expect(await addLink()).toEqual([{}]);
    expect(vi.mocked(sendNodeUpdate).mock.lastCall?.[1][0]?.value).toEqual(links("b", "d", "c"));
  });

  it("is written as the phone knows it when it changes as the page goes", async () => {
    const { platform } = store;
    let answer: (response: Response) => void = () => undefined;
    platform.readNodes.mockReturnValue(new Promise((resolve) => (answer = resolve)));
    window.dispatchEvent(new Event("pagehide"));
    const change = addLink();
    await vi.waitFor(() => expect(platform.writeNode).toHaveBeenCalledOnce());
    expect(JSON.stringify(platform.writeNode.mock.lastCall)).toContain(JSON.stringify(links("a", "b", "c")));
    window.dispatchEvent(new Event("pageshow"));
    answer(Response.json({ nodes: holding(3000, "a", "b") }));
    expect(await change).toEqual([{}]);
  });

  it("keeps an earlier change that has no answer yet when the phone is put away a second time", async () => {
    const { platform } = store;
    store.setChannel(false);
    platform.writeNode.mockImplementation(async () => {
      await new Promise((resolve) => setTimeout(resolve, 7000));
      return Response.json({ nodes: [] });
    });
    const changes = [];
    for (const ids of ["abc", "abcd"]) {
      changes.push(setLinks(...ids));
      turnTo("hidden");
      await vi.advanceTimersByTimeAsync(1000);
      turnTo("visible");
    }
    const sent = platform.writeNode.mock.calls.map(([, body]) => JSON.stringify(body));
    expect(sent).toEqual(
      ["abc", "abcd"].map((ids) => expect.stringContaining(JSON.stringify(links(...ids)))),
    );
    expect(await Promise.all(changes)).toEqual([[{}], [{}]]);
  });

  it("is written however long a slow home takes for each answer, while the user watches", async () => {
    const { dispatch, platform } = store;
    const answer = async (nodes: readonly object[]) => {
      await new Promise((resolve) => setTimeout(resolve, 20_000));
      return Response.json({ nodes });
    };
    store.setChannel(false);
    platform.readNodes.mockImplementation(() => answer(holding(3000, "a", "b")));
    platform.writeNode.mockImplementation(() => answer([]));
    const add = (id: string, target: number) => {
      const updates = [
        linksEncoders.links(links("a", "b", id)),
        heatingThermostatEncoders.targetHeatTemperature(target),
      ];
      return dispatch(commit([mordellNodeUpdate(ZONE, updates)]));
    };
    const first = add("c", 21);
    await vi.advanceTimersByTimeAsync(2000);
    expect(await Promise.all([first, add("d", 22)])).toEqual([[{}], [{}]]);
    expect(platform.writeNode).toHaveBeenCalledTimes(2);
  });

  it("is left alone when the home can't say what it holds, and the user is told", async () => {
    store.platform.readNodes.mockImplementation(async () => Response.json({}, { status: 500 }));
    expect(await addLink()).toEqual([{ error: expect.any(Error) }]);
    expect(sendNodeUpdate).not.toHaveBeenCalled();
    expect(alerts()).toEqual([generic.UNEXPECTED_ERROR]);
  });
});

describe("without an answer", () => {
  const homeHolds = (held: number, since = 2000) => {
    const nodes = testHome().map((node) =>
      node.id === ZONE ? withAttributes(node, reported({ [TARGET]: held }, since)) : node,
    );
    store.platform.readNodes.mockImplementation(async () => Response.json({ nodes }));
  };

  it("asks the home whether it has taken the change", async () => {
    vi.mocked(sendNodeUpdate).mockRejectedValue(new UnansweredError());
    homeHolds(25);
    expect(await store.dispatch(setTarget(25))).toEqual([{}]);
    expect(alerts()).toEqual([]);
    homeHolds(25);
    expect(await store.dispatch(setTarget(26))).toEqual([{ error: expect.any(UnansweredError) }]);
    expect([target(), alerts()]).toEqual([25, [generic.NO_ANSWER]]);
  });

  const create = askPlatform([], () => () => Promise.reject(new UnansweredError()));
  it.each([
    { held: 20, told: [generic.NO_ANSWER], home: "hasn't made the change" },
    { held: 26, told: [], home: "has made the change all the same" },
    { ask: create, held: 20, told: [generic.NO_ANSWER], home: "hasn't created" },
  ])("tells a user who comes back later what the home $home", async ({ ask = setTarget(26), held, told }) => {
    onTestFinished(() => appState.set("active"));
    void store.runWorkflow(startWatcherLists, [alertsSagas]);
    vi.mocked(sendNodeUpdate).mockRejectedValue(new UnansweredError());
    homeHolds(20);
    const change = store.dispatch<Promise<unknown>>(ask);
    appState.set("background");
    await change;
    vi.setTimerTickMode("manual");
    await vi.advanceTimersByTimeAsync(60_000);
    store.dispatch(
      changeNodes("home", [ZONE], (node) => withReports(node, reported({ [TARGET]: held }, 3000))),
    );
    appState.set("active");
    await vi.advanceTimersByTimeAsync(3000);
    expect(alerts()).toEqual(told);
    await vi.advanceTimersByTimeAsync(6000);
    expect(alerts()).toEqual([]);
  });

  it("asks the home again when the phone has slept over the first answer", async () => {
    vi.mocked(sendNodeUpdate).mockRejectedValue(new UnansweredError());
    homeHolds(25);
    store.platform.readNodes.mockImplementationOnce(async () => {
      sleep(60_000);
      throw new TypeError("Load failed");
    });
    expect([await store.dispatch(setTarget(25)), alerts()]).toEqual([[{}], []]);
  });

  it("isn't content with a value that the home has held before the last change", async () => {
    const first = target() as number;
    await store.dispatch(setTarget(25));
    // What is read in the same moment doesn't know it yet.
    await vi.advanceTimersByTimeAsync(1);
    vi.mocked(sendNodeUpdate).mockRejectedValue(new UnansweredError());
    homeHolds(25);
    expect(await store.dispatch(setTarget(first))).toEqual([{ error: expect.any(UnansweredError) }]);
  });

  it.each([
    { road: "a new connection", isConnected: true, sent: [2, 0] },
    { road: "HTTP", isConnected: false, sent: [1, 1] },
  ])("sends a change again over $road that a lost one may have kept back", async ({ isConnected, sent }) => {
    vi.mocked(sendNodeUpdate).mockImplementationOnce(async () => {
      store.setChannel(isConnected);
      throw new ConnectionLostError();
    });
    expect(await store.dispatch(setTarget(25))).toEqual([{}]);
    const { calls } = store.platform.writeNode.mock;
    expect([vi.mocked(sendNodeUpdate).mock.calls.length, calls.length]).toEqual(sent);
  });

  it.each([
    { who: "whoever has pressed since", after: 6000, sent: 1, held: 18 },
    { who: "them, also where the phone is a minute fast", after: 7000, sent: 1, held: 18, lead: -60_000 },
    { who: "the user, when an earlier press is reported late", after: 1000, sent: 2, held: 25 },
  ])("leaves the last word to $who, and says nothing", async ({ after, sent, held, lead = 0 }) => {
    notePlatformTime(Date.now() + lead);
    onTestFinished(() => notePlatformTime(Date.now()));
    vi.mocked(sendNodeUpdate).mockImplementationOnce(async () => {
      homeHolds(18, Date.now() + lead + after);
      throw new ConnectionLostError();
    });
    expect(await store.dispatch(setTarget(25))).toEqual([{}]);
    expect(sendNodeUpdate).toHaveBeenCalledTimes(sent);
    expect([target(), alerts()]).toEqual([held, []]);
  });

  it("sends a change again to a hub whose clock is fast, also once the channel has ended", async () => {
    const soon = Date.now() + 3_600_000;
    const hear = changeNodes("home", [ZONE], (node) =>
      withAttributes(node, reported({ [TARGET]: 18 }, soon)),
    );
    store.dispatch(hear);
    store.dispatch(clearNodes66("home"));
    homeHolds(18, soon);
    vi.mocked(sendNodeUpdate).mockRejectedValueOnce(new ConnectionLostError());
    expect(await store.dispatch(setTarget(25))).toEqual([{}]);
    expect([target(), vi.mocked(sendNodeUpdate).mock.calls.length]).toEqual([25, 2]);
  });

  it.each([
    { what: "the phone has slept", told: [generic.UNEXPECTED_ERROR], pass: () => sleep() },
    { what: "somebody else has signed in", told: [], pass: () => void createTestStore() },
  ])("sends nothing again, nor what waits for its turn, once $what", async ({ told, pass }) => {
    const before = target();
    vi.mocked(sendNodeUpdate).mockImplementationOnce(async () => {
      pass();
      throw new ConnectionLostError();
    });
    const changes = [25, 26].map((wanted) => store.dispatch(setTarget(wanted)));
    await vi.waitFor(() => expect(sendNodeUpdate).toHaveBeenCalledOnce());
    // A page that ends then sends nothing of it either.
    window.dispatchEvent(new Event("pagehide"));
    window.dispatchEvent(new Event("pageshow"));
    await Promise.all(changes);
    expect([vi.mocked(sendNodeUpdate).mock.calls.length, store.platform.writeNode.mock.calls.length]).toEqual(
      [1, 0],
    );
    expect([target(), alerts()]).toEqual([before, told]);
  });

  it.each([
    { hub: "that takes 20 seconds for each", pause: 20_000, sent: 4 },
    { hub: "of before the phone has slept", pause: 330_000, sent: 1 },
  ])("brings a long list to a hub $hub: $sent of 4", async ({ pause, sent }) => {
    vi.mocked(sendNodeUpdate).mockImplementation(async () => sleep(pause));
    const toOff = [ZONE, HOT_WATER].flatMap((id) => encode(id, "heating", { mode: "OFF" }, testHome()));
    const list = [...encodeTarget(20), ...encodeTarget(21, HOT_WATER), ...toOff];
    const results = await store.dispatch(commit(list));
    expect(results.filter(({ error }) => !error)).toHaveLength(sent);
    expect(sendNodeUpdate).toHaveBeenCalledTimes(sent);
  });

  it.each([
    { what: "what gets no answer", sent: [ZONE, HOT_WATER] },
    { what: "a long gap in the network", gap: 40_000, sent: [ZONE] },
  ])("sends $sent.length of 2 changes when one waits behind $what", async ({ gap, sent }) => {
    vi.mocked(sendNodeUpdate).mockImplementation(async () => {
      if (gap) {
        isNetworkOnline.set(false);
        setTimeout(() => isNetworkOnline.set(true), gap);
      } else await new Promise((resolve) => setTimeout(resolve, 30_000));
      throw new ConnectionLostError();
    });
    const changes = store.dispatch(commit([...encodeTarget(21), ...encodeTarget(22, HOT_WATER)]));
    await vi.advanceTimersByTimeAsync(200_000);
    await changes;
    expect(vi.mocked(sendNodeUpdate).mock.calls.map(([{ id }]) => id)).toEqual(sent);
  });

  it.each([
    { who: "somebody who has turned it by hand meanwhile", held: 18, at: 45_000, sent: [21] },
    {
      who: "nobody, if the home tells of the user's own earlier press",
      held: 21,
      at: 20_000,
      sent: [21, 23],
    },
  ])("leaves what has waited for long to $who", async ({ held, at, sent }) => {
    // In other tests, time has run ahead.
    sleep(24 * 3_600_000);
    const start = Date.now();
    const pass = (time: number) => new Promise((resolve) => setTimeout(resolve, time));
    store.platform.readNodes.mockImplementation(async () => {
      await pass(10_000);
      const isThere = Date.now() >= start + at;
      const reports = isThere ? reported({ [TARGET]: held }, start + at) : [];
      return Response.json({
        nodes: testHome().map((node) => (node.id === ZONE ? withAttributes(node, reports) : node)),
      });
    });
    let last: Promise<unknown> | undefined;
    vi.mocked(sendNodeUpdate).mockImplementationOnce(async () => {
      last = store.dispatch(setTarget(23));
      await pass(30_000);
      throw new ConnectionLostError();
    });
    await store.dispatch(setTarget(21));
    expect(await last).toEqual([{}]);
    expect(vi.mocked(sendNodeUpdate).mock.calls.map(([, [update]]) => update?.value)).toEqual(sent);
    expect(target()).toBe(sent.length === 1 ? held : 23);
  });

  it("takes a node as gone that the browser has asked to remove twice by itself", async () => {
    const { dispatch, platform, setChannel } = store;
    setChannel(false);
    for (const answer of [platform.answer, platform.readNodes]) {
      answer.mockImplementation(async () => Response.json({}, { status: 404 }));
    }
    expect([await dispatch(commit([mordellNodeDelete(ZONE)])), alerts()]).toEqual([[{}], []]);
  });

  it("asks the home whether a node has gone or come", async () => {
    const { dispatch, platform } = store;
    vi.mocked(sendNodeDeletion).mockRejectedValue(new UnansweredError());
    vi.mocked(sendNodeCreation).mockRejectedValue(new ConnectionLostError());
    const group = { ...testHome()[0], id: "new-group", nodeType: "group" };
    platform.readNodes.mockImplementation(async (id) =>
      id === ZONE ? Response.json({}, { status: 404 }) : Response.json({ nodes: [...testHome(), group] }),
    );
    expect(await dispatch(commit([mordellNodeDelete(ZONE)]))).toEqual([{}]);
    expect(await dispatch(commit([mordellNodeCreate({ nodeType: "group" })]))).toEqual([
      { caretakerId: "new-group" },
    ]);
    // A second group of the same kind may come late, so nobody asks for it twice.
    expect(await dispatch(commit([mordellNodeCreate({ nodeType: "group" })]))).toEqual([
      { error: expect.any(ConnectionLostError) },
    ]);
    expect(sendNodeCreation).toHaveBeenCalledTimes(2);
  });
});

it("sends what waits for a node in one request as the app leaves sight, and never again", async () => {
  const { dispatch, platform } = store;
  let lose = (_: Error) => {};
  vi.mocked(sendNodeUpdate).mockImplementationOnce(() => new Promise((_, reject) => (lose = reject)));
  const changes = [dispatch(setTarget(21))];
  await vi.waitFor(() => expect(sendNodeUpdate).toHaveBeenCalledOnce());
  changes.push(
    dispatch(setTarget(22)),
    dispatch(commit(encode(ZONE, "heating", { mode: "OFF" }, testHome()))),
  );
  turnTo("hidden");
  store.setChannel(false);
  await vi.waitFor(() => expect(platform.writeNode).toHaveBeenCalledOnce());
  expect(platform.writeNode).toHaveBeenCalledWith(ZONE, {
    nodes: [
      {
        features: {
          heating_thermostat_v1: expect.objectContaining({ targetHeatTemperature: { targetValue: 22 } }),
          on_off_device_v1: { mode: { targetValue: "OFF" } },
        },
      },
    ],
  });
  // A page that ends is out of sight once more.
  window.dispatchEvent(new Event("pagehide"));
  turnTo("hidden");
  window.dispatchEvent(new Event("pageshow"));
  sleep();
  turnTo("visible");
  lose(new ConnectionLostError());
  expect(await Promise.all(changes)).toEqual([[{}], [{}], [{}]]);
  expect([platform.writeNode.mock.calls.length, alerts()]).toEqual([1, []]);
});

it("sends nothing to a slow hub once more as the phone is put away again", async () => {
  const { dispatch, platform } = store;
  const answer = () => new Promise<void>((resolve) => setTimeout(resolve, 20_000));
  vi.mocked(sendNodeUpdate).mockImplementation(answer);
  platform.writeNode.mockImplementation(() => answer().then(() => Response.json({ nodes: [] })));
  const putAway = async () => {
    turnTo("hidden");
    await vi.advanceTimersByTimeAsync(3000);
    turnTo("visible");
  };
  const changes = [dispatch(commit(encode(ZONE, "heating", { mode: "OFF" }, testHome())))];
  await putAway();
  await putAway();
  changes.push(dispatch(setTarget(21)));
  await putAway();
  expect(await Promise.all(changes)).toEqual([[{}], [{}]]);
  const sent = platform.writeNode.mock.calls.map(([, body]) => JSON.stringify(body));
  expect(sent).toEqual([expect.stringContaining("OFF"), expect.not.stringContaining("OFF")]);
});

it("sends nothing once more that is on its way over HTTP, though the live connection has come since", async () => {
  const { dispatch, platform, setChannel } = store;
  setChannel(false);
  platform.writeNode.mockImplementationOnce(async () => {
    setChannel(true);
    turnTo("hidden");
    await new Promise((resolve) => setTimeout(resolve, 7000));
    return Response.json({ nodes: [] });
  });
  const change = dispatch(setTarget(21));
  expect([await change, platform.writeNode.mock.calls.length]).toEqual([[{}], 1]);
});

it("tells of a change that the phone's sleep has cut off, though a later one went out with it", async () => {
  const { dispatch, platform } = store;
  store.setChannel(false);
  let lose = (_: Error) => {};
  platform.writeNode.mockImplementationOnce(() => new Promise((_, reject) => (lose = reject)));
  const changes = [dispatch(commit(encode(ZONE, "heating", { mode: "OFF" }, testHome())))];
  await vi.waitFor(() => expect(platform.writeNode).toHaveBeenCalledOnce());
  changes.push(dispatch(setTarget(21)));
  turnTo("hidden");
  await vi.waitFor(() => expect(platform.writeNode).toHaveBeenCalledTimes(2));
  sleep();
  turnTo("visible");
  lose(new TypeError("Load failed"));
  expect(await Promise.all(changes)).toEqual([[{ error: expect.any(Error) }], [{}]]);
});

it("makes a change after a gap in the network in which the phone was put away", async () => {
  vi.mocked(sendNodeUpdate).mockImplementationOnce(async () => {
    isNetworkOnline.set(false);
    store.setChannel(false);
    throw new ConnectionLostError();
  });
  store.platform.writeNode.mockImplementation(async () =>
    isNetworkOnline.get() ? Response.json({ nodes: [] }) : Response.error(),
  );
  const change = store.dispatch(setTarget(21));
  await vi.advanceTimersByTimeAsync(100);
  turnTo("hidden");
  await vi.advanceTimersByTimeAsync(5000);
  isNetworkOnline.set(true);
  turnTo("visible");
  expect([await change, target(), alerts()]).toEqual([[{}], 21, []]);
});

it.each([
  { what: "is cut off", answer: () => Promise.reject(new TypeError("Load failed")) },
  { what: "comes late", answer: async () => Response.json({ nodes: testHome() }) },
])("has made a change that went out with the phone's sleep, though the read before it $what", async (row) => {
  const { dispatch, platform } = store;
  platform.readNodes.mockImplementationOnce(async () => {
    turnTo("hidden");
    await vi.waitFor(() => expect(platform.writeNode).toHaveBeenCalledOnce());
    sleep();
    turnTo("visible");
    return row.answer();
  });
  const change = dispatch(commit([mordellNodeUpdate(ZONE, [linksEncoders.links([])])]));
  expect([await change, platform.writeNode.mock.calls.length, alerts()]).toEqual([[{}], 1, []]);
});

it("shows what others have set while the phone slept over the answer to what went out last", async () => {
  const { dispatch, platform } = store;
  store.setChannel(false);
  platform.writeNode.mockImplementationOnce(async () => {
    const byHand = reported({ [TARGET]: 18 }, Date.now() + 8000);
    const nodes = testHome().map((node) => (node.id === ZONE ? withAttributes(node, byHand) : node));
    platform.readNodes.mockImplementation(async () => Response.json({ nodes }));
    sleep(10_000);
    throw new TypeError("Load failed");
  });
  const changes: Promise<unknown>[] = [];
  // A dial hands its value over only as the user leaves.
  onTestFinished(onLeave(() => void changes.push(dispatch(setTarget(22)))));
  turnTo("hidden");
  expect([await changes[0], target(), alerts()]).toEqual([[{}], 18, []]);
});

describe("as the page goes", () => {
  // What was pressed ages meanwhile.
  beforeEach(() => void vi.useRealTimers());

  it("has a slow hub end with what was wanted last when the page goes before it has answered", async () => {
    let answer: () => void = () => undefined;
    const open = new Promise<void>((resolve) => (answer = resolve));
    vi.mocked(sendNodeUpdate).mockReturnValue(open);
    const changes = [store.dispatch(setTarget(24))];
    await vi.waitFor(() => expect(sendNodeUpdate).toHaveBeenCalledOnce());
    changes.push(store.dispatch(setTarget(25)));
    window.dispatchEvent(new Event("pagehide"));
    // At once: nothing else runs any more.
    const targets = vi
      .mocked(sendNodeUpdate)
      .mock.calls.map(
        ([, updates]) => updates.find(({ attribute }) => attribute === "targetHeatTemperature")?.value,
      );
    expect(targets).toEqual([24, 25]);
    window.dispatchEvent(new Event("pageshow"));
    answer();
    await Promise.all(changes);
  });

  it("has a node created that waits for its turn when the page goes, and only once", async () => {
    const { dispatch, platform } = store;
    let answer: () => void = () => undefined;
    vi.mocked(sendNodeUpdate).mockReturnValue(new Promise((resolve) => (answer = resolve)));
    platform.answer.mockImplementation(async () => Response.json({ nodes: [{ id: "new-group" }] }));
    const change = dispatch(commit([...encodeTarget(25), mordellNodeCreate({ nodeType: "group" })]));
    window.dispatchEvent(new Event("pagehide"));
    const creations = () => platform.answer.mock.calls.filter(([request]) => request.startsWith("POST"));
    await vi.waitFor(() => expect(creations()).toHaveLength(1));
    window.dispatchEvent(new Event("pageshow"));
    answer();
    expect(await change).toEqual([{}, { caretakerId: "new-group" }]);
    expect([creations().length, vi.mocked(sendNodeCreation).mock.calls.length]).toEqual([1, 0]);
  });

  it("sends changes and deletions over HTTP when the page goes", async () => {
    let answer: () => void = () => undefined;
    const open = new Promise<void>((resolve) => {
      answer = resolve;
    });
    vi.mocked(sendNodeUpdate).mockReturnValue(open);
    vi.mocked(sendNodeDeletion).mockReturnValue(open);
    const change = store.dispatch(commit([...encodeTarget(25), mordellNodeDelete(HOT_WATER)]));
    window.dispatchEvent(new Event("pagehide"));
    await vi.waitFor(() => expect(store.platform.writeNode).toHaveBeenCalledWith(ZONE, expect.anything()));
    const { answer: platform } = store.platform;
    await vi.waitFor(() => expect(platform.mock.lastCall?.[0]).toMatch(new RegExp(`^DELETE .*${HOT_WATER}`)));
    window.dispatchEvent(new Event("pageshow"));
    answer();
    await change;
  });
});
