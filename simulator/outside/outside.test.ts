/*
 * Checks how things from outside join a hub, leave it and come back, as seconds pass on fake
 * timers. An interval has the home live every ten seconds, and the tests move time on in steps, so
 * each expectation holds for a certain moment. The hub's state opens and closes its search, putOut
 * decides what is near, and newcomers are told apart by the ids that were noted beforehand.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { boilerModule, heating } from "@/nodes/classes";
import { trvControl } from "@/nodes/heating/classes";
import { findThermostatUI } from "@/nodes/heating/heating-zones";
import { findChildren } from "@/nodes/lookups";
import { type Attributes, attributesOf } from "../attributes";
import { leaveOnReset } from "../heating/receivers";
import { connectZones } from "../heating/zones";
import { connectLights } from "../lights/switching";
import { openStillHome, type StillHome } from "../still-home";
import { absenceRoutes } from "./absences";

const HUB = "elm-road-hub";
const STATE = "corvel_hub_v1.devicesState";
const STATUS = "device_management_v1.initialisedStatus";
const DELETED = { "lifecycle_state_v1.lifeCycleState": "DELETED" };

let still: StillHome;
// The fake timers come first, so that whatever is scheduled from here on, the interval included,
// runs on them.
beforeEach(() => {
  vi.useFakeTimers();
  still = openStillHome(leaveOnReset);
  still.home.clock.set({ speed: 1 });
  setInterval(() => still.home.live(), 10_000);
});
// Going back to real timers also discards the interval, which nothing else clears.
afterEach(() => {
  vi.useRealTimers();
});

/**
 * Runs the timers synchronously: code that waits for a promise doesn't go on until the test itself
 * yields.
 */
const after = (seconds: number) => vi.advanceTimersByTime(seconds * 1000);
const change = (id: string, given: Attributes) => still.home.change(still.nodeOf(id), given);
const search = (state = "DISCOVERING") => change(HUB, { [STATE]: state });
const newNodes = (known: readonly string[]) =>
  still.home.graph.snapshot("elm-road").filter(({ id }) => !known.includes(id));
const knownIds = () => still.home.graph.all("elm-road").map(({ id }) => id);

it("lets things join a hub only while it searches: for a minute after it was last asked to", () => {
  const known = knownIds();
  search();
  after(1);
  search("UP");
  after(10);
  expect(newNodes(known)).toEqual([]);

  // With nothing left outside, the long search that follows can't pick up anything before the fan
  // is put out.
  still.home.things.putOut([]);
  search();
  after(50);
  // Asked again after 50 seconds. The fan comes 100 seconds after the first request but only 50
  // after this one, so it joins only if the minute starts anew.
  search();
  after(50);
  still.home.things.putOut([
    { kind: "plug", name: "Fan" },
    { kind: "light", homeId: "mill-lane" },
  ]);
  after(5);
  expect(newNodes(known).map((node) => attributesOf(node)["device_management_v1.deviceName"])).toEqual([
    "Fan",
  ]);
  const [fan] = newNodes(known);
  expect(Math.abs(still.home.now() - Number(fan?.createdOn))).toBeLessThan(5000);
  still.home.things.putOut([{ kind: "light" }]);
  after(1);
  search("UP");
  after(60);
  expect(newNodes(known)).toHaveLength(1);

  search();
  after(58);
  expect(still.valuesOf(HUB)[STATE]).toBe("DISCOVERING");
  // 72 seconds after the request: the minute and one full round of the ten-second interval have
  // passed.
  after(14);
  expect(still.valuesOf(HUB)[STATE]).toBe("UP");
});

it("has what was removed outside again, where it rests until somebody makes it ready", () => {
  still.home.things.putOut([]);
  change("garage-plug", DELETED);
  const known = knownIds();
  search();
  after(10);
  expect(newNodes(known)).toEqual([]);
  expect(still.home.things.list()).toMatchObject([{ kind: "plug", model: "PLG004", isPairing: false }]);
  // Putting the listed thing out again is what makes it ready to pair. The search from before is
  // still on, 10 seconds into its minute.
  still.home.things.putOut(still.home.things.list());
  after(10);
  expect(newNodes(known)).toHaveLength(1);
});

// The last column counts channels only. A receiver that fails has none, yet its thermostat has
// joined, so it still has one child.
it.each([
  ["ZDW1d", false, "INITIALISED", 1],
  ["ZDW2d", false, "INITIALISED", 2],
  ["ZDW2d", true, "FAILED_TO_INITIALISE", 0],
])("sets up a zone with the receiver %s, failing: %s", (model, fails, status, channels) => {
  const known = knownIds();
  still.home.things.putOut([{ kind: "zone", model, fails }]);
  search();
  after(4);
  const findReceiver = () => newNodes(known).find((node) => boilerModule.isProfile(node));
  const receiver = findReceiver();
  if (!receiver) throw new Error("No receiver has joined");
  expect(attributesOf(receiver)[STATUS]).toBe("INITIALISING");
  after(3);
  expect(still.valuesOf(receiver.id)[STATUS]).toBe(status);
  // Beside the thermostat.
  expect(findChildren(receiver.id, newNodes(known))).toHaveLength(channels + 1);
});

