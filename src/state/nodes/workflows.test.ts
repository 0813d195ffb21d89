import { afterEach, expect, it, vi } from "vitest";
import { testHome } from "@/nodes/test-home";
import { appState } from "@/phone/app-state";
import { logOut } from "@/state/application/actions";
import { getDeviceItems } from "@/state/devices/selectors";
import { leftHome, switchHome } from "@/state/homes/actions";
import { dashboardPullToRefresh, receiveNodesSuccess, refreshNodes } from "@/state/hub/actions";
import { getCurrentTime, getHasRefreshError, getIsRefreshed } from "@/state/hub/selectors";
import { setIsOnline } from "@/state/network/actions";
import { nodesApi, refreshNodes66, restoreNodes } from "@/state/nodes/nodes-api";
import { getProductItems, getStateForProduct } from "@/state/products/selectors";
import { selectAllNodes, selectNodesOfHome } from "./selectors";
import { createTestStore, openTestHome, type TestStore } from "./test-store";

const MINUTE = 60_000;
const productIds = ({ getState }: TestStore) => getProductItems(getState()).map(({ id }) => id);
const zone1 = ["zone1-heating", "zone1-hot-water"];
const answerOf = (zones: number) => Response.json({ nodes: testHome(zones) });

afterEach(() => {
  vi.useRealTimers();
  appState.set("active");
});

it("shows the nodes of the last run at once and reads them again all the same", async () => {
  const lastRun = await openTestHome();
  lastRun.platform.readNodes.mockReturnValue(new Promise(() => {}));
  lastRun.dispatch(refreshNodes());
  const snapshot = JSON.parse(JSON.stringify(lastRun.getState().nodes));

  const store = createTestStore();
  let answer = (_: Response) => {};
  store.platform.readNodes.mockReturnValue(new Promise((resolve) => (answer = resolve)));
  store.dispatch(restoreNodes(snapshot));
  store.goTo("home");
  store.signIn();
  expect(productIds(store)).toEqual(zone1);
  expect(getDeviceItems(store.getState())[0]?.type).toBe("hub");

  answer(answerOf(2));
  await vi.waitFor(() => expect(productIds(store)).toHaveLength(4));
});

it("drops an answer for a home that is no longer the current one", async () => {
  const store = createTestStore();
  const answers: Record<string, (response: Response) => void> = {};
  store.platform.readNodes.mockImplementation(
    (homeId) => new Promise((resolve) => (answers[homeId] = resolve)),
  );
  store.goTo("home");
  store.signIn();
  store.goTo("cottage");
  await vi.waitUntil(() => answers.cottage);
  answers.cottage?.(answerOf(1));
  await vi.waitFor(() => expect(productIds(store)).toEqual(zone1));
  answers.home?.(answerOf(2));
  await new Promise((resolve) => setTimeout(resolve));
  expect(productIds(store)).toEqual(zone1);
});

it("shows another home at once as it was last, as long as the user has it", async () => {
  const store = await openTestHome();
  const homes = ["home", "cottage"].map((id) => ({ id, name: id }));
  store.dispatch(receiveNodesSuccess({ homes: { homes } }));
  store.platform.readNodes.mockImplementation(async () => answerOf(2));
  store.dispatch(switchHome({ homeId: "cottage" }));
  await vi.waitFor(() => expect(productIds(store)).toHaveLength(4));
  store.dispatch(refreshNodes66());
  store.platform.readNodes.mockReturnValue(new Promise(() => {}));
  store.dispatch(switchHome({ homeId: "home" }));
  expect(productIds(store)).toEqual(zone1);

  const isKept = () => selectNodesOfHome(store.getState(), "cottage") !== undefined;
  expect(isKept()).toBe(true);
  store.dispatch(leftHome({ homeId: "cottage" }));
  expect(isKept()).toBe(false);
});

it("keeps another home as it was last also when its read fails after the user has left", async () => {
  const store = await openTestHome();
  const homes = ["home", "cottage"].map((id) => ({ id, name: id }));
  store.dispatch(receiveNodesSuccess({ homes: { homes } }));
  let fail = () => {};
  store.platform.readNodes.mockReturnValueOnce(
    new Promise((resolve) => {
      fail = () => resolve(Response.json({}, { status: 500 }));
    }),
  );
  store.dispatch(refreshNodes66());
  store.dispatch(switchHome({ homeId: "cottage" }));
  await vi.waitFor(() => expect(productIds(store)).toEqual(zone1));
  fail();
  await new Promise((resolve) => setTimeout(resolve));
  store.dispatch(refreshNodes66());
  expect(selectNodesOfHome(store.getState(), "home")).toBeDefined();
});

