/*
 * Runs the watchers of the valve set-up on a fake clock, against a simulated home whose answers
 * each test replaces. A test dispatches an action, changes what the home reports, moves the clock
 * with wait, and then checks the state, the callbacks given to the action and the orders sent to
 * the hub. It covers the search for valves and for their controls, the end of mounting, the wait
 * for a valve's presence and the factory reset. Nothing polls until the clock is moved, so a
 * change in the home shows up only after a wait.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { withAttributes } from "@/nodes/nodes-adapter";
import { reported } from "@/nodes/test-home";
import type { Node } from "@/nodes/types";
import { getAlertItems } from "@/state/alerts/selectors";
import { switchHome } from "@/state/homes/actions";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { getTrvMountingModeActive } from "@/state/valves/selectors";
import { startWatcherLists } from "@/state/workflow-runner";
import { SimulatedHome } from "../../../simulator/simulated-home";
import * as actions from "./actions";
import { getDiscoveredTRVs } from "./selectors";
import { installTrvSagas } from "./workflows";

const home = new SimulatedHome().graph.snapshot("elm-road");
const HUB = "elm-road-hub";
const VALVE = "study-valve";
const CONTROL = "study-valve-control";
/**
 * The prefix matches the valve and its control, so both join or stay away together.
 */
const isValve = ({ id }: Node) => id.startsWith(VALVE);

let store: TestStore;
/**
 * Moves the clock by seconds and lets promises settle on the way, so even wait(1) is enough for a
 * mocked request to be answered.
 */
const wait = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000);
const refuse = async () => Response.json({}, { status: 400 });
/**
 * Drops the first part of a text's id: "install-trv.end-mounting.alert-info" becomes
 * "end-mounting.alert-info".
 */
const told = () => getAlertItems(store.getState()).map(({ text }) => text?.id.split(".").slice(1).join("."));
const getPlacedIds = () => store.getState().dashboard.changes.map((change) => "id" in change && change.id);
const read = () => store.getState().installTrv;
/** What the hub was told to do, in order. */
const orders = () =>
  store.platform.writeNode.mock.calls
    .filter(([id]) => id === HUB)
    .map(([, body]) => /DISCOVERING|UP/.exec(JSON.stringify(body))?.[0]);

/** The home's nodes as they are from now on; those that are new were created now. */
function bring(nodes: readonly Node[], isNew: (node: Node) => boolean = () => false) {
  // A search tells new nodes by their creation time. Those that aren't new get 1, far before any
  // search; the new ones get the present time of the fake clock.
  const present = nodes.map((node) => ({ ...node, createdOn: isNew(node) ? Date.now() : 1 }));
  store.platform.readNodes.mockImplementation(async () => Response.json({ nodes: present }));
}
const others = home.filter((node) => !isValve(node));

/**
 * Starts a search and hands back the two callbacks by which the workflow tells its end.
 */
function discover() {
  const [resolve, reject] = [vi.fn(), vi.fn()];
  store.dispatch(actions.startDiscovery(resolve, reject));
  return { resolve, reject };
}

async function open(nodes: readonly Node[] = others) {
  store = await openTestHome(nodes.map((node) => ({ ...node, createdOn: 1 })));
  // Comes before the watchers start, so that their pauses obey wait.
  vi.useFakeTimers();
  // Not awaited, since the watchers go on running for the whole test.
  void store.runWorkflow(startWatcherLists, [installTrvSagas]);
}
beforeEach(() => open());
afterEach(() => void vi.useRealTimers());

it("finds a new valve, waits for its control and puts that on the dashboard", async () => {
  const { resolve, reject } = discover();
  await wait(10);
  // The home has been read by now, but all its nodes are old, so none counts as found.
  expect(getDiscoveredTRVs(store.getState())).toEqual([]);
  bring(home, isValve);
  await wait(10);
  expect(getDiscoveredTRVs(store.getState()).map(({ id }) => id)).toEqual([VALVE]);
  // The search for controls begins before discovery stops, and has to outlast it.
  store.dispatch(actions.startSearchTrvControl());
  store.dispatch(actions.stopDiscovery());
  await wait(5);
  expect(resolve).toHaveBeenCalledOnce();
  expect(reject).not.toHaveBeenCalled();
  expect(orders().at(-1)).toBe("UP");
  expect(read()).toMatchObject({ hasFoundAllTRVControls: true, isSearchingForTRVControls: false });
  // The control is what goes on the dashboard, not the valve.
  expect(getPlacedIds()).toEqual([CONTROL]);
});

