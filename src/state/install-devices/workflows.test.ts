import { all, call, race, take } from "redux-saga/effects";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { nodeClassType } from "@/nodes/features";
import { reported, testHome } from "@/nodes/test-home";
import { getAlertItems } from "@/state/alerts/selectors";
import { logOut } from "@/state/application/actions";
import { getDeviceById } from "@/state/devices/selectors";
import { switchHome } from "@/state/homes/actions";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import * as actions from "./actions";
import * as selectors from "./selectors";
import { acquireDevicesSagas } from "./workflows";

const SECOND = 1000;

const light = (id: string, createdOn: number) => ({
  id,
  nodeType: nodeClassType("light"),
  parentNodeId: "hub",
  createdOn,
  featureAttributes: reported({
    "device_management_v1.deviceName": id,
    "device_management_v1.productType": "LIGHT",
    "physical_device_v1.presence": "PRESENT",
    "on_off_device_v1.mode": "ON",
  }),
});

let store: TestStore;
const wait = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * SECOND);
const refuse = async () => Response.json({}, { status: 400 });
const told = () => getAlertItems(store.getState()).map(({ text }) => text?.id.split(".").at(-1));
const getFoundIds = () => selectors.getAcquiredDevices(store.getState()).map(({ id }) => id);
const getPlacedIds = () => store.getState().dashboard.changes.map((change) => "id" in change && change.id);
/** Whether the search has ended, and what has kept it from going on. */
const getEnd = () => {
  const state = store.getState();
  return [selectors.getFinishedAcquiring(state), selectors.getSearchFailure(state)];
};
/** What the hub was told to do, in order. */
const orders = () =>
  store.platform.writeNode.mock.calls.map(
    ([id, body]) => `${id} ${/DISCOVERING|UP/.exec(JSON.stringify(body))}`,
  );

beforeEach(async () => {
  store = await openTestHome();
  vi.useFakeTimers();
  // They last as long as a session.
  void store.runWorkflow(function* () {
    yield race([all(acquireDevicesSagas.map((watch) => call(watch))), take(logOut.type), take("never")]);
  });
  store.dispatch(actions.startAcquireDevices());
  await wait(1);
});
afterEach(() => void vi.useRealTimers());

async function findLights() {
  const old = light("old", Date.now() - 60 * SECOND);
  const nodes = [...testHome(), old, light("first", Date.now()), light("second", Date.now())];
  store.platform.readNodes.mockImplementation(async () => Response.json({ nodes }));
  await wait(5);
  expect(getFoundIds()).toEqual(["first", "second"]);
  const [device] = selectors.getAcquiredDevices(store.getState());
  if (!device) throw new Error("Nothing was found");
  store.dispatch(actions.stopAcquireDevices());
  await wait(1);
  return device;
}

it("collects what joins the hub, names it and puts it on the dashboard", async () => {
  const device = await findLights();
  expect(orders()).toEqual(["hub DISCOVERING", "hub UP"]);
  store.dispatch(actions.finishInstallDevices({ devicesWithNames: [{ device, newName: "Lamp" }] }));
  await wait(1);
  expect(getDeviceById(store.getState(), device)?.state.name).toBe("Lamp");
  expect(getPlacedIds()).toEqual(["first", "second"]);
  expect(selectors.getInstallInProgress(store.getState())).toBe(false);
});

it("keeps the found devices off the dashboard when the home refuses a name, and tells so once", async () => {
  const device = await findLights();
  store.platform.writeNode.mockImplementation(refuse);
  store.dispatch(actions.finishInstallDevices({ devicesWithNames: [{ device, newName: "Lamp" }] }));
  await wait(1);
  expect([getPlacedIds(), told()]).toEqual([[], ["try-again"]]);
  expect(selectors.getInstallInProgress(store.getState())).toBe(false);
});

it.each([
  ["the user has enough", () => store.dispatch(actions.stopAcquireDevices()), 1, "hub UP"],
  ["another home shows", () => store.dispatch(switchHome({ homeId: "cottage" })), 1, "hub UP"],
  ["it has taken ten minutes", () => undefined, 600, "hub UP"],
  ["a new search begins", () => store.dispatch(actions.startAcquireDevices()), 1, "hub DISCOVERING"],
  ["the user signs out", () => store.dispatch(logOut()), 1, "hub DISCOVERING"],
])("leaves no hub open for devices once %s", async (_, leave, time, last) => {
  await wait(40);
  expect(orders()).toEqual(Array(3).fill("hub DISCOVERING"));
  leave();
  await wait(time);
  expect(orders().at(-1)).toBe(last);
  const { length } = orders();
  await wait(last === "hub UP" ? 60 : 1);
  expect(orders()).toHaveLength(length);
  expect(told()).toEqual([]);
});

it("tells of looks that fail again and again, and then gives up", async () => {
  const { readNodes } = store.platform;
  readNodes.mockImplementation(refuse);
  const getErrors = () => selectors.getAcquireDevicesErrors(store.getState());
  await wait(10);
  expect([getErrors(), told()]).toEqual([2, []]);
  await wait(5);
  expect([getErrors(), told()]).toEqual([3, ["warning"]]);
  await wait(45);
  expect(getEnd()).toEqual([true, "HOME"]);
  expect(orders().at(-1)).toBe("hub UP");
});

it("ends when the hub doesn't go on searching, and at once when it refuses", async () => {
  store.platform.writeNode.mockImplementation(refuse);
  await wait(20);
  expect(getEnd()).toEqual([true, "HUB"]);
  expect(told()).toEqual(["end-hub-discovery-fail"]);
  store.dispatch(actions.startAcquireDevices());
  await wait(1);
  expect(told()).toEqual(["start-hub-discovery-fail"]);
  store.dispatch(actions.stopAcquireDevices());
  expect(getEnd()).toEqual([true, "HUB"]);
});

it("closes a hub that has answered only after the user had left", async () => {
  store.platform.writeNode.mockImplementationOnce(async () => {
    store.dispatch(actions.stopAcquireDevices());
    return Response.json({});
  });
  store.dispatch(actions.startAcquireDevices());
  await wait(1);
  expect(orders().at(-1)).toBe("hub UP");
  expect(getEnd()).toEqual([true, undefined]);
});
