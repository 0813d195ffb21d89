import { beforeEach, expect, it, onTestFinished, vi } from "vitest";
import { testAlarm } from "@/nodes/alarm/test-alarm";
import { nodeClassType } from "@/nodes/features";
import { typeNames } from "@/nodes/profile";
import { reported, testHome } from "@/nodes/test-home";
import type { Node } from "@/nodes/types";
import { getAlertItems } from "@/state/alerts/selectors";
import { receiveDashboardCustomisation } from "@/state/dashboard/actions";
import { getDashboardGroups } from "@/state/dashboard/selectors";
import { getDeviceById } from "@/state/devices/selectors";
import { switchHome } from "@/state/homes/actions";
import { receiveNodesFailure } from "@/state/hub/actions";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { getIsDeviceInSecurity } from "@/state/security/selectors";
import { startWatcherLists } from "@/state/workflow-runner";
import * as actions from "./actions";
import { installSirenSagas } from "./siren-workflows";
import { installZigbeeSagas } from "./workflows";

const START = Date.UTC(2026, 0, 1);

const device = (id: string, productType: string, kind: string, parentNodeId = "hub"): Node => ({
  id,
  nodeType: nodeClassType(kind),
  parentNodeId,
  createdOn: START,
  featureAttributes: reported({
    "device_management_v1.deviceName": id,
    "device_management_v1.productType": productType,
    "physical_device_v1.presence": "PRESENT",
    "on_off_device_v1.mode": "ON",
  }),
});
const siren = device("siren", "SIREN", "siren");
const light = device("siren-light", "LIGHT", "light", "siren");
const keypad = device("keypad", "KEYPAD", "keypad");
const old = testHome().map((node) => ({ ...node, createdOn: START - 1 }));

let store: TestStore;
async function open(...nodes: Node[]) {
  store = await openTestHome([...old, ...nodes]);
  void store.runWorkflow(startWatcherLists, [installZigbeeSagas, installSirenSagas]);
}
beforeEach(() => open(siren, light, keypad, testAlarm([])));

const refuse = async () => Response.json({}, { status: 400 });
const told = () => getAlertItems(store.getState()).length;
const orders = () =>
  store.platform.writeNode.mock.calls.flatMap(([id, body]) => {
    const order = /DISCOVERING|UP/.exec(JSON.stringify(body));
    return order ? `${id} ${order}` : [];
  });
const search = (startTime = START) =>
  new Promise<unknown[]>((callback) => store.dispatch(actions.pair({ callback, startTime })));
const finish = (place: actions.DevicePlace, id = "keypad", type: string = typeNames.KEYPAD) =>
  new Promise((finished) =>
    store.dispatch(actions.finishInstall({ device: { id, type }, ...place, finished })),
  );

it("has the hub search, tells what is new since the beginning, and stops", async () => {
  const [found] = (await search(START + 500)) as [{ id: string }[]];
  expect(found.map(({ id }) => id).sort()).toEqual(["keypad", "siren"]);
  expect(await search(START + 1000)).toEqual([[], null]);
  store.dispatch(actions.stopPairing());
  await vi.waitFor(() => expect(orders()).toEqual(["hub DISCOVERING", "hub DISCOVERING", "hub UP"]));
});

it("closes the hub for whoever goes to another home in the middle of the search", async () => {
  await search();
  store.dispatch(switchHome({ homeId: "other" }));
  await vi.waitFor(() => expect(orders()).toEqual(["hub DISCOVERING", "hub UP"]));
});

it("closes the hub also when that is refused at first, unless a new search has begun", async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  onTestFinished(() => void vi.useRealTimers());
  const stop = async (seconds: number) => {
    store.platform.writeNode.mockImplementationOnce(refuse).mockImplementationOnce(refuse);
    store.dispatch(actions.stopPairing());
    await vi.advanceTimersByTimeAsync(seconds * 1000);
  };
  await stop(30);
  expect(orders()).toEqual(["hub UP", "hub UP", "hub UP"]);
  store.platform.writeNode.mockClear();
  await stop(1);
  store.platform.writeNode.mockReset().mockImplementation(async () => Response.json({ nodes: [] }));
  await search();
  await vi.advanceTimersByTimeAsync(30_000);
  expect(orders()).toEqual(["hub DISCOVERING"]);
});

it("keeps a device whose place is refused out of the alarm, where it can still join", async () => {
  store.platform.answer.mockImplementation(refuse);
  await finish({ location: "Garage" }, "siren", typeNames.SIREN);
  expect(getIsDeviceInSecurity(store.getState(), siren)).toBe(false);
});

it("tells why a search has failed", async () => {
  store.platform.writeNode.mockImplementation(refuse);
  expect(await search()).toEqual([null, expect.any(Error)]);
});

it("gives a device its name and its place, and takes it into the alarm", async () => {
  expect(await finish({ location: "Hallway" })).toBeUndefined();
  expect(getDeviceById(store.getState(), keypad)?.state).toMatchObject({
    name: "Hallway",
    securityZone: "Hallway",
  });
  expect(getIsDeviceInSecurity(store.getState(), keypad)).toBe(true);
});

it("takes a device into the alarm also when the page goes before the home has answered", async () => {
  let answer: (response: Response) => void = () => undefined;
  store.platform.answer.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  const finished = finish({ location: "Hallway" });
  await vi.waitFor(() => expect(store.platform.answer).toHaveBeenCalled());
  window.dispatchEvent(new Event("pagehide"));
  await vi.waitFor(() => expect(store.platform.writeNode.mock.calls[0]?.[0]).toBe("alarm"));
  window.dispatchEvent(new Event("pageshow"));
  answer(Response.json({}));
  await finished;
});

it.each<[string, ("answer" | "writeNode")[]]>([
  ["the name", ["answer"]],
  ["the membership", ["writeNode"]],
  ["both", ["answer", "writeNode"]],
])("tells once that the home refuses %s", async (_, roads) => {
  for (const road of roads) store.platform[road].mockImplementation(refuse);
  expect(await finish({ location: "Hallway" })).toBeInstanceOf(Error);
  expect(told()).toBe(1);
});

it("puts a siren's light on the dashboard once, also when the home can't be read", async () => {
  store.dispatch(receiveDashboardCustomisation({ customisation: { pages: [{ items: [] }] } } as never));
  const placed = () => getDashboardGroups(store.getState()).flatMap(({ items }) => items.map(({ id }) => id));
  for (const _ of ["at first", "again"]) {
    store.dispatch(actions.reduxActions.ADD_LIGHT_TO_DASHBOARD({ id: "siren" }));
    store.dispatch(receiveNodesFailure({}));
    await vi.waitFor(() => expect(placed()).toEqual(["siren-light"]));
  }
});

it("has the platform start the alarm of a home that has none", async () => {
  await open(keypad);
  store.platform.answer.mockImplementation(async (request) => {
    if (request.includes("security/devices")) {
      const nodes = [...old, keypad, testAlarm(["keypad"])];
      store.platform.readNodes.mockImplementation(async () => Response.json({ nodes }));
    }
    return Response.json({});
  });
  expect(await finish({ location: "Hallway" })).toBeUndefined();
  expect(getIsDeviceInSecurity(store.getState(), keypad)).toBe(true);
});
