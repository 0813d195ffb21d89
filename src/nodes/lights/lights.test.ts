import mapValues from "lodash/mapValues";
import pick from "lodash/pick";
import { DateTime } from "luxon";
import { expect, it } from "vitest";
import { toAttributes } from "../../../simulator/attributes";
import { SimulatedHome } from "../../../simulator/simulated-home";
import { encodeState } from "../encode";
import { nodeToFeatureAttributeList } from "../encoders";
import { createHomeDecoder } from "../home-decoder";
import { findById } from "../lookups";
import { withAttributes } from "../nodes-adapter";
import { deviceRegistry, productRegistry } from "../registries";
import { reported } from "../test-home";
import type { Node, NodeUpdate, ProductItem } from "../types";
import { weekOf } from "../weekly";
import { encodeGroup, type GroupChange } from "./group-encoder";
import { groupContent } from "./group-members";
import { parentId } from "./light-bridge";
import { encodeLightBridge } from "./light-bridge-encoder";
import type { BulbState, LightWeek } from "./light-state";
import * as readers from "./readers";

const home = new SimulatedHome().graph.all("elm-road");

/** The home once it has done what it was asked for. */
const take = (items: readonly NodeUpdate[], nodes = home): Node[] =>
  items.reduce((taken, item) => {
    if (item.type === "NODE_CREATE") {
      const { nodeType, parentNodeId } = item.payload;
      const featureAttributes = nodeToFeatureAttributeList(item.payload);
      return taken.concat({ id: "created", nodeType, parentNodeId, featureAttributes });
    }
    if (item.type !== "NODE_UPDATE") throw new Error(item.type);
    const { id, updates } = item.payload;
    return taken.map((node) =>
      node.id === id ? withAttributes(node, reported(toAttributes(updates))) : node,
    );
  }, nodes);

const productsOf = (nodes: Node[]) => createHomeDecoder<ProductItem>(productRegistry)(nodes);
const productOf = (id: string, nodes = home) => productsOf(nodes).find((item) => item.id === id);
const deviceOf = (id: string, nodes = home) =>
  createHomeDecoder(deviceRegistry)(nodes).find((item) => item.id === id);

const weekWith = (value: BulbState) =>
  weekOf((day) => [
    { start: 10 * day, value },
    { start: 1439, value: { status: "OFF" } },
  ]);

it.each<[id: string, state: object]>([
  ["living-room-light", { status: "OFF", brightness: 35, name: "Lounge", securityZone: "Lounge" }],
  ["living-room-light", { mode: "MANUAL" }],
  ["living-room-light", { schedule: weekWith({ status: "ON", brightness: 35 }) }],
  ["kitchen-light", { colourTemperature: 4000, brightness: 60 }],
  // These have no scheduler yet.
  ["kitchen-light", { mode: "SCHEDULE", schedule: weekWith({ status: "ON", colourTemperature: 5000 }) }],
  ["hallway-light", { hue: 120, saturation: 50, value: 70 }],
  ["hallway-light", { schedule: weekWith({ status: "ON", hue: 0, saturation: 99, value: 70 }) }],
  ["bedroom-light", { colourMode: "COLOUR", hue: 10, saturation: 20, value: 30 }],
  ["bedroom-light", { colourMode: "WHITE", brightness: 30, colourTemperature: 6000 }],
  [
    "bedroom-light",
    { schedule: weekWith({ status: "ON", colourMode: "COLOUR", hue: 1, saturation: 2, value: 3 }) },
  ],
  [
    "bedroom-light",
    { schedule: weekWith({ colourMode: "WHITE", brightness: 100, colourTemperature: 2700 }) },
  ],
  ["upstairs-lights", { status: "ON", mode: "SCHEDULE", name: "Up" }],
  ["hue-bridge-desk-light", { status: "ON", brightness: 10 }],
  ["lamp-plug", { status: "OFF", mode: "MANUAL", name: "Reading lamp", securityZone: "Study" }],
  ["garage-plug", { mode: "SCHEDULE", schedule: weekWith({ status: "ON" }) }],
])("writes %s as %o so that it reads back", (id, state) => {
  const written = encodeState(id, productOf(id)?.type ?? "", state, home);
  expect(pick(productOf(id, take(written))?.state, Object.keys(state))).toEqual(state);
});

it("gives a light without a week that of its kind once it is to follow one", () => {
  const weeks = ["kitchen-light", "hallway-light", "bedroom-light", "garage-plug"].map((id) => {
    const type = productOf(id)?.type ?? "";
    const following = take(encodeState(id, type, { mode: "SCHEDULE" }, home));
    const { mode, schedule } = productOf(id, following)?.state ?? {};
    return [mode, (schedule as LightWeek | undefined)?.sunday[0]];
  });
  expect(weeks).toEqual(
    [
      { status: "ON", brightness: 100, colourTemperature: 2700 },
      { status: "ON", hue: 40, saturation: 10, value: 100 },
      { status: "ON", colourMode: "WHITE", brightness: 100, colourTemperature: 2700 },
      { status: "ON" },
    ].map((value) => ["SCHEDULE", { start: 390, value }]),
  );
  expect(encodeState("kitchen-light", "tuneablelight", { mode: "MANUAL" }, home)).toEqual([]);
});

