/*
 * Runs the saving of set-up choices and the calibration order against a store opened on a
 * simulated home. A test puts a valve into the list of discovered devices, dispatches an
 * operation, and then reads the links in the state, the alerts and the recorded platform calls.
 * Group requests and the creation of nodes go through platform.answer, changes to existing nodes
 * through platform.writeNode, so a test can refuse one and let the other pass. The store is shared
 * by the helpers, so openWithNewValve has to come first in each test.
 */
import { expect, it, vi } from "vitest";
import { trvCalibration } from "@/nodes/heating/classes";
import { linksReaders } from "@/nodes/readers";
import { getAlertItems } from "@/state/alerts/selectors";
import { getDeviceById } from "@/state/devices/selectors";
import { selectNodeById } from "@/state/nodes/selectors";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { getTrvCalibrationStatus } from "@/state/valves/selectors";
import { SimulatedHome } from "../../../simulator/simulated-home";
import { endInstallation, setDiscoveredDevices, type TrvSetupChoices } from "./actions";
import { calibrateTrvs, saveTrvSetupChoices } from "./operations";

const home = new SimulatedHome().graph.snapshot("elm-road");
const VALVE = "study-valve";
const CONTROL = "study-valve-control";
const GROUP = "bedroom-valve-control";

let store: TestStore;
/**
 * Turns each link into one string, such as "trvs study-valve", so that a whole set of links
 * compares with a plain list. Gives undefined for a node without links.
 */
const linksOf = (id: string) =>
  linksReaders
    .links(selectNodeById(store.getState(), id)?.featureAttributes)
    ?.map(({ bindingGroupId, boundNode }) => `${bindingGroupId} ${boundNode}`);
const alerts = () => getAlertItems(store.getState()).length;
/** The zones that were told to heat when valves ask for it. */
const heated = () =>
  store.platform.writeNode.mock.calls
    .filter(([, body]) => JSON.stringify(body).includes("enableControlState"))
    .map(([id]) => id);

/**
 * Marks the valve as found without running a search. The saving takes its new valves from that
 * list alone, so with an empty one there would be no control to bind.
 */
async function openWithNewValve(nodes = home) {
  store = await openTestHome(nodes);
  const valve = getDeviceById(store.getState(), { id: VALVE });
  store.dispatch(setDiscoveredDevices({ devices: valve ? [valve] : [] }));
}

const BEDROOM = ["trvs bedroom-window-valve", "trvs bedroom-door-valve"];
const inBedroom = { selectedGroupId: GROUP };

// After the choices come the links that the valve's own control gains, all links of the group, and
// the heating nodes switched to heat on demand. With no zone chosen, the first linkable one
// counts, here downstairs-receiver. In the group case downstairs-receiver is ignored: the group
// already holds upstairs-heating, so that zone is the one told to heat.
it.each<[string, TrvSetupChoices, own: string[], group: string[], heatedZones: string[]]>([
  ["nothing", {}, [], [`trvbm upstairs-heating`, ...BEDROOM], []],
  [
    "no heat on demand, whatever the zone",
    { selectedZoneId: "upstairs-receiver", selectedAutoboost: false },
    [],
    ["trvbm upstairs-heating", ...BEDROOM],
    [],
  ],
  [
    "the zone",
    { selectedZoneId: "upstairs-receiver", selectedAutoboost: true },
    ["trvbm upstairs-receiver"],
    ["trvbm upstairs-heating", ...BEDROOM],
    ["upstairs-heating"],
  ],
  [
    "the first zone, with none chosen",
    { selectedAutoboost: true },
    ["trvbm downstairs-receiver"],
    ["trvbm upstairs-heating", ...BEDROOM],
    ["downstairs-heating"],
  ],
  [
    "a group, which keeps its members and its zone",
    { ...inBedroom, selectedZoneId: "downstairs-receiver", selectedAutoboost: true },
    [],
    ["trvbm upstairs-heating", ...BEDROOM, `trvs ${VALVE}`],
    ["upstairs-heating"],
  ],
])("saves for a new valve: %s", async (_, choices, own, group, heatedZones) => {
  await openWithNewValve();
  await store.dispatch(saveTrvSetupChoices(choices));
  await vi.waitFor(() => expect(linksOf(CONTROL)).toEqual([`trvs ${VALVE}`, ...own]));
  // Sorted on both sides, because the order of a group's links doesn't matter here.
  expect(linksOf(GROUP)?.toSorted()).toEqual(group.toSorted());
  expect(heated()).toEqual(heatedZones);
  expect(alerts()).toBe(0);
});

