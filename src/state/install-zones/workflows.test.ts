import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { reported, testHome } from "@/nodes/test-home";
import type { Node } from "@/nodes/types";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { loadInstallZones, unloadInstallZones } from "./actions";
import { getErrors, getInstallZones, getZones } from "./selectors";
import { installZonesSagas } from "./workflows";

const STATUS = "device_management_v1.initialisedStatus";

let store: TestStore;
const wait = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000);
const getPlacedIds = () => store.getState().dashboard.changes.map((change) => "id" in change && change.id);
const orders = () =>
  store.platform.writeNode.mock.calls.map(([, body]) => /DISCOVERING|UP/.exec(JSON.stringify(body))?.[0]);

const madeOf = (model: string, softwareVersion: string) => ({
  "physical_device_v1.model": model,
  "physical_device_v1.softwareVersion": softwareVersion,
});
const MODELS: Record<string, object> = {
  "": madeOf("ZDW1d", "00106620"),
  "-thermostat": madeOf("QPX3d", "02035720"),
};

/** The second zone joins while the hub searches: first its receiver, then the rest. */
function join(receiver: Record<string, unknown>, isWhole = true) {
  const nodes = testHome(2).flatMap((node): Node[] => {
    const { id, featureAttributes } = node;
    const isNew = id.startsWith("zone2");
    if (isNew && !isWhole && id !== "zone2") return [];
    const values = { ...MODELS[id.replace(/^zone\d/, "")], ...(id === "zone2" && receiver) };
    const held = [...featureAttributes, ...reported(values, Date.now())];
    return [{ ...node, featureAttributes: held, ...(isNew && { createdOn: Date.now() }) }];
  });
  store.platform.readNodes.mockImplementation(async () => Response.json({ nodes }));
}

function search() {
  const end = vi.fn();
  store.dispatch(loadInstallZones(end, end));
  return end;
}

beforeEach(async () => {
  store = await openTestHome();
  vi.useFakeTimers();
  void store.runWorkflow(startWatcherLists, [installZonesSagas]);
});
afterEach(() => void vi.useRealTimers());

it("waits until a new receiver is ready, and puts its heating and hot water on the dashboard", async () => {
  const end = search();
  join({ [STATUS]: "INITIALISING" }, false);
  await wait(15);
  expect([getZones(store.getState()), end.mock.calls]).toEqual([[], []]);
  join({ [STATUS]: "INITIALISED" });
  await wait(20);
  expect(getZones(store.getState())).toEqual([{ id: "zone2", name: "zone2", productId: "zone2-heating" }]);
  expect(end).toHaveBeenCalledExactlyOnceWith("ZONES");
  expect(getPlacedIds()).toEqual(["zone2-heating", "zone2-hot-water"]);
  expect(orders().at(-1)).toBe("UP");
});

it.each([
  ["hasReceiverLimit", { [STATUS]: "FAILED_TO_INITIALISE" }],
  ["needsFirmwareUpdate", madeOf("ZDW1d", "00000000")],
])("tells of a new receiver that can't work: %s", async (flag, receiver) => {
  const end = search();
  join(receiver);
  await wait(10);
  expect(getInstallZones(store.getState())).toMatchObject({ [flag]: true, zones: [] });
  expect(end).toHaveBeenCalledExactlyOnceWith("PROBLEM");
  // The next search begins without what the last one has found.
  search();
  expect(getInstallZones(store.getState())).toMatchObject({ [flag]: false });
});

it.each([
  ["NOT_ALLOWED", "the user may not search", async () => Response.json({}, { status: 403 })],
  ["HUB", "its hub refuses", async () => Response.json({}, { status: 400 })],
  ["SERVICE", "the service is in trouble", async () => Response.json({}, { status: 500 })],
  ["HOME", "nobody answers", () => Promise.reject(new TypeError("The connection was lost"))],
])("says %s of a search that can't begin when %s", async (failure, _, answer) => {
  store.platform.writeNode.mockImplementation(answer);
  const end = search();
  await wait(60);
  expect(end).toHaveBeenCalledExactlyOnceWith("OUT_OF_REACH");
  expect(getErrors(store.getState())).toMatchObject([{ failure }]);
});

it("tells a search that never began from one that has found nothing, and goes on when an answer is missing or the service busy", async () => {
  const { writeNode } = store.platform;
  writeNode.mockImplementation(async () => Response.json({}, { status: 400 }));
  const end = search();
  await wait(10);
  expect(end).toHaveBeenCalledExactlyOnceWith("OUT_OF_REACH");

  writeNode.mockImplementation(async () => Response.json({ nodes: [] }));
  const next = search();
  await wait(2);
  writeNode.mockRejectedValue(new TypeError("The connection was lost"));
  await wait(120);
  writeNode.mockImplementation(async () => Response.json({}, { status: 429 }));
  await wait(120);
  expect(next).not.toHaveBeenCalled();
  writeNode.mockImplementation(async () => Response.json({ nodes: [] }));
  join({ [STATUS]: "INITIALISED" });
  await wait(60);
  expect(next).toHaveBeenCalledExactlyOnceWith("ZONES");
});

it("counts looks that fail in a row, and ends when the user leaves", async () => {
  const read = store.platform.readNodes.getMockImplementation();
  store.platform.readNodes.mockImplementation(async () => Response.json({}, { status: 500 }));
  const end = search();
  await wait(12);
  expect(getErrors(store.getState()).map(({ failure }) => failure)).toEqual(Array(3).fill("SERVICE"));
  store.platform.readNodes.mockImplementation(read as NonNullable<typeof read>);
  await wait(5);
  expect(getErrors(store.getState())).toEqual([]);
  store.dispatch(unloadInstallZones());
  await wait(1);
  expect(end).toHaveBeenCalledOnce();
  expect(orders()).toEqual(["DISCOVERING", "UP"]);
});
