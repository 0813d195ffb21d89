import { beforeEach, expect, it, vi } from "vitest";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { putHubInPairing } from "./actions";
import { offlineHubSagas } from "./hub-workflows";

let store: TestStore;
beforeEach(async () => {
  store = await openTestHome();
  void store.runWorkflow(startWatcherLists, [offlineHubSagas]);
});

const ask = (discovery: boolean) =>
  new Promise<void>((resolve, reject) => {
    store.dispatch(putHubInPairing({ deviceType: "hub", discovery, resolve, reject }));
  });
/** What the hub was told. */
const told = () =>
  store.platform.writeNode.mock.calls.map(([, body]) => /DISCOVERING|UP/.exec(JSON.stringify(body))?.[0]);

it("opens the hub once, and has closed it when it answers", async () => {
  await Promise.all([ask(true), ask(true)]);
  expect(told()).toEqual(["DISCOVERING"]);
  await Promise.all([ask(false), ask(false)]);
  expect(told()).toEqual(["DISCOVERING", "UP"]);
  await ask(false);
  expect(told()).toHaveLength(2);
});

it("closes a hub that was still being opened", async () => {
  void ask(true);
  await ask(false);
  expect(told()).toEqual(["DISCOVERING", "UP"]);
});

it("says so when the hub can't be opened", async () => {
  store.platform.writeNode.mockImplementation(async () => Response.json({}, { status: 400 }));
  await expect(ask(true)).rejects.toThrow();
  await vi.waitFor(() => expect(told()).toHaveLength(1));
});