it("lets a siren guard the same place as its light", () => {
  const guarded = take(encodeState("siren-light", "warmwhitelight", { securityZone: "Attic" }, home));
  expect(deviceOf("siren", guarded)?.state.securityZone).toBe("Attic");
});

it("makes a light flash, whatever it is told", () => {
  expect(encodeState("kitchen-light", "tuneablelight", { identifyMode: false }, home)).toMatchObject([
    { payload: { updates: [{ value: true }, { value: 2 }] } },
  ]);
});

it("upgrades a plug only to newer firmware", () => {
  const upgrade = (nodes: Node[]) => encodeState("lamp-plug", "activeplug", { upgrade: "02125120" }, nodes);
  expect(upgrade(home)).toHaveLength(1);
  expect(upgrade(take(upgrade(home)))).toEqual([]);
});

const HUE = "colour_light_v1.hsvHue";
const SATURATION = "colour_light_v1.hsvSaturation";
const BRIGHTNESS = "dimmable_light_v1.brightness";
const MODE = "colour_tunable_light_v1.mode";
const TONE = "temperature_tunable_light_v1.colourTemperature";

it.each<[values: object, read: object]>([
  [{}, { colourMode: "WHITE" }],
  [{ [BRIGHTNESS]: "70" }, { brightness: 70, colourMode: "WHITE" }],
  [
    { [BRIGHTNESS]: 70, [HUE]: 0, [SATURATION]: 9, [MODE]: "COLOUR" },
    { brightness: 70, value: 70, hue: 0, saturation: 9, colourMode: "COLOUR" },
  ],
  [
    { [MODE]: "TUNABLE", [TONE]: 9000 },
    { colourMode: "WHITE", colourTemperature: 6500 },
  ],
  [{ [TONE]: 1000 }, { colourMode: "WHITE", colourTemperature: 2700 }],
  [{ [TONE]: 0 }, { colourMode: "WHITE" }],
])("reads a light that reports %o", (values, read) => {
  const light = { id: "light", nodeType: "", featureAttributes: reported({ ...values }) };
  const { brightness, colourMode, colourTemperature, hue, saturation, value } = readers;
  const found = mapValues({ brightness, colourMode, colourTemperature, hue, saturation, value }, (reader) =>
    reader(light),
  );
  expect(found).toEqual({ ...mapValues(found, () => undefined), ...read });
});

const shownItems: [id: string, product: object | undefined, device: object | undefined][] = [
  [
    "kitchen-light",
    { type: "tuneablelight", sortOrder: 8, inGroups: [] },
    { type: "tuneablelight", props: { capabilities: expect.arrayContaining(["IDENTIFY_DEVICE"]) } },
  ],
  // A light in a group follows the week of the group.
  [
    "bedroom-light",
    {
      type: "colourtuneablelight",
      inGroups: ["upstairs-lights"],
      props: { capabilities: expect.not.arrayContaining(["SCHEDULE"]) },
    },
    { type: "colourtuneablelight" },
  ],
  ["siren-light", { type: "warmwhitelight", inGroups: ["landing-lights"] }, undefined],
  [
    "upstairs-lights",
    {
      type: "colourtuneablelight",
      sortOrder: 6,
      isGroup: true,
      props: { online: true, consumers: ["bedroom-light", "hallway-light"] },
    },
    undefined,
  ],
  [
    "hue-bridge-shelf-light",
    { type: "colourtuneablelight", parent: "hue-bridge", props: { isHue: true } },
    { sortOrder: 20, readOnly: true, partnerDevice: true, parent: "hue-bridge" },
  ],
  [
    "hue-bridge",
    undefined,
    { props: { status: "AUTHENTICATED", online: true }, state: { connectedDevices: 2 } },
  ],
  ["lamp-plug", { type: "activeplug", props: { inUse: true, powerConsumption: 40 } }, { type: "activeplug" }],
  ["garage-plug", { type: "activeplug" }, { type: "activeplug" }],
  ["attic-plug", undefined, { type: "signalbooster" }],
  ["signal-booster", undefined, { type: "signalbooster" }],
];
it.each(shownItems)("shows %s as what it is", (id, product, device) => {
  expect({ product: productOf(id), device: deviceOf(id) }).toMatchObject({ product, device });
});

it("keeps the name under which the hub knows a bridge out of its item", () => {
  expect(JSON.stringify(deviceOf("hue-bridge"))).not.toContain("simulated-user");
});