it("finds a valve that joins before the phone hears that the hub is open", async () => {
  store.platform.writeNode.mockImplementation(async () => {
    await new Promise((resolve) => setTimeout(resolve, 5000));
    return Response.json({ nodes: [] });
  });
  discover();
  await wait(2);
  // The valve is created 2 s after the start, while the hub's answer takes 5 s. Counting from that
  // answer would take the valve for an old one.
  bring(home, isValve);
  await wait(20);
  expect(getDiscoveredTRVs(store.getState()).map(({ id }) => id)).toEqual([VALVE]);
});

it("finds a valve that joins while a read of the home fails", async () => {
  const { reject } = discover();
  await wait(1);
  store.platform.readNodes.mockImplementation(refuse);
  // Reads fail for 12 s, which has to stay below the number of failures in a row that ends a
  // search.
  await wait(12);
  bring(home, isValve);
  await wait(10);
  expect(getDiscoveredTRVs(store.getState()).map(({ id }) => id)).toEqual([VALVE]);
  expect(reject).not.toHaveBeenCalled();
});

// Ending the installation keeps the time of the first search, while ending the mounting clears it.
// A valve out of mounting mode isn't picked up, whatever its age.
it.each([
  ["still waits to be set up", { mounting: true, end: [actions.endInstallation()] }, [VALVE]],
  ["heats by now", { mounting: false, end: [] }, []],
  ["was set up", { mounting: true, end: [actions.endMounting({ deviceIds: ["kitchen-valve"] })] }, []],
])("finds a valve that the last search has missed, if it %s", async (_, { mounting, end }, found) => {
  discover();
  await wait(2);
  store.dispatch(actions.stopDiscovery());
  const joined = home.map((node) => {
    if (node.id !== VALVE) return node;
    return withAttributes(node, reported({ "mounting_mode_v1.mountingModeActive": mounting }));
  });
  bring(joined, isValve);
  await wait(60);
  // The valve joined at 2 s and the second search starts at 62 s. It counts as new only if the
  // time of the first search, 0 s, is still remembered.
  for (const action of end) store.dispatch(action);
  discover();
  await wait(2);
  expect(getDiscoveredTRVs(store.getState()).map(({ id }) => id)).toEqual(found);
});

it("puts what has joined in a valve's place on the dashboard", async () => {
  const isPlug = ({ id }: Node) => id === "garage-plug";
  await open(others.filter((node) => !isPlug(node)));
  const { resolve } = discover();
  bring(others, isPlug);
  await wait(10);
  store.dispatch(actions.stopDiscovery());
  await wait(1);
  expect(getPlacedIds()).toEqual(["garage-plug"]);
  // Finding no valve isn't a failure: a search that is stopped resolves all the same.
  expect(resolve).toHaveBeenCalledOnce();
});

it("has nothing to wait for without a valve", async () => {
  store.dispatch(actions.startSearchTrvControl());
  await wait(5);
  expect(read()).toMatchObject({ hasFoundAllTRVControls: true, isSearchingForTRVControls: false });
});

it.each([
  ["nobody wants them", actions.endInstallation()],
  ["a new discovery has forgotten the valves", actions.startDiscovery(vi.fn(), vi.fn())],
])("goes on searching for controls until they are there, or %s", async (_, end) => {
  // The valve is listed as found, but the home has neither it nor its control, so the search can't
  // end by itself.
  store.dispatch(actions.setDiscoveredDevices({ devices: [{ id: VALVE, type: "trv" } as never] }));
  store.dispatch(actions.startSearchTrvControl());
  await wait(60);
  expect(read().hasFoundAllTRVControls).toBe(false);
  store.dispatch(end);
  // The control turns up after the search was ended. Were the search still running, it would find
  // it and set the flag.
  bring(home);
  await wait(60);
  expect(read()).toMatchObject({ hasFoundAllTRVControls: false, isSearchingForTRVControls: false });
});

it.each([
  ["the home can't be read any more", () => store.platform.readNodes.mockImplementation(refuse)],
  ["the hub stops searching", () => store.platform.writeNode.mockImplementation(refuse)],
])("tells the set-up when %s, and serves the next search", async (_, fail) => {
  const first = discover();
  await wait(1);
  fail();
  // Long enough for either failure to end the search, by too many failed reads or by a refused
  // order to the hub.
  await wait(75);
  expect(first.reject).toHaveBeenCalledExactlyOnceWith(expect.any(String));
  expect(first.resolve).not.toHaveBeenCalled();
  expect(read()).toMatchObject({ isDiscoveringDevices: false, discoveryError: expect.any(String) });

  store.platform.writeNode.mockImplementation(async () => Response.json({ nodes: [] }));
  bring(home, isValve);
  // The same watchers take this search, so the failure of the first mustn't have ended them.
  const second = discover();
  await wait(10);
  store.dispatch(actions.stopDiscovery());
  await wait(1);
  expect(second.resolve).toHaveBeenCalledOnce();
  expect(orders().at(-1)).toBe("UP");
});

