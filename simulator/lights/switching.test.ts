/*
 * Checks that orders, schedules and the passing of time reach the right lights, plugs and bridges
 * through `connectLights`. Each test opens a fresh home whose clock stands still at noon until
 * `moveTo` sets it to a number of seconds after that. `ask` then sends an order to a node, and
 * `valuesOf` reads what a device holds. Where the app creates nodes, the faked timers have to be
 * run before the result can be looked up.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { encodeState } from "@/nodes/encode";
import { encodeTrvCalibration } from "@/nodes/heating/trv-encoders";
import { createHomeDecoder } from "@/nodes/home-decoder";
import { encodeGroup } from "@/nodes/lights/group-encoder";
import { encodeLightBridge } from "@/nodes/lights/light-bridge-encoder";
import { productRegistry } from "@/nodes/registries";
import { encodeSchedule } from "@/nodes/scheduler";
import type { NodeUpdate } from "@/nodes/types";
import { weekOf } from "@/nodes/weekly";
import type { Attributes } from "../attributes";
import { toActions } from "../heating/week";
import { nodeChanges } from "../node-changes";
import { openStillHome, type StillHome } from "../still-home";
import { connectLights } from "./switching";

const POWER = "on_off_device_v1.mode";
const BRIGHTNESS = "dimmable_light_v1.brightness";
const HUE = "colour_light_v1.hsvHue";
const ENABLED = "enable_actions_v1.enabled";
const WEEK = "schedule_v1.schedule";
const FLASHING = "identify_device_v1.identifyModeActive";
const VERSION = "physical_device_v1.softwareVersion";
const UPGRADE = "physical_device_v1.upgradeStatus";
const BRIDGE = "philips_hue_bridge_v1.bridgeState";
const AUTHENTICATION = "philips_hue_bridge_v1.authenticationState";
const LIFE_CYCLE = "lifecycle_state_v1.lifeCycleState";

/**
 * Assigned anew before each test, so nothing that one test changes in its home carries over to the
 * next.
 */
let home: StillHome["home"];
let moveTo: StillHome["moveTo"];
let nodeOf: StillHome["nodeOf"];
let valuesOf: StillHome["valuesOf"];
beforeEach(() => {
  // Only `setTimeout` is faked, so that `vi.runAllTimers` can run put-off work at once. The time
  // of the home is moved by `moveTo` instead.
  vi.useFakeTimers({ toFake: ["setTimeout"] });
  ({ home, moveTo, nodeOf, valuesOf } = openStillHome(connectLights));
});
afterEach(() => void vi.useRealTimers());

/**
 * Looks the node up at each call, so an order starts from what is held now and not from an older
 * copy.
 */
const ask = (id: string, given: Attributes) => home.change(nodeOf(id), given, { source: "PLATFORM" });

it("switches the lights of a group, each as far as it can", () => {
  ask("upstairs-lights", { [POWER]: "ON", [BRIGHTNESS]: 15, [HUE]: 30 });
  for (const id of ["bedroom-light", "hallway-light"]) {
    expect(valuesOf(id)).toMatchObject({ [POWER]: "ON", [BRIGHTNESS]: 15, [HUE]: 30 });
  }
  ask("landing-lights", { [POWER]: "ON" });
  expect(valuesOf("siren-light")[POWER]).toBe("ON");
});

// The group holds the value already when it is asked the second time, so its own attributes don't
// change. The light must follow nevertheless, which is why groups pass on orders and not changes.
it.each(["ON", "OFF"])("turns all lights of a group %s that holds that value already", (power) => {
  ask("upstairs-lights", { [POWER]: power });
  ask("bedroom-light", { [POWER]: power === "ON" ? "OFF" : "ON" });
  ask("upstairs-lights", { [POWER]: power });
  expect(valuesOf("bedroom-light")[POWER]).toBe(power);
});