const BRIDGE = "philips_hue_bridge_v1.bridgeState";
const AUTHENTICATION = "philips_hue_bridge_v1.authenticationState";
const LIFE_CYCLE = "lifecycle_state_v1.lifeCycleState";

it.each([
  [{ [BRIDGE]: "SEARCHING", [AUTHENTICATION]: "NOT_AUTHENTICATED" }, "SEARCHING"],
  [{ [AUTHENTICATION]: "RETRY" }, "RETRY"],
  // The hub is still at it.
  [{ [AUTHENTICATION]: "AUTHENTICATED" }, "AUTHENTICATION_REQUIRED"],
  [{ [BRIDGE]: null }, "ERROR"],
])("tells by %o that the linking of a bridge is at %s", (values, status) => {
  const update = reported({ [LIFE_CYCLE]: "INITIALISING", ...values });
  const nodes = home.map((node) => (node.id === "hue-bridge" ? withAttributes(node, update) : node));
  expect(deviceOf("hue-bridge", nodes)?.props.status).toBe(status);
});

it("takes a bridge that is being removed for none, so that another one can be looked for", () => {
  const update = reported({ "lifecycle_state_v1.lifeCycleState": "DELETED" });
  const nodes = home.map((node) => (node.id === "hue-bridge" ? withAttributes(node, update) : node));
  expect([parentId(home), parentId(nodes)]).toEqual(["hue-bridge", undefined]);
});

it("starts the search for a bridge below the hub", () => {
  const hubNode = findById("elm-road-hub", home);
  const created = take(encodeLightBridge({ state: {}, hubNode }), []);
  expect(deviceOf("created", created)).toMatchObject({
    type: "philipshuebridge",
    parent: "elm-road-hub",
    props: { bridge: "SEARCHING" },
    state: { name: "Hue Bridge" },
  });
});

it("finds the event in force, also that of the day before", () => {
  const schedule = weekWith({ status: "ON" });
  const monday = DateTime.fromISO("2024-07-01");
  const at = (minutes: number) => readers.getCurrentScheduleFromParams(monday, minutes, schedule)?.start;
  expect([at(9), at(10), at(1439)]).toEqual([1439, 10, 1439]);
});

const membersIn = (nodes: Node[]) =>
  Object.fromEntries(
    productsOf(nodes).flatMap(({ id, isGroup, props }) => (isGroup ? [[id, props.consumers]] : [])),
  );

it.each<[group: string | undefined, change: GroupChange, members: object]>([
  ["upstairs-lights", { name: "Up" }, {}],
  [
    "upstairs-lights",
    { consumers: ["kitchen-light", "front-door-sensor"] },
    { "upstairs-lights": ["kitchen-light"] },
  ],
  [
    "landing-lights",
    { consumers: ["siren-light", "hallway-light"] },
    { "landing-lights": ["siren-light", "hallway-light"], "upstairs-lights": ["bedroom-light"] },
  ],
  ["landing-lights", { consumers: ["front-door-sensor"] }, {}],
])("gives the group %s what %o asks for", (id, change, members) => {
  const changed = take(encodeGroup(change, findById(id, home), home));
  expect(membersIn(changed)).toEqual({ ...membersIn(home), ...members });
  if (change.name) expect(productOf(id ?? "", changed)?.state.name).toBe(change.name);
});

it("creates a group from lights that leave their old one", () => {
  const items = encodeGroup({ name: "Landing", consumers: ["hallway-light", "gone"] }, undefined, home);
  expect(items).toMatchObject([
    { type: "NODE_UPDATE", payload: { id: "upstairs-lights" } },
    { type: "NODE_CREATE", payload: { name: "Landing", parentNodeId: "elm-road-hub" } },
  ]);
  expect(membersIn(take(items))["upstairs-lights"]).toEqual(["bedroom-light"]);
});

it("changes no links of a group whose values aren't known", () => {
  const group = { id: "group", nodeType: "", featureAttributes: [] };
  expect(() => encodeGroup({ consumers: ["kitchen-light"] }, group, home)).toThrow("aren't known");
});

it("calls the light of a siren as the user calls the siren", () => {
  const name = reported({ "device_management_v1.deviceName": "Landing" });
  const renamed = home.map((node) => (node.id === "siren" ? withAttributes(node, name) : node));
  expect(productOf("siren-light", renamed)?.state.name).toBe("Landing");
});

it("shows the light of a siren among the members of its group as the siren", () => {
  expect(groupContent(findById("landing-lights", home) as Node, home)).toEqual([
    { id: "garden-light", isOnline: false, name: "Garden light", icon: "LIGHT" },
    { id: "siren-light", isOnline: true, name: "Siren", icon: "SIREN" },
  ]);
});
