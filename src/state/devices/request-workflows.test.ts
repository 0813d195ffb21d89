import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { getAlertItems } from "@/state/alerts/selectors";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import * as actions from "./actions";
import { deviceRequestSagas } from "./request-workflows";
import { getDeviceById, getShouldRequestDevices } from "./selectors";

let store: TestStore;
beforeEach(async () => {
  store = await openTestHome();
  void store.runWorkflow(startWatcherLists, [deviceRequestSagas]);
});
afterEach(() => void vi.useRealTimers());

const getHubName = () => getDeviceById(store.getState(), { id: "hub" })?.state.name;

it("shows a change of a device at once, and takes back what the home refuses", async () => {
  const change = (deviceId: string) => {
    const finished = vi.fn();
    const deviceStateChanges = { name: "Cupboard" };
    store.dispatch(actions.modifyAndSendDeviceState({ deviceId, deviceStateChanges, finished }));
    return finished;
  };
  store.platform.answer.mockResolvedValueOnce(Response.json({}, { status: 400 }));
  const refused = change("hub");
  expect(getHubName()).toBe("Cupboard");
  await vi.waitFor(() => expect(refused).toHaveBeenCalledWith(expect.any(Error)));
  expect(getHubName()).toBe("hub");
  const taken = change("hub");
  await vi.waitFor(() => expect(taken).toHaveBeenCalledWith(undefined));
  expect(change("unknown")).toHaveBeenCalledWith(expect.any(Error));
});

it("reads a device after a pause, but waits for it no longer than a user would", async () => {
  vi.useFakeTimers();
  const device = { id: "hub", type: "hub", props: {}, state: {} };
  store.platform.answer.mockImplementation(async () => Response.json(device));
  const completed = vi.fn();
  store.dispatch(actions.requestDevice({ deviceId: "hub", delay: 60_000, completed }));
  await vi.advanceTimersByTimeAsync(59_000);
  expect(store.platform.answer).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(2000);
  expect(completed).toHaveBeenCalledExactlyOnceWith(null, device);

  store.platform.answer.mockReturnValue(new Promise(() => {}));
  store.dispatch(actions.requestDevice({ deviceId: "hub", completed }));
  await vi.advanceTimersByTimeAsync(10_000);
  expect(completed).toHaveBeenLastCalledWith(new Error("Timeout"));
});

it("reads all devices, and tells when that fails", async () => {
  store.platform.readNodes.mockImplementation(async () => Response.json({}, { status: 400 }));
  store.dispatch(actions.loadDevices());
  expect(getShouldRequestDevices(store.getState())).toBe(false);
  await vi.waitFor(() => expect(getShouldRequestDevices(store.getState())).toBe(true));
  expect(getAlertItems(store.getState()).map(({ text }) => text?.id)).toEqual(["devices.error"]);
});
