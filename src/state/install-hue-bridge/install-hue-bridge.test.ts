import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { getAlertItems } from "@/state/alerts/selectors";
import { receiveAppSettings } from "@/state/app-settings/actions";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { SimulatedHome } from "../../../simulator/simulated-home";
import * as actions from "./actions";
import newLightsSagas from "./home-watcher";
import { installHueBridge } from "./journey";
import { getBridgeFailure, getBridgeStatus, getIsBridgeBusy } from "./selectors";
import { hueBridgeSagas } from "./workflows";

const MINUTE = 60_000;
const BRIDGE = "hue-bridge";

let store: TestStore;
/** How the platform has the new bridge; nothing as long as it isn't there. */
let status: string | undefined;
/** The requests that fail. */
let failing: RegExp | undefined;
/** No answer comes to any. */
let isSilent = false;

beforeEach(async () => {
  vi.useFakeTimers({ now: Date.parse("2024-07-10T12:00:00+01:00"), shouldAdvanceTime: true });
  status = "SEARCHING";
  failing = undefined;
  const nodes = new SimulatedHome().graph.all("elm-road");
  const before = nodes.filter(({ id }) => !id.startsWith(BRIDGE));
  store = await openTestHome(before);
  store.platform.readNodes.mockImplementation(async (homeId) => {
    const own = failing?.test("create") ? before : nodes;
    return Response.json({ nodes: homeId === "home" ? own : [] });
  });
  store.platform.answer.mockImplementation(async (request) => {
    if (isSilent) throw new TypeError("The connection was lost");
    if (failing?.test(request)) return Response.json({}, { status: 500 });
    if (request.includes("philips-hue/create")) return Response.json({ poll: "creation" });
    if (request.includes("node-creation")) return Response.json({ nodes: status ? [{ id: BRIDGE }] : [] });
    if (!status && request.startsWith("GET")) return Response.json({}, { status: 404 });
    return Response.json({ id: BRIDGE, type: "philipshuebridge", props: { status } });
  });
  void store.runWorkflow(startWatcherLists, [hueBridgeSagas, newLightsSagas]);
  store.dispatch(receiveAppSettings({}));
});
afterEach(() => void vi.useRealTimers());

const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);
const read = () => getBridgeStatus(store.getState());
const told = () => getAlertItems(store.getState()).length;
const countReads = () =>
  store.platform.answer.mock.calls.filter(([request]) => request.startsWith("GET /devices/")).length;
const getRemoved = () =>
  store.platform.answer.mock.calls.some(
    ([request]) => request.startsWith(`DELETE /devices/${BRIDGE}`) && request.endsWith("homeId=home"),
  );
const getHasLights = () => {
  const dashboard = JSON.stringify(store.getState().dashboard);
  return ["desk-light", "shelf-light"].every((light) => dashboard.includes(`${BRIDGE}-${light}`));
};

/** Has the platform tell another status, and the app hear of it. */
async function reach(next: string) {
  status = next;
  await pass(5000);
  return read();
}

it("follows a bridge until it is linked, and brings its lights to the dashboard once the user has left", async () => {
  store.dispatch(actions.createBridge());
  expect(await reach("NOT_AUTHENTICATED")).toBe("NOT_AUTHENTICATED");
  store.dispatch(actions.pairWithBridge({ bridgeId: BRIDGE }));
  expect(getIsBridgeBusy(store.getState())).toBe(true);
  expect(await reach("AUTHENTICATION_REQUIRED")).toBe("AUTHENTICATION_REQUIRED");
  // Nobody has pushed the button.
  expect(await reach("NOT_AUTHENTICATED")).toBe("NOT_AUTHENTICATED_AGAIN");
  const reads = countReads();
  await pass(MINUTE);
  expect(countReads()).toBe(reads);

  store.dispatch(actions.pairWithBridge({ bridgeId: BRIDGE }));
  expect(await reach("AUTHENTICATED")).toBe("AUTHENTICATED");
  store.dispatch(actions.leaveHueBridge({ isQuit: false }));
  await pass(20_000);
  expect([getHasLights(), getRemoved(), told()]).toEqual([true, false, 0]);
});

it("brings the lights to the dashboard of their own home, once that shows again", async () => {
  status = "AUTHENTICATED";
  store.dispatch(actions.createBridge());
  await pass(2000);
  expect(read()).toBe("AUTHENTICATED");
  store.goTo("other");
  store.dispatch(actions.leaveHueBridge({ isQuit: false }));
  await pass(20_000);
  expect(getHasLights()).toBe(false);
  store.goTo("home");
  await pass(20_000);
  expect([getHasLights(), getRemoved(), told()]).toEqual([true, false, 0]);
});

it.each<
  [
    string,
    failing: RegExp | undefined,
    status: string | undefined,
    isPaired: boolean,
    end: string,
    alerts: number,
    failure?: string,
  ]