it("rejects a search without a hub, and one that the hub doesn't begin", async () => {
  store.platform.writeNode.mockImplementation(refuse);
  const refused = discover();
  await wait(1);
  expect(refused.reject).toHaveBeenCalledOnce();
  // The caller hears of the refusal through reject, and no alert is shown besides.
  expect(told()).toEqual([]);

  await open(others.filter(({ id }) => id !== HUB));
  const lost = discover();
  await wait(1);
  expect(lost.reject).toHaveBeenCalledWith("Hub not found. Discovery cannot be initialized.");
});

it("closes the hub when the user looks at another home", async () => {
  discover();
  await wait(1);
  store.dispatch(switchHome({ homeId: "cottage" }));
  await wait(1);
  // Nobody has stopped the discovery here: the switch alone closes the hub, and does so once.
  expect(orders()).toEqual(["DISCOVERING", "UP"]);
});

it("tells valves that they are on their radiators, and counts them out of their install mode at once", async () => {
  const mounting = { "mounting_mode_v1.mountingModeActive": true };
  await open(home.map((node) => (node.id === VALVE ? withAttributes(node, reported(mounting)) : node)));
  const isMounting = () => getTrvMountingModeActive(store.getState(), { id: VALVE });
  // With no valves there is nothing to wait for, so the flag stays off from the start.
  store.dispatch(actions.endMounting({ deviceIds: [] }));
  expect(read().isUnmounting).toBe(false);

  store.platform.writeNode.mockImplementationOnce(refuse);
  store.dispatch(actions.endMounting({ deviceIds: [VALVE, "kitchen-valve"] }));
  await wait(1);
  // After a refusal the valve still counts as mounting, and the failure shows in the state rather
  // than as an alert.
  expect([read().hasUnmountingFailed, isMounting(), told()]).toEqual([true, true, []]);

  store.dispatch(actions.endMounting({ deviceIds: [VALVE, "kitchen-valve"] }));
  await wait(1);
  // The home hasn't reported a change. The state counts the valve out as soon as the order is
  // accepted.
  expect([read().hasUnmountingFailed, isMounting()]).toEqual([false, false]);
  expect(getAlertItems(store.getState())).toMatchObject([
    { id: "END_MOUNTING_INFO", intlValues: { deviceCount: 2 } },
  ]);
});

/** The platform's answers about the valve. */
const answerOnline = (isOnline: boolean) =>
  store.platform.answer.mockImplementation(async () =>
    Response.json({ id: VALVE, type: "trv", props: { online: isOnline } }),
  );

it("waits for a valve, past requests that fail", async () => {
  await open(home);
  store.platform.answer.mockImplementation(refuse);
  const [resolve, reject] = [vi.fn(), vi.fn()];
  store.dispatch(actions.startPollForPresence({ deviceId: VALVE, resolve, reject }));
  // Neither failed requests nor an answer that the valve is offline ends the wait. Each stretch of
  // about 30 s leaves time for another request.
  await wait(31);
  answerOnline(false);
  await wait(30);
  expect(resolve).not.toHaveBeenCalled();
  answerOnline(true);
  await wait(30);
  expect(resolve).toHaveBeenCalledOnce();
});

it("takes a valve back that was reset, and has it heat again", async () => {
  await open(home);
  answerOnline(false);
  const [resolve, reject] = [vi.fn(), vi.fn()];
  const reset = () => store.dispatch(actions.startFactoryReset({ deviceId: VALVE, resolve, reject }));
  reset();
  await wait(1);
  store.dispatch(actions.stopFactoryReset());
  await wait(1);
  expect(orders()).toEqual(["DISCOVERING", "UP"]);
  // Stopping a reset is no outcome, so neither callback is called.
  expect([resolve.mock.calls, reject.mock.calls]).toEqual([[], []]);

  reset();
  // Stopped before the hub could answer. It still has to be closed after it was opened, or it
  // would go on searching.
  store.dispatch(actions.stopFactoryReset());
  await wait(31);
  expect(orders()).toEqual(["DISCOVERING", "UP", "DISCOVERING", "UP"]);

  reset();
  await wait(1);
  answerOnline(true);
  await wait(31);
  // One call in all: the two resets stopped before add none.
  expect(resolve).toHaveBeenCalledOnce();
  expect(orders().at(-1)).toBe("UP");
  // A valve that is back is told to leave its install mode, which brings up the same notice as the
  // end of a set-up.
  expect(getAlertItems(store.getState()).map(({ id }) => id)).toEqual(["END_MOUNTING_INFO"]);

  store.platform.writeNode.mockImplementation(refuse);
  reset();
  await wait(1);
  expect(reject).toHaveBeenCalledOnce();
});
