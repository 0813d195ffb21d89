/*
 * Runs the real workflows, reducer and selectors of the account links against a mocked platform
 * and a fake clock. The tests dispatch the request, move time on, and then look at the slice and
 * at the changes to the dashboard. They cover the wait for a new device to turn up in the home,
 * the ways in which a registration can end, and which sign-in addresses are accepted.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { connectSession, session } from "@/api/session-access";
import { maskSecrets } from "@/log/mask";
import { Secret } from "@/log/secret";
import { testHome } from "@/nodes/test-home";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { type LinkName, linkActions } from "./actions";
import { linkSelectors } from "./selectors";
import { installHeatPumpSagas, installMixergySagas } from "./workflows";

let store: TestStore;
/**
 * The async variant lets promises settle between timers, which the workflows need to move on from
 * an answer to their next wait.
 */
const wait = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000);
/**
 * Changes without an id show false in its place.
 */
const layoutChanges = () =>
  store.getState().dashboard.changes.map((change) => [change.type, "id" in change && change.id]);
const slice = () => store.getState().installMixergy;
/**
 * The code contains a slash and a tilde, so a test can see that it reaches the platform unaltered.
 */
const register = (link: LinkName = "tank", code = "4/0A~x_.") =>
  store.dispatch(linkActions[link].registerDevice({ code: new Secret(code) }));

/** The platform shows the second zone only now. It stands in for a maker's device. */
const showProduct = () =>
  store.platform.readNodes.mockImplementation(async () => Response.json({ nodes: testHome(2) }));

beforeEach(async () => {
  store = await openTestHome();
  // Each config key gets an address that ends in that key, so the expected request shows which
  // setting was read.
  connectSession({ ...session(), getConfig: (key) => `https://corvel.example/${key}` });
  // The clock is faked before the watchers start, so that their delays run on it, but after the
  // store has opened.
  vi.useFakeTimers();
  void store.runWorkflow(startWatcherLists, [installHeatPumpSagas, installMixergySagas]);
});
afterEach(() => void vi.useRealTimers());

// The answer names two devices and the home shows neither at first. After 8 seconds the
// registration is still open; the product then appears, and within 6 more it is placed. The hot
// water of both zones goes before the tank is added, and "b" gets no place.
it("places a tank once the home has it, in the stead of the hot water", async () => {
  store.platform.answer.mockResolvedValue(Response.json([{ id: "zone2-heating" }, { id: "b" }]));
  register();
  expect(slice()).toMatchObject({ isRegisteringDevice: true, registerFailed: false });
  await wait(8);
  expect([layoutChanges(), slice().isRegisteringDevice]).toEqual([[], true]);
  showProduct();
  await wait(6);
  expect(layoutChanges()).toEqual([
    ["remove", "zone1-hot-water"],
    ["remove", "zone2-hot-water"],
    ["add", "zone2-heating"],
  ]);
  expect(slice()).toMatchObject({ isRegisteringDevice: false, registerSucceded: true });
  // Both devices stay in the slice, although only the first is placed.
  expect(slice().registeredDevices).toHaveLength(2);
  expect(store.platform.answer).toHaveBeenCalledWith(
    "POST https://corvel.example/mixergy:registerDeviceURL",
    { homeId: "home", code: "4/0A~x_." },
  );
});

// Each of these still counts as a success, since the platform accepted the registration. The last
// case needs 61 seconds because the workflow first waits for a device that stays away.
it.each([
  ["names none", [], 1],
  ["is no list", { status: "OK" }, 1],
  ["names one that doesn't come", [{ id: "late" }], 61],
])("ends without a change of the dashboard when the answer %s", async (_, answer, seconds) => {
  store.platform.answer.mockResolvedValue(Response.json(answer));
  register("heatPump");
  await wait(seconds);
  expect(linkSelectors.heatPump.getHasRegisterSucceded(store.getState())).toBe(true);
  expect(layoutChanges()).toEqual([]);
});

it("doesn't place a device in another home", async () => {
  store.platform.answer.mockResolvedValue(Response.json([{ id: "zone2-heating" }]));
  register();
  await wait(1);
  showProduct();
  // The device is already visible when the user moves to another home, so it is the move that
  // keeps it off the dashboard. The busy flag must still fall.
  store.goTo("other");
  await wait(10);
  expect([layoutChanges(), slice().isRegisteringDevice]).toEqual([[], false]);
});

it("finds out that the device has come, also when the registration is refused as the second one", async () => {
  const tank = { id: "zone2-heating", type: "mixergy" };
  // The first two reads of the account's devices find nothing and the third finds the tank, as do
  // any later ones.
  const reads = [[], [], [tank]];
  // The POST is refused with 400 while the reads succeed, so success here comes from the list of
  // devices alone.
  store.platform.answer.mockImplementation(async (request) =>
    request.startsWith("POST") ? Response.json({}, { status: 400 }) : Response.json(reads.shift() ?? [tank]),
  );
  showProduct();
  register();
  await wait(10);
  expect(slice()).toMatchObject({ registerSucceded: true, registeredDevices: [tank] });
  expect(layoutChanges()).toContainEqual(["add", tank.id]);
});

// Here the reads are refused as well, so nothing shows that the device has come and the failure
// stands.
it("tells of a failed registration, and forgets that with the next one", async () => {
  store.platform.answer.mockResolvedValue(Response.json({}, { status: 400 }));
  register();
  await wait(1);
  expect(slice()).toMatchObject({ registerFailed: true, isRegisteringDevice: false });
  const action = register();
  // Read right after the dispatch, with no time passed: the reducer itself clears the old failure.
  expect(slice().registerFailed).toBe(false);
  // Looks for the start of the code in the action as JSON and in its masked form, since either
  // could end up in a log.
  expect(JSON.stringify([action, maskSecrets(action)])).not.toContain("4/0A");
});

it.each([
  [{ url: "https://maker.example/in?state=a" }, "https://maker.example/in?state=a"],
  [{ url: "javascript:alert(1)" }, ""],
  [{}, ""],
])("takes from %j the address %j", async (answer, address) => {
  // An older address is there first, so an empty result proves that a bad answer clears it.
  store.dispatch(linkActions.tank.fetchAuthUrlSuccess({ url: "https://maker.example/old" }));
  store.platform.answer.mockResolvedValue(Response.json(answer));
  store.dispatch(linkActions.tank.fetchAuthUrl());
  expect(slice().isFetchingAuthUrl).toBe(true);
  await wait(1);
  expect(slice()).toMatchObject({ authUrl: address, isFetchingAuthUrl: false });
  // A state without the slice falls back to the initial one.
  expect(linkSelectors.tank.getAuthUrl({})).toBe("");
});

it("waits for a busy service to tell the address", async () => {
  const url = "https://maker.example/in";
  // A 429 comes first, so the address can only arrive through a second request.
  const answers = [Response.json({}, { status: 429 }), Response.json({ url })];
  store.platform.answer.mockImplementation(async () => answers.shift() ?? Response.json({}));
  store.dispatch(linkActions.tank.fetchAuthUrl());
  await wait(3);
  expect(slice().authUrl).toBe(url);
});

// With a plain http address in the config no request goes out at all, and the waiting still ends.
it("asks for the address only in safety", async () => {
  connectSession({ ...session(), getConfig: () => "http://corvel.example/log-in" });
  store.dispatch(linkActions.tank.fetchAuthUrl());
  await wait(1);
  expect([slice().isFetchingAuthUrl, store.platform.answer.mock.calls]).toEqual([false, []]);
});