it("lets a scheduler switch its plug while it is on", () => {
  // The events start at 12:00, 12:01 and 12:02, which are 0, 60 and 120 seconds on the home's
  // clock.
  const week = encodeSchedule(
    weekOf(() => [
      { start: 720, value: "OFF" },
      { start: 721, value: "ON" },
      { start: 722, value: "OFF" },
    ]),
    (mode) => toActions({ [POWER]: mode }),
  );
  const powerAt = (seconds: number) => {
    moveTo(seconds);
    return valuesOf("lamp-plug")[POWER];
  };
  ask("lamp-plug-scheduler", { [WEEK]: week });
  expect([powerAt(0), powerAt(60)]).toEqual(["OFF", "ON"]);
  // Switched off before 12:02, the scheduler lets the OFF of that minute pass, and the plug stays
  // on.
  ask("lamp-plug-scheduler", { [ENABLED]: false });
  expect(powerAt(120)).toBe("ON");
  // Once it is on again, the event of 12:02 is in force and has to be asked for, although the
  // clock hasn't moved.
  ask("lamp-plug-scheduler", { [ENABLED]: true });
  expect(powerAt(120)).toBe("OFF");
});

it("has mimic mode switch its lights in a varied pattern between its times, and no others", () => {
  const lights = ["living-room-light", "kitchen-light"];
  const links = lights.map((boundNode) => ({ bindingGroupId: "CONSUMER", boundNode }));
  // This light has a scheduler of its own, which would otherwise switch it too.
  ask("living-room-light-scheduler", { [ENABLED]: false });
  ask("elm-road-hub-mimic-mode", { [ENABLED]: true, "links_v1.links": links });
  const others = valuesOf("hallway-light")[POWER];
  // Turns an hour of the day into seconds after noon: 18:30 is 6 * 3600 + 30 * 60 = 23400.
  const patternAt = (hour: number, minute: number) => {
    moveTo((hour - 12) * 3600 + minute * 60);
    return lights.map((id) => valuesOf(id)[POWER]).join();
  };
  expect(patternAt(18, 0)).toBe("OFF,OFF");
  // Minutes above 59 run into the next hour, so 90 means 19:30. These are five slots of 15
  // minutes, and three choices take turns with two lights: 18:30 is slot 74, 74 % 3 = 2, and no
  // light has place 2, so both are on. Slot 75 rests the first light and slot 76 the second.
  const evening = [30, 45, 60, 75, 90].map((minutes) => patternAt(18, minutes));
  expect(new Set(evening)).toEqual(new Set(["ON,OFF", "OFF,ON", "ON,ON"]));
  expect(patternAt(22, 0)).toBe("OFF,OFF");
  expect(valuesOf("hallway-light")[POWER]).toBe(others);
  ask("elm-road-hub-mimic-mode", { [ENABLED]: false });
  ask("kitchen-light", { [POWER]: "ON" });
  // This is 19:00 on the next day, slot 76, where mimic mode would have made it "ON,OFF". The
  // kitchen light keeps what it was asked for by hand instead.
  expect(patternAt(24 + 19, 0)).toBe("OFF,ON");
});

/**
 * The seconds count from the order and have to rise within a case, as the clock is moved through
 * them in turn. The cases stand on both sides of a limit where they can: RETRY takes 3 seconds and
 * the button 30, so 32 still waits and 33 has given up.
 */
const stages: [id: string, given: Attributes, name: string, values: [seconds: number, value: unknown][]][] = [
  [
    "kitchen-light",
    { [FLASHING]: true, "identify_device_v1.identifyModeActiveDurationInSeconds": 2 },
    FLASHING,
    [
      [1, true],
      [2, false],
    ],
  ],
  [
    "lamp-plug",
    { [VERSION]: "02125120" },
    UPGRADE,
    [
      [1, "PENDING"],
      [6, "STARTING"],
      [15, "IN_PROGRESS"],
      [30, "COMPLETE"],
    ],
  ],
  [
    "lamp-plug",
    { [VERSION]: "02125120" },
    VERSION,
    [
      [15, "02115120"],
      [30, "02125120"],
    ],
  ],
  [
    "hue-bridge",
    { [BRIDGE]: "SEARCHING" },
    BRIDGE,
    [
      [9, "SEARCHING"],
      [10, "NOT_FOUND"],
    ],
  ],
  [
    "hue-bridge",
    { [AUTHENTICATION]: "RETRY" },
    AUTHENTICATION,
    [
      [3, "AUTHENTICATION_REQUIRED"],
      [32, "AUTHENTICATION_REQUIRED"],
      [33, "NOT_AUTHENTICATED"],
    ],
  ],
];
it.each(stages)("lets %s, asked for %o, go through the stages of its %s", (id, given, name, values) => {
  ask(id, given);
  // Keeps the seconds beside each value, so that a failure shows at which moment a stage was
  // wrong.
  const reached = values.map(([seconds]) => {
    moveTo(seconds);
    return [seconds, valuesOf(id)[name]];
  });
  expect(reached).toEqual(values);
});