>([
  ["a refused search", /create/, "SEARCHING", false, "NOT_FOUND", 1, "SERVICE"],
  ["a bridge that never comes", undefined, undefined, false, "NOT_FOUND", 1],
  ["a lost status", /devices/, "SEARCHING", false, "NOT_FOUND", 1, "SERVICE"],
  ["a search without an end", undefined, "SEARCHING", false, "NOT_FOUND", 0],
  ["a status that nobody knows", undefined, "ERROR", false, "NOT_FOUND", 0],
  ["a refused pairing", /POST .nodes/, "NOT_AUTHENTICATED", true, "NOT_AUTHENTICATED_AGAIN", 1],
  ["a bridge that has gone", undefined, undefined, true, "NOT_AUTHENTICATED_AGAIN", 1],
  ["a pairing without an end", undefined, "RETRY", true, "NOT_AUTHENTICATED_AGAIN", 0],
])(
  "leads on after %s, and says whose fault that is",
  async (_, fails, next, isPaired, end, alerts, failure) => {
    status = next;
    if (!isPaired) failing = fails;
    store.dispatch(actions.createBridge());
    if (isPaired) {
      status = "NOT_AUTHENTICATED";
      await pass(3000);
      [failing, status] = [fails, next];
      store.dispatch(actions.pairWithBridge({ bridgeId: BRIDGE }));
    }
    await pass(70_000);
    expect([read(), told(), getBridgeFailure(store.getState())]).toEqual([end, alerts, failure]);
  },
);

it.each<[string, before: string | undefined, isQuit: boolean, home?: string]>([
  ["is half linked", "AUTHENTICATION_REQUIRED", false],
  ["is half linked in the home that showed before", "AUTHENTICATION_REQUIRED", false, "other"],
  ["comes only after the user has left", undefined, false],
  ["comes only after the user has gone on to another home", undefined, false, "other"],
])("leaves no bridge behind that %s", async (_, before, isQuit, home) => {
  status = before;
  store.dispatch(actions.createBridge());
  await pass(3000);
  if (home) store.goTo(home);
  store.dispatch(actions.leaveHueBridge({ isQuit }));
  status ??= "SEARCHING";
  await pass(3000);
  expect(getRemoved()).toBe(true);
  const reads = countReads();
  await pass(MINUTE);
  expect([countReads(), told()]).toEqual([reads, 0]);
});

it("removes no bridge of which the platform can't tell whether it is linked", async () => {
  store.dispatch(actions.createBridge());
  expect(await reach("NOT_AUTHENTICATED")).toBe("NOT_AUTHENTICATED");
  failing = /^GET .devices/;
  store.dispatch(actions.leaveHueBridge({ isQuit: true }));
  await pass(20_000);
  expect(getRemoved()).toBe(false);
});

it("waits for the bridge also while no answer comes, and leaves a working one to the home", async () => {
  store.dispatch(actions.createBridge());
  expect(await reach("AUTHENTICATION_REQUIRED")).toBe("AUTHENTICATION_REQUIRED");
  isSilent = true;
  await pass(2 * MINUTE);
  expect([read(), told()]).toEqual(["AUTHENTICATION_REQUIRED", 0]);
  // The button was pressed meanwhile.
  status = "AUTHENTICATED";
  store.dispatch(actions.leaveHueBridge({ isQuit: true }));
  await pass(10_000);
  isSilent = false;
  await pass(20_000);
  expect([getHasLights(), getRemoved(), told()]).toEqual([true, false, 1]);
});

it.each<[events: [name: string, payload?: object][], state: string, told: unknown[]]>([
  [[["NEXT"], ["BACK"]], "INTRO", []],
  [
    [["NEXT"], ["NEXT"], ["PAIR", { id: "a" }]],
    "SEARCHING",
    [actions.createBridge(), actions.pairWithBridge({ bridgeId: "a" })],
  ],
  [
    [["NEXT"], ["NEXT"], ["NOT_FOUND"], ["SEARCH", {}]],
    "NOT_FOUND",
    [actions.createBridge(), actions.createBridge()],
  ],
  [
    [
      ["NEXT"],
      ["NEXT"],
      ["NOT_FOUND"],
      ["SEARCH", { bridgeId: "a" }],
      ["NEXT"],
      ["NOT_AUTHENTICATED_AGAIN"],
      ["PAIR"],
    ],
    "NOT_AUTHENTICATED_AGAIN",
    [actions.createBridge(), actions.searchForBridge({ bridgeId: "a" })],
  ],
  [[["NEXT"], ["NEXT"], ["NEXT"], ["NEXT"], ["FINISH"]], "FINISHED", [actions.createBridge()]],
])("%j lead to %s", (events, state, expected) => {
  const dispatch = vi.fn();
  const journey = installHueBridge.create({ dispatch });
  for (const event of events) installHueBridge.send(...event);
  expect(journey.getState().name).toBe(state);
  const calls = dispatch.mock.calls.flatMap(([action]) =>
    action.type.includes("installHueBridge") ? [action] : [],
  );
  expect(calls).toEqual(expected);
  journey.leave();
});