it("gives a group its first zone", async () => {
  // Takes the zone link out of the group and keeps its members. The saving then finds no zone held
  // by the group and binds the group itself to the chosen one.
  const unbound = home.map((node) =>
    node.id === GROUP
      ? {
          ...node,
          featureAttributes: node.featureAttributes.map((attribute) =>
            attribute.attribute === "links"
              ? {
                  ...attribute,
                  value: linksReaders.links([attribute])?.filter((link) => link.bindingGroupId !== "trvbm"),
                }
              : attribute,
          ),
        }
      : node,
  );
  await openWithNewValve(unbound);
  await store.dispatch(
    saveTrvSetupChoices({ ...inBedroom, selectedZoneId: "downstairs-receiver", selectedAutoboost: true }),
  );
  await vi.waitFor(() => expect(linksOf(GROUP)).toContain("trvbm downstairs-receiver"));
  // The zone goes to the group, not to the valve's own control as well.
  expect(linksOf(CONTROL)).toEqual([`trvs ${VALVE}`]);
  expect(heated()).toEqual(["downstairs-heating"]);
});

it("binds a valve that its group refuses, though the user has gone on to the next one", async () => {
  await openWithNewValve();
  // Refuses the group request, while writes to nodes still succeed. That lets the valve fall back
  // to a zone link of its own.
  store.platform.answer.mockImplementation(async () => Response.json({}, { status: 400 }));
  const choices = { ...inBedroom, selectedZoneId: "upstairs-receiver", selectedAutoboost: true };
  const saving = store.dispatch(saveTrvSetupChoices(choices));
  // Empties the list of discovered valves while the group request is still open. The binding works
  // because the controls were read before the first wait.
  store.dispatch(endInstallation());
  await saving;
  await vi.waitFor(() => expect(linksOf(CONTROL)).toContain("trvbm upstairs-receiver"));
  // The refusal is told once, and the valve doesn't stay among the group's members.
  expect([linksOf(GROUP)?.includes(`trvs ${VALVE}`), alerts()]).toEqual([false, 1]);
});

it("leaves the zones of another home alone, though the user has gone there", async () => {
  await openWithNewValve();
  // The zone is picked before the switch, as the first linkable one: downstairs-receiver. Nothing
  // with such an id exists in the second home, so a write there would have hit a wrong zone.
  const others = home.filter(({ id }) => !id.startsWith("downstairs"));
  store.platform.readNodes.mockImplementation(async () => Response.json({ nodes: others }));
  store.platform.answer.mockImplementation(async (request) => {
    if (!request.includes("product-groups")) return Response.json({});
    store.goTo("other");
    // The refusal comes back only once the other home has loaded, so what follows it runs against
    // that home's state.
    await vi.waitUntil(() => store.getState().homes.state.other?.products.isLoaded);
    return Response.json({}, { status: 400 });
  });
  await store.dispatch(saveTrvSetupChoices({ ...inBedroom, selectedAutoboost: true }));
  expect(heated()).toEqual([]);
});

const statusOf = (id: string) => getTrvCalibrationStatus(store.getState(), { id });

it("shows valves as calibrating once the home has taken the order, and tells once if it hasn't", async () => {
  await openWithNewValve();
  store.platform.writeNode.mockImplementationOnce(async () => Response.json({}, { status: 400 }));
  expect(await store.dispatch(calibrateTrvs([VALVE, "kitchen-valve"]))).toBe(false);
  // Both valves travel in one order, so its refusal makes one alert, and neither is shown as
  // calibrating.
  expect([statusOf(VALVE), alerts()]).toEqual(["NOT_CALIBRATED", 1]);
  expect(await store.dispatch(calibrateTrvs([VALVE, "kitchen-valve"]))).toBe(true);
  expect([VALVE, "kitchen-valve"].map(statusOf)).toEqual(["CALIBRATING", "CALIBRATING"]);
  // Showing the valves as calibrating sends nothing, so the order itself remains the last write.
  expect(store.platform.writeNode.mock.lastCall?.[0]).toBe("elm-road-hub-valve-calibration");
});

it("has a home that calibrates for the first time make what takes the order", async () => {
  await openWithNewValve(home.filter((node) => !trvCalibration.isProfile(node)));
  store.platform.answer.mockImplementation(async () => Response.json({ nodes: [{ id: "new-controller" }] }));
  expect(await store.dispatch(calibrateTrvs([VALVE]))).toBe(true);
  const orders = store.platform.answer.mock.calls.filter(([request]) => request.startsWith("POST"));
  // Exactly one POST, which already carries the command: the first order and the making of its
  // node are one request.
  expect(orders.map(([, body]) => JSON.stringify(body).includes("START_CALIBRATION"))).toEqual([true]);
});