it("finds the light bridge that stands near its home, and its lights once its button was pressed", () => {
  // The home begins with a bridge that has been let in. It has to go first, so that the one found
  // below is new.
  home.graph.remove("hue-bridge");
  home.things.putOut([{ kind: "hueBridge" }]);
  const [node] = encodeLightBridge({ state: {}, hubNode: nodeOf("elm-road-hub") });
  const [owner] = home.accounts;
  if (owner && node) void nodeChanges(home).commit(owner, "elm-road", [node]);
  vi.runAllTimers();
  // The new node is taken to be the last one of the home.
  const { id = "" } = home.graph.all("elm-road").at(-1) ?? {};
  const isThere = (name: string) => home.graph.get(`${id}-${name}`) !== undefined;
  moveTo(1);
  // Four seconds are enough for `findBridge`, which waits for 3, and too few for the search to
  // give up at 10.
  moveTo(4);
  expect(valuesOf(id)).toMatchObject({ [BRIDGE]: "FOUND", [AUTHENTICATION]: "NOT_AUTHENTICATED" });
  ask(id, { [AUTHENTICATION]: "RETRY" });
  moveTo(7);
  expect(isThere("desk-light")).toBe(false);
  // Stands for the press of the button. RETRY has set the life cycle to INITIALISING, so 3 seconds
  // later, at 10, it becomes NORMAL, and only then do the lights show.
  ask(id, { [AUTHENTICATION]: "AUTHENTICATED" });
  moveTo(10);
  expect([valuesOf(id)[LIFE_CYCLE], isThere("desk-light")]).toEqual(["NORMAL", true]);
  // A bridge that is removed stands near the home again, ready to be paired.
  home.graph.remove(id);
  expect(home.things.list()).toMatchObject([{ kind: "hueBridge", isPairing: true }]);
});

it("makes of the nodes that the app creates what they are meant to be", () => {
  const nodes = () => home.graph.all("elm-road");
  const [owner] = home.accounts;
  // Saves the nodes as the account's owner, runs what was put off and returns the id of the last
  // node, or an empty one if there is none.
  const create = (items: NodeUpdate[]) => {
    if (owner) void nodeChanges(home).commit(owner, "elm-road", items);
    vi.runAllTimers();
    return nodes().at(-1)?.id ?? "";
  };

  const group = create(
    encodeGroup({ name: "Ground floor", consumers: ["kitchen-light"] }, undefined, nodes()),
  );
  ask(group, { [POWER]: "ON", [BRIGHTNESS]: 15 });
  expect(valuesOf("kitchen-light")).toMatchObject({ [POWER]: "ON", [BRIGHTNESS]: 15 });
  const products = createHomeDecoder(productRegistry)(nodes());
  expect(products.find(({ id }) => id === group)).toMatchObject({ type: "tuneablelight", isGroup: true });

  const valves = { name: "Ground floor", consumers: ["kitchen-valve", "study-valve"] };
  const control = create(encodeGroup(valves, undefined, home.graph.snapshot("elm-road")));
  const controls = () =>
    createHomeDecoder(productRegistry)(nodes())
      .filter(({ type }) => type === "trvcontrol")
      .map(({ state }) => state.name)
      .toSorted();
  expect(controls()).toEqual(["Bedroom", "Ground floor"]);
  // Valves without a group get controls of their own.
  home.graph.remove(control);
  // The valves get their own controls in put-off work, so the timers have to run before these can
  // be seen.
  vi.runAllTimers();
  expect(controls()).toEqual(["Bedroom", "Kitchen", "Study"]);

  create(encodeState("garage-plug", "activeplug", { mode: "SCHEDULE" }, nodes()));
  moveTo(4 * 3600);
  expect(valuesOf("garage-plug")[POWER]).toBe("ON");

  // The home has such a node from the start, and the test needs one that the app creates.
  home.graph.remove("elm-road-hub-valve-calibration");
  const command = { command: "START_CALIBRATION", trvsToCalibrate: ["study-valve"] };
  const controller = create(encodeTrvCalibration({ state: command }));
  // The first call makes the node, and this one sends the command to it by passing it along.
  create(encodeTrvCalibration({ state: command, node: nodeOf(controller) }));
  expect(valuesOf(controller)["trv_calibration_controller_v1.trvsToCalibrate"]).toEqual(["study-valve"]);
});