it("ends a refresh whose read has failed, and leaves the home on the screen", async () => {
  const store = await openTestHome();
  store.platform.readNodes.mockImplementation(async () => Response.json({}, { status: 500 }));
  store.dispatch(refreshNodes());
  store.dispatch(refreshNodes());
  await vi.waitFor(() => expect(store.platform.readAccount).toHaveBeenCalledTimes(1));
  expect(store.platform.readNodes).toHaveBeenCalledTimes(2);
  expect(getHasRefreshError(store.getState())).toBe(true);
  expect(productIds(store)).toEqual(zone1);
});

it("refreshes also the home to which the user has gone while another one was refreshed", async () => {
  const store = await openTestHome();
  const { readAccount } = store.platform;
  let answer = () => {};
  readAccount.mockImplementationOnce(
    () =>
      new Promise((resolve) => {
        answer = () => resolve(Response.json({}));
      }),
  );
  store.dispatch(refreshNodes());
  await vi.waitFor(() => expect(readAccount).toHaveBeenCalledTimes(1));
  store.goTo("cottage");
  store.dispatch(refreshNodes());
  answer();
  await vi.waitFor(() => expect(readAccount).toHaveBeenCalledTimes(2));
});

it("begins with the next home at once when the user leaves one that doesn't answer", async () => {
  const store = await openTestHome();
  const { readNodes } = store.platform;
  let fail = () => {};
  readNodes.mockReturnValueOnce(
    new Promise((resolve) => {
      fail = () => resolve(Response.json({}, { status: 500 }));
    }),
  );
  store.dispatch(refreshNodes());
  await vi.waitFor(() => expect(readNodes).toHaveBeenCalledTimes(2));
  store.dispatch(switchHome({ homeId: "cottage" }));
  store.dispatch(refreshNodes());
  await vi.waitFor(() => expect(getIsRefreshed(store.getState())).toBe(true));
  fail();
  await new Promise((resolve) => setTimeout(resolve));
  expect(getHasRefreshError(store.getState())).toBe(false);
});

it("reads the home once more when it is pulled during a read", async () => {
  const store = await openTestHome();
  const { readNodes } = store.platform;
  readNodes.mockClear();
  let answer = () => {};
  readNodes.mockReturnValueOnce(
    new Promise((resolve) => {
      answer = () => resolve(Response.json({ nodes: testHome() }));
    }),
  );
  store.dispatch(refreshNodes());
  await vi.waitFor(() => expect(readNodes).toHaveBeenCalledTimes(1));
  store.dispatch(dashboardPullToRefresh());
  answer();
  await vi.waitFor(() => expect(readNodes).toHaveBeenCalledTimes(2));
});

it("reads the home every minute while its user has the app in front", async () => {
  vi.useFakeTimers();
  const store = createTestStore();
  store.goTo("home");
  store.signIn();
  const readsOfNextMinute = async () => {
    store.platform.readNodes.mockClear();
    await vi.advanceTimersByTimeAsync(MINUTE);
    return store.platform.readNodes.mock.calls.length;
  };
  await vi.advanceTimersByTimeAsync(0);
  expect(await readsOfNextMinute()).toBe(1);
  appState.set("background");
  expect(await readsOfNextMinute()).toBe(0);
  appState.set("active");
  expect(await readsOfNextMinute()).toBe(1);
  store.dispatch(logOut());
  expect(await readsOfNextMinute()).toBe(0);
  expect(selectAllNodes(store.getState())).toEqual([]);
});

it("knows the day as soon as a phone that has slept has its network back", async () => {
  const store = await openTestHome();
  const tomorrow = Date.now() + 24 * 60 * MINUTE;
  vi.spyOn(Date, "now").mockReturnValue(tomorrow);
  store.dispatch(setIsOnline(false));
  expect(getCurrentTime(store.getState())).not.toBe(tomorrow);
  store.dispatch(setIsOnline(true));
  expect(getCurrentTime(store.getState())).toBe(tomorrow);
});

it("shows what was read of a single node, and keeps the others", async () => {
  const store = await openTestHome();
  const features = { heating_thermostat_v1: { targetHeatTemperature: { targetValue: 23 } } };
  store.platform.readNodes.mockImplementation(async () =>
    Response.json({ nodes: [{ id: "zone1-heating", features }] }),
  );
  const args = { homeId: "home", nodeIds: ["zone1-heating"] };
  await store.dispatch(nodesApi.endpoints.getNodes65ForHome.initiate(args));
  expect(getStateForProduct(store.getState(), { id: "zone1-heating" })).toMatchObject({
    mode: "MANUAL",
    target: 23,
  });
  expect(productIds(store)).toEqual(zone1);
});
