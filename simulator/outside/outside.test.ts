import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { boilerModule, heating } from "@/nodes/classes";
import { findThermostatUI } from "@/nodes/heating/heating-zones";
import { findChildren } from "@/nodes/lookups";
import { type Attributes, attributesOf } from "../attributes";
import { leaveOnReset } from "../heating/receivers";
import { openStillHome, type StillHome } from "../still-home";

const HUB = "elm-road-hub";
const STATE = "corvel_hub_v1.devicesState";
const STATUS = "device_management_v1.initialisedStatus";
const DELETED = { "lifecycle_state_v1.lifeCycleState": "DELETED" };

let still: StillHome;
beforeEach(() => {
  vi.useFakeTimers();
  still = openStillHome(leaveOnReset);
  still.home.clock.set({ speed: 1 });
  setInterval(() => still.home.live(), 10_000);
});
afterEach(() => {
  vi.useRealTimers();
});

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

  still.home.things.putOut([]);
  search();
  after(50);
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
  still.home.things.putOut([{ kind: "light" }]);
  after(1);
  search("UP");
  after(60);
  expect(newNodes(known)).toHaveLength(1);

  search();
  after(58);
  expect(still.valuesOf(HUB)[STATE]).toBe("DISCOVERING");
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
  still.home.things.putOut(still.home.things.list());
  after(10);
  expect(newNodes(known)).toHaveLength(1);
});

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
  still.home.things.putOut([{ kind: "thermostat" }]);
  search();
  after(4);
  search("UP");
  change("downstairs-thermostat", DELETED);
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