it("brings a receiver that was reset back with new channels and the free thermostat", () => {
  // This thermostat joins on its own and belongs to no receiver, so it is free when the receiver
  // comes back.
  still.home.things.putOut([{ kind: "thermostat" }]);
  search();
  after(4);
  // The search has to end before the reset, or the receiver could rejoin before its absence is
  // checked.
  search("UP");
  change("downstairs-thermostat", DELETED);
  // Noted after the thermostat was deleted, so that only the two channels count as lost through
  // the reset.
  const known = knownIds();
  change("downstairs-receiver", { "reset_v1.reset": true });
  after(10);
  expect(still.valuesOf("downstairs-receiver")["reset_v1.reset"]).toBe(true);
  const left = knownIds();
  expect(known.filter((id) => !left.includes(id))).toEqual(["downstairs-heating", "hot-water"]);

  search();
  after(6);
  expect(still.valuesOf("downstairs-receiver")["reset_v1.reset"]).toBe(false);
  const nodes = still.home.graph.snapshot("elm-road");
  expect(findThermostatUI(still.nodeOf("downstairs-receiver"), nodes)?.id).toMatch(/^thermostat-/);
  const [channel] = newNodes(known).filter(heating.isProfile);
  const fault = () => still.valuesOf(channel?.id ?? "")["physical_device_v1.hardwareFault"];
  expect(fault()).toBe("MALFORMED_NODE_DESCRIPTOR");
  after(10);
  expect(fault()).toBeNull();
});

const MOUNTING = "mounting_mode_v1.mountingModeActive";
const CALIBRATION = "trv_calibration_v1.status";
/**
 * Finds the controls whose links mention the valve, by searching their JSON. The quotes around the
 * id keep it from matching a longer one: valve-1 isn't found in "valve-12".
 */
const controlsOf = (valveId: string) =>
  still.home.graph
    .snapshot("elm-road")
    .filter(trvControl.isProfile)
    .filter((node) => JSON.stringify(attributesOf(node)["links_v1.links"]).includes(`"${valveId}"`))
    .map(({ id }) => id);

it("brings a new valve in its install mode, gives it a control, and has it join a group with no other", () => {
  connectLights(still.home);
  connectZones(still.home);
  still.home.things.putOut([{ kind: "valve", name: "Attic" }]);
  search();
  after(4);
  const id = String(still.home.things.list().find(({ kind }) => kind === "valve")?.id);
  expect([still.valuesOf(id)[MOUNTING], controlsOf(id)]).toEqual([true, []]);
  after(4);
  expect(controlsOf(id)).toHaveLength(1);

  // Leaving the install mode takes a while: the valve still reports it after 60 seconds and no
  // longer after 150.
  change(id, { [MOUNTING]: false });
  after(60);
  expect(still.valuesOf(id)[MOUNTING]).toBe(true);
  after(90);
  expect(still.valuesOf(id)[MOUNTING]).toBe(false);

  // A change replaces the whole list of links, so the held ones are passed along with the new one.
  const held = still.valuesOf("bedroom-valve-control")["links_v1.links"] as object[];
  change("bedroom-valve-control", {
    "links_v1.links": [...held, { bindingGroupId: "trvs", boundNode: id }],
  });
  after(10);
  // The control that the valve got for itself no longer links to it, which leaves the group's
  // alone.
  expect(controlsOf(id)).toEqual(["bedroom-valve-control"]);
});

it("has a valve that was reset join the searching hub as the same device, in its install mode", () => {
  // The handler is called directly, with no more of a request than the body.
  const cure = absenceRoutes(still.home)["POST /control/cure"] as (request: object) => unknown;
  change("study-valve", { [CALIBRATION]: "CALIBRATED" });
  cure({ body: { id: "study-valve", cure: "batteries" } });
  expect(still.valuesOf("study-valve")[CALIBRATION]).toBe("CALIBRATING");

  // Pairing alone doesn't bring the valve back. It stays offline until the hub searches, as the
  // ten seconds without a search show.
  expect(cure({ body: { id: "study-valve", cure: "pairing" } })).toEqual({ isOnline: false });
  after(10);
  const isOnline = () => still.valuesOf("study-valve")["physical_device_v1.presence"] === "PRESENT";
  expect(isOnline()).toBe(false);
  search();
  after(4);
  expect([isOnline(), still.valuesOf("study-valve")[MOUNTING]]).toEqual([true, true]);
});
